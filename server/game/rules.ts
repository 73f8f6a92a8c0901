import { rules as game5 } from '../../src/QVR-APP-00005/rules'
import { rules as game7 } from '../../src/QVR-APP-00007/rules'
import { rules as game9 } from '../../src/QVR-APP-00009/rules'
import { rules as game13 } from '../../src/QVR-APP-00013/rules'
import { rules as game16 } from '../../src/QVR-APP-00016/rules'
import { rules as game19 } from '../../src/QVR-APP-00019/rules'
import { rules as game22 } from '../../src/QVR-APP-00022/rules'
import { rules as game25 } from '../../src/QVR-APP-00025/rules'
import { rules as game27 } from '../../src/QVR-APP-00027/rules'
import { rules as game29 } from '../../src/QVR-APP-00029/rules'
import { rules as game34 } from '../../src/QVR-APP-00034/rules'
import { rules as game35 } from '../../src/QVR-APP-00035/rules'
import { rules as game44 } from '../../src/QVR-APP-00044/rules'
import { rules as game50 } from '../../src/QVR-APP-00050/rules'
import { rules as game60 } from '../../src/QVR-APP-00060/rules'
import { rules as game61 } from '../../src/QVR-APP-00061/rules'
import { rules as game65 } from '../../src/QVR-APP-00065/rules'
import { rules as game66 } from '../../src/QVR-APP-00066/rules'
import { rules as game73 } from '../../src/QVR-APP-00073/rules'
import { rules as game78 } from '../../src/QVR-APP-00078/rules'
import { rules as game80 } from '../../src/QVR-APP-00080/rules'
import { rules as game85 } from '../../src/QVR-APP-00085/rules'
import { rules as game86 } from '../../src/QVR-APP-00086/rules'
import { rules as game97 } from '../../src/QVR-APP-00097/rules'
import { rules as game102 } from '../../src/QVR-APP-00102/rules'
import { rules as game104 } from '../../src/QVR-APP-00104/rules'
import { rules as game105 } from '../../src/QVR-APP-00105/rules'
import { rules as game107 } from '../../src/QVR-APP-00107/rules'
import { rules as game110 } from '../../src/QVR-APP-00110/rules'
import { rules as game112 } from '../../src/QVR-APP-00112/rules'
import type { GameRules } from '../../src/slotgame/math/game_rules'

/** The games that this server plays. */
export const allRules: readonly GameRules[] = [
  game5,
  game7,
  game9,
  game13,
  game16,
  game19,
  game22,
  game25,
  game27,
  game29,
  game34,
  game35,
  game44,
  game50,
  game60,
  game61,
  game65,
  game66,
  game73,
  game78,
  game80,
  game85,
  game86,
  game97,
  game102,
  game104,
  game105,
  game107,
  game110,
  game112,
]

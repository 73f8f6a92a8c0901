import { game as game5 } from '../../src/QVR-APP-00005'
import { game as game7 } from '../../src/QVR-APP-00007'
import { game as game9 } from '../../src/QVR-APP-00009'
import { game as game13 } from '../../src/QVR-APP-00013'
import { game as game16 } from '../../src/QVR-APP-00016'
import { game as game19 } from '../../src/QVR-APP-00019'
import { game as game22 } from '../../src/QVR-APP-00022'
import { game as game25 } from '../../src/QVR-APP-00025'
import { game as game29 } from '../../src/QVR-APP-00029'
import { game as game34 } from '../../src/QVR-APP-00034'
import { game as game35 } from '../../src/QVR-APP-00035'
import { game as game50 } from '../../src/QVR-APP-00050'
import { game as game60 } from '../../src/QVR-APP-00060'
import { game as game65 } from '../../src/QVR-APP-00065'
import { game as game73 } from '../../src/QVR-APP-00073'
import { game as game78 } from '../../src/QVR-APP-00078'
import { game as game85 } from '../../src/QVR-APP-00085'
import { game as game86 } from '../../src/QVR-APP-00086'
import { game as game102 } from '../../src/QVR-APP-00102'
import { game as game105 } from '../../src/QVR-APP-00105'
import { game as game107 } from '../../src/QVR-APP-00107'
import { game as game112 } from '../../src/QVR-APP-00112'
import type { GameDef } from '../../src/slotgame/definition'

/** Every game there is. */
export const games: readonly GameDef[] = [
  game5,
  game7,
  game9,
  game13,
  game16,
  game19,
  game22,
  game25,
  game29,
  game34,
  game35,
  game50,
  game60,
  game65,
  game73,
  game78,
  game85,
  game86,
  game102,
  game105,
  game107,
  game112,
]

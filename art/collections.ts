import { pictures as boards } from './boards'
import { pictures as camp } from './camp'
import { pictures as collect } from './collect'
import { pictures as dailywheel } from './dailywheel'
import { pictures as launch } from './launch'
import { pictures as lobby } from './lobby'
import { pictures as luckybuy } from './luckybuy'
import { pictures as map } from './map'
import { pictures as occupation } from './occupation'
import { pictures as panel } from './panel'
import { pictures } from './pictures'
import { pictures as game5 } from './QVR-APP-00005'
import { pictures as game7 } from './QVR-APP-00007'
import { pictures as game9 } from './QVR-APP-00009'
import { pictures as game13 } from './QVR-APP-00013'
import { pictures as game16 } from './QVR-APP-00016'
import { pictures as game19 } from './QVR-APP-00019'
import { pictures as game22 } from './QVR-APP-00022'
import { pictures as game25 } from './QVR-APP-00025'
import { pictures as game29 } from './QVR-APP-00029'
import { pictures as game34 } from './QVR-APP-00034'
import { pictures as game35 } from './QVR-APP-00035'
import { pictures as game50 } from './QVR-APP-00050'
import { pictures as game60 } from './QVR-APP-00060'
import { pictures as game65 } from './QVR-APP-00065'
import { pictures as game73 } from './QVR-APP-00073'
import { pictures as game78 } from './QVR-APP-00078'
import { pictures as game85 } from './QVR-APP-00085'
import { pictures as game86 } from './QVR-APP-00086'
import { pictures as game102 } from './QVR-APP-00102'
import { pictures as game105 } from './QVR-APP-00105'
import { pictures as game107 } from './QVR-APP-00107'
import { pictures as game112 } from './QVR-APP-00112'
import { pictures as rateUs } from './rate_us'
import type { Recipes } from './recipes/files'
import { pictures as rewards } from './rewards'
import { pictures as secretOffer } from './secret_offer'
import { pictures as settings } from './settings'
import { pictures as shop } from './shop'
import { pictures as slotui } from './slotui'
import { pictures as story } from './story'

/**
 * What can be drawn, by folder below `res/`. The recipes of a folder lie in the folder of that name here.
 * A new game begins with a theme and its symbols (see `QVR-APP-00005/theme.ts`); the shared recipes draw symbols,
 * frames, digits and help pages from them, and `npx tsx art/preview.ts out.png <part of a path>` shows the result.
 */
export const collections: Record<string, Recipes> = {
  launch,
  collect,
  shop,
  secret_offer: secretOffer,
  rate_us: rateUs,
  'QVR-APP-00009': game9,
  'QVR-APP-00013': game13,
  'QVR-APP-00016': game16,
  'QVR-APP-00019': game19,
  'QVR-APP-00022': game22,
  'QVR-APP-00025': game25,
  'QVR-APP-00029': game29,
  'QVR-APP-00034': game34,
  'QVR-APP-00035': game35,
  'QVR-APP-00050': game50,
  panel,
  boards,
  lobby,
  camp,
  map,
  occupation,
  settings,
  story,
  slotui,
  'QVR-APP-00005': game5,
  'QVR-APP-00007': game7,
  'QVR-APP-00060': game60,
  'QVR-APP-00065': game65,
  'QVR-APP-00085': game85,
  'QVR-APP-00086': game86,
  'QVR-APP-00073': game73,
  'QVR-APP-00102': game102,
  'QVR-APP-00105': game105,
  'QVR-APP-00112': game112,
  'QVR-APP-00078': game78,
  'QVR-APP-00107': game107,
  pictures,
  rewards,
  dailywheel,
  luckybuy,
}

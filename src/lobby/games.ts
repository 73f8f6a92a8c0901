import type { GameDef } from '../slotgame/definition'

/** Every game that can be played, each in a file of its own that comes when it is opened. */
export const GAMES: Readonly<Record<string, () => Promise<{ game: GameDef }>>> = {
  'QVR-APP-00005': () => import('../QVR-APP-00005'),
  'QVR-APP-00007': () => import('../QVR-APP-00007'),
  'QVR-APP-00009': () => import('../QVR-APP-00009'),
  'QVR-APP-00013': () => import('../QVR-APP-00013'),
  'QVR-APP-00016': () => import('../QVR-APP-00016'),
  'QVR-APP-00019': () => import('../QVR-APP-00019'),
  'QVR-APP-00022': () => import('../QVR-APP-00022'),
  'QVR-APP-00025': () => import('../QVR-APP-00025'),
  'QVR-APP-00029': () => import('../QVR-APP-00029'),
  'QVR-APP-00034': () => import('../QVR-APP-00034'),
  'QVR-APP-00035': () => import('../QVR-APP-00035'),
  'QVR-APP-00050': () => import('../QVR-APP-00050'),
  'QVR-APP-00060': () => import('../QVR-APP-00060'),
  'QVR-APP-00065': () => import('../QVR-APP-00065'),
  'QVR-APP-00073': () => import('../QVR-APP-00073'),
  'QVR-APP-00078': () => import('../QVR-APP-00078'),
  'QVR-APP-00085': () => import('../QVR-APP-00085'),
  'QVR-APP-00086': () => import('../QVR-APP-00086'),
  'QVR-APP-00102': () => import('../QVR-APP-00102'),
  'QVR-APP-00105': () => import('../QVR-APP-00105'),
  'QVR-APP-00107': () => import('../QVR-APP-00107'),
  'QVR-APP-00112': () => import('../QVR-APP-00112'),
}

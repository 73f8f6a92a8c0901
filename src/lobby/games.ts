import type { GameDef } from '../slotgame/definition'

interface PlayableGame {
  /** What it calls the machine that it runs on when it logs in; new games say 'JP18774'. */
  machine: 'JP18774' | 'LK00010'
  load: () => Promise<{ game: GameDef }>
}

/** Every game that can be played, each in a file of its own that comes when it is opened. */
export const GAMES: Readonly<Record<string, PlayableGame>> = {
  'QVR-APP-00005': { machine: 'JP18774', load: () => import('../QVR-APP-00005') }, // Comet Fox
  'QVR-APP-00007': { machine: 'JP18774', load: () => import('../QVR-APP-00007') }, // Roarnival
  'QVR-APP-00009': { machine: 'LK00010', load: () => import('../QVR-APP-00009') }, // Hocus Croakus
  'QVR-APP-00013': { machine: 'LK00010', load: () => import('../QVR-APP-00013') }, // Maple Tanuki
  'QVR-APP-00016': { machine: 'JP18774', load: () => import('../QVR-APP-00016') }, // Llama Fiesta
  'QVR-APP-00019': { machine: 'JP18774', load: () => import('../QVR-APP-00019') }, // Purring Pharaoh
  'QVR-APP-00022': { machine: 'JP18774', load: () => import('../QVR-APP-00022') }, // Velvet Peacock
  'QVR-APP-00025': { machine: 'JP18774', load: () => import('../QVR-APP-00025') }, // Ember Dragon
  'QVR-APP-00027': { machine: 'JP18774', load: () => import('../QVR-APP-00027') }, // Palace Puppy
  'QVR-APP-00029': { machine: 'LK00010', load: () => import('../QVR-APP-00029') }, // Bumble Bear
  'QVR-APP-00034': { machine: 'LK00010', load: () => import('../QVR-APP-00034') }, // Funky Flamingo
  'QVR-APP-00035': { machine: 'JP18774', load: () => import('../QVR-APP-00035') }, // Captain Inky
  'QVR-APP-00044': { machine: 'JP18774', load: () => import('../QVR-APP-00044') }, // Harvest Hen
  'QVR-APP-00050': { machine: 'JP18774', load: () => import('../QVR-APP-00050') }, // Jade Otter
  'QVR-APP-00060': { machine: 'JP18774', load: () => import('../QVR-APP-00060') }, // Madame Macaw
  'QVR-APP-00061': { machine: 'JP18774', load: () => import('../QVR-APP-00061') }, // Conductor Corgi
  'QVR-APP-00065': { machine: 'LK00010', load: () => import('../QVR-APP-00065') }, // Neon Gecko
  'QVR-APP-00066': { machine: 'JP18774', load: () => import('../QVR-APP-00066') }, // Ruby Raccoon
  'QVR-APP-00073': { machine: 'JP18774', load: () => import('../QVR-APP-00073') }, // Sugarplum Mouse
  'QVR-APP-00078': { machine: 'JP18774', load: () => import('../QVR-APP-00078') }, // Tiki Turtle
  'QVR-APP-00080': { machine: 'LK00010', load: () => import('../QVR-APP-00080') }, // Cowbelle
  'QVR-APP-00085': { machine: 'LK00010', load: () => import('../QVR-APP-00085') }, // Aurora Wolf
  'QVR-APP-00086': { machine: 'JP18774', load: () => import('../QVR-APP-00086') }, // Marshal Mustang
  'QVR-APP-00097': { machine: 'JP18774', load: () => import('../QVR-APP-00097') }, // Golazo Goat
  'QVR-APP-00102': { machine: 'JP18774', load: () => import('../QVR-APP-00102') }, // Propeller Penguin
  'QVR-APP-00104': { machine: 'JP18774', load: () => import('../QVR-APP-00104') }, // Rumble Rex
  'QVR-APP-00105': { machine: 'LK00010', load: () => import('../QVR-APP-00105') }, // Pepper Panda
  'QVR-APP-00107': { machine: 'LK00010', load: () => import('../QVR-APP-00107') }, // Bat O'Lantern
  'QVR-APP-00110': { machine: 'LK00010', load: () => import('../QVR-APP-00110') }, // Lucky Ewe
  'QVR-APP-00112': { machine: 'JP18774', load: () => import('../QVR-APP-00112') }, // Seal of Fortune
}

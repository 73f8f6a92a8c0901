import { theme as cometFox, fox, owl } from '../QVR-APP-00005/theme'
import { batMoon, cauldron, magician, rabbitHat, snail } from '../QVR-APP-00009/company'
import { theme as hocusCroakus } from '../QVR-APP-00009/theme'
import { littleLantern } from '../QVR-APP-00013/lanterns'
import { SCARLET, singleLeaf } from '../QVR-APP-00013/leaves'
import { theme as mapleTanuki, tanuki } from '../QVR-APP-00013/theme'
import { pinata } from '../QVR-APP-00016/pinata'
import { llama, theme as llamaFiesta, parrot, taco } from '../QVR-APP-00016/theme'
import { falcon, pharaoh, scarab, templeCat } from '../QVR-APP-00019/court'
import { theme as purringPharaoh } from '../QVR-APP-00019/theme'
import { bear, theme as bumbleBear } from '../QVR-APP-00029/theme'
import { mirrorBall } from '../QVR-APP-00034/mirror_ball'
import { DOLLY, GOLDIE, portrait, ROXY } from '../QVR-APP-00034/singers'
import { theme as funkyFlamingo } from '../QVR-APP-00034/theme'
import { captain } from '../QVR-APP-00035/captain'
import { chest } from '../QVR-APP-00035/chest'
import { theme as captainInky } from '../QVR-APP-00035/theme'
import { templeDoor } from '../QVR-APP-00050/gate'
import { theme as jadeOtter, otter } from '../QVR-APP-00050/theme'
import { cat, crystalBall, fanOfCards, madame } from '../QVR-APP-00060/company'
import { theme as madameMacaw } from '../QVR-APP-00060/theme'
import { couple } from '../QVR-APP-00073/dancers'
import { mint } from '../QVR-APP-00073/sweets'
import { theme as sugarplumMouse } from '../QVR-APP-00073/theme'
import { firebird, turtle } from '../QVR-APP-00078/heroes'
import { mask } from '../QVR-APP-00078/masks'
import { theme as tikiTurtle } from '../QVR-APP-00078/theme'
import { marshal, theme as marshalMustang, star, wanted } from '../QVR-APP-00086/theme'
import { balloon, biplane, CREAM, inSquare, POPPY, pilot } from '../QVR-APP-00102/company'
import { theme as propellerPenguin } from '../QVR-APP-00102/theme'
import { panda, wok } from '../QVR-APP-00105/kitchen'
import { theme as pepperPanda } from '../QVR-APP-00105/theme'
import type { Poster } from './poster'

/** What hangs on the houses of games that bring no poster of their own. */
export const POSTERS: Readonly<Record<string, Poster>> = {
  'QVR-APP-00005': {
    title: cometFox,
    scene: ['#3a49b8', '#26307f', '#0a0b32'],
    light: '#ffd27a',
    cast: [() => fox(256), '🔭', () => owl(256), '🌛', '☄️'],
  },
  'QVR-APP-00009': {
    title: hocusCroakus,
    scene: ['#5fb85a', '#5a2fb0', '#16063a'],
    light: '#e6ff7a',
    cast: [() => magician(256), async () => cauldron(256), () => rabbitHat(256), () => batMoon(256), () => snail(256)],
  },
  'QVR-APP-00013': {
    title: mapleTanuki,
    scene: ['#ff9a5a', '#b8326a', '#2a0f4a'],
    light: '#ffe2a0',
    cast: [
      () => tanuki(256),
      async () => littleLantern(256, '#ff4a2e'),
      async () => singleLeaf(256, SCARLET),
      async () => littleLantern(256, '#ffb32e'),
      '🦌',
    ],
  },
  'QVR-APP-00016': {
    title: llamaFiesta,
    scene: ['#2fc4d6', '#ff9f1c', '#b3125f'],
    light: '#fff2a8',
    cast: [() => llama(256), async () => pinata(256, 256), () => parrot(256), () => taco(256), '🌵'],
  },
  'QVR-APP-00019': {
    title: purringPharaoh,
    scene: ['#3fc2c4', '#f2a03c', '#5a2206'],
    light: '#fff0b0',
    cast: [() => pharaoh(256), () => templeCat(256), () => scarab(256), () => falcon(256), '🌴'],
  },
  'QVR-APP-00029': {
    title: bumbleBear,
    scene: ['#4ab8f5', '#6cc22f', '#14521f'],
    light: '#fff0a0',
    cast: [() => bear(256), '🐝', '🌻', '🍯', '🦋'],
  },
  'QVR-APP-00034': {
    title: funkyFlamingo,
    scene: ['#ffab2e', '#e8306e', '#3d0a3a'],
    light: '#ffe6b8',
    cast: [
      () => portrait(DOLLY, 256),
      () => portrait(ROXY, 256),
      () => portrait(GOLDIE, 256),
      async () => mirrorBall(220),
      '🛼',
    ],
  },
  'QVR-APP-00035': {
    title: captainInky,
    scene: ['#5fd8f0', '#0f8fc0', '#0a2a5e'],
    light: '#ffe9a0',
    cast: [() => captain(256), '🦜', async () => chest(), '🦀', '🧭'],
  },
  'QVR-APP-00050': {
    title: jadeOtter,
    scene: ['#1fa39b', '#0c6b74', '#02191c'],
    light: '#ffdf9a',
    cast: [() => otter(256), '🏮', '🪷', async () => templeDoor(200), '🐲'],
  },
  'QVR-APP-00060': {
    title: madameMacaw,
    scene: ['#ff9a3c', '#b01c5a', '#2a0430'],
    light: '#ffe2a0',
    cast: [() => madame(256), async () => crystalBall(256), () => cat(256), () => fanOfCards(256), '🌜'],
  },
  'QVR-APP-00073': {
    title: sugarplumMouse,
    scene: ['#7fe6c4', '#1d9a78', '#4a0a34'],
    light: '#ffe2b0',
    cast: [() => couple(256), async () => mint(256), '🩰', '🧸', '🎄'],
  },
  'QVR-APP-00102': {
    title: propellerPenguin,
    scene: ['#2fa0ea', '#8fdcff', '#123f7c'],
    light: '#fff3c0',
    cast: [() => pilot(256), () => inSquare(balloon(256, [POPPY, CREAM])), () => inSquare(biplane(256)), '🪁', '🚁'],
  },
  'QVR-APP-00078': {
    title: tikiTurtle,
    scene: ['#19a8e0', '#ff9a5a', '#7a1f5a'],
    light: '#fff0a8',
    cast: [
      () => turtle(256, false),
      async () => firebird(256, false),
      async () => mask('wave', 256),
      '🌋',
      async () => mask('flame', 256),
    ],
  },
  'QVR-APP-00105': {
    title: pepperPanda,
    scene: ['#ffc24a', '#e0481c', '#0a3f3a'],
    light: '#fff0b0',
    cast: [() => panda(256), () => wok(256), '🐲', '🍜', '🐯'],
  },
  'QVR-APP-00086': {
    title: marshalMustang,
    scene: ['#4fb6e8', '#e8743a', '#4a1020'],
    light: '#ffe9a0',
    cast: [() => marshal(256), async () => star(220), () => wanted(200, 234), '🚂', '🌵'],
  },
}

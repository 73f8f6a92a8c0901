import type { GameDef } from '../slotgame/definition'
import { freePreShow, guards, REFERENCE_FLOW, REFERENCE_HOLD, toWaitStart } from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import { MIRRORED_25 } from '../slotgame/math/pay_lines'
import { EFFECTS, FREE_MUSIC, LONG, MUSIC, REEL_EFFECTS, RINGS, TOTAL } from '../slotgame/sounds'
import type { PageDef } from '../slotgame/stage/page'
import type { StageNode } from '../slotgame/stage/scenery'
import type { WinData } from '../slotgame/win_data'
import { covers } from '../slotlib/covers'
import { appears, count, fades, freePages, freeWin } from '../slotlib/free_pages'
import { standard } from '../slotlib/standard'
import { files } from './resource'
import { GUARD, WATCH } from './rules'

const FREE = 'FS'
/** The module of the spin between two reels of guards: the third one, whatever the server calls it. */
const respinOf = ({ math }: Game): string | undefined =>
  [...math.strips.keys()].find((module) => module !== math.baseModule && module !== FREE)
const REELS = [640, 340] as const

const scene = (background: string, reels: string): readonly StageNode[] => [
  { picture: background, z: -2 },
  { picture: reels, at: REELS, z: -1 },
  { picture: 'reel_frame', at: REELS },
  { picture: 'logo', at: [640, 642], z: 1 },
]

const night: StageNode = { name: 'trans', picture: 'trans', of: 'screen' }
/** Seconds in which the evening falls over the palace. */
const FALLS = 0.55
const evening: PageDef = {
  group: 'base',
  opens: 'F_TRANSLATE',
  closes: 'F_SPIN',
  nodes: [{ ...night, opacity: 0 }],
  steps: [appears('trans', 0, FALLS)],
}

const award = (y: number): StageNode => ({
  name: 'number',
  picture: ({ math }) => `count_${math.freeSpins.award}`,
  at: [640, y],
})

const INVITATION = ['card', 'told', 'number', 'start']
const invitation = (picture: string, ...more: readonly StageNode[]): readonly StageNode[] =>
  [
    { name: 'card', picture: 'trans_title', at: [640, 350] } as const,
    { name: 'told', picture, at: [640, 350] } as const,
    ...more,
  ].map((node) => ({ ...node, opacity: 0 }))

/** News comes and goes with the evening. */
const news = (picture: string, ...more: readonly StageNode[]) => ({
  nodes: [{ ...night, opacity: 0 }, ...invitation(picture, ...more)],
  steps: [appears(['trans', ...INVITATION], 0, 0.25)],
  leave: [fades(['trans', ...INVITATION], 0, 0.25)],
})

const pages = freePages({
  start: {
    nodes: [
      night,
      ...invitation('trans_trigger_info', award(376), {
        name: 'start',
        button: { up: 'trans_btn_up', down: 'trans_btn_down' },
        at: [640, 148],
      }),
    ],
    steps: [appears(INVITATION, 0, 0.25)],
    leave: [fades(['trans', ...INVITATION], 0, 0.33)],
  },
  more: news('trans_retrigger_info', award(350)),
  full: news('trans_retrigger_max'),
  total: news(
    'trans_check_words',
    count(freeWin, files.font('check_number'), { name: 'number', at: [640, 362], fit: 600 }),
  ),
})

const watch = ({ grid }: Game) => WATCH.map((reel) => grid.cellsOf(reel))
const respinDue = (game: Game): boolean => game.math.module === respinOf(game)

/** After a free spin that fills both reels with guards the others turn once more, and so does the last one. */
const guardsStay = (result: WinData, game: Game): WinData => {
  const isFull = watch(game).every((cells) => cells.every((cell) => result.stages[0]?.window[cell] === GUARD))
  return result.module === FREE && isFull ? { ...result, next: respinOf(game) ?? result.next } : result
}

/** Two tall guards take over reels 2 and 4, and the others turn between them. */
const guard = covers({
  places: ({ module }, game) => (module === respinOf(game) ? watch(game) : []),
  clip: 'EXWILD1',
  sound: 'sound_stackedwild',
  ahead: { after: 0.7, places: (game) => (respinDue(game) ? watch(game) : []) },
})

/** Five reels, 25 lines. Three palaces open an evening of free games, in which the guard changes on two reels. */
export const game: GameDef = {
  ...standard,
  ...guard,
  ...files,
  steps: { ...guard.steps, deriveResult: guardsStay, extra: respinOf },
  lines: MIRRORED_25,
  nearWin: [{ role: 'scatter', need: 3 }],
  cap: 100,
  flow: [...toWaitStart, ...freePreShow, ...REFERENCE_FLOW],
  announceIf: { F_PRE_SHOWWIN: guards.lineWin },
  hold: { ...REFERENCE_HOLD, F_TRANSLATE: FALLS, F_PRE_SHOWWIN: 0.6, F_WAIT: (game) => (respinDue(game) ? 3.7 : 0.7) },
  wayIn: 'covered',
  clearsWins: 'all',
  stills: { blink: false },
  slowSound: (reel) => `sound_slowmotion${reel || ''}`,
  sounds: {
    ...standard.sounds,
    SPINSTOPING: [REEL_EFFECTS],
    F_TRANSLATE: [LONG],
    F_WAIT_START: [FREE_MUSIC],
    'free cut': [EFFECTS, RINGS],
    F_CHEKRESULT: [LONG, MUSIC, TOTAL],
  },
  stage: { base: scene('bs_bg', 'reel_bg'), free: scene('fs_bg', 'fs_reel_bg') },
  pages: [evening, ...pages],
  // Between the tall guards nearly everything wins.
  turnsFor: (game) => (game.math.shown === respinOf(game) ? 6 : 4),
  climb: 0.2,
}

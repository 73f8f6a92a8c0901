import type { Pools } from '../../server/game/game_server'
import { game as velvet } from '../../src/QVR-APP-00022'
import { rules } from '../../src/QVR-APP-00022/rules'
import type { GameDef } from '../../src/slotgame/definition'
import { introState } from '../../src/slotgame/flow'
import type { GameRules } from '../../src/slotgame/math/game_rules'
import { Bs_Ly_ui } from '../../src/slotlib/jp/bs_ly_ui'
import * as Ambrel from '../../src/slotlib/jp/jp_ly_ambrel'
import { withPools } from '../../src/slotlib/jp/jp_ly_nums'
import * as Overlap from '../../src/slotlib/jp/overlap'

// Games that don't exist, one for each jackpot that no game has yet.

export interface MadeUp {
  def: GameDef
  rules: GameRules
  /** Stops that win it. */
  wins: readonly number[]
  pools?: Pools
}

const same = (strip: readonly number[]) => ({ BS: Array(5).fill(strip), FS: Array(5).fill(strip) })
const straight = [0, 1, 2].map((row) => ({ path: Array(5).fill(row) as number[], color: 0xffd700 }))
const jp = (names: string) => Object.fromEntries(names.split(' ').map((name) => [`${name}_png`, `${name}.png`]))

/** Jackpot symbols on lines. They look like the game's best ones. */
export const overlap: MadeUp = {
  def: {
    ...velvet,
    look: (id) => (id >= 14 ? id - 12 : id),
    lines: straight,
    // The layer celebrates by itself, and over symbols that stand still.
    bigWin: undefined,
    stills: { hide: false },
    layers: { ...velvet.layers, both: [{ make: (game) => new Overlap.Ly(game), depth: 0 }] },
    flow: [...Overlap.jpWinFlow, ...velvet.flow],
    res: {
      ...velvet.res,
      ...jp(
        'jp_meter jp_mini jp_minor jp_major jp_grand jp_mini_up jp_minor_up jp_major_up jp_grand_up jp_win_mask jp_win_bg jp_win_logo jp_winlightning_a jp_winlightning_b jp_winlightning_c',
      ),
      number_jp: 'number_jp.png',
      number_jp_win: 'number_jp_win.png',
      sound_win_jp_ring: 'sound/jazz-4lv/Trigger.mp3',
    },
  },
  rules: {
    ...rules,
    lines: straight.map(({ path }) => path),
    pays: [...rules.pays, [], [], ...[250_000, 20_000, 5000, 1000].map((pay) => [0, 0, 0, 0, pay])],
    strips: same([17, 6, 16, 7, 8, 15, 9, 14, 10, 11, 6, 7, 8, 9, 10, 11]),
  },
  wins: [1, 1, 1, 1, 1],
}

const BALL = 9
const files = (prefix: string, names: string) =>
  Object.fromEntries(names.split(' ').map((name) => [prefix + name, `${prefix}${name}.png`]))

/** Balls anywhere; the show for a large win waits for theirs. */
export const balls: MadeUp = {
  def: {
    ...velvet,
    layers: {
      ...velvet.layers,
      both: [{ make: (game) => new Ambrel.Ly(game, { symbol: BALL, SHOW_SP_SOUND: 1.5, SHOW_JP_TIME: 7 }), depth: 0 }],
    },
    flow: [...introState, ...velvet.flow],
    introIn: ['SHOW_NEWBIGWIN'],
    res: {
      ...velvet.res,
      ...files('jp_ambrel_', 'under_567 under_8 under_9 flash_567 flash_8 flash_9 frame_567 frame_8 frame_9'),
      ...files('jp_ambrel_', 'meter_word banner_bg banner_1 banner_2 banner_3 effects win_logo'),
      ...files('promotional_Banner_', 'bg X2 X3 X10'),
      ...files('number_ambrel_', 'grade win'),
      help_number2_png: 'help_number2.png',
      coin: 'coin.sheet.json',
      sound_ambrel_ring: 'sound/jazz-4lv/Trigger.mp3',
    },
    clips: { ...velvet.clips, Ambrel_ball: { prefix: 'coin', count: 8 } },
  },
  rules: {
    ...rules,
    scatters: [...rules.scatters, { symbol: BALL, pays: [0, 0, ...Ambrel.PAYS] }],
    strips: same([BALL, BALL, BALL, 5, 6, 7, 8, 10, 11, 5, 6, 7, 8, 10, 11]),
  },
  wins: [1, 1, 5, 5, 5],
}

/** A panel of its own. */
export const oldPanel: MadeUp = {
  def: {
    ...velvet,
    layers: {
      ...velvet.layers,
      both: [
        {
          make: (game) =>
            new Bs_Ly_ui(game, {
              button: { normal: game.res.picture('panel_button') },
              ground: game.res.picture('panel_ground'),
              currency: game.res.picture('panel_currency'),
            }),
          depth: 0,
        },
      ],
    },
    res: {
      ...velvet.res,
      panel_button: 'panel_button.png',
      panel_ground: 'panel_ground.png',
      panel_currency: 'token1.png',
    },
  },
  rules,
  wins: [5, 5, 5, 5, 5],
}

/** Pools that take a part of every stake. */
const house = () => {
  const pools = [900, 31_200, 214_000, 3_481_120].map((value, id) => ({ id, name: `${id}`, value }))
  return {
    pools,
    mostOf: (id: number) => 5000 * 10 ** id,
    feed(_player: unknown, stake: number) {
      for (const pool of pools) pool.value += stake / 2
      return []
    },
    nearlyFull: () => [1],
    async win(_player: unknown, id: number) {
      pools[id]!.value = 500 * 10 ** id
    },
  }
}

/** The pools of the house beside the reels. */
export const pooled = (): MadeUp => ({ def: withPools(velvet), rules, wins: [5, 5, 5, 5, 5], pools: house() })

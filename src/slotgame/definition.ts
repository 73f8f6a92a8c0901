import type { ClipEntry, Node } from '../engine'
import type { SymbolLook as SymbolArt } from '../lib/qv_cc_ui'
import type { EndRule, FlowRow, Guard, PressRule } from './flow'
import type { Game } from './game'
import type { GridSettings } from './grid'
import type { HelpTable } from './help'
import type { Keys } from './keys'
import type { PayLine } from './math/pay_lines'
import type { Picked, PickOffer } from './picks'
import type { ReelPhysics } from './reels/ctrlor_reel'
import type { TallSymbol } from './reels/tall'
import type { PoolValue } from './session'
import type { Sounds } from './sounds'
import type { PageDef } from './stage/page'
import type { FontDef, StageNode } from './stage/scenery'
import type { Group, State } from './states'
import type { WayIn } from './way_in'
import type { Entry, ResultFields, SpinAward, WinData } from './win_data'
import type { CountSpeeds } from './wins/count_speeds'
import type { WinWords } from './wins/win_words'

/** Landscape and portrait differ in size and places. */
export type Orientation = 'landscape' | 'portrait'

/** What a symbol is for; the framework finds symbols by these, never by number. */
export type Role = 'wild' | 'scatter' | 'bonus'

/** A winning symbol without an animation blinks. */
export interface SymbolInfo extends SymbolArt {
  role?: Role
  /** Higher ones are drawn above lower ones on the reels; 0 when left out. */
  order?: number
  /** How much larger its animation is drawn than its still picture. */
  scale?: number
  /** A picture behind it, below all other symbols. */
  back?: string
  /** Where its value stands, from its middle; left out, it shows none. */
  value?: readonly [x: number, y: number]
}

/** Values on symbols. They are credits for a bet of one credit; what is shown are the cents for the player's bet. */
export interface CellValues {
  /** Where a result holds those of its cells. */
  field: 'payOfPos' | 'payOfScatter'
  /** What a symbol may be worth while it goes by, on a reel that stops or not; nothing for one without a value. */
  weights: (symbol: number, game: Game, stops: boolean) => readonly { value: number; weight: number }[] | undefined
  /** Which entry of `symbols` shows a value; the first counts that it reaches. */
  looks?: readonly { from: number; look: number }[]
  font: FontDef
  format?: (cents: number) => string | number
  /** How wide they may be; nearly as wide as a cell when left out. */
  fit?: number
  /** How large they are written for a total bet in cents; 1 when left out. */
  size?: (bet: number) => number
}

/** What the still pictures of winning symbols do. */
export interface Stills {
  /** They make room for animations; true when left out. */
  hide?: boolean
  /** Those without an animation blink; true when left out. */
  blink?: boolean | ((game: Game) => boolean)
  /** Those of the win that has its turn are drawn above all others. */
  rise?: boolean
}

/** Where the reels stand before the first spin, or what stands in their cells, and what it is worth. */
export interface Opening {
  stops?: readonly number[]
  window?: readonly number[]
  values?: readonly number[]
}

/** Symbols that announce a feature while the reels stop. */
export interface NearWin {
  role: Role
  /** How many open the feature. */
  need: number
  /** They count from the first reel on without a gap. */
  inSequence?: boolean
  /** Only these reels hold them; all when left out. */
  reels?: readonly number[]
  /** The number of the sound with which the first one lands; 1 when left out, and 0 in a sequence. */
  firstSound?: number
  /** The numbers for the first one that lands, the second and so on, where they don't just count up. */
  sounds?: (game: Game) => readonly number[]
}

/** What is different in one module of the game server: the base game, a kind or level of free spins, a respin. */
export interface ModuleDef {
  /** Cells of its own: other rows, sizes or places. */
  grid?: Record<Orientation, GridSettings>
  /** How its reels move otherwise, however fast the player wants them. */
  speeds?: Partial<ReelPhysics>
  /** Plays in place of `sound_featurebackground`. */
  music?: string
}

/** A piece of the picture that hears what happens in the game. All calls are optional. */
export interface Receiver {
  /** Every layer has received its strips and shows the last result. */
  onNetReady?(): void
  onState?(state: State): void
  /** All that the state waited for has come: it ends after so many seconds. */
  onEnding?(seconds: number): void
  /** What has its turn shows itself, or hides: it blinks. */
  onGlitter?(glitter: Glitter): void
  /** All reels are to stop at once. */
  onFastStop?(): void
  /** A reel of the scene that plays has come to rest; `hurried` when a press has stopped them all. */
  onReelRest?(reel: number, hurried: boolean): void
  /** A free game is resumed, whose last spin is shown again. */
  onResume?(spin: WinData): void
  /** Balance, bet or rate changed. */
  onNumbers?(): void
  /** Symbols have other pictures from now on. */
  onLook?(): void
  /** The player has picked an item. */
  onAsked?(item: number): void
  /** The game server has told what a pick brings. */
  onPicked?(picked: Picked): void
  /** The player closes the award that is shown. */
  onCloseAward?(): void
  /** The base game has come back from the free game, whatever state follows. */
  onReturn?(): void
  /** A press that belongs to the page on the screen. */
  onPress?(): void
  /** New values of the jackpot pools. */
  onPools?(pools: readonly PoolValue[]): void
}

/** A blink of a win, or of several that share a turn. */
export interface Glitter {
  show: boolean
  entries: readonly Entry[]
}

export type Layer = Node & Receiver

/** Where a layer belongs, in the order in which it hears of events. */
export interface LayerSlot {
  make: (game: Game, group: Group) => Layer
  /** Higher ones are drawn above lower ones. */
  depth: number
  /** For the steps of pages. */
  name?: string
}

/** From how many total bets on a win is large, the largest first. */
export const TIERS = { super: 50, mega: 10, big: 5 } as const
export type Tier = keyof typeof TIERS

/** The show for a win of many stakes. */
export interface BigWinShow extends Node {
  /** Plays the intro; answers its length. */
  begin(tier: Tier): number
  /** The amount counted so far, in cents. */
  show(amount: number): void
  /** The counting has ended, or was cut short. Answers the seconds until the reels can be looked at again. */
  finish(): number
  hide(): void
}

/** How symbols change after the first wins of a free spin, before those of the new ones. */
export interface ChangeDef {
  /** Plays over each cell that changes; it may depend on the new symbol, and have several parts. */
  clip?: string | ((symbol: number) => string | readonly string[])
  /** Plays behind the symbol. */
  under?: string
  /** How the old symbol goes; when left out it stays until the new one comes. */
  goes?: 'hides' | 'shrinks'
  /** Wilds that win with the new symbols stay wild. */
  sparesWilds?: boolean
  /** Seconds after which the new symbols come, and of the whole change. */
  swap: number
  end: number
}

/** A clip of a skeleton, or a frame animation. */
export type FrameArt = { skeleton: string; clip: string } | { clip: string }

/** A frame around some cells; a large one has an animation of its own, or is drawn. */
export interface CellFrame {
  cells: readonly number[]
  art?: FrameArt
  /** One that is drawn reaches to the left and right edge of its cells. */
  wide?: boolean
}

/** Everything that makes a game this game and no other. */
export interface GameDef {
  /** The name of its folder. */
  id: string
  /** The cells of the reels: how many, how large and where. */
  grid: Record<Orientation, GridSettings>
  /** Upright, the panels leave a game the height from 500 to 1178 of 1280; the news hang down to 1127 at times. */
  orientations: readonly Orientation[]
  /** By the ids of the game server; a module that is like the others needs no entry. */
  modules: Readonly<Record<string, ModuleDef>>
  /** Those of `both` stand over the scene that is shown. */
  layers: Record<Group, readonly LayerSlot[]> & { both?: readonly LayerSlot[] }
  /** Their pictures and what they are for, by the ids of the game server. */
  symbols: readonly SymbolInfo[]
  /** Which entry of `symbols` shows an id; by reel, scene or module where a game wants it. */
  look?: (id: number, reel: number, group: Group, game: Game) => number
  /** Symbols that are as high as several cells. */
  tall?: readonly TallSymbol[]
  values?: CellValues
  stills?: Stills
  /** The lines on which it pays, where they are drawn. */
  lines?: readonly PayLine[]
  /** The most lines, or coins, that the server takes are always played: the player chooses the bet alone. */
  playsAllLines?: true
  /** The colours of wins on ways, by their number; golden when left out. */
  wayColors?: readonly number[]
  nearWin: readonly NearWin[]
  /** No more free spins than this in one free game. */
  cap: number
  /** The total of the free game goes on from all that its spin has won, not only from what opened it. */
  carriesWin?: boolean
  /** Free spins won in the free game add to the running ones, or to those of the module that the server names. */
  retrigger: 'adds' | 'perModule'
  /** Keys to files below the resource folder. */
  res: Readonly<Record<string, string>>
  /** Frame animations by name. */
  clips: Readonly<Record<string, ClipEntry>>
  /** Keys of pictures that only upright screens show. */
  upright?: readonly string[]
  /** Keys of pictures that upright screens don't show, where they are large. */
  lying?: readonly string[]
  /** Keys of pictures that nobody sees before the first round; its reels turn until they have come. */
  soon?: readonly string[]
  /** Keys of pictures and sounds that nobody needs before help, a large win or the free game; they come last. */
  later?: readonly string[]
  /** Folder of the shared sounds. */
  soundStyle: string
  /** What the player reads about it. */
  help: HelpTable
  /** Pages of their own for the free game, where a game lies. */
  freeHelp?: HelpTable

  /** Where each state leads, and what ends it; `npm run play -- ID --tell feature` shows the way. */
  flow: readonly FlowRow[]
  ends: Partial<Record<State, EndRule>>
  /** A state is passed without being announced to the layers unless its guard says yes; its sounds play. */
  announceIf: Partial<Record<State, Guard>>
  /** Seconds that a state lasts at least. */
  hold: Partial<Record<State, number | ((game: Game) => number)>>
  /** What the spin key does in a state, and what other keys do. */
  press: Partial<Record<State, PressRule>>
  keys: Keys
  /** A key doesn't click while it says yes. */
  quiet?: (game: Game, code: string) => boolean
  /** How the free scene comes into sight: when, and what becomes of the base game's picture. */
  wayIn: WayIn
  /** Seconds in which the last picture of the free game fades over the base game; 0 where pages show another way back. */
  dissolve: number
  /** The upper right corner of the lying game is its own: the panel's buttons stand below it. */
  lowButtons?: boolean
  /** The picks of the free game in their order, and that of coins. */
  picks: Partial<Record<State, PickOffer>>
  /** Where an interrupted free game without a spin played goes on. */
  resumeAt: State
  /** Seconds for which it stands still before it goes on. */
  resumesAfter?: number
  /** A lost spin rests like a win: until a press, or for a moment in autoplay. */
  lossRests?: true
  /** Seconds between the blinks of a win. */
  blink: Record<Group, number>
  /** What goes of the wins of a free spin while the next one waits; when left out, all stays until it begins. */
  clearsWins?: 'frames' | 'all'
  /** All winning symbols move in these states, too: beside scatters that open something, or after the win. */
  movesOn?: readonly State[]
  /** Scatters that open something move in these states, while the other wins are still to come. */
  scattersMoveIn?: readonly State[]
  /** Seconds in which all wins have their turns where the round waits for them. */
  turnsFor: number | ((game: Game) => number)

  /** How the reels move. */
  physics: ReelPhysics
  /** Symbols that pass before a stop, where it isn't the usual number. */
  passes?: {
    first?: (game: Game) => number
    /** Reels that turn while others stand still stop slowly after so many. */
    alone?: number
  }
  /** Seconds between two reels that stop. */
  stopsApart?: (game: Game) => number
  /**
   * What a press does to the turning reels: it stops all; in a `chain` those still to come may slow down again. `early`,
   * it stops all as long as the last hasn't been told to; `turning`, it leaves those alone that stop already.
   */
  fastStop: (group: Group) => 'all' | 'chain' | 'early' | 'turning'
  /** Key of the sound of a reel that stops slowly. */
  slowSound: (reel: number, game: Game) => string
  /** It goes on when the reel has landed. */
  slowSoundStays?: true
  /** What the reels show first, in place of what the last base spin left. */
  opening?: (game: Game) => Opening | undefined
  /** What stands on the free reels before the first free spin, in place of how they stand by themselves. */
  freeOpening?: (game: Game) => readonly number[]

  /**
   * The looping animation around the cells of a win, or frames drawn in the colour of its line. Where there are `lines`
   * they are drawn as well, first all together, then each in its turn.
   */
  frame: FrameArt | 'line' | 'none'
  /** Half the width of drawn lines and frames, and of their light core, where they aren't as usual. */
  strokes?: readonly [band: number, core: number]
  /** What the panel says of the wins that have their turns; without it the line stays free for news. */
  words?: WinWords
  /** The show for large wins. */
  bigWin?: (game: Game) => BigWinShow
  /** The states that announce a win and open the show for large ones. */
  introIn: readonly State[]
  /** Counts that run by speed where that is faster. */
  countBy?: Partial<Record<State, CountSpeeds>>
  change?: ChangeDef

  /** What is heard when; a game replaces whole rows of the reference game's. */
  sounds: Sounds

  /** What stands around the reels in the base game and in the free game. */
  stage: Record<Group, readonly StageNode[]>
  /** Darkens the reels in these states, where `maskIf` agrees. */
  mask: readonly State[]
  maskIf?: Guard
  /** News that comes over a scene for a while. */
  pages: readonly PageDef[]
  /**
   * Seconds for each free spin that a retrigger adds to the counter, or for the first and for each other; with Infinity
   * the next spin shows the total, with 0 the scatters already do.
   */
  climb: Climb | ((added: number) => Climb)

  steps: Steps
}

type Climb = number | readonly [first: number, then: number]

/** What a game may do in its own way. */
export interface Steps {
  /** Adds to a decoded result what the game shows besides, before anyone sees it. */
  deriveResult?(result: WinData, game: Game): WinData
  /** Which of a module's strips a reel turns, where there are more than reels; a result may tell. */
  stripsFor?(
    strips: readonly (readonly number[])[],
    reel: number,
    result: ResultFields,
    game: Game,
  ): readonly number[] | undefined
  /** Commands that go with the request for a spin. */
  commands?(game: Game): Uint8Array<ArrayBuffer>[]
  /** The only reels that the next spin turns. */
  turningReels?(game: Game): readonly number[] | undefined
  /** Something happens over the turning reels; answers the seconds until the first may stop. */
  beforeFirstStop?(result: WinData, game: Game): number
  /** A reel has come to rest; answers the seconds of what happens on it. The wins wait for every reel. */
  onReelRest?(reel: number, game: Game): number
  /**
   * Cells that a component draws: once their reels rest, no other layer shows anything there but frames. Symbols that
   * are to stay, but without moving, leave the `winMap` in `deriveResult` instead.
   */
  covers?(result: WinData, game: Game): readonly number[]
  /** Which cells of a win are framed together, where not each has a frame of its own. */
  framesFor?(entry: Entry, game: Game): readonly CellFrame[]
  /** The module of extra spins, whatever the server calls it: the free spins neither count nor wait for them. */
  extra?(game: Game): string | undefined
  /** Spins that an award adds, where it isn't what the server counts. */
  awardOf?(won: SpinAward, game: Game): number
}

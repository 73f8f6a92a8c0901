/*
 * Holds the screens of the preview, each a function that fills a scene with widgets at fixed
 * places so that a person or a test can judge them. The caller passes a scene, a loaded bundle of
 * pictures and the engine, and waits for the function if it is async. Most screens draw only into
 * that scene; a few load pictures of their own, push a scene, or hang things on `engine.top`.
 * Places count from the lower left corner with y running up, on a field of 1280 by 720 unless a
 * screen makes its own scene. Several numbers are repeated in the tests, which click and measure
 * at those points.
 */
import {
  type Bundle,
  Button,
  ClipNode,
  EditBox,
  type Engine,
  forever,
  Label,
  type Node,
  ProgressBar,
  rotateBy,
  Scene,
  ScrollArea,
  Shape,
  Skeleton,
  Sprite,
  Stretched,
  Toggle,
  WebView,
} from '../../src/engine'
import { SymbolNumber } from '../../src/lib/lib_label'
import { ScrollView } from '../../src/lib/qv'
import { DrawWinLine, Help, NumbersNode } from '../../src/lib/qv_cc_ui'
import {
  CoinFountain,
  Countdown,
  CountdownLabel,
  CountUp,
  LazyList,
  MoneyRain,
  NumberLabel,
  RemotePicture,
  ScoringNumber,
  SplitWheel,
  Star_Side,
} from '../../src/lib/widgets'
import { MaskedSprite } from '../../src/QVR-APP-00060/masked_sprite'
import type { State } from '../../src/slotgame/states'
import { Jp_ly_Nums } from '../../src/slotlib/jp/jp_ly_nums'
import { ReelSymbolExtend } from '../../src/slotlib/jp/reel_symbol_extend'
import { reel, reel_controler, reel_view } from '../../src/slotlib/reel_view'
import { withSlotResources } from '../../src/slotui/slot_resource'
import { Top_3_Layer } from '../../src/ui/panels/top_3'
import { panelRes, toastRes } from '../../src/ui/resource'
import { balls, type MadeUp, oldPanel, overlap, pooled } from '../play/jackpot_games'
import { Table } from '../play/play_game'

export type PreviewBundle = Bundle

type Draw = (scene: Scene, art: Bundle, engine: Engine) => void | Promise<void>

/**
 * With the anchor at 0, 0 the given point is the lower left corner of the words, so captions of
 * different length start on one line.
 */
const caption = (scene: Node, text: string, x: number, y: number): Label => {
  const label = scene.add(new Label(text, { size: 16, color: 0xaaaaaa }))
  return label.setAnchor(0, 0).place(x, y) as Label
}

/** A mark of 10 by 10 pixels around a point, to check places against. */
const cross = (scene: Node, x: number, y: number) =>
  scene
    .add(new Shape(), 100)
    .rect(x - 5, y - 1, 10, 2, 0xff0000)
    .rect(x - 1, y - 5, 2, 10, 0xff0000)

const backdrop = (scene: Node, color = 0x1b2440) => scene.add(new Shape(), -10).rect(0, 0, 1280, 720, color)

/**
 * Must follow the layout of `digits.png`, which is 24 cells of 20 pixels. A digit takes two cells,
 * so 3 is made of cells 6 and 7, and each mark takes one. A character without an entry here has no
 * picture in that file.
 */
const fontOf = (art: Bundle) => ({
  picture: art.picture('digits'),
  width: 20,
  height: 44,
  cells: {
    ...Object.fromEntries([...'0123456789'].map((digit, i) => [digit, [2 * i, 2 * i + 1]])),
    '.': [20],
    ',': [21],
    ':': [22],
  },
})

/** Plays a game that doesn't exist up to its show. */
const play =
  ({ def: own, rules, wins, pools }: MadeUp, states: readonly State[]): Draw =>
  async (_scene, _art, engine) => {
    // The slot's shared resources have to be merged in first, because the bundle in the next line
    // is built from the `res` and `clips` of the result.
    const def = withSlotResources(own)
    const res = engine.pictures.bundle(def.res).addClips(def.clips)
    await res.load()
    const table = new Table(def, 1, { rules: [rules], pools, engine, res })
    const { controller } = await table.open()
    // The prepared result must be waiting at the table's server before the press that starts the
    // round; otherwise the round would not show the wins this screen is about.
    table.server.test.results.push(wins)
    controller.press()
    // The screen counts as drawn once the controller is in one of the wanted states, so the
    // picture is taken in the middle of the show and not before it.
    await table.until(() => states.includes(controller.state), 30)
  }

/**
 * The key is the screen's name everywhere: in `?scene=`, in the file name of its picture and in
 * the title of its test. An entry added here is photographed and tested without further work.
 */
export const SCREENS: Record<string, Draw> = {
  engine(scene, art) {
    backdrop(scene)
    caption(scene, 'lower left corner', 4, 4)
    caption(scene, 'anchors 0, 0.5, 1 at the cross', 60, 690)
    // The same picture three times, with its lower left corner, its middle and its upper right
    // corner on the cross. It is slightly see-through.
    for (const [i, anchor] of [0, 0.5, 1].entries()) {
      scene
        .add(new Sprite(art.picture('portrait')))
        .setAnchor(anchor)
        .place(100 + i * 130, 590).opacity = 200
      cross(scene, 100 + i * 130, 590)
    }
    caption(scene, 'child at the parent’s corner, turned 30°, scaled 0.5, mirrored', 460, 690)
    // The button is 200 by 80, so the stars belong on its lower left and upper right corners. If
    // children were counted from the parent's middle, both would be shifted.
    const parent = scene.add(new Sprite(art.picture('button'))).place(560, 610)
    parent.add(new Sprite(art.picture('star'))).place(0, 0)
    parent.add(new Sprite(art.picture('star'))).place(200, 80)
    scene.add(new Sprite(art.picture('button'))).place(760, 610).rotation = 30
    scene
      .add(new Sprite(art.picture('button')))
      .setScale(0.5)
      .place(900, 610)
    scene
      .add(new Sprite(art.picture('button')))
      .setScale(-1, 1)
      .place(1060, 610)

    caption(scene, 'opacity and colour go on to children', 60, 500)
    const faded = scene.add(new Sprite(art.picture('button'))).place(160, 450)
    faded.opacity = 100
    faded.add(new Sprite(art.picture('star'))).place(100, 40)
    const tinted = scene.add(new Sprite(art.picture('button'))).place(380, 450)
    tinted.color = 0xff8080
    tinted.add(new Sprite(art.picture('star'))).place(100, 40)

    caption(scene, 'clipped by its box, by a picture', 520, 500)
    // The face is 300 by 200 and sits in the middle of the box, so it must be cut on all four
    // sides. The cross below marks the lower left corner of the box, from which its children are
    // placed.
    scene
      .add(new ClipNode(100, 60))
      .place(520, 420)
      .add(new Sprite(art.picture('face')))
      .place(50, 30)
    scene
      .add(new ClipNode(90, 90, art.picture('mask')))
      .place(650, 405)
      .add(new Sprite(art.picture('face')))
      .place(45, 45)
    cross(scene, 520, 420)
    cross(scene, 650, 405)

    caption(scene, 'stretched, bar at 0.6, shapes', 780, 500)
    scene.add(new Stretched(art.picture('panel'), 20, 220, 80)).place(890, 450)
    scene.add(new ProgressBar(art.picture('bar'), 0.6)).place(1140, 470)
    // The inner shape draws around its parent's place, so 0, 0 of the line is at 1030, 400 on the
    // screen.
    scene
      .add(new Shape())
      .place(1030, 400)
      .add(new Shape())
      .line(
        [
          { x: 0, y: 0 },
          { x: 60, y: 40 },
          { x: 120, y: 0 },
        ],
        8,
        0xffcc00,
      )
      .circle(170, 20, 16, 0x00ccff)
      .frame(200, 4, 40, 30, 3, 0xffffff)

    caption(scene, 'buttons: normal, disabled, no looks of its own, toggle', 60, 370)
    const look = { normal: art.picture('button'), pressed: art.picture('pressed'), disabled: art.picture('disabled') }
    scene.add(new Button(look)).place(160, 310)
    scene.add(new Button(look)).place(380, 310).enabled = false
    // This one has no picture for the disabled state, unlike the one before, so it shows what the
    // engine makes of the normal picture.
    scene.add(new Button({ normal: look.normal })).place(600, 310).enabled = false
    // The off side borrows the disabled picture, so the two states of the toggle can be told
    // apart.
    scene.add(new Toggle({ on: look, off: { normal: look.disabled } }, true, () => {})).place(820, 310)

    caption(scene, 'labels: plain, outlined and shaded, wrapped, right, fitted', 60, 230)
    scene.add(new Label('Plain 24')).place(120, 190)
    scene
      .add(new Label('Lucky Win', { size: 48, color: 0xffe14d, outline: 4, outlineColor: 0x802000, shadow: true }))
      .place(330, 180)
    scene.add(new Label('a text that is too long for one line and breaks', { wrap: 200, size: 20 })).place(590, 180)
    scene
      .add(new Label('right\nanchored', { align: 'right' }))
      .setAnchor(1, 0.5)
      .place(850, 180)
    cross(scene, 850, 180)
    ;(scene.add(new Label('fitted into two hundred pixels', { size: 30 })) as Label).fit(200).place(1000, 180)

    caption(scene, 'scroll view', 60, 120)
    const view = scene.add(new ScrollArea(500, 90, 'horizontal')).place(60, 20) as ScrollArea
    // The content is twice as wide as the window of 500: the portraits stand at 50, 150 and on to
    // 950, and the last five start out of sight.
    view.setContentSize(1000, 90)
    for (let i = 0; i < 10; i++) view.content.add(new Sprite(art.picture('portrait'))).place(50 + i * 100, 45)
    const skeleton = scene.add(new Skeleton(art.skeleton('arm'))).place(900, 40)
    ;(skeleton as Skeleton).play('wave', { loop: true })
    scene
      .add(new Sprite(art.picture('star')))
      .place(1150, 60)
      .run(forever(rotateBy(4, 360)))
  },

  widgets(scene, art, engine) {
    backdrop(scene)
    const font = fontOf(art)
    // The locale is fixed because the font has cells for a comma and a point only; another
    // language could group the digits with a sign that has no cell.
    const commas = (value: number) => value.toLocaleString('en')
    const won = scene
      .add(new NumberLabel(font, 0, commas))
      .place(640, 640)
      .setScale(1.5) as NumberLabel
    // `CountUp` knows nothing of the label: it passes each value to the function, which writes it.
    // The roll below is given its label directly and is not added to the scene.
    scene.add(new CountUp((value) => (won.number = value))).count(0, 1_234_567)
    const rolled = scene.add(new NumberLabel(font, 0, commas)).place(640, 580) as NumberLabel
    new ScoringNumber(rolled).rollWithTime(2, 0, 7_654_321)
    scene
      .add(new NumberLabel(font, 1234567, commas))
      .setAnchor(0)
      .place(20, 20)
    cross(scene, 20, 20)
    const countdown = new Countdown(engine.clock)
    countdown.start(3725)
    // Each part is cut down to a whole number and filled up to two digits. From 3725 seconds come
    // 1.03, 2.08 and 5, which read 01:02:05.
    const clock = (seconds: number) =>
      [seconds / 3600, (seconds / 60) % 60, seconds % 60]
        .map((part) => String(Math.floor(part)).padStart(2, '0'))
        .join(':')
    scene.add(new CountdownLabel(countdown, new NumberLabel(font), clock)).place(1100, 640)

    // The row's number is written on it, so after the jump below one can see which rows were
    // built. The picture is 280 by 60, which puts the label's place at its middle.
    const list = new LazyList(280, 300, 64, 40, (i) => {
      const row = new Sprite(art.picture('row'))
      row.add(new Label(`Row ${i}`)).place(140, 30)
      return row
    })
    scene.add(list).place(60, 250)
    list.after(2, () => list.scrollTo(1200))
    scene.add(new Shape()).frame(60, 250, 280, 300, 2, 0xffffff)

    const portrait = () => new RemotePicture(engine.pictures, art.picture('portrait'), { mask: art.picture('mask') })
    scene.add(portrait()).place(460, 500)
    ;(scene.add(portrait()).place(580, 500) as RemotePicture).address = '/preview-res/face.png'
    ;(scene.add(portrait()).place(700, 500) as RemotePicture).address = '/preview-res/nothing.png'
  },

  money(scene, art) {
    backdrop(scene)
    for (const left of [true, false]) scene.add(new Star_Side(art.picture('star'), left, 1280))
    scene.add(new MoneyRain(art.clip('coin'), [art.picture('star')]))
    // The source lies 10 below the lower edge, so the place where the coins start is out of sight.
    scene.add(new CoinFountain(['token1', 'token2', 'token3'].map((name) => art.picture(name)))).place(640, -10)
  },

  games(scene, art) {
    backdrop(scene)
    const frames = [0, 2].map((reel) => {
      // Reel 0 is framed in the top row and reel 2 in the middle one. For reel 0 the frame runs
      // from 65 to 175 and from 545 to 645, inside a cell that spans 60 to 180 and 530 to 650.
      const [x, y] = [60 + reel * 130, reel ? 420 : 540]
      return { origin: { x: x + 5, y: y + 5 }, destination: { x: x + 115, y: y + 105 } }
    })
    for (let reel = 0; reel < 5; reel++)
      for (let row = 0; row < 3; row++)
        scene.add(new Sprite(art.picture('panel'))).place(120 + reel * 130, 350 + row * 120)
    // The first and last points are the left and right edges of the grid; between them is one
    // point in the middle of a cell for each reel. Reel n is thus point n + 1, which is why the
    // frames of reels 0 and 2 go with the points 1 and 3 in the call below.
    const line = [60, 120, 250, 380, 510, 640, 700].map((x, i) => ({ x, y: [590, 590, 470, 470, 350, 470, 470][i]! }))
    const style = { width: 5, color: 0xff3060, coreWidth: 2.5 }
    scene.add(new DrawWinLine()).draw(line, frames, style, [1, 3])

    const pieces = Array.from({ length: 12 }, (_, i) => new NumberLabel(fontOf(art), (i + 1) * 100).setScale(0.5))
    const wheel = scene.add(
      new SplitWheel(art.picture('disc'), pieces, { radius: 110, start: 165, reading: 'inwards' }),
    )
    wheel.place(1000, 500)
    ;(wheel as SplitWheel).creep(0, { seconds: 2, circles: 1, stopAt: 180 }, 40)
    // On the left rim of the disc: it is 300 wide, so 1000 - 150 = 850. The cross shows whether
    // the wheel comes to rest properly at 180.
    cross(scene, 850, 500)
    scene.add(new SymbolNumber('CNY', '1,280', 40)).place(1000, 300)
    cross(scene, 1000, 300)

    const arrow = { normal: art.picture('star') }
    const bets = new ScrollView(
      { bets: [1, 2, 5, 10, 20], rates: [100, 200, 500], lines: 25, rate: 1 },
      { up: arrow, down: arrow },
    )
    scene.add(bets).setScale(0.6).place(0, 0)
  },

  /** Pools that grow: by a few coins, by many, and one that is won now and then. */
  jackpots(scene, art) {
    backdrop(scene)
    for (const orientation of ['landscape', 'portrait'] as const) {
      const upright = orientation === 'portrait'
      const meter = scene.add(new Jp_ly_Nums({ res: art, orientation })) as Jp_ly_Nums
      // An upright screen is 1280 high and this scene only 720, so the portrait meter is moved
      // down to come into view beside the other.
      if (upright) meter.place(80, -900)
      const values = [900, 31_200, 214_000, 3_481_120]
      const grow = () => {
        // A pool grows by at most 3 × (id + 1)³ cents a round: 3 for the first, 192 for the last.
        // Rounding up keeps the amounts whole.
        for (const [id, value] of values.entries()) values[id] = value + Math.ceil((id + 1) ** 3 * 3 * Math.random())
        // The drop stands for a win. From 900, with at most 3 a round, it takes 34 rounds or more
        // to pass 1000.
        if (values[0]! > 1000) values[0] = 500
        // The limits are 5,000, 50,000, 500,000 and 5,000,000, each above the pool's first value.
        // Only the second pool is marked as nearly there.
        meter.onPools(values.map((cents, id) => ({ id, cents, enabled: true, max: 5000 * 10 ** id, nearly: id === 1 })))
      }
      // Without this first call the meters would have no values until the timer fires.
      grow()
      meter.every(3, grow)
    }
  },

  /** The player's own big win, and then another's. */
  async toasts(scene, _art, engine) {
    backdrop(scene)
    const art = engine.pictures.bundle({ ...panelRes, ...toastRes })
    // Only the two panel pictures named here and all of the toasts are loaded, not the whole panel
    // set. A further picture used by the layer has to be added to this list.
    await art.load(['btn_face', 'portrait_default', ...Object.keys(toastRes)])
    const win = { gameid: 'QVR-APP-00022', campid: 1, nickname: 'Ada', avatar: '' }
    // The first win carries the same `memberid` as the profile in the model, which makes it the
    // player's own; the second carries another.
    const bigWins = [
      { ...win, memberid: 'own', type: 1, amount: 1_234_567 },
      { ...win, memberid: 'another', type: 0, amount: 250 },
    ]
    const model = { md_Profile: { profile_info: { memberid: 'own' } }, bigWins }
    // The model has just the parts this screen needs, and the cast hides that from the compiler,
    // so a field the layer starts to read later will not be reported as absent.
    scene.add(new Top_3_Layer({ art, engine, model } as never))
  },

  overlap: play(overlap, ['SHOWJPWIN']),
  balls: play(balls, ['PRE_SHOWWIN']),
  panel: play(oldPanel, ['WAIT']),
  pools: play(pooled(), ['WAIT']),

  /** Reels without a game: they turn behind their window, stop, and show a line; some carry a badge. */
  reels(scene, art) {
    backdrop(scene)
    const names = ['token1', 'token2', 'token3', 'star', 'portrait']
    // Strips and `setSymbol` name a symbol by its place in this list: 0 to 4 are still pictures,
    // and 5 is the one with a clip.
    const symbols = [...names.map((pic) => ({ pic })), { pic: 'mask', animation: 'coin' }]
    const view = new reel_view({ cols: 5, rows: 3, cell: [120, 100], gap: [6, 4] }, { res: art, symbols }, true)
    const reels = scene.add(new reel(view, new reel_controler(5, view)))
    reels.place(80, 560)
    // Each strip holds all six symbols, started one further on than the strip before: the third
    // reads 2, 3, 4, 5, 0, 1. Neighbouring reels therefore never show the same symbol at the same
    // stop.
    reels.setStrip([0, 1, 2, 3, 4].map((first) => symbols.map((_, i) => (i + first) % symbols.length)))
    reels.setRng([1, 1, 1, 1, 1], true)
    reels.drawMask(true)
    reels.drawMask(true, [false, true])
    view.drawLine([1, 0, 2, 0, 1], [1, 10, 22])
    // The line belongs to the symbols as they stand, so it is cleared before the reels move them
    // away.
    reels.after(1, () => {
      view.clearLine()
      reels.spin()
    })
    // Both timers are set at the same moment, so the reels have turned for only one unit of time
    // when the stop begins.
    reels.after(2, () => reels.stopReelBySeq([5, 4, 3, 2, 1]))
    // The three badge states side by side on the same symbol, the portrait. The cast below lets
    // the compiler accept a method chosen by name; it relies on all three being callable without
    // arguments.
    for (const [i, show] of ['resetOverlap', 'showSmallOverlap', 'playOverlapAnime'].entries()) {
      const symbol = scene
        .add(new ReelSymbolExtend(art, symbols, [90, 90]))
        .place(860 + i * 130, 400) as ReelSymbolExtend
      symbol.initOverlap('star')
      symbol.setSymbol(4)
      symbol[show as 'resetOverlap']()
    }
  },

  help(scene, art) {
    backdrop(scene)
    const look = { normal: art.picture('button'), pressed: art.picture('pressed') }
    const help = scene.add(
      new Help({ pages: [art.picture('face')], next: look, prev: look, close: look, record: look }),
    )
    const pay = { pay: 1234, font: fontOf(art), x: 20, y: 100 }
    // Both numbers belong to page 0, the only page there is. The second copies the first but
    // stands 50 lower and is turned, to show that a label can follow a slanted place in the
    // picture.
    help.addPaylabelNode(new NumbersNode(25, [pay, { ...pay, y: 50, rotation: -20 }], String), 0)
    help.open(50)
  },

  /** What a player's hands reach: the last thing done stands in `document.body.dataset.done`. */
  touch(scene, art, engine) {
    backdrop(scene)
    // There is one slot for all reports and each overwrites the one before, so a test must read it
    // before the next input.
    const done = (what: string) => {
      document.body.dataset.done = what
    }
    const look = { normal: art.picture('button'), pressed: art.picture('pressed') }
    scene.add(new Button(look, () => done('pressed'))).place(200, 600)
    const view = scene.add(new ScrollArea(300, 300)) as ScrollArea
    view.place(100, 150)
    view.setContentSize(300, 900)
    // y runs up, so row 0 has to be at 850 to be the top one, and row 8 ends at 50. The window is
    // 300 high and shows three rows at a time.
    for (let i = 0; i < 9; i++) {
      const button = view.content.add(new Button(look, () => done(`row ${i}`)))
      button
        .place(150, 850 - i * 100)
        .add(new Label(`Row ${i}`))
        .place(100, 12)
    }
    scene.add(new Shape()).frame(100, 150, 300, 300, 2, 0xffffff)
    // Lies exactly under the text field, which is 400 by 50 around 700, 425, so a field drawn in
    // the wrong place would uncover it.
    scene.add(new Shape()).rect(500, 400, 400, 50, 0x000000)
    const field = scene.add(new EditBox(400, 50, { placeholder: 'Your name' })) as EditBox
    field.place(700, 425)
    field.onChange = done
    scene.onKey = (code, down) => {
      // Only the press is written down; the release that follows would otherwise report the key a
      // second time.
      if (down) done(code)
      return true
    }
    scene.add(new WebView(400, 150, 'data:text/html,<h1>A page</h1>')).place(700, 250)
    const dialog = engine.top.add(new Sprite(art.picture('panel')))
    dialog
      .place(1200, 60)
      .add(new Label('on top', { size: 20 }))
      .place(60, 60)
  },

  upright(_scene, art, engine) {
    // This scene goes on top of the one the caller made and has its own upright measures. In a
    // window of 1280 by 720 it is scaled to 405 wide.
    const scene = new Scene(720, 1280)
    engine.scenes.push(scene)
    scene.add(new Shape()).rect(0, 0, 720, 1280, 0x402040)
    scene.add(new Sprite(art.picture('button'))).place(360, 1200)
    scene.add(new Sprite(art.picture('button'))).place(360, 60)
    // The page keeps the lying measures of 1280 by 720 although the game below is upright, so it
    // has to be fitted to the game's width. The border close to its edges shows where it ends up.
    const page = engine.top.add(new Shape()).rect(0, 0, 1280, 720, 0x000000, 0.5).frame(5, 5, 1270, 710, 10, 0xffcc00)
    page.add(new Label('a page, fitted', { size: 60 })).place(640, 560)
    page.add(new Shape()).rect(440, 300, 400, 100, 0x000000)
    // The field covers the black box drawn before it: 400 by 100 around 640, 350. The test
    // compares the real input element with these numbers.
    page.add(new EditBox(400, 100, { placeholder: 'Your name', size: 48 })).place(640, 350)
    const press = () => {
      document.body.dataset.done = 'pressed'
    }
    page.add(new Button({ normal: art.picture('button') }, press)).place(1100, 100)
  },

  /** A picture as it is, through a soft stencil, and turned; words are only cut off. */
  masked(scene, art) {
    backdrop(scene)
    const face = () => new Sprite(art.picture('face'))
    // The face without a stencil is the yardstick: the test reads its middle at 250, 360 as the
    // full strength of the colour.
    scene.add(face()).place(250, 360)
    // The stencil is 300 by 200 and placed by its lower left corner, so the first one has its
    // middle at 490 + 150 = 640 and 260 + 100 = 360, on the same height as the plain face.
    const masked = (x: number) => scene.add(new MaskedSprite(art.picture('soft'))).place(x, 260)
    masked(490).add(face()).place(150, 100)
    const mixed = masked(880)
    mixed.add(face()).place(150, 100).rotation = 30
    mixed.add(new Label('words that are too long', { size: 34 })).place(150, 100)
  },

  /** All rows of a column must look alike, however the frame is stored. */
  sheets(scene, art) {
    backdrop(scene)
    for (const [row, name] of ['whole', 'trimmed', 'small'].entries()) {
      const y = 600 - row * 150
      caption(scene, name, 20, y - 10)
      // Marks the area that the full picture should fill, empty edges included. A frame that
      // forgot its trimmed margins would put the coin in another place on this ground.
      const box = (x: number, width = 120, height = 80) =>
        scene.add(new Shape(), -1).rect(x - width / 2, y - height / 2, width, height, 0x405080)
      box(200)
      scene.add(new Sprite(art.picture(name))).place(200, y)
      box(400)
      // Turned by 90 degrees the picture is 80 wide and 120 high, so it reaches 20 beyond the
      // ground above and below.
      scene.add(new Sprite(art.picture(name))).place(400, y).rotation = 90
      box(550, 60, 40)
      // The part is given in the measures of the full picture, 120 by 80, even where the stored
      // frame is smaller. The coin spans 50 to 110, so the cut at 60 must take off its left edge.
      scene.add(new Sprite(art.part(name, 60, 0, 60, 40))).place(550, y)
      box(700, 240, 80)
      scene.add(new Stretched(art.picture(name), 10, 240, 80)).place(700, y)
      box(900)
      // A clip is placed by its lower left corner, so 840, y - 40 puts its middle at 900, y, over
      // the ground drawn for it.
      const mask = new ClipNode(120, 80, art.picture(name))
      scene
        .add(mask)
        .place(840, y - 40)
        .add(new Sprite(art.picture('face')))
        .place(60, 40)
      // The frame is split into two cells of 60, and the text `ba` sets the right half before the
      // left. The coin must appear cut in two with its halves swapped, at the same height in each
      // row.
      const font = { picture: art.picture(name), width: 60, height: 80, cells: { a: [0], b: [1] } }
      box(1100)
      scene.add(new NumberLabel(font, 'ba')).place(1100, y)
    }
    const label = scene.add(new Label('', { size: 30 })) as Label
    // The order is the point here: the words are set while the scale is 0 and must still be drawn
    // properly once it is back at 1.
    label.setScale(0)
    label.text = 'written while it was scaled to nothing'
    label.setScale(1).place(640, 100)
    cross(scene, 640, 100)
    // Only what lies in both boxes may show. In the outer box's own measures the inner one spans
    // 20 to 120 and -50 to 150, so 20 to 120 by 0 to 60 is left. The turn makes both boxes slanted
    // on the screen.
    const outer = scene.add(new ClipNode(200, 60)).place(20, 40)
    outer.rotation = 10
    outer
      .add(new ClipNode(100, 200))
      .place(20, -50)
      .add(new Sprite(art.picture('face')))
      .place(60, 80)
  },
}

/*
 * Ties the drawings of the neighbouring modules to the names under which `gameArt` receives them,
 * and exports the result. Nothing is drawn here beyond choosing arguments such as colours, levels
 * and sizes.
 */
import { files } from '../../src/QVR-APP-00105/resource'
import { gameArt } from '../recipes/game'
import { logo } from '../recipes/logo'
import { panda } from './kitchen'
import { flambe, flames, hotPlate } from './moving'
import { levelsPage, news, spiceBadges, spiceBoard, spiceCard, tile } from './pages'
import { frame, named, reels, sides, ways } from './signs'
import { kitchen, market, marketMoves } from './street'
import { symbols, theme } from './theme'
import { blaze, cookAndSign, flyingDishes, glowing } from './way_in'

export const pictures = gameArt(files, {
  theme,
  symbols,
  pictures: {
    bs_bg: market,
    fs_bg: kitchen,
    // Drawings that need arguments are wrapped in a function; the others are handed over as they
    // are.
    reel_bg: () => reels('#14806a', theme.deep),
    fs_reel_bg: () => reels('#7a1c1c', '#1c0408'),
    reel_frame: frame,
    gametype: ways,
    bs_gametype: () => sides(false),
    fs_gametype: () => sides(true),
    ui_btn_volatile_bg: spiceBoard,
    // The number is the index into `LEVELS`, so 0, 1 and 2 must stay with less, medium and heigh;
    // `true` gives the dimmed card.
    ui_btn_less: () => spiceCard(0),
    ui_btn_less_down: () => spiceCard(0, true),
    ui_btn_medium: () => spiceCard(1),
    ui_btn_medium_down: () => spiceCard(1, true),
    ui_btn_heigh: () => spiceCard(2),
    ui_btn_heigh_down: () => spiceCard(2, true),
    tile,
    ...news,
  },
  moving: { change01: flambe, change02: hotPlate, flames },
  skeletons: {
    // The panda is awaited first, so that `named` gets a finished picture.
    logo: async () => named(logo(theme.name, theme, { width: 470, height: 120, size: 84 }), await panda(118)),
    level: spiceBadges,
    market: marketMoves,
    cook: cookAndSign,
    glow: glowing,
    dishes: flyingDishes,
    blaze,
  },
  fonts: { fs_check_number: { size: 108, weight: 0.7 } },
  help: { levels: levelsPage },
})

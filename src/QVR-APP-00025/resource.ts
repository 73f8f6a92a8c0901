import { gameFiles } from '../slotui/game_files'
import { help } from './help'

const all = gameFiles('QVR-APP-00025', {
  symbols: 10,
  info: { 0: { role: 'wild' }, 5: { role: 'scatter', order: 2 } },
  help,
  clips: {
    P1: ['p1', 45, 1],
    Bonus: ['bonus', 45, 5],
    Furnace: ['furnace', 45],
    FirebarUpper: ['firebar_bg', 88],
    FirebarLower: ['firebar_bg', 88],
  },
  pictures: ['bs_bg', 'bs_reel_frame', 'bs_paytable_bg', 'reel_bg', 'paytable', 'counter'],
  upright: { pictures: ['bs_bg_m', 'fs_bg_m'] },
  later: {
    clips: {
      FirebarFS: ['firebar_fs', 88],
      BgFireOpen: ['bg_fire_open', 30],
      BgFireLoop: ['bg_fire_loop', 45],
      BgFireClose: ['bg_fire_close', 20],
    },
    pictures: ['fs_bg', 'fs_reel_frame', 'fs_paytable_bg'],
  },
})

/** Pictures, animations and sounds of the game's own. Its total has no jingle. */
export const files: typeof all = {
  ...all,
  res: Object.fromEntries(Object.entries(all.res).filter(([key]) => key !== 'sound_checkbonus')),
}

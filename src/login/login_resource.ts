import { HOSTS, NIGHT } from '../ui/resource'

/** The pictures and sounds of logo, login and dialogs; what the first screens need. */
export const loginRes = {
  /** 560 x 240 */
  login_lg_logo: 'launch/company_logo.webp',
  login_bg: NIGHT,
  login_elf: HOSTS.elf,
  login_orc: HOSTS.orc,
  /** The game's own logo, 640 x 300, with the looping clip "loop". */
  an_01_login_sign_json: 'launch/login_sign.skel.json',
  /** Lights that breathe, with the looping clip "loop"; and others that drift over the street. */
  an_01_login_bg_json: 'launch/login_lights.skel.json',
  particle_texture_p2_plist: 'launch/lights.particles.json',
  /** 380 x 110, "PLAY" for guests and "CONNECT" for the social network */
  login_btn_guest_up: 'launch/btn_guest_up.webp',
  login_btn_guest_down: 'launch/btn_guest_down.webp',
  login_fb_connect_on_btn: 'launch/btn_social_up.webp',
  login_fb_connect_off_btn: 'launch/btn_social_down.webp',
  /** "Connect and get", beside the award; 300 x 44 */
  login_coin_reward: 'launch/coin_reward.webp',
  /** Frame 640 x 40, filling 624 x 24 */
  login_loadingbar: 'launch/loadingbar.webp',
  login_loadingbar_100: 'launch/loadingbar_full.webp',
  /** Cells 25 x 88 and 8 x 33, digits two cells wide */
  login_num_reward: 'launch/num_reward.webp',
  login_num_loading: 'launch/num_loading.webp',
  /** A closed street with a friendly sign, 760 x 480, for maintenance */
  login_maintenance: 'launch/maintenance.webp',
  /** Dialogs: panel 780 x 460; empty buttons 280 x 92 */
  error_bg: 'launch/dialog/panel.webp',
  error_btn_up: 'launch/dialog/btn_up.webp',
  error_btn_down: 'launch/dialog/btn_down.webp',
  /** A hammer at work on an anvil, 200 x 190, with the looping clip "animation", for those who wait */
  lording_Anvil_json: 'launch/dialog/anvil.skel.json',
  LogInBackground: 'sound/bgm/LogInBackground.mp3',
  BtnClick1: 'sound/sfx/BtnClick1.mp3',
  BtnClick2: 'sound/sfx/BtnClick2.mp3',
} as const

/** What the street does without. */
export const onlyAtLogin: readonly (keyof typeof loginRes)[] = [
  'login_bg',
  'login_elf',
  'login_orc',
  'login_btn_guest_up',
  'login_btn_guest_down',
  'login_fb_connect_on_btn',
  'login_fb_connect_off_btn',
  'login_coin_reward',
  'login_num_reward',
  'login_maintenance',
]

/** What only a closed street shows. */
export const onDemand: readonly (keyof typeof loginRes)[] = ['login_maintenance']

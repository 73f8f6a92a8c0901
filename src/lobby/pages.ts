import type { PageModule } from '../ui/page'
import { PAGE_ID, type PageId } from './g_variable'

/** Where each page comes from when it is first opened. Buttons of pages that aren't here stay away. */
export const PAGE_MODULES: Partial<Record<PageId, () => Promise<PageModule>>> = {
  [PAGE_ID.OCCUPATION]: async () => (await import('./ly_occupation')).page,
  [PAGE_ID.WORLD_MAP]: async () => (await import('./ly_map')).page,
  [PAGE_ID.STORY]: async () => (await import('./ly_story')).page,
  [PAGE_ID.CAMP]: async () => (await import('./ly_camp')).page,
  [PAGE_ID.CHECK]: async () => (await import('./ly_camp_check')).page,
  [PAGE_ID.CAMP_CONGRATULATION]: async () => (await import('./ly_camp_congratulation')).page,
  [PAGE_ID.SETTINGS]: async () => (await import('./ly_settings')).page,
  [PAGE_ID.SETTINGS_SUPPORT]: async () => (await import('./ly_settings_support')).page,
  [PAGE_ID.DAILY_QUESTS]: async () => (await import('./ly_quests')).page,
  [PAGE_ID.PROFILE]: async () => (await import('./ly_profile')).page,
  [PAGE_ID.GAME_BOARD]: async () => (await import('./ly_game_board')).page,
  [PAGE_ID.LEADER_BOARDS]: async () => (await import('./ly_leader_boards')).page,
  [PAGE_ID.INBOX]: async () => (await import('./ly_inbox')).page,
  [PAGE_ID.SHOP]: async () => (await import('./ly_shop')).page,
  [PAGE_ID.SECRET_OFFER]: async () => (await import('./ly_secret_offer')).page,
  [PAGE_ID.RATEUS]: async () => (await import('./ly_rate_us')).page,
  [PAGE_ID.COLLECT]: async () => (await import('./ly_collect')).page,
  [PAGE_ID.SHARED_COLLECT]: async () => (await import('./ly_shared_collect')).page,
  [PAGE_ID.FBAWARD]: async () => (await import('./ly_fbaward')).page,
  [PAGE_ID.TODAYSPECIAL]: async () => (await import('./ly_today_special')).page,
  [PAGE_ID.DAILY_BONUS]: async () => (await import('./ly_daily_wheel')).page,
  [PAGE_ID.LUCK_BUY]: async () => (await import('./luckybuy/ly_lucky_buy')).page,
  [PAGE_ID.SETTINGS_GUIDE]: async () => (await import('./ly_settings_guide')).page,
  [PAGE_ID.PIGGY_BANK]: async () => (await import('./ly_piggy_bank')).page,
  [PAGE_ID.DAILY_LOGIN_EVENT]: async () => (await import('./ly_daily_login')).page,
  [PAGE_ID.AD]: async () => (await import('./ly_ad')).page,
  [PAGE_ID.LEVEL_UP]: async () => (await import('./ly_level_up')).page,
}

import { gameList } from './lobby/games'
import type { LobbyServer } from './lobby/lobby_server'
import { number, plain, webPage } from './web_page'

const CLANS = ['Long Ears', 'Buck Teeth']

/** A page with those whom the whole street talks about today: who leads in its games, the greatest win first. */
export async function fansPage(lobby: LobbyServer): Promise<string> {
  const heroes = new Map<string, { name: string; avatar: string; clan: string; win: number; games: number }>()
  for (const game of await gameList(lobby)) {
    const { topwinmemberid, topwinnickname: name, topwinavatar: avatar, topwincampid, topwin } = game
    const known = heroes.get(topwinmemberid)
    const win = Math.max(topwin, known?.win ?? 0)
    const clan = CLANS[topwincampid] ?? ''
    heroes.set(topwinmemberid, { name, avatar, clan, win, games: (known?.games ?? 0) + 1 })
  }
  const rows = [...heroes.values()]
    .sort((one, other) => other.win - one.win)
    .map(({ name, avatar, clan, win, games }) => {
      const face = avatar ? `<img src="${plain(avatar.replace('../', ''))}" alt="">` : ''
      const leads = games > 1 ? `<i>leads in ${games} games</i>` : ''
      return `<li class="won">${face}<time><b>${plain(name)}</b>${clan}</time>${leads}<span><b>${number.format(win)}</b></span></li>`
    })
  return webPage('Our fans', `<h2>The greatest wins of today. Is your name among them?</h2><ol>${rows.join('')}</ol>`)
}

import type { Account, PlayedRound } from './account'
import { number, webPage } from './web_page'

/** The server knows the time, the player's browser the time zone. */
const SCRIPT = `for (const one of document.querySelectorAll('time')) {
  const time = new Date(one.dateTime)
  one.firstChild.textContent = time.toLocaleTimeString([], { hour: '2-digit', minute: '2-digit' })
  one.lastChild.textContent = time.toLocaleDateString([], { day: 'numeric', month: 'short' })
}`

function row([time, bet, win]: PlayedRound): string {
  const date = new Date(time * 1000).toISOString()
  const times = win / bet
  const badge = times >= 2 ? `<i>${number.format(Math.floor(times))}x</i>` : ''
  return (
    `<li${win ? ' class="won"' : ''}><time datetime="${date}"><b>${date.slice(11, 16)}</b>${date.slice(0, 10)}</time>` +
    `${badge}<span><b>${win ? `+${number.format(win)}` : 'no win'}</b>bet ${number.format(bet)}</span></li>`
  )
}

/** A page with the last rounds of a player in a game. */
export function historyPage({ rounds, best }: Account, gameid: string): string {
  const played = Object.hasOwn(rounds, gameid) ? rounds[gameid]! : []
  const { win = 0, multiplier = 0 } = (played.length && best[gameid]?.ever) || {}
  const record = `<dl><div><dt>Best win</dt><dd>${number.format(win)}</dd></div><div><dt>Best multiplier</dt><dd>${number.format(multiplier)}x</dd></div></dl>`
  const body = played.length
    ? `${record}<ol>${played.map(row).join('')}</ol>`
    : '<p>No rounds yet.<br>Your next one will stand here.</p>'
  return webPage('Your last rounds', `${body}<script>${SCRIPT}</script>`)
}

import type { Account, PlayedRound } from './accounts'

const number = new Intl.NumberFormat('en-US')

const STYLE = `
@font-face { font-family: Titan; src: url(/res/font/titan.woff2); }
* { box-sizing: border-box; }
html { min-height: 100%; background: #1b0633 radial-gradient(circle at 50% -60px, #8a2a7a, #3a0f63 340px, #1b0633 720px) no-repeat; }
body { max-width: 640px; margin: 0 auto; padding: 20px 16px 40px; color: #e9d9ff; font: 16px/1.3 system-ui, sans-serif; }
h1 { margin: 4px 0 18px; text-align: center; color: #ffd76a; font: 30px Titan, system-ui; text-shadow: 0 3px #6a1a10; }
dl { display: flex; gap: 10px; margin: 0 0 18px; }
dl div { flex: 1; padding: 12px 6px; text-align: center; border: 2px solid #ffd76a; border-radius: 16px; background: #2a0a4acc; }
dt { font-size: 13px; color: #c9a9f0; }
dd { margin: 2px 0 0; color: #fff; font: 20px Titan, system-ui; }
ol { margin: 0; padding: 0; list-style: none; }
li { display: flex; align-items: center; gap: 12px; min-height: 56px; margin-bottom: 8px; padding: 8px 14px; border-radius: 14px; background: #ffffff12; }
li.won { background: linear-gradient(90deg, #ffb02e30, #ffffff12); }
time, span { font-size: 14px; color: #c9a9f0; white-space: nowrap; }
time { flex: 1; }
span { min-width: 96px; text-align: right; }
b { display: block; color: #fff; font-size: 15px; font-weight: 600; }
span b { color: #a98acb; }
.won span b { color: #ffd76a; font: 20px Titan, system-ui; }
i { min-width: 52px; padding: 4px 8px; text-align: center; border-radius: 99px; color: #3a0f10; background: #ffd76a; font: 14px Titan, system-ui; }
p { padding: 60px 20px; text-align: center; font-size: 18px; }`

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
  return (
    '<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">' +
    `<title>Your last rounds</title><style>${STYLE}</style><h1>Your last rounds</h1>${body}<script>${SCRIPT}</script></html>`
  )
}

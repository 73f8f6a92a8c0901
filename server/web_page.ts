/** Amounts as the pages of the web write them. */
export const number = new Intl.NumberFormat('en-US')

const STYLE = `
@font-face { font-family: Titan; src: url(res/font/titan.woff2); }
@font-face { font-family: Baloo; src: url(res/font/baloo.woff2); }
* { box-sizing: border-box; }
html { min-height: 100%; scrollbar-color: #8a4ad0 #1b0633; background: #1b0633 radial-gradient(circle at 50% -60px, #8a2a7a, #3a0f63 340px, #1b0633 720px) no-repeat; }
body { max-width: 640px; margin: 0 auto; padding: 20px 16px 40px; color: #e9d9ff; font: 16px/1.3 Baloo, system-ui, sans-serif; }
h1 { margin: 4px 0 18px; text-align: center; color: #ffd76a; font: 30px Titan, system-ui; text-shadow: 0 3px #6a1a10; }
h2 { margin: -8px 0 18px; text-align: center; font-size: 16px; font-weight: 400; }
img { width: 44px; height: 44px; border-radius: 50%; }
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

/** Names are the players' own. */
export const plain = (text: string): string => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`)

/** A page of the web in the look of the house. */
export const webPage = (title: string, body: string): string =>
  '<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">' +
  `<title>${title}</title><style>${STYLE}</style><h1>${title}</h1>${body}</html>`

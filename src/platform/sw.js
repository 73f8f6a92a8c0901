/*
 * The worker of an installed application: it answers from what the phone keeps, and fetches what is missing. No release
 * changes it. A name with a digest in it means the same for ever, and a page names all that belongs to it.
 */
const HOME = new URL('./', location).pathname
const NAMED = new RegExp(`^${HOME}(assets|packs)/`)
/** Whoever asks so sees to the keeping. */
const OWN = ['no-store', 'force-cache']
const STORE = 'w/'
/** How many starts in a row the application hasn't called good. */
const STARTS = `${HOME}starts`
/** Milliseconds for the server to help an application that doesn't start. */
const PATIENCE = 8000

addEventListener('install', () => skipWaiting())
addEventListener('activate', (event) => event.waitUntil(clients.claim()))
addEventListener('fetch', (event) => {
  const { request } = event
  const { origin, pathname } = new URL(request.url)
  if (request.method !== 'GET' || origin !== location.origin) return
  if (request.mode === 'navigate') event.respondWith(page(pathname, request))
  else if (NAMED.test(pathname) && !OWN.includes(request.cache)) event.respondWith(named(pathname, event))
})

async function named(path, event) {
  const { request } = event
  const files = await caches.open(STORE)
  const kept = request.cache === 'reload' ? undefined : await files.match(path)
  if (kept) return kept
  const response = await fetch(request)
  // What breaks off isn't kept.
  if (response.ok) event.waitUntil(files.put(path, response.clone()).catch(() => {}))
  return response
}

/** The page that is kept, unless it didn't start the last time: then the server's. The second time all kept goes. */
async function page(path, request) {
  let files = await caches.open(STORE)
  const [kept, starts] = await Promise.all([files.match(path), files.match(STARTS)])
  if (!kept) return fetch(request)
  const failed = starts ? Number(await starts.text()) : 0
  const answer = failed && (await fetch(path, { signal: AbortSignal.timeout(PATIENCE) }).catch(() => undefined))
  if (answer?.ok && failed > 1) {
    await caches.delete(STORE)
    files = await caches.open(STORE)
  }
  await files.put(STARTS, new Response(String(failed + 1)))
  return answer?.ok ? answer : kept
}

// While developing nothing is kept: who has installed a build sees each change again.
addEventListener('install', () => skipWaiting())
addEventListener('activate', (event) => event.waitUntil(leave()))

async function leave() {
  await caches.delete('w/')
  await registration.unregister()
  for (const page of await clients.matchAll({ includeUncontrolled: true })) page.navigate(page.url).catch(() => {})
}

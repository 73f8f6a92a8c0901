import { expect, test } from 'vitest'
import { readSettings, URL_GetIP, URL_LobbyServerUrl } from './build_setting'

const hosts = { VITE_SERVER_HOST: 'street.example', VITE_TEST_SERVER_HOST: 'try.example' }

test.each([
  ['a release', hosts, 'wss://street.example/lobbyserver', 'https://street.example/getmyip'],
  [
    'a debug build',
    { ...hosts, VITE_BUILD_MODE: 'Debug' },
    'wss://try.example/lobbyserver',
    'https://try.example/getmyip',
  ],
  [
    'an inner release without a host of its own',
    { VITE_SERVER_HOST: 'street.example', VITE_BUILD_MODE: 'InnerRelease' },
    'ws://localhost:8000/lobbyserver',
    'http://localhost:8000/getmyip',
  ],
])('%s finds its server', (_kind, env, lobby, ip) => {
  const settings = readSettings(env, { host: 'localhost:8000', protocol: 'http:' })
  expect([URL_LobbyServerUrl(settings), URL_GetIP(settings)]).toEqual([lobby, ip])
})

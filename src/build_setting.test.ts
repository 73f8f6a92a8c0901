import { expect, test } from 'vitest'
import { readSettings, URL_GetIP, URL_History, URL_LobbyServerUrl } from './build_setting'

const hosts = { VITE_SERVER_HOST: 'street.example', VITE_TEST_SERVER_HOST: 'try.example' }
const rounds = { VITE_HISTORY_HOST: 'rounds.example' }

test.each([
  [
    'a release',
    { ...hosts, ...rounds },
    'wss://street.example/lobbyserver',
    'https://street.example/getmyip',
    'https://rounds.example/gamehistory',
  ],
  [
    'a debug build',
    { ...hosts, VITE_BUILD_MODE: 'Debug' },
    'wss://try.example/lobbyserver',
    'https://try.example/getmyip',
    'https://try.example/gamehistory',
  ],
  [
    'an inner release without a host of its own',
    { VITE_SERVER_HOST: 'street.example', VITE_BUILD_MODE: 'InnerRelease' },
    'ws://localhost:8000/lobbyserver',
    'http://localhost:8000/getmyip',
    'http://localhost:8000/gamehistory',
  ],
])('%s finds its servers', (_kind, env, ...addresses) => {
  const settings = readSettings(env, { host: 'localhost:8000', protocol: 'http:' })
  expect([URL_LobbyServerUrl(settings), URL_GetIP(settings), URL_History(settings)]).toEqual(addresses)
})

import { dbgLog } from './lib/dbg_log'

export const BuildType = { Release: 0, Debug: 1, InnerRelease: 2 } as const

/** What a build is told from outside. Without a host of its own it talks to the server that delivered the page. */
export interface BuildSettings {
  mode: number
  /** For trying out: the files that are there are taken as they are, no update is looked for. */
  useLocalResourceToTest?: boolean
  /** Host with port of the lobby server. */
  host: string
  /** The same of the server that shows the record of rounds; the lobby's own when left out. */
  historyHost?: string
  secure: boolean
}

/** Only a release talks to the players' server; the other kinds have one for trying things out. */
export function readSettings(
  env: Record<string, string | undefined>,
  page: { host: string; protocol: string },
): BuildSettings {
  const name = (env.VITE_BUILD_MODE || 'Release') as keyof typeof BuildType
  const mode = BuildType[name] ?? BuildType.Release
  const host = mode === BuildType.Release ? env.VITE_SERVER_HOST : env.VITE_TEST_SERVER_HOST
  dbgLog(`BuildMode = ${mode} : ${['Release', 'Debug', 'Inner Release'][mode]}`)
  return {
    mode,
    useLocalResourceToTest: env.VITE_USE_LOCAL_RESOURCE === 'true',
    host: host || page.host,
    historyHost: env.VITE_HISTORY_HOST,
    secure: host ? env.VITE_SERVER_INSECURE !== 'true' : page.protocol === 'https:',
  }
}

export const URL_LobbyServerUrl = ({ host, secure }: BuildSettings): string =>
  `${secure ? 'wss' : 'ws'}://${host}/lobbyserver`
export const URL_History = ({ host, historyHost, secure }: BuildSettings): string =>
  `${secure ? 'https' : 'http'}://${historyHost || host}/gamehistory`
export const URL_GetIP = ({ host, secure }: BuildSettings): string => `${secure ? 'https' : 'http'}://${host}/getmyip`

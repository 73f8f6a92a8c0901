/** The kinds of build. */
export const BuildType = { Release: 0, Debug: 1, InnerRelease: 2 } as const

/** What a build is told from outside. Without a host of its own it talks to the server that delivered the page. */
export interface BuildSettings {
  mode: number
  /** Host with port of the lobby server. */
  host: string
  secure: boolean
}

export function readSettings(
  env: Record<string, string | undefined>,
  page: { host: string; protocol: string },
): BuildSettings {
  return {
    mode: BuildType[(env.VITE_BUILD_MODE ?? 'Release') as keyof typeof BuildType] ?? BuildType.Release,
    host: env.VITE_SERVER_HOST || page.host,
    secure: env.VITE_SERVER_HOST ? env.VITE_SERVER_INSECURE !== 'true' : page.protocol === 'https:',
  }
}

export const URL_LobbyServerUrl = ({ host, secure }: BuildSettings): string =>
  `${secure ? 'wss' : 'ws'}://${host}/lobbyserver`
export const URL_History = ({ host, secure }: BuildSettings): string =>
  `${secure ? 'https' : 'http'}://${host}/gamehistory`
export const URL_GetIP = ({ host, secure }: BuildSettings): string => `${secure ? 'https' : 'http'}://${host}/getmyip`

/** Why a game could not go on, as the dialogs and the support know it. */
export const ALARMS = {
  NetDisconnect: 1,
  LoginError: 2,
  SpinningTImeOut: 3,
  RngError: 5,
  SetConfigError: 6,
  SetStripError: 7,
  GetResultError: 8,
  GetOptionsResultError: 9,
  JackpotDataError: 11,
  JackpotServerOffline: 12,
  SetStateError: 13,
  HostError: 14,
  OutOfDate: 16,
} as const

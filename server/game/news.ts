import { create } from '@bufbuild/protobuf'
import {
  CentInAskSchema,
  ECENTINTYPE,
  EMSGID,
  JackpotInfoSchema,
  JackpotNotify_Type,
  JackpotNotifySchema,
  Status_Code,
} from '../../src/slotgame/protocol/game_pb'
import type { Pools } from './game_server'
import type { Arrival } from './wallet'

const INFO = { msgid: EMSGID.eJackpotInfo, statusCode: Status_Code.kSuccess } as const

export const arrivalNews = ({ tid, type, coins, pool }: Arrival) =>
  create(CentInAskSchema, { msgid: EMSGID.eCentInAsk, type, tid: BigInt(tid), cent: BigInt(coins), poolId: pool })

export const luckyDrawNews = () =>
  create(JackpotInfoSchema, { ...INFO, type: ECENTINTYPE.eLuckyDraw, luckyDrawConfig: { enable: true } })

export const poolNews = (jackpots: Pools) =>
  create(JackpotInfoSchema, {
    ...INFO,
    type: ECENTINTYPE.eJackpot,
    poolList: jackpots.pools.map(({ id, name, value }) => ({
      id,
      name,
      currentCent: BigInt(Math.floor(value)),
      enable: true,
      maxCent: BigInt(jackpots.mostOf(id)),
    })),
  })

export const nearlyFullNews = (poolId: number) =>
  create(JackpotNotifySchema, { msgid: EMSGID.eJackpotNotify, type: JackpotNotify_Type.kNearlyReached, poolId })

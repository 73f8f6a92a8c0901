import { clearField } from '@bufbuild/protobuf'
import { describe, expect, test } from 'vitest'
import type { SilentSound } from '../../src/engine/sound'
import { game as comet } from '../../src/QVR-APP-00005'
import { game as maple } from '../../src/QVR-APP-00013'
import { game as harvest } from '../../src/QVR-APP-00044'
import type { GameMessage } from '../../src/slotgame/protocol/codec'
import { ConfigCallSchema, EMSGID } from '../../src/slotgame/protocol/game_pb'
import type { State } from '../../src/slotgame/states'
import { finish } from './finish'
import { games } from './games'
import { kinds } from './kinds'
import { Table } from './play_game'

/** The page is taken for one of version 1.5, and told of rounds as servers of that version do. */
const asBefore = {
  amend: (message: GameMessage) => {
    if (message.msgid === EMSGID.eConfigCall) clearField(message, ConfigCallSchema.field.gameVersion)
  },
}

describe.each([
  ...games.map((def) => [def.id, def, undefined, 'feature'] as const),
  ...[comet, maple, harvest].map((def) => [`${def.id} as before`, def, asBefore, 'feature'] as const),
  ...kinds.map(([def, rules, free]) => [def.id, def, { rules: [rules] }, free] as const),
])('%s', (_id, def, options, free) => {
  test('a free game goes on where the connection was lost, with the same total', async () => {
    const play = async (lostIn?: State) => {
      const table = new Table(def, 11, options)
      await table.open()
      table.server.test.results.push(free)
      table.game.controller.press()
      const states = await finish(table, lostIn)
      if (lostIn) {
        table.server.disconnect()
        table.leave()
        await table.open()
        await finish(table)
      }
      table.leave()
      await table.until(() => false, 0.1)
      return { states, credit: table.player.credit, rounds: table.rounds, open: table.player.games }
    }
    const whole = await play()
    expect(whole.states).toContain('F_CHEKRESULT')
    for (const state of new Set(whole.states)) {
      const { credit, rounds } = await play(state)
      expect([state, credit, rounds]).toEqual([state, whole.credit, 1])
    }
  })

  test('who comes back to a free game hears its music', async () => {
    const table = new Table(def, 11, options)
    await table.open()
    const sound = table.engine.sound as SilentSound
    table.server.test.results.push(free)
    table.game.controller.press()
    await table.until(() => table.game.controller.group === 'free', 60)
    await table.until(() => false, 8)
    // Maple Tanuki's pick has music of its own, which only who comes from the base game hears.
    const music = def.id === 'QVR-APP-00013' ? def.res.sound_featurebackground : sound.playing
    table.server.disconnect()
    table.leave()
    await table.open()
    await table.until(() => false, 3)
    expect([table.game.controller.group, sound.playing]).toEqual(['free', music])
  })
})

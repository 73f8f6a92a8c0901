import { expect, test } from 'vitest'
import type { StageNode } from '../../src/slotgame/stage/scenery'
import { withSlotResources } from '../../src/slotui/slot_resource'
import { games } from './games'

test.each(games.map((game) => [game.id, withSlotResources(game)] as const))(
  'what the tables of %s name is there',
  (_, def) => {
    const { res, clips, stage, pages, layers, sounds } = def
    const frames = Object.values(clips).flatMap((clip) => ('prefix' in clip ? [clip.prefix] : []))
    const isPicture = (name: string) => name in res || frames.some((prefix) => name.startsWith(prefix))
    const faults: string[] = []
    const look = (where: string, { picture, skeleton, particles, clip, button, number }: StageNode) => {
      for (const name of [typeof picture === 'string' ? picture : '', button?.up, button?.down, number?.font.picture])
        if (name && !isPicture(name)) faults.push(`${where}: picture ${name}`)
      for (const name of [skeleton, particles]) if (name && !(name in res)) faults.push(`${where}: ${name}`)
      if (clip && !(clip in clips)) faults.push(`${where}: clip ${clip}`)
    }
    for (const [group, nodes] of Object.entries(stage)) for (const node of nodes) look(group, node)
    const names = [...pages.flatMap(({ nodes }) => nodes), ...stage.base, ...stage.free].map(({ name }) => name)
    const slots = [...layers.base, ...layers.free, ...(layers.both ?? [])].map(({ name }) => name)
    for (const nodes of [stage.base, stage.free, ...pages.map((page) => page.nodes)])
      for (const node of nodes)
        if (node.in && !nodes.some(({ name }) => name === node.in)) faults.push(`nothing is called "${node.in}"`)
    for (const page of pages) {
      const where = String(page.opens)
      for (const node of page.nodes) look(where, node)
      for (const { do: what, node, to } of [...(page.steps ?? []), ...(page.leave ?? [])])
        if (what === 'sound') {
          if (!(String(to) in res)) faults.push(`${where}: sound ${to}`)
        } else
          for (const name of [node].flat())
            if (name && !names.includes(name) && !slots.includes(name)) faults.push(`${where}: no node ${name}`)
    }
    for (const [on, ops = []] of Object.entries(sounds))
      for (const op of ops) {
        const key = 'play' in op ? op.play : 'music' in op ? op.music : 'end' in op ? op.end : undefined
        if (typeof key === 'string' && key.startsWith('sound_') && !(key in res)) faults.push(`${on}: sound ${key}`)
      }
    expect([...new Set(faults)]).toEqual([])
  },
)

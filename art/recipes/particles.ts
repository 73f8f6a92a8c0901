import type { ParticleFile } from '../../src/engine/formats'
import type { Picture } from './canvas'
import { json, type Recipe, stemOf } from './files'

/** An emitter, `.particles.json`, with the picture of its particles beside it. */
export function particles(draw: () => Picture | Promise<Picture>, settings: Omit<ParticleFile, 'picture'>): Recipe {
  return async (name) => {
    const picture = `${stemOf(name)}.particle.webp`
    return {
      [name]: json({ picture, ...settings } satisfies ParticleFile),
      [picture]: await (await draw()).encode('webp', 85),
    }
  }
}

/*
 * Builds the table from file names to the recipes behind them, for the streets and for the
 * buttons, badges and boards around them. Each mood gives one street with a sky, a gate, particles
 * and three layers cut into strips of WIDE. Pictures are handed to slim as functions, not as
 * finished drawings.
 */
import { ELF, ORC } from '../panel/clans'
import { slim } from '../panel/slim'
import { BLUE, GREEN } from '../panel/surface'
import type { Recipes } from '../recipes/files'
import type { Material } from '../recipes/lettering'
import { badge } from './badge'
import { building } from './building'
import { doorButton } from './buttons'
import { gate } from './gate'
import { comingSoon, lock, signpost } from './signposts'
import { far, type Layer, middle, near, WIDE } from './street/layers'
import { lamplight } from './street/life'
import { MOODS, type Mood } from './street/mood'
import { sky } from './street/sky'

/** The pieces of a layer by their numbers; the street begins with the one at `start`. */
const pieces = (
  street: number,
  mood: Mood,
  name: string,
  layer: Layer,
  [first, last]: readonly [number, number],
  start = first,
): Recipes =>
  Object.fromEntries(
    Array.from({ length: last - first + 1 }, (_, i) => [
      `street${street}/${name}_${String(first + i).padStart(2, '0')}.webp`,
      slim(() => layer(mood, (first + i - start) * WIDE), 76),
    ]),
  )

/**
 * The index counts from 0, so the first mood becomes street1, and moving a mood within MOODS
 * renames its files. The far layer begins the street with far_03 and the middle one with
 * middle_02, both drawn at 0. The near layer begins with near_01, so near_00 is drawn at -WIDE,
 * just before the street's beginning.
 */
const street = (mood: Mood, i: number): Recipes => ({
  [`street${i + 1}/sky.webp`]: slim(() => sky(mood), 80),
  [`street${i + 1}/main.webp`]: slim(() => gate(mood), 82),
  [`street${i + 1}/life.particles.json`]: mood.life,
  ...pieces(i + 1, mood, 'far', far, [3, 14]),
  ...pieces(i + 1, mood, 'middle', middle, [2, 15]),
  ...pieces(i + 1, mood, 'near', near, [0, 17], 1),
})

/**
 * Rim and edge take the same dark tone, which gives the pale fill one outline on a coloured
 * button.
 */
const onGlass = (edge: string): Material => ({ fill: ['#ffffff', [0.6, '#fffbe0'], '#ffe79a'], rim: edge, edge })

/** The streets of games and what stands in them. */
export const pictures: Recipes = {
  ...Object.assign({}, ...MOODS.map(street)),
  'lamplight.webp': slim(lamplight),

  'btn_back_up.webp': slim(() => signpost('back')),
  'btn_back_down.webp': slim(() => signpost('back', 'down')),
  'btn_next_up.webp': slim(() => signpost('next')),
  'btn_next_down.webp': slim(() => signpost('next', 'down')),
  'btn_comingsoon.webp': slim(() => signpost('soon')),

  'game_building.webp': slim(building, 84),
  'start_btn.webp': slim(() => doorButton('PLAY', GREEN, onGlass('#04400f'))),
  'download_btn.webp': slim(() => doorButton('GET', BLUE, onGlass('#0a1f66'))),
  'comingsoon.webp': slim(comingSoon),
  'btn_lock.webp': slim(lock),
  'top_blue.webp': slim(() => badge(ELF.cloth)),
  'top_red.webp': slim(() => badge(ORC.cloth)),
  'top_green.webp': slim(() => badge(['#3fbf6a', '#16784c', '#07402f'])),
}

/*
 * Holds the settings that turn the same drawing code into three different streets. The painters of
 * sky, skyline, houses and pavement receive one Mood and read colours, lists and switches from it.
 * Lists are cycled by index or picked from at random, so they may differ in length between moods
 * but must not be empty.
 */
import type { Stops } from '../../recipes/canvas'
import type { Recipe } from '../../recipes/files'
import { gulls, smoke, snow } from './life'

/** What makes each street a place of its own. */
export interface Mood {
  /**
   * Each painter derives its own generators from this number, for instance seed * 7 for the houses
   * and seed * 5 for the reflections. A new seed therefore rearranges the whole street, not just
   * one layer.
   */
  seed: number
  sky: Stops
  /** Clouds from the lit to the dark side. */
  clouds: readonly [string, string]
  /**
   * Measured in the sky picture of 1280 by 720, not along the street. Glows and spots scale with
   * the radius.
   */
  moon: readonly [x: number, y: number, radius: number]
  /** The air between the houses, far and near. */
  haze: string
  /** Plaster and wood of the houses. */
  walls: readonly string[]
  /**
   * Picked at random for each house, so neighbours can share a colour.
   */
  roofs: readonly string[]
  trim: string
  build: 'timbered' | 'stepped' | 'chalet'
  /**
   * Roofs appear in each case. 'town' raises them by 46, 'harbour' adds ships and lighthouses, and
   * 'mountains' adds peaks and an aurora.
   */
  far: 'town' | 'harbour' | 'mountains'
  /**
   * Besides the surface, 'snow' also changes the kerb stone, the lamp caps and the way reflections
   * blend.
   */
  ground: 'cobbles' | 'planks' | 'snow'
  /** From the far to the near edge. */
  paving: Stops
  awnings: readonly (readonly [string, string])[]
  /** What the shops sell. */
  shops: readonly string[]
  /** Lights that hang across the street. */
  garland: readonly string[]
  /** What moves behind the houses. */
  life: Recipe
}

/**
 * A colour listed twice shows up twice as often: the second street has '#ffe08a' at places 0 and 2
 * of its four lights, so every other bulb wears it.
 */
export const MOODS: readonly Mood[] = [
  {
    seed: 11,
    sky: ['#1a0b4a', [0.2, '#3a1680'], [0.42, '#8a2b9c'], [0.6, '#e0567f'], [0.74, '#ff9a62'], '#ffc27a'],
    clouds: ['#ff9fb0', '#4c1d8a'],
    moon: [1092, 112, 44],
    haze: '#8a3fae',
    walls: ['#c9587a', '#d98a4a', '#4f7fb8', '#8a5cc0', '#c7a05a', '#4f9a8c', '#b8506a'],
    roofs: ['#7a2550', '#5a2a7c', '#8a3a3a', '#3c3a80'],
    trim: '#3b1638',
    build: 'timbered',
    far: 'town',
    ground: 'cobbles',
    paving: ['#6a3a86', [0.3, '#432270'], '#1c0d42'],
    awnings: [
      ['#ff4f6a', '#fff0dc'],
      ['#ffb52e', '#fff3d0'],
      ['#2fb8a0', '#eafff2'],
      ['#8f4df0', '#f6e6ff'],
    ],
    shops: ['🥨', '🎩', '🎻', '🧁', '🍷', '🎭', '🔔', '📚', '🍭'],
    garland: ['#ffd65a', '#ff6a8a', '#6ad8ff', '#b48aff'],
    life: smoke,
  },
  {
    seed: 27,
    sky: ['#071a4a', [0.22, '#123a7c'], [0.44, '#2f6aa0'], [0.6, '#a06aa8'], [0.74, '#ff8f7a'], '#ffcf8a'],
    clouds: ['#ffb8a0', '#24407c'],
    moon: [236, 104, 40],
    haze: '#4a78b4',
    walls: ['#3f7fa8', '#c8684a', '#d6a860', '#4a9a94', '#7a6ab8', '#c4506a', '#5a84c4'],
    roofs: ['#1f3f74', '#6a2a48', '#2a5a6c', '#40306c'],
    trim: '#eadcc8',
    build: 'stepped',
    far: 'harbour',
    ground: 'planks',
    paving: ['#7a5a7c', [0.3, '#4a3566'], '#15123f'],
    awnings: [
      ['#2a7ad8', '#f0f8ff'],
      ['#ff6a4a', '#fff2e2'],
      ['#18a0a0', '#e6fffa'],
      ['#ffc23a', '#fff6d6'],
    ],
    shops: ['⚓', '🐙', '🦀', '🧭', '🦜', '🍋', '🐚', '🐟', '🗝️'],
    garland: ['#ffe08a', '#7ae0ff', '#ffe08a', '#ff8a6a'],
    life: gulls,
  },
  {
    seed: 43,
    sky: ['#0a0d3c', [0.25, '#1c2a78'], [0.46, '#3f4fb0'], [0.62, '#8a6ac8'], [0.76, '#e890b8'], '#ffd0b0'],
    clouds: ['#d8c0ff', '#2a3488'],
    moon: [1010, 100, 48],
    haze: '#6a7ad8',
    walls: ['#8a4f34', '#a0643a', '#7a3f4a', '#6a4a6c', '#94583a', '#5a4a80'],
    roofs: ['#5a2f4a', '#4a3468', '#6a3434'],
    trim: '#4a2430',
    build: 'chalet',
    far: 'mountains',
    ground: 'snow',
    paving: ['#c8c4f8', [0.3, '#8a8ae0'], '#3a3c9c'],
    awnings: [
      ['#e0384a', '#ffffff'],
      ['#2f8a5a', '#f4fff2'],
      ['#ffb02e', '#fff8e0'],
    ],
    shops: ['☕', '⛄', '🧀', '🎿', '🦌', '🔔', '🧣', '🍯'],
    garland: ['#ff5a5a', '#ffd65a', '#5ae08a', '#6ab8ff'],
    life: snow,
  },
]

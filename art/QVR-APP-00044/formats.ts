import type { Point, Stops } from '../recipes/canvas'

/** The farm fits a lying and an upright screen. Beyond the upright frame it goes on for `aside` on both sides. */
export interface Format {
  width: number
  height: number
  aside: number
  horizon: number
  /** Where the barn and the windmill stand, and how large they are. */
  barn: readonly [x: number, foot: number, size: number]
  mill: readonly [x: number, foot: number, size: number]
  /** Between the sides and the reels, or beyond the frame, two animals are seen on wide screens alone. */
  strays: readonly [left: number, right: number]
  /** Where the moon stands at night, too. */
  sun: Point
  /** Where the meadow begins, and where the fence stands. */
  meadow: number
  fence: number
}
export const LYING: Format = {
  width: 1280,
  height: 720,
  aside: 0,
  horizon: 400,
  barn: [112, 500, 1],
  mill: [1196, 490, 1],
  strays: [222, 1056],
  sun: [1004, 114],
  meadow: 512,
  fence: 590,
}
export const UPRIGHT: Format = {
  width: 720,
  height: 1280,
  aside: 120,
  horizon: 320,
  barn: [130, 384, 0.86],
  mill: [612, 372, 0.82],
  strays: [-70, 790],
  sun: [380, 176],
  meadow: 400,
  fence: 806,
}

export interface Hour {
  night: boolean
  sky: Stops
  far: readonly [string, string]
  field: readonly string[]
  furrow: readonly [string, string]
  near: readonly [string, string]
  red: readonly [string, string]
  white: string
  haze: string
}
export const MORNING: Hour = {
  night: false,
  sky: ['#2f9df0', [0.35, '#8fd8ff'], [0.6, '#fff3c8']],
  far: ['#8fcf7a', '#4fa050'],
  field: ['#ffe27a', '#f0a92a', '#c97a18'],
  furrow: ['#fff0a0', '#b8700f'],
  near: ['#7fd04a', '#1f6a2a'],
  red: ['#e8492c', '#8a1c14'],
  white: '#fffaf0',
  haze: '#fff6d0',
}
export const HARVEST_MOON: Hour = {
  night: true,
  sky: ['#141046', [0.35, '#4a2380'], [0.6, '#e0704a']],
  far: ['#6a3a7a', '#38205a'],
  field: ['#d88a3a', '#8a4430', '#3a1c3c'],
  furrow: ['#ffb85a', '#4a2034'],
  near: ['#3a5a5a', '#101c38'],
  red: ['#a82c34', '#421030'],
  white: '#e0c8c0',
  haze: '#ff9a5a',
}

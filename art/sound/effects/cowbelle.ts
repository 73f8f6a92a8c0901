/*
 * Describes the sounds of one game as data: each recipe can join a phrase of notes with layers of
 * raw sound, and sets its loudness. The bell made by clonk is struck in every one of them, a
 * square wave under a sine about one and a half times as high; at 620 hertz that sine slips from
 * 936 to 930. The lucky draws are built by step and found, so a change there reaches both draws.
 */
import type { Recipe } from '../toolkit/recipe'
import type { Layer } from '../toolkit/synth'
import { coins, phrase, sparkle, thud, whoosh } from './ingredients'

/** A cowbell of bronze: dull, and not quite in tune. */
const clonk = (at: number, hertz: number, volume = 0.5): Layer[] => [
  { at, length: 0.5, shape: 'square', from: hertz, to: hertz, volume: volume * 0.4, attack: 0.002, fall: 5 },
  { at, length: 0.7, shape: 'sine', from: hertz * 1.51, to: hertz * 1.5, volume, attack: 0.002, fall: 4 },
]

/** The light steps on; at its goal it rings out. */
const step = (note: string, hertz: number): Recipe => ({
  score: phrase(150, { xylophone: [`${note}:16!`, 92] }, 0.2),
  layers: clonk(0, hertz, 0.35),
  loudness: -21,
})
/**
 * Only the glockenspiel's notes differ between the draws; the trumpet chord, the bell at 620 and
 * the sparkle stay the same, even for the second draw, whose steps ring at 480. At 150 beats a
 * minute the eighth rest lasts 0.2 seconds, so chord and sparkle begin together.
 */
const found = (notes: string): Recipe => ({
  score: phrase(150, { glockenspiel: [notes, 88], trumpet: ['r:8 [e5 g5 c6]:2!', 84] }),
  layers: [...clonk(0, 620), ...sparkle(0.2, 6, 0.05, 0.06, 'c6')],
  loudness: -16,
  ring: 0.8,
})

/** The game of the cow with the flowers. */
export const game00080: Record<string, Recipe> = {
  Checkbonus: {
    score: phrase(138, {
      accordion: ['g4:8 b4 d5 g5:4! d5:8 [b4 d5 g5]:2!', 100],
      trumpet: ['r:2 r:8 [b4 d5 g5]:2!', 92],
      glockenspiel: ['r:2 r:8 g6:16 b6 d7 b6 g6:4', 66],
    }),
    layers: [...coins(0.6, 2, 20, 0.08), ...clonk(1.1, 590), ...clonk(1.32, 780)],
    loudness: -14,
    ring: 0.8,
  },
  FSBtnClick: { layers: [...clonk(0, 560, 0.7), ...clonk(0.24, 560, 0.4), ...clonk(0.5, 560, 0.25)], loudness: -16 },
  // The four friends, each with a voice of its own.
  Wild: {
    score: phrase(150, {
      trombone: ['g3:8! [g3 b3]:2', 92],
      clarinet: ['r:8 d4:8 d5:2!', 92],
      trumpet: ['r:4 g4:8 g5:2!', 92],
      piccolo: ['r:4 r:8 b5:8 d6:4!', 80],
    }),
    layers: clonk(0, 640),
    loudness: -15,
    ring: 0.5,
  },
  NudgeWild: {
    score: phrase(168, {
      accordion: ['g4:16 a4 b4 d5 e5 g5 a5 b5 d6:4!', 100],
      xylophone: ['g5:16 a5 b5 d6 e6 g6 a6 b6 d7:8', 74],
    }),
    layers: [...whoosh(0.05, 0.8, 300, 1500, 0.4), ...thud(0.78, 90, 0.5), ...clonk(0.78, 700)],
    loudness: -16,
    ring: 0.4,
  },
  Luckydraw1: step('c6', 620),
  Luckydraw1End: found('c6:16 e6 g6 c7:4!'),
  Luckydraw2: step('g5', 480),
  Luckydraw2End: found('e6:16 g6 c7 e7:4!'),
  LuckydrawMove: {
    score: phrase(140, { harp: ['c5:16 e5 g5 c6 e6 g6 c7:4', 100], brass: ['r:2 [c4 e4 g4 c5]:2!', 92] }),
    layers: [...whoosh(0, 0.9, 250, 1600, 0.4), ...clonk(0.95, 620), ...sparkle(0.95, 10, 0.06, 0.08, 'c6')],
    loudness: -15,
    ring: 0.8,
  },
}

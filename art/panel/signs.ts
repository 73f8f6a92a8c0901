/*
 * Each sign builds its own path and sets its own line widths, but takes fill and stroke colours
 * from the pen. That is why a caller can draw the same sign once as a dark edge and once in white,
 * and why it must set both colours.
 */
import { apart, type Pen } from '../recipes/canvas'

/** The signs on round buttons, drawn around (0, 0) in a circle of radius 1. */
export type Sign = (pen: Pen) => void

/**
 * The caller must begin the path: on an empty one the first lineTo acts as a moveTo.
 */
const polygon = (pen: Pen, ...points: readonly (readonly [number, number])[]) => {
  for (const [x, y] of points) pen.lineTo(x, y)
  pen.closePath()
}

export const home: Sign = (pen) => {
  pen.beginPath()
  polygon(pen, [0, -0.95], [1, 0.02], [0.66, 0.02], [0.66, 0.8], [-0.66, 0.8], [-0.66, 0.02], [-1, 0.02])
  // The door lies inside the wall, so the even-odd rule leaves it open.
  pen.rect(0.17, 0.26, -0.34, 0.54)
  pen.fill('evenodd')
}

const speaker = (pen: Pen) => {
  pen.beginPath()
  polygon(pen, [-0.95, -0.32], [-0.55, -0.32], [0, -0.8], [0, 0.8], [-0.55, 0.32], [-0.95, 0.32])
  pen.fill()
}

export const loud: Sign = (pen) => {
  speaker(pen)
  // The outer arc reaches 0.05 + 0.82 + 0.095 = 0.965, just inside the unit circle.
  for (const reach of [0.42, 0.82])
    apart(pen, { lineWidth: 0.19 }, () => {
      pen.beginPath()
      pen.arc(0.05, 0, reach, -0.85, 0.85)
      pen.stroke()
    })
}

export const silent: Sign = (pen) => {
  speaker(pen)
  apart(pen, { lineWidth: 0.2 }, () => {
    pen.beginPath()
    pen.moveTo(0.32, -0.32)
    pen.lineTo(0.92, 0.32)
    pen.moveTo(0.92, -0.32)
    pen.lineTo(0.32, 0.32)
    pen.stroke()
  })
}

export const question: Sign = (pen) => {
  apart(pen, { lineWidth: 0.34 }, () => {
    pen.beginPath()
    pen.arc(0, -0.38, 0.42, -Math.PI * 0.95, Math.PI * 0.32)
    pen.quadraticCurveTo(0, 0.12, 0, 0.3)
    pen.stroke()
  })
  pen.beginPath()
  pen.arc(0, 0.76, 0.2, 0, 7)
  pen.fill()
}

const bars =
  (...turns: number[]): Sign =>
  (pen) => {
    for (const turn of turns) {
      // Without the restore, the second turn would add to the first.
      pen.save()
      pen.rotate(turn)
      pen.beginPath()
      pen.roundRect(-0.92, -0.24, 1.84, 0.48, 0.14)
      pen.fill()
      pen.restore()
    }
  }
export const plus: Sign = bars(0, Math.PI / 2)
export const minus: Sign = bars(0)
export const cross: Sign = bars(Math.PI / 4, -Math.PI / 4)

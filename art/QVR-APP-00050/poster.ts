/*
 * Makes the poster from the theme, with a cast of emoji and functions that draw figures.
 */
import { companyPoster } from '../recipes/poster'
import { templeDoor } from './gate'
import { otter, theme } from './theme'

export const pictures = companyPoster({
  theme,
  colours: ['#1fa39b', '#0c6b74', '#02191c'],
  light: '#ffdf9a',
  cast: [() => otter(256), '🏮', '🪷', () => templeDoor(200), '🐲'],
})

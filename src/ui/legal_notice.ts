import { Label } from '../engine'
import { SMALL } from './style'

/** What stands at the foot of the login, and on the way into a game. */
export const legalNotice = (): Label =>
  new Label('A game for adults. Its coins are not money and can’t be paid out.', SMALL)

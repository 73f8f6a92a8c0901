/** The states of a round, with the numbers under which the game server knows them. `F_` states belong to the free game. */
export const STATES = {
  IDLE: 0,
  SPIN: 1,
  SPINSTOPING: 2,
  PRE_SHOWWIN: 3,
  SHOWWIN: 4,
  WAIT: 5,
  F_TRIGGER: 6,
  F_SHOWSCATTERWIN: 7,
  F_TRANSLATE: 8,
  F_WAIT_START: 9,
  F_SPIN: 10,
  F_SPINSTOPING: 11,
  F_PRE_SHOWWIN: 12,
  F_SHOWWIN: 13,
  F_WAIT: 14,
  F_CHEKRESULT: 15,
  F_RETRIGGER: 16,
  F_SHOW_RETIGGER: 17,
  ENDGAME: 18,
  SHOWJP: 19,
  F_PRE_WAIT_START: 20,
  SHOW_NEWBIGWIN: 21,
  F_SHOW_NEWBIGWIN: 22,
  PREJP414: 23,
  ENTERJP414: 24,
  F_ENTERJP414: 25,
  F_PLAYP5: 26,
  TRANSLATE_WAIT_START: 27,
  F_TRANSLATE_FEATURE: 28,
  F_PLAY_COLUMN_ANIM: 29,
  AFTER_SHOWWIN: 30,
  PRE_WAIT: 31,
  F_AFTER_SHOWWIN: 32,
  F_PRE_WAIT: 33,
  F_PRE_TRANSLATE: 34,
  F_CHANGESYB_PRESHOWWIN: 35,
  F_CHANGESYB_SHOWWIN: 36,
  '5LINE_SHOW': 37,
  BIGWIN_WAIT: 38,
  F_SHOW_LINE: 39,
  F_CHANGEREEL_PLAYANM: 40,
  BEFORE_PRE_SHOWWIN: 41,
  F_BEFORE_PRE_SHOWWIN: 42,
  F_WAIT_START_2: 43,
  F_CHANGESYB_MENUSHOW: 44,
  SHOWJPWIN: 45,
  F_SHOW_JPWIN: 46,
  // The game server has no number of its own for it.
  JP414_CHEKRESULT: 15,
} as const

export type State = keyof typeof STATES

/** The two scenes of a game. */
export type Group = 'base' | 'free'

export const stateNumber = (state: State): number => STATES[state]

/**
 * What a state is. Whoever draws, counts, sounds or listens asks for this, and for a name only where it means this one state.
 *
 * | phase   | reels                       | WIN                            |
 * |---------|-----------------------------|--------------------------------|
 * | rest    | as they are                 | nothing                        |
 * | ask     | turn                        | what the free game has won     |
 * | turn    | stop on the result          | without the result             |
 * | trigger | what opened something moves | without the result             |
 * | intro   | as they are                 | without the wins to come       |
 * | count   | wins move and are marked    | grows                          |
 * | stand   | the same                    | with the wins                  |
 * | page    | as they are                 | with the wins                  |
 */
export type Phase = 'rest' | 'ask' | 'turn' | 'trigger' | 'intro' | 'count' | 'stand' | 'page'

/** The states of a round: the number under which the game server knows each, and what it is. `F_` is the free game. */
export const STATES = {
  IDLE: [0, 'rest'],
  SPIN: [1, 'ask'],
  SPINSTOPING: [2, 'turn'],
  PRE_SHOWWIN: [3, 'intro'],
  SHOWWIN: [4, 'count'],
  WAIT: [5, 'stand'],
  F_TRIGGER: [6, 'trigger'],
  F_SHOWSCATTERWIN: [7, 'trigger'],
  F_TRANSLATE: [8, 'page'],
  F_WAIT_START: [9, 'page'],
  F_SPIN: [10, 'ask'],
  F_SPINSTOPING: [11, 'turn'],
  F_PRE_SHOWWIN: [12, 'intro'],
  F_SHOWWIN: [13, 'count'],
  F_WAIT: [14, 'stand'],
  F_CHEKRESULT: [15, 'page'],
  F_RETRIGGER: [16, 'trigger'],
  F_SHOW_RETIGGER: [17, 'intro'],
  ENDGAME: [18, 'rest'],
  SHOWJP: [19, 'rest'],
  F_PRE_WAIT_START: [20, 'page'],
  SHOW_NEWBIGWIN: [21, 'intro'],
  F_SHOW_NEWBIGWIN: [22, 'intro'],
  PREJP414: [23, 'intro'],
  ENTERJP414: [24, 'stand'],
  F_ENTERJP414: [25, 'stand'],
  F_PLAYP5: [26, 'intro'], // Ruby Raccoon: the safes open
  TRANSLATE_WAIT_START: [27, 'page'], // Tiki Turtle: the heroes have come
  F_TRANSLATE_FEATURE: [28, 'page'], // Tiki Turtle: other heroes come
  F_PLAY_COLUMN_ANIM: [29, 'page'], // Tiki Turtle: columns sweep the reels
  AFTER_SHOWWIN: [30, 'page'], // Aurora Wolf: wins burst, and symbols come down
  PRE_WAIT: [31, 'stand'], // Aurora Wolf: the total of all that came down
  F_AFTER_SHOWWIN: [32, 'page'], // Aurora Wolf: the same in the free game
  F_PRE_WAIT: [33, 'stand'], // Aurora Wolf: nothing comes down any more
  F_PRE_TRANSLATE: [34, 'page'], // Aurora Wolf: free games are announced
  F_CHANGESYB_PRESHOWWIN: [35, 'intro'],
  F_CHANGESYB_SHOWWIN: [36, 'count'],
  '5LINE_SHOW': [37, 'intro'], // Lucky Ewe: five of a kind have their show
  BIGWIN_WAIT: [38, 'stand'], // Lucky Ewe: every win stands for a while
  F_SHOW_LINE: [39, 'intro'], // Golazo Goat: balls are shot at the reels
  F_CHANGEREEL_PLAYANM: [40, 'page'], // Propeller Penguin: the reels get a fourth row
  BEFORE_PRE_SHOWWIN: [41, 'intro'], // Rumble Rex: a large win is announced
  F_BEFORE_PRE_SHOWWIN: [42, 'intro'], // Rumble Rex: the same in the free game
  F_WAIT_START_2: [43, 'page'], // Bat O'Lantern: the start page closes
  F_CHANGESYB_MENUSHOW: [44, 'intro'], // Lucky Ewe: the book of patterns opens
  SHOWJPWIN: [45, 'trigger'], // four fixed prizes, which no game has yet
  F_SHOW_JPWIN: [46, 'trigger'], // the same in the free game
  // The game server has no number of its own for it.
  JP414_CHEKRESULT: [15, 'stand'],
} as const satisfies Record<string, readonly [number: number, phase: Phase]>

export type State = keyof typeof STATES

/** The two scenes of a game. */
export type Group = 'base' | 'free'

export const stateNumber = (state: State): number => STATES[state][0]
export const phaseOf = (state: State): Phase => STATES[state][1]

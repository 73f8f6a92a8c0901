export { NumberColumn } from './number_column'
export { RandomTrigger } from './random_trigger'
export { ReelPattern } from './reel_pattern'
export { type BetLists, type BetScrollOptions, ScrollView } from './scroll_view'

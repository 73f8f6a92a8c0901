export { NumberColumn } from './number_column'
export { type BetLists, type BetScrollOptions, ScrollView } from './scroll_view'

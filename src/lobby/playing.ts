/** What every game is played with. It comes while the player looks at the street. */
export { Game } from '../slotgame/game'
export { openSession } from '../slotgame/session'
export { chainsOf } from '../slotlib/sounds'
export { withSlotResources } from '../slotui/slot_resource'
export { BottomUiLayer } from '../ui/panels/bottom_ui'
export { onlyInHelp, UpperUiLayer } from '../ui/panels/upper_ui'

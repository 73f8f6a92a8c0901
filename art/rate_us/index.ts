import { signboard } from '../panel/page'
import { slim } from '../panel/slim'
import { GREEN } from '../panel/surface'
import { wideButton } from '../panel/wide_button'
import type { Recipes } from '../recipes/files'

/** The question how the player likes it here. */
export const pictures: Recipes = {
  'frame.webp': slim(() => signboard(780, 470, 84), 70),
  'btn_go_up.webp': slim(() => wideButton(320, 100, GREEN, 'up')),
  'btn_go_down.webp': slim(() => wideButton(320, 100, GREEN, 'down')),
}

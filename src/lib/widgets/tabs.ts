import { type Button, Node } from '../../engine'

export interface Tab {
  /** Makes what the tab shows, anew each time. */
  make(): Node
  /** Shows the tab, too, when pressed, and is disabled as long as it is shown. */
  button?: Button
}

/** Shows one layer at a time. A layer that isn't shown any more ends, with its timers and pictures. */
export class Tabs extends Node {
  onChange?: (index: number) => void
  private _index = -1
  private layer?: Node

  constructor(
    private readonly tabs: readonly Tab[],
    first = 0,
  ) {
    super()
    tabs.forEach(({ button }, index) => {
      if (!button) return
      const { onPress } = button
      button.onPress = () => {
        onPress?.()
        this.show(index)
      }
    })
    this.show(first)
  }

  get index(): number {
    return this._index
  }

  /** Shows a tab; one that is shown already starts anew. */
  show(index: number): void {
    const tab = this.tabs[index]
    if (!tab) return
    this.layer?.remove()
    this._index = index
    for (const { button } of this.tabs) if (button) button.enabled = button !== tab.button
    this.layer = this.add(tab.make())
    this.onChange?.(index)
  }
}

import type { Node } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { onTap } from './onTap'

/**
 * Tabs of which one is on, drawn with `Tab` or `PageTab` of the kit. `mayOpen` can refuse a tap, as for a locked tab.
 *
 *   this.tabs = new TabRow([this.part('Tabs/Daily'), this.part('Tabs/Season')], index => this.drawList(index))
 *   this.tabs.choose(0)
 */
export class TabRow {
  current = -1

  constructor(
    private readonly tabs: readonly Node[],
    private readonly opened: (index: number) => unknown,
    mayOpen: (index: number) => boolean = () => true,
  ) {
    tabs.forEach((tab, i) => onTap(tab, () => void (i !== this.current && mayOpen(i) && this.choose(i))))
  }

  choose(index: number): void {
    this.current = index
    this.tabs.forEach((tab, i) => tab.get(MultiStateNode)!.setState(i === index ? 1 : 0))
    this.opened(index)
  }
}

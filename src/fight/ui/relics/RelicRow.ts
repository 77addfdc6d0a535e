import { type Node, stopTweens, tween } from '#engine'
import { RelicCard } from './RelicCard'

const SLIDE = 0.25 // s

/** Cards side by side, as many as there are relics on offer. They are kept for the next offer. */
export class RelicRow {
  readonly cards: RelicCard[] = []
  private shown = 0

  constructor(
    private readonly template: Node,
    private readonly placeOf: (index: number) => number,
  ) {
    template.active = false
  }

  get shownCards(): RelicCard[] {
    return this.cards.slice(0, this.shown)
  }

  draw(relicIds: readonly string[], onSelect: (index: number) => void): void {
    this.shown = relicIds.length
    while (this.cards.length < relicIds.length) this.cards.push(this.add())
    for (const [i, card] of this.cards.entries()) {
      card.node.active = i < relicIds.length
      if (card.node.active) card.apply(relicIds[i]!, i, onSelect)
    }
  }
  private add(): RelicCard {
    const node = this.template.clone()
    node.parent = this.template.parent
    return node.need(RelicCard)
  }

  /** Out of the middle, each to its place. */
  spread(): void {
    for (const { node, index } of this.shownCards) {
      stopTweens(node)
      node.x = 0
      tween(node)
        .to(SLIDE, { x: this.placeOf(index) }, 'quadOut')
        .start()
    }
  }
}

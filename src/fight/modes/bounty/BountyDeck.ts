import { below, chance } from '#fight/runtime/random'
import type { BountyOption } from './plan'

export const PICKS = 5

/** Deals pairs of cards of which the player keeps one. Five picks hold a skill, as long as there is any. */
export class BountyDeck {
  readonly picks: BountyOption[] = []
  pair: BountyOption[] = []
  private aside: BountyOption[] = [] // was offered and not taken

  /** Heroes first. */
  constructor(private pool: BountyOption[]) {}

  /** A single card when there are no two, and none when all are taken. */
  deal(): void {
    let choice = this.choice()
    if (choice.length < 2) {
      this.pool.push(...this.aside.splice(0))
      choice = this.choice()
    }
    const all = choice.length < 2 ? this.pool : choice
    const first = this.draw(this.likely(all))
    const others = all.filter(card => card !== first)
    // two that were just refused don't come back together
    const fresh = this.pair.includes(first!) ? others.filter(card => !this.pair.includes(card)) : others
    const second = this.draw(fresh.length ? fresh : others)
    this.pair = [first, second].filter(card => card !== undefined)
    if (chance(0.5)) this.pair.reverse()
  }

  /** The fifth must be a skill if none was taken. */
  private choice(): BountyOption[] {
    return this.needsSkill() ? this.of('skill') : this.pool
  }
  private likely(all: BountyOption[]): BountyOption[] {
    const kind = this.needsSkill() ? 'skill' : this.hasSkill() ? 'hero' : null
    const cards = all.filter(({ type }) => type === kind)
    return cards.length ? cards : all
  }
  private hasSkill(): boolean {
    return this.picks.some(({ type }) => type === 'skill')
  }
  private needsSkill(): boolean {
    return this.picks.length === PICKS - 1 && !this.hasSkill()
  }
  private of(kind: BountyOption['type']): BountyOption[] {
    return this.pool.filter(({ type }) => type === kind)
  }
  private draw = (cards: BountyOption[]) => cards[below(cards.length)]

  pick(index: number): void {
    const card = this.pair[index]!
    this.putAside()
    this.aside = this.aside.filter(each => each !== card)
    this.pair = []
    this.picks.push(card)
  }
  /** Neither of them is wanted. */
  putAside(): void {
    this.pool = this.pool.filter(card => !this.pair.includes(card))
    this.aside.push(...this.pair)
  }
}

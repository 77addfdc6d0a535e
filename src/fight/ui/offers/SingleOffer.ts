import { type Node, stopTweens, tween } from '#engine'
import { gb } from '#game/gb'
import { RelicCard } from '../relics/RelicCard'
import { takeCards } from '../relics/taken'
import { OfferView } from './OfferView'

export type Choice = [choice: number, relicId: string]

const AWAY = 375 // units
const SLIDE = 0.3 // s

/** One relic, and somebody who offers it: he comes from the left, his relic from the right. */
export abstract class SingleOffer extends OfferView<Choice> {
  protected override readonly declined: Choice = [-1, '']
  protected card!: RelicCard
  private sides: [node: Node, away: number][] = []

  override async init(): Promise<void> {
    this.card = this.findChild('Right/Container/Relic')!.need(RelicCard)
    this.sides = [
      [this.findChild('Left/Container')!, -AWAY],
      [this.findChild('Right/Container')!, AWAY],
    ]
  }

  override async show(relicId: string, callback: (...choice: Choice) => void): Promise<this> {
    await this.checkInit()
    this.begin(callback, SLIDE)
    if (!relicId) {
      this.end(...this.declined) // there is nothing to offer
      return this
    }
    this.card.apply(relicId)
    for (const [node, away] of this.sides) {
      stopTweens(node)
      node.x = away
      tween(node).to(SLIDE, { x: 0 }, 'backOut').start()
    }
    gb.AudioHelper.playEffect('fight_pop_relic')
    return this
  }

  protected accept(): Choice {
    const [relicId = ''] = takeCards([this.card])
    return [0, relicId]
  }
  protected decline(): Choice {
    gb.AudioHelper.playTap()
    return this.declined
  }
}

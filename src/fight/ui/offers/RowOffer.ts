import type { Behavior } from '#app/telemetry/Behavior'
import { gb } from '#game/gb'
import { Offer } from '#game/ui/Offer'
import { RelicRow } from '../relics/RelicRow'
import { takeCards } from '../relics/taken'
import { OfferView, type VideoTerms } from './OfferView'

interface Terms {
  placeOf(index: number): number // x of a card
  selectableAfter: number // s
  free: Behavior
  video: VideoTerms
}

/** Some relics side by side. One is free. */
export abstract class RowOffer extends OfferView<[relicIds: string[]]> {
  protected override readonly declined: [string[]] = [[]]
  protected abstract readonly terms: Terms
  protected row!: RelicRow
  protected offer!: Offer

  override async init(): Promise<void> {
    this.row = new RelicRow(this.findChild('Relics/Relic')!, this.terms.placeOf)
  }

  override async show(relicIds: string[], callback: (taken: string[]) => void): Promise<this> {
    await this.checkInit()
    const { selectableAfter, free, video } = this.terms
    this.begin(callback, selectableAfter)
    if (!relicIds.length) {
      this.end([]) // nothing could ever be chosen
      return this
    }
    this.draw(relicIds)
    this.row.spread()
    gb.AudioHelper.playEffect('fight_pop_relic')
    this.offer = new Offer(video.branch, free)
    return this
  }

  protected draw(relicIds: readonly string[]): void {
    this.row.draw(relicIds, i => void this.choose(() => this.pick(i)))
  }

  protected pick(index: number): [string[]] | null {
    this.offer.take(this.terms.free)
    return [takeCards([this.row.cards[index]!])]
  }
}

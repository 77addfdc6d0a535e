import { Animation } from '#engine'
import { takeCards } from '../relics/taken'
import { RowOffer } from './RowOffer'

/** One relic is free, and a video brings all of them. The letters of its title drop in and swing. */
export abstract class GiftOffer extends RowOffer {
  cuteAnims: Animation[] = []

  override async init(): Promise<void> {
    await super.init()
    this.cuteAnims = this.findChild('Title/Cute')!.children.flatMap(letter => letter.get(Animation) ?? [])
    this.onChoice(this.findChild('AllButton'), () => this.takeAll())
  }

  protected override draw(relicIds: readonly string[]): void {
    super.draw(relicIds)
    for (const letter of this.cuteAnims) this.dropIn(letter)
  }

  /** First one clip, then the other for as long as the offer stands. */
  private dropIn(letter: Animation): void {
    const [first = '', second] = Object.keys(letter.clips)
    const [body] = letter.node.children
    letter.stop()
    if (body) Object.assign(body, { scale: 1, pos: { x: 0, y: 0, z: 0 } })
    letter.play(first)
    this.scheduleOnce(() => void letter.play(second), letter.state(first)?.length ?? 0)
  }

  private async takeAll(): Promise<[string[]] | null> {
    const { video } = this.terms
    this.offer.take(video.branch)
    return (await this.watch(video)) ? [takeCards(this.row.shownCards)] : null
  }
}

import { AdReason } from '#app/telemetry/AdReason'
import { Behavior } from '#app/telemetry/Behavior'
import { type Node, register, stopTweens, tween } from '#engine'
import type { RelicCard } from '#fight/ui/relics/RelicCard'
import { Layouter } from '#framework/lists/Layouter'
import { gb } from '#game/gb'
import { Busy } from '#game/ui/Busy'
import { claimByVideo } from '#game/ui/claimByVideo'
import { Offer } from '#game/ui/Offer'
import { onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'
import { currentPanel } from './currentPanel'

interface MazeSelectRelicArgs {
  row: number
  col: number
  relics: string[]
}
declare module '#game/ui/openPopup' {
  interface Popups {
    MazeSelectRelic: [args: MazeSelectRelicArgs]
  }
}

const PITCH = 244 // units from card to card
const SLIDE = 0.25 // s
const BLOCKED = 0.3 // s

/** What was brewed in the cauldron: the player takes one relic. */
export class MazeSelectRelic extends PopupBase<MazeSelectRelicArgs> {
  protected override popsIn = false
  protected override popsOut = false
  protected override coverSounds = false
  private offer!: Offer
  private readonly choosing = new Busy() // a card, or other cards

  private get cards(): Layouter {
    return this.getChildComponent('Relics', Layouter)
  }

  override async init(): Promise<void> {
    this.cards.init({ onRender: (node, i) => this.drawCard(node, i) })
    onTap(this.part('Refresh'), () => this.refresh(), { busy: this.choosing })
  }
  protected override draw(): void {
    this.offer = new Offer(Behavior.MAZE_REFRESH_RELIC_AD, Behavior.MAZE_REFRESH_RELIC_SELECT)
    this.spread()
  }

  private spread(): void {
    const { cards } = this
    cards.refresh(this.args.relics.length)
    for (const [i, card] of cards.getAllItemNodes().entries()) {
      stopTweens(card)
      card.x = 0
      tween(card)
        .to(SLIDE, { x: PITCH * (i - 1) }, 'quadOut')
        .start()
    }
    const block = this.part('Block')
    block.active = true
    this.unschedule()
    this.scheduleOnce(() => void (block.active = false), BLOCKED)
  }
  private drawCard(node: Node, index: number): void {
    const card = node.get<RelicCard>('RelicCard')!
    card.apply(this.args.relics[index]!)
    onTap(node, () => this.take(index), { busy: this.choosing })
  }
  getRelicNode(index: number): Node {
    return this.cards.getItemNode(index)!
  }

  private async take(index: number): Promise<void> {
    this.offer.take(Behavior.MAZE_REFRESH_RELIC_SELECT)
    await currentPanel()?.steps.doSelectRelic(this, index)
  }

  private async refresh(): Promise<void> {
    const { row, col } = this.args
    this.offer.take(Behavior.MAZE_REFRESH_RELIC_AD)
    const answer = await claimByVideo(AdReason.MAZE_REFRESH_RELIC, Behavior.MAZE_REFRESH_RELIC_AD, () =>
      gb.Protocol.mazeRefreshRelic(row, col),
    )
    if (!answer) return currentPanel()?.checkLine()
    if (!this.isValid) return
    this.args = { row, col, relics: answer.relics }
    this.spread()
  }
}
register({ MazeSelectRelic })

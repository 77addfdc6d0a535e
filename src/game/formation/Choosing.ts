import { type Node, Sprite, stopTweens, tween } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { kv } from '#framework/kv'
import { TweenTag } from '#game/constants'
import type { FormationScroll } from './FormationScroll'

const FLIGHT = 0.15 // seconds of a card
const PULSE = 0.618 // seconds, from full to faint

interface Card {
  shake(on: boolean): void
}

/** No place is free: a hero is held up below the formation until the player taps the place that he shall have. */
export class Choosing {
  heroId = '' // who waits
  private draw: (card: Node) => unknown = () => {}

  constructor(
    private readonly scroll: FormationScroll,
    private readonly cardOf: (node: Node) => Card,
    private readonly ended: () => void,
  ) {}

  get isOn(): boolean {
    return this.heroId !== ''
  }
  private get held(): Node {
    return this.scroll.choose.find('Pos/Card')!
  }
  private shakeAll(on: boolean): void {
    for (const node of this.scroll.places.getAllItemNodes()) this.cardOf(node).shake(on)
  }

  /** `from`: his card in the library, from which the held one flies. The caller draws the held one, and the one that flies on. */
  begin(id: string, from: Node | null, draw: (held: Node) => unknown): void {
    const { scroll, held } = this
    const start = from?.worldPos
    this.heroId = id
    this.draw = draw
    this.showArea(true)
    this.pulse(true)
    kv.ui.setButtonHandlerByNode(scroll.choose, () => this.end(), null, 0)
    this.shakeAll(true)
    void scroll.scrollToTop().then(() => this.isOn && scroll.lock(true))
    if (start) {
      const { x, y } = held.parent!.toLocal(start)
      held.setPos(x, y)
      tween(held).to(FLIGHT, { x: 0, y: 0 }).start()
    }
    draw(held)
  }

  private showArea(on: boolean): void {
    const { scroll } = this
    scroll.inside('Top/TitleLib').active = !on
    scroll.library.node.active = !on
    scroll.choose.active = on
    scroll.fit()
  }

  private pulse(on: boolean): void {
    stopTweens(TweenTag.CARD_FORM_BG)
    const ground = this.scroll.inside('Top/CardsBg')
    ground.get(MultiStateNode)!.setState(on ? 1 : 0)
    const sprite = ground.get(Sprite)!
    sprite.alpha = 255
    if (on) tween(sprite, TweenTag.CARD_FORM_BG).to(PULSE, { alpha: 192 }).to(PULSE, { alpha: 255 }).loop().start()
  }

  /** Ends with the card's flight to its place. The caller draws the place anew. */
  async land(place: number): Promise<void> {
    const { scroll, held } = this
    const { node } = scroll.page
    const flying = held.clone()
    flying.parent = node
    const from = node.toLocal(held.worldPos)
    flying.setPos(from.x, from.y)
    this.draw(flying) // a copy has forgotten his level
    this.end()
    scroll.lock(true)
    const { x, y } = node.toLocal(scroll.places.getItemNode(place)!.worldPos)
    await tween(flying).to(FLIGHT, { x, y }).start().done
    flying.destroy()
    if (scroll.page.isValid) scroll.lock(false)
  }

  end(): void {
    if (!this.isOn) return
    this.heroId = ''
    this.showArea(false)
    this.pulse(false)
    this.shakeAll(false)
    this.scroll.lock(false)
    this.ended()
  }
}

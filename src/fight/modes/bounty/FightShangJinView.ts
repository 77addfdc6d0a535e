import { Label, type Node, register, Sprite, stopTweens, tween } from '#engine'
import { TURN } from '#fight/runtime/clocks'
import { fight } from '#fight/runtime/current'
import { below } from '#fight/runtime/random'
import { FightViewBase } from '#fight/ui/view/FightViewBase'
import { slideIn } from '#fight/ui/view/panels'
import { BountyGrid, CardState } from './BountyGrid'
import type { BountyOption } from './plan'

const SLOTS = 5
const LEFT = -272 // of the first one, in units
const PITCH = 136
const SMALL = 0.754 // scale of the next card
const EVERY = 5000 // ms of turns, whatever the fight's speed
const MOVES = 0.3 // s

/** Over a bounty trial: cards come one by one and are used up, the bar shows how long the lord has held out. */
export class FightShangJinView extends FightViewBase {
  options: BountyOption[] = []
  lastOption!: BountyOption // on the next card
  nextGrid!: BountyGrid
  usedGrids: BountyGrid[] = [] // dealt, in the order of the row
  unUseGrids: BountyGrid[] = []
  elapse = 0 // ms since the last one was dealt
  private bar!: Sprite
  private thumb!: Node
  private percent!: Label

  protected override initActionArea(): void {
    this.actionBg = this.part('UI/Action/Bg/Container')
    this.actionContainer = this.part('UI/Action/Container')
    const next = this.part('UI/Action/Container/Container/Grid')
    for (let i = 0; i < SLOTS; i++) {
      const node = next.clone()
      node.parent = next.parent
      this.unUseGrids.push(node.get(BountyGrid)!)
    }
    this.nextGrid = next.get(BountyGrid)!
    this.putAtPile(next)
  }
  protected override initPlayerPets(): void {}
  protected override initElements(): void {
    this.topContainer = this.part('UI/Info/Container')
    this.remain = this.getChildComponent('UI/Info/Container/Clock/Time', Label)
    this.bar = this.getChildComponent('UI/Info/Container/Progress/Progress', Sprite)
    this.thumb = this.part('UI/Info/Container/Progress/Thumb')
    this.percent = this.getChildComponent('UI/Info/Container/Progress/Thumb/Label', Label)
  }

  /** From its place above the row, which has another parent. */
  private putAtPile(node: Node): void {
    stopTweens(node)
    const { x, y } = this.part('UI/Action/Container/NextAnchor')
    node.setPos(x - node.parent!.x, y - node.parent!.y)
    node.scale = SMALL
  }

  override getReady(slide = true): void {
    super.getReady(slide)
    this.setProgress(0)
    this.unUseGrids.push(...this.usedGrids.splice(0))
    for (const { node } of this.unUseGrids) node.active = false
    this.elapse = 0
    const { heroes, skills = [] } = fight.config
    this.options = [
      ...[...heroes.front, ...heroes.back].map(({ id, skin = 0 }) => ({ type: 'hero' as const, data: { id, skin } })),
      ...skills.map(id => ({ type: 'skill' as const, data: { id } })),
    ]
    this.spawnNextGrid()
    this.nextGrid.setProgress(0, EVERY)
  }
  override begin(): void {
    super.begin()
    slideIn(this.panels)
  }
  override intro(): void {}

  // ── the cards ──

  spawnNextGrid(): void {
    this.lastOption = this.options[below(this.options.length)]!
    this.nextGrid.apply(0, this.lastOption, null, CardState.Next)
  }

  override onUpdate(): void {
    if (fight.logic.isLogicPause()) return
    this.elapse = Math.min(this.elapse + TURN, EVERY)
    if (this.elapse === EVERY && this.unUseGrids.length) {
      this.elapse = 0
      this.flyToAction()
      this.spawnNextGrid()
    }
    this.nextGrid.setProgress(this.elapse, EVERY)
  }

  flyToAction(): void {
    const card = this.unUseGrids.shift()!
    const index = this.usedGrids.push(card) - 1
    card.node.active = true
    card.apply(index, this.lastOption, this, CardState.Moving)
    this.putAtPile(card.node)
    this.moveTo(card, index)
  }
  /** Until it lies there nobody can take it. */
  private moveTo(card: BountyGrid, index: number): void {
    card.updateIndex(index)
    card.updateType(CardState.Moving)
    stopTweens(card.node)
    tween(card.node)
      .to(MOVES, { x: LEFT + PITCH * index, y: 0, scale: 1 }, 'quadOut')
      .call(() => card.updateType(CardState.Ready))
      .start()
  }

  /** Whatever is dropped is used up, and the others close the gap. */
  override onDragEnd(): void {
    if (this.isDragging()) {
      const [card] = this.usedGrids.splice(this.draggingIndex, 1)
      if (card) {
        card.node.active = false
        this.unUseGrids.push(card)
      }
      for (const [i, other] of this.usedGrids.entries()) this.moveTo(other, i)
    }
    super.onDragEnd()
  }

  // ── how long ──

  override setProgress(share: number): void {
    const shown = Math.min(share, 1)
    this.bar.fill = shown
    this.thumb.x = this.bar.node.x + this.bar.node.w * shown // its left end is its place
    this.percent.text = `${Math.floor(100 * shown)}%`
  }
}
register({ FightBountyView: FightShangJinView })

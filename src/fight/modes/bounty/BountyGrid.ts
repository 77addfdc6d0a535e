import { Animation, Label, type Node, register, Sprite } from '#engine'
import { fight } from '#fight/runtime/current'
import { drawElement } from '#fight/ui/elements'
import { Draggable } from '#framework/input/Draggable'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'
import type { BountyOption } from './plan'

export enum CardState {
  Offered, // a tap takes it
  Taken,
  Next, // counts down until it is dealt
  Moving,
  Ready, // can be dragged
}

/** The screen that the card lies on. */
export interface BountyHost {
  onSelect?(index: number, option: BountyOption): void
  draggingIndex?: number
  isDragging?(kind: BountyOption['type'], id: string): boolean
  onDragBegin?(kind: BountyOption['type'], id: string, skin: number, index: number): void
  onDrag?(place: { x: number; y: number }, distance: number): void
  onDragEnd?(): void
  onDragCancel?(): void
}

const JADE = '#4FD3B4'

/** A hero, or a skill of the lord, on a card that is used up. */
export class BountyGrid extends UIBase {
  index = 0 // in its pair, or in the row
  data!: BountyOption
  view: BountyHost | null = null
  type = CardState.Offered
  private colour!: Node // its light
  private mask!: Sprite
  private countdown!: Label

  apply(index: number, option: BountyOption, view: BountyHost | null = null, type = CardState.Offered): void {
    Object.assign(this, { index, data: option, view })
    if (!this.hasInited()) {
      void this.init()
      this.setInited(true)
    }
    this.draw()
    this.updateType(type)
  }

  override async init(): Promise<void> {
    this.colour = this.part('Colour')
    this.mask = this.getChildComponent('Mask', Sprite)
    this.countdown = this.getChildComponent('Countdown', Label)
    this.node.need(Draggable).init(
      () => this.type === CardState.Offered && this.view?.onSelect?.(this.index, this.data),
      () => this.onDragBegin(),
      (touch, distance) => this.isHeld() && this.view!.onDrag?.(touch, distance),
      () => this.isHeld() && this.view!.onDragEnd?.(),
      () => this.isHeld() && this.view!.onDragCancel?.(),
    )
  }

  private draw(): void {
    const { data } = this
    const { hero, junshi_skill } = gb.Database
    const isHero = data.type === 'hero'
    this.part('Hero').active = isHero
    this.part('Skill').active = !isHero
    this.colour.get(Sprite)!.color = isHero ? hero.getGradeColorLit(data.data.id) : JADE
    const draw = (part: string, picture: string) => drawElement(this.getChildComponent(part, Sprite), picture)
    if (data.type === 'hero') {
      const { id, skin } = data.data
      const grade = hero.getGradeName(id)
      draw('Hero/Bg', `Fight/UI/Grid/${grade}`)
      draw('Hero/Head/Shadow', `Fight/UI/Grid/shadow_${grade}`)
      draw('Hero/Head/Avatar', `Home/Hero/${hero.getAvatar(id, skin)}`)
    } else draw('Skill/Icon', `Fight/UI/Skill/${junshi_skill.getIcon(data.data.id)}`)
  }

  updateIndex(index: number): void {
    this.index = index
  }
  updateType(type: CardState): void {
    this.type = type
    this.node.angle = 0
    this.colour.active = type === CardState.Offered
    this.mask.node.active = this.countdown.node.active = type === CardState.Next
    const glow = this.node.get(Animation)!
    if (type === CardState.Offered) glow.play('glow')
    else glow.stop()
  }
  /** Both in ms. */
  setProgress(elapsed: number, total: number): void {
    this.mask.fill = (total - elapsed) / total
    const seconds = Math.ceil((total - elapsed) / 1000)
    this.countdown.text = seconds > 0 ? `${seconds}` : ''
  }

  private onDragBegin(): void {
    if (this.type !== CardState.Ready || fight.logic.isLogicPause()) return
    const { type, data } = this.data
    this.view?.onDragBegin?.(type, data.id, 'skin' in data ? data.skin : 0, this.index)
  }
  /** The same card may lie in the row twice, and another finger hold one of them. */
  private isHeld(): boolean {
    const { view, index, data } = this
    return view?.draggingIndex === index && !!view.isDragging?.(data.type, data.data.id)
  }
}
register({ BountyGrid })

import { clock, type Node, register, stopTweens, Trail, tween, type Vec3 } from '#engine'
import { latest } from '#framework/core/Latest'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import { GuideMask } from '#framework/input/GuideMask'
import { kv } from '#framework/kv'
import { DOUBLE_TAP } from '#framework/ui/UI'
import { gb } from '#game/gb'
import { KeptView } from '#game/ui/KeptView'
import { ModelSlot } from '#game/ui/ModelSlot'
import { defaults, GuideType, type NewbieArgs } from './NewbieArgs'

const GAP = 150 // between a target and the speech box below it: the hand needs room
const HAND = 180 // how far it reaches beyond its tip: at the right edge it is the other one
const READING = 1 // seconds before a tap counts as read
const DRAG_SPEED = 440 // units a second
const MOVED = 2 // units that a target may tremble

interface Target {
  x: number
  y: number
  w: number
  h: number
}

/** Darkens the screen around what a beginner is to tap, and lets somebody explain it. There is one for all guides. */
export class Newbie extends KeptView<NewbieArgs> {
  private mask!: GuideMask
  private cover!: Node
  private dialogue!: Node
  private text!: LocalizeRichText
  private speaker!: ModelSlot
  private canClick = false // the cover counts taps
  private since = 0 // seconds; when this guide came
  private guide = defaults // `args` may be newer words in it
  private target: Target | null = null // on the screen
  // without a node: from the middle of the screen, which stays when a window changes its size
  private point = defaults.toPos
  private dragEnd = defaults.toPos

  override async init(): Promise<void> {
    this.mask = this.getChildComponent('Mask', GuideMask)
    this.cover = this.findChild('Cover')!
    this.dialogue = this.findChild('Dialogue')!
    this.text = this.getChildComponent('Dialogue/Dialog/Text', LocalizeRichText)
    this.speaker = this.getChildComponent('Dialogue/Model', ModelSlot)
    kv.ui.setButtonHandlerByNode(this.cover, () => this.onClick(), null, 0)
  }

  /** One that nobody wants any more, now that it has loaded, doesn't show. */
  override async show(args: Partial<NewbieArgs>, isWanted = () => true): Promise<this> {
    if (!isWanted()) {
      await this.hide()
      return this
    }
    gb.memory.showingNewbieGuide = true
    gb.memory.showNewbieTag = args.tag ?? ''
    return super.show({ ...defaults, ...args })
  }
  override onEnable(): void {
    this.listen(this.findChild('Mask')!, 'resize', () => this.target && this.place(this.findTarget(), false))
  }

  override async hide(immediate = false): Promise<void> {
    latest(this) // whatever a guide still waits for
    this.target = null
    this.stopDrag()
    this.speaker?.clear()
    if (immediate) {
      this.kill()
      return
    }
    gb.memory.showingNewbieGuide = false
    if (this.dialogue) this.dialogue.active = false
    await super.hide()
  }
  override onDestroy(): void {
    gb.memory.showingNewbieGuide = false
  }

  protected override async draw(): Promise<void> {
    const { type, muteAtUpdateContent, circle, circleType, text, noCover, noMask, maskOpacity, side } = this.args
    const { Tap, Drag, Text, Block, Point, Update } = GuideType
    this.stopDrag()
    if (type === Update) {
      if (!muteAtUpdateContent) void gb.AudioHelper.playEffect('click')
      this.updateContent()
      return
    }

    const mine = latest(this)
    this.since = clock.time
    this.guide = this.args
    this.canClick = false
    const points = type === Tap || type === Drag || type === Point
    this.findChild('MoveHand')!.active = type === Drag
    for (const [i, name] of ['Circle', 'Circle2'].entries()) {
      const set = this.findChild(name)!
      set.active = points && i === circleType
      set.find('Circle')!.active = circle
      set.find('ClickHand')!.active = type === Tap
    }
    this.cover.active = type === Text && !noCover
    this.cover.opacity = maskOpacity
    this.mask.node.active = points && !noMask
    this.mask.node.opacity = maskOpacity
    this.findChild('TransparentCover')!.active = type === Block
    this.findChild('Dialogue/NextText')!.active = type === Text || type === Point
    this.dialogue.active = !!text && type !== Block
    this.setSide(side)
    this.target = null
    if (type === Block) return

    const { worldPos, toPos } = this.args
    this.point = worldPos ? this.node.toLocal(worldPos) : defaults.toPos
    this.dragEnd = this.node.toLocal(toPos)
    this.place(this.findTarget(), true)
    void this.speak()
    if (type !== Text) return
    await kv.util.delay(READING)
    if (mine()) this.canClick = true
  }

  // ── where ──

  private findTarget(): Target {
    const { node, size } = this.guide
    if (node) {
      const { x, y, w, h } = node.worldRect()
      return { x: x + w / 2, y: y + h / 2, w, h }
    }
    const { x, y } = this.node.toWorld(this.point)
    return { x, y, w: size.width, h: size.height }
  }

  private place(target: Target, animate: boolean): void {
    const { type, circleType, circleMask } = this.guide
    this.target = target
    const { x, y, w, h } = target
    const at = { x, y, z: 0 }
    const local = this.node.toLocal(at)
    const circle = this.findChild(circleType ? 'Circle2' : 'Circle')!
    circle.setPos(local.x, local.y)
    // the finger's tip lies on the target, but not on its words
    const hand = circle.find('ClickHand')!
    const tip = Math.min(0.36 * w, 120)
    hand.scaleX = local.x + tip + HAND > this.node.w / 2 ? -1 : 1
    hand.setPos(tip * hand.scaleX, -0.18 * Math.min(h, w))
    this.dialogue.setPos(0, this.dialogY(local.y, h))
    if (type === GuideType.Drag) this.drag(local, this.dragEnd)
    this.mask.show(at, w, h, this.holeTap(), animate, this.besideTap(), circleMask)
  }

  private dialogY(y: number, height: number): number {
    const { fixDialogPos, dialogPos } = this.guide
    if (fixDialogPos) return fixDialogPos
    const { h } = this.dialogue
    if (dialogPos) return Math.min(y + dialogPos, (this.node.h - h) / 2) // whoever speaks keeps his head
    const fitsAbove = y + height / 2 + h <= this.node.h / 2
    if (fitsAbove) return y + height / 2 + h / 2
    return Math.max(y - height / 2 - h / 2 - GAP, (h - this.node.h) / 2)
  }

  /** Lists scroll, pages slide in, windows change their size: the hole stays on its target. */
  override update(): void {
    const { target, args, guide } = this
    if (!target || !guide.node) return
    if (guide.node.isValid && guide.node.activeInTree) {
      const now = this.findTarget()
      if (Math.hypot(now.x - target.x, now.y - target.y) > MOVED) this.place(now, false)
    } else if (guide.goesWithNode || (!args.callback && !args.maskNonCenterCb)) void this.hide() // there is nothing left to tap
  }

  // ── what is said ──

  updateContent(): void {
    this.setSide(this.args.side)
    void this.speak()
    this.mask.updateCallback(this.holeTap(), this.besideTap())
    this.dialogue.active = true
  }

  /** Whoever can't come is stood in for by the lord. */
  private async speak(): Promise<void> {
    const { text, modelId } = this.args
    const { speaker } = this
    const lord = this.findChild('Dialogue/Default')!
    this.text.setString(text)
    lord.active = !modelId
    if (modelId) await speaker.show({ modelId, scale: 1, eulerAngles: { x: 0, y: 0, z: 0 } })
    else speaker.clear()
    if (lord.isValid) lord.active = !speaker.model
  }

  /** The other side mirrors the box, and its words once more. */
  setSide(side: number): void {
    const way = side ? -1 : 1
    const hint = this.findChild('Dialogue/NextText')!
    this.dialogue.scaleX = way
    this.text.node.scaleX = way
    hint.scaleX = way
    this.speaker.node.scaleX = way * this.speaker.node.scaleY
    this.text.node.setPos(side ? 12.5 : 3.5, 1)
    hint.setPos(side ? -5 : 288.5, -133)
  }

  // ── taps ──

  private holeTap(): (() => void) | null {
    const { callback, autoHide } = this.args
    if (!callback) return null
    return () => {
      if (autoHide) void this.hide()
      callback()
    }
  }

  /** A tap just as the guide comes was meant for what lies there, and doesn't send it away unseen. */
  private besideTap(): (() => void) | null {
    const { maskNonCenterCb: leave } = this.args
    return leave && (() => clock.time > this.since + DOUBLE_TAP && leave())
  }

  onClick(): void {
    if (!this.canClick) return
    const { type, callback, autoHide } = this.args
    if (autoHide) void this.hide()
    callback?.()
    if (type === GuideType.Text) void gb.AudioHelper.playEffect('click')
  }

  // ── a hand that drags ──

  private drag(from: Vec3, to: Vec3): void {
    this.stopDrag()
    const hand = this.findChild('MoveHand')!
    const trail = hand.find('Drag')!.get(Trail)!
    const seconds = Math.hypot(to.x - from.x, to.y - from.y) / DRAG_SPEED
    const show = (on: boolean) => {
      trail.node.active = on
      trail.alpha = 255
    }
    hand.setPos(from.x, from.y)
    show(true)
    tween(hand)
      .to(seconds, { x: to.x, y: to.y }, 'quadOut')
      .join(tween(trail).to(0.15, { alpha: 0 }).wait(0.2))
      .call(() => show(false))
      .to(seconds / 2, { x: from.x, y: from.y }, 'quadIn')
      .call(() => show(true))
      .loop()
      .start()
  }
  private stopDrag(): void {
    const hand = this.findChild('MoveHand')
    if (hand) stopTweens(hand)
  }
}
register({ Newbie })

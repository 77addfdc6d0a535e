import { Label, type Node, register, Sprite } from '#engine'
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { fight } from '#fight/runtime/current'
import { EntityType } from '#fight/runtime/enums'
import { Performance } from '#framework/config/Types'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'

const SHOWN = 2 // s after the last change
const ROLL = 10 // frames until a new bar is full
const DRAIN = 0.5 // of the bar, each second, times the speed
const ALMOST = 1e-6 // ten tenths are not quite one

/**
 * Hit points or energy: over a fighter's head, and on the cards. What was just lost stays pale for a moment, what is won
 * rolls in. Over heads it hides when nothing has changed for a while.
 */
export class FightActionBar extends UIBase {
  target: Node | null = null // what it follows; without, it always shows
  damping = true
  showTime = 0 // s since the last change
  showing = false
  rollingIn = false
  rollingValue = 0 // each frame
  rollingStep = 0 // the same, as a share of the bar
  rollinedValue = 0
  rollinToValue = 0
  rollingTotal = 0
  currentValue = 0
  speedFast = 5
  speedNormal = 4
  speed = 1
  current = 0
  total = 0
  entity: _FighterBase | null = null

  private bar!: Sprite
  private reduce: Sprite | null = null
  private value: Label | null = null

  override async init(): Promise<void> {
    this.setInited(true)
    this.bar = this.getChildComponent('Bar', Sprite)
    this.reduce = this.findChild('Reduce')?.get(Sprite) ?? null
    this.value = this.findChild('Value')?.get(Label) ?? null
    this.onPerformanceChanged()
  }
  /** A bar whose fighter falls before it was ever seen is destroyed without a word. */
  override onLoad(): void {
    this.onPerformanceChanged()
    kv.event.on(kv.event.PERFORMANCE_CHANGED, this.onPerformanceChanged, this)
  }
  private onPerformanceChanged(): void {
    this.damping = kv.config.performance !== Performance.Low
  }
  override onDestroy(): void {
    kv.event.targetOff(this)
  }

  /** At a value, or rolling up to it from nothing. */
  override async show(value: number, maximum: number, follow: Node | null = null, instant = false): Promise<void> {
    if (!this.hasInited()) void this.init()
    this.target = follow
    const share = maximum > 0 ? value / maximum : 0
    this.currentValue = value
    this.rollingIn = this.damping && !instant
    if (this.rollingIn) {
      this.roll(0, value, maximum, value / ROLL, share / ROLL)
      this.fill(0)
    } else this.fill(share)
    if (this.value) this.value.text = kv.util.abbreviateNumber(this.rollingIn ? 0 : value)
    this.appear()
  }
  override async hide(): Promise<void> {
    this.showing = false
    this.node.active = false
  }
  private appear(): void {
    this.showTime = 0
    this.showing = true
    this.node.active = true
  }

  /** A loss shows at once, and drains from the layer below. */
  updateHp(value: number, maximum: number, fast = false, fighter: _FighterBase | null = null): void {
    if (!this.hasInited()) void this.init()
    this.current = value
    this.total = maximum
    this.entity = fighter
    this.speed = fast ? this.speedFast : this.speedNormal
    const { bar, reduce, damping } = this
    const share = maximum > 0 ? value / maximum : 0
    if (share <= bar.fill) {
      bar.fill = share
      if (reduce && !damping) reduce.fill = share
      this.currentValue = value
      this.rollingIn = false
      this.writeValue(value)
    } else {
      this.roll(this.currentValue, value, maximum, value - this.currentValue, share - bar.fill)
      this.rollingIn = true
    }
    this.appear()
  }

  private roll(from: number, to: number, total: number, value: number, step: number): void {
    this.rollinedValue = from
    this.rollinToValue = to
    this.rollingTotal = total
    this.rollingValue = value
    this.rollingStep = step
  }

  override update(dt: number): void {
    if (!this.showing) return
    this.showTime += dt
    if (this.showTime > SHOWN && this.target && !this.isHurtLord()) {
      void this.hide()
      return
    }
    if (this.rollingIn) this.rollOn()
    const { bar, reduce } = this
    if (reduce && reduce.fill > bar.fill) reduce.fill = Math.max(bar.fill, reduce.fill - DRAIN * dt * this.speed)
  }
  private isHurtLord(): boolean {
    const { entity, current, total } = this
    return entity !== null && entity.type === EntityType.Player && entity === fight.lord && current !== total
  }
  /** One frame of a roll. */
  private rollOn(): void {
    const { rollinToValue, rollingTotal, rollingValue, rollingStep } = this
    const goal = rollinToValue / rollingTotal
    const share = this.bar.fill + rollingStep
    const isThere = share > goal - ALMOST
    this.rollinedValue = isThere ? rollinToValue : Math.min(rollinToValue, this.rollinedValue + rollingValue)
    if (isThere) {
      this.rollingIn = false
      this.currentValue = rollinToValue
    }
    this.fill(isThere ? goal : share)
    this.writeValue(this.rollinedValue)
  }

  private fill(share: number): void {
    this.bar.fill = share
    if (this.reduce) this.reduce.fill = share
  }
  private writeValue(value: number): void {
    if (this.value) this.value.text = value ? kv.util.abbreviateNumber(Math.ceil(value)) : ''
  }
}
register({ FightActionBar })

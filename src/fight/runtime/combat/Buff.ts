import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { turnMs } from '../clocks'
import { AttackType, BuffCategory, BuffType } from '../enums'
import { NetSync } from '../NetSync'
import type { Attribute } from './Attribute'

/** One timed or ticking effect on a fighter. Times in fight milliseconds. */
export class Buff {
  type = BuffType.None
  category = BuffCategory.Duration
  value = 0 // a fraction; for ticks the damage multiple; for `Heal` the share of the maximum
  secValue = 0 // the other half of the double buffs
  postMultiple = 1
  duration = 0 // −1 never runs out
  layer = 0 // ticks left, where they are counted
  interval = 0
  attackType = AttackType.None
  releaserEntityId = ''
  areaEntityId = ''
  releaserId = '' // what stacks together: entity type and table id of the releaser
  releaserAttribute: Attribute | null = null // its snapshot: ticks go on when the releaser is gone
  target: _FighterBase | null = null
  elapse = 0
  executeTimes = 0
  nextExecuteTime = 0

  constructor(options: BuffOptions = {}) {
    Object.assign(this, options)
    if (!options.attackType) this.attackType = AttackType.None // normal attacks are stored as none
  }

  /** Once a turn. */
  update(): void {
    const passed = turnMs()
    if (this.duration > 0) this.duration = Math.max(0, this.duration - passed) // below 0 it would never end
    if (this.category === BuffCategory.Duration) return
    this.elapse += passed
    if (this.elapse >= this.nextExecuteTime) this.executeOne()
  }
  isExpired(): boolean {
    if (this.category === BuffCategory.ConstantDamage) return false
    if (this.category === BuffCategory.ConstantDamageLayer) return this.layer <= 0
    return this.duration !== -1 && this.duration <= 0
  }

  executeOne(): void {
    this.executeTimes++
    this.nextExecuteTime = this.executeTimes * this.interval
    this.layer--
    if (this.type === BuffType.Heal)
      this.target?.doBuffHealByTarget(this.releaser, this.value * this.target.attribute.maxHp)
    else this.hurt()
  }
  /** The harm of one tick. It is never critical. */
  hurt(): void {
    this.target?.doDebuffAttackByTarget(this.releaser, this.releaserAttribute, this.type, this.attackType, {
      multiple: this.value,
      criticalOverrider: 0,
      postMultiple: this.postMultiple,
    })
  }
  private get releaser() {
    return NetSync.inst.getEntitiy(this.releaserEntityId)
  }

  updateDuration(duration: number): void {
    this.duration = duration
  }
  updateLayer(layer: number): void {
    this.layer = layer
  }
}

export type BuffOptions = Partial<
  Pick<
    Buff,
    | 'type'
    | 'category'
    | 'value'
    | 'secValue'
    | 'postMultiple'
    | 'duration'
    | 'layer'
    | 'interval'
    | 'attackType'
    | 'releaserEntityId'
    | 'areaEntityId'
    | 'releaserId'
    | 'releaserAttribute'
  >
>

import type { NetSyncEntity } from '../entity/NetSyncEntity'
import { AttackType, BuffCategory, BuffType } from '../enums'
import type { Attribute } from './Attribute'

/** One timed or ticking effect on a fighter. Times in fight milliseconds. */
export class Buff {
  type = BuffType.None
  category = BuffCategory.Duration
  value = 0 // a fraction; for ticks the damage multiple; for `Heal` the share of the maximum
  secValue = 0 // the other half of the double buffs
  postMultiple = 1
  duration = 0 // −1 never runs out
  layer = 0
  interval = 0
  attackType = AttackType.None
  releaserEntityId = ''
  areaEntityId = ''
  releaserId = '' // what stacks together: entity type and table id of the releaser
  releaserAttribute: Attribute | null = null
  target: NetSyncEntity | null = null
  elapse = 0
  executeTimes = 0
  nextExecuteTime = 0

  constructor(options: BuffOptions = {}) {
    Object.assign(this, options)
    if (!options.attackType) this.attackType = AttackType.None // normal attacks are stored as none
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

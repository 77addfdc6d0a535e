// The small records that travel with every hit.
import type { Vec3 } from '#engine'
import { headingTo } from '../angles'
import type { NetSyncEntity } from '../entity/NetSyncEntity'
import { AttackType } from '../enums'
import type { Attribute } from './Attribute'

/** One damage result. Harm is negative. */
export class Damage {
  attackType = AttackType.None
  attacker: Attribute | null = null
  defender: Attribute | null = null
  multiple = 1
  postMultiple = 1
  reduction = 0
  reductionDamage = 0
  criticalRate = 0
  criticalDamage = 0
  constructor(
    public dmg = 0,
    public critical = false,
  ) {}
}

/** Options of one damage call. A `multiple` or `postMultiple` of 0 counts as 1. */
export interface FightCalcParam {
  multiple?: number
  criticalOverrider?: number // −1: as computed, else this chance
  postMultiple?: number
}

/** Where a hit pushes and how hard. */
export class HitParam {
  static readonly lowForce = 1.25
  static readonly mediumForce = 1.755
  static readonly highForce = 2.25
  constructor(
    public angle = 0,
    public force = 1,
  ) {}

  /** Away from the source: the one who is hit comes first. */
  static getParam(hit: NetSyncEntity, source: NetSyncEntity, force = 1): HitParam {
    return HitParam.getParamByPos(hit, source, force)
  }

  static getParamByPos(hit: Vec3, source: Vec3, force = 1): HitParam {
    return new HitParam(headingTo(source, hit), force)
  }
}

/** A steady pull towards one source; an entity keeps one for each. */
export interface Drag {
  value: number // m per ms
  angle: number
  target: string // entity id of the source
}

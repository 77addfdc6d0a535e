import { releaser } from '#fight/fighters/base/ranged'
import { Buff } from '#fight/runtime/combat/Buff'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { type AttackType, BuffCategory, type BuffType } from '#fight/runtime/enums'

/** Harm that comes again and again: [times, ms between, share of the owner's attack]. */
export const layers = (
  owner: NetSyncEntity,
  type: BuffType,
  [layer, interval, value]: number[],
  attackType: AttackType,
) =>
  new Buff({
    type,
    category: BuffCategory.ConstantDamageLayer,
    layer,
    interval,
    value,
    attackType,
    releaserAttribute: owner.attribute.snapshot(),
    ...releaser(owner),
  })

/** What lasts a while: [how much, ms]. */
export const lasting = (owner: NetSyncEntity, type: BuffType, [value, duration]: number[]) =>
  new Buff({ type, value, duration, ...releaser(owner) })

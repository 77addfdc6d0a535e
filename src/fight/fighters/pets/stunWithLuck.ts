/*
 * Rolls for a stun on a living target and puts the releaser's id in the buff.
 */
import { Buff } from '#fight/runtime/combat/Buff'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { BuffType } from '#fight/runtime/enums'
import { chance } from '#fight/runtime/random'

/** [chance, ms], or nothing. */
export function stunWithLuck({ entityId }: NetSyncEntity, target: NetSyncEntity, numbers: number[] | null): void {
  // Null or an empty list gives 0 for both chance and duration.
  const [luck = 0, duration = 0] = numbers ?? []
  if (target.isAlive() && chance(luck))
    target.stun(new Buff({ type: BuffType.Stun, duration, releaserEntityId: entityId }))
}

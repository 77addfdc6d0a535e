import type { NetSyncEntity } from '../entity/NetSyncEntity'

/** What a soul gives its hero. A skill minds some of these moments; a fighter's stand in `soulSkills`. */
export interface SoulSkill {
  /** Harm that it took, after shields. */
  onDamage?(dealt: number): void
  onHeal?(healer: NetSyncEntity | null): void
  /** Its normal attack hit. */
  onAttack?(target: NetSyncEntity): void
  onKillEnemy?(): void
  onUltimate?(): void
  /** Somebody of the other side begins his. */
  onEnemyUltimate?(): void
  onUltimateEnd?(): void
  onTurnFrame?(): void
}

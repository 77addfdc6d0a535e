import { fight } from '#fight/runtime/current'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { kv } from '#framework/kv'
import type { FightPayload } from '#shared/fight'

/** How strong they are now, as the service compares it. */
export const strengthOf = (fighters: readonly NetSyncEntity[], more: object = {}): FightPayload['heroes'] =>
  fighters.map(({ arguments: { id }, attribute }) => {
    const { maxHp, atk, def, critical, criticalDmg } = attribute
    return { id, ...more, maxHp, atk, def, critical, criticalDmg }
  })

/** The enciphered record that goes with a result. */
export function sealPayload(payload: Partial<FightPayload>): string {
  const whole: FightPayload = { coin: 0, exp: 0, relics: fight.config.relics, heroes: [], enemies: [], ...payload }
  return kv.encypt.encrypt(JSON.stringify(whole))
}

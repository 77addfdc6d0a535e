import { RuneAttr } from '#game/constants'
import { gb } from '#game/gb'
import { COIN_FACTOR, EXP_FACTOR } from '#shared/fight'
import type { Fight } from './Fight'

export function addCoin(fight: Fight, amount: number): void {
  const gain = amount * (1 + bonus(fight, gb.Database.relic.extraGold, RuneAttr.FightGold))
  fight.config.coin += gain
  fight.dynamic1 += gain * COIN_FACTOR
  fight.logic.addCoin()
}

export function addExp(fight: Fight, amount: number): void {
  const gain = amount * (1 + bonus(fight, gb.Database.relic.extraExp, RuneAttr.FightJunshiExp))
  fight.config.exp += gain
  fight.dynamic2 += gain * EXP_FACTOR
}

/** Each copy of the relic and the player's runes add their share. */
function bonus({ logic }: Fight, relic: string, rune: RuneAttr): number {
  const copies = logic.getRelicCount(relic)
  const ofRelics = copies && copies * Number(gb.Database.relic.getAttr(relic))
  return ofRelics + (gb.memory.getAllRuneAttrs()[rune] ?? 0)
}

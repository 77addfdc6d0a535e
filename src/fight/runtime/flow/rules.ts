import type { FightLogic } from '#fight/setup/FightLogic'
import type { FightType } from '../enums'

type RulesClass = new () => FightLogic

const types = new Map<FightType, RulesClass>()

/** Each kind of rules says beside its class which fights it decides: `fightRules({ [FightType.home]: FightHomeLogic })`. */
export function fightRules(classes: { [T in FightType]?: RulesClass }): void {
  for (const [type, rules] of Object.entries(classes)) types.set(Number(type), rules)
}

export function makeRules(type: FightType): FightLogic {
  const Rules = types.get(type)
  if (!Rules) throw new Error(`no rules for fights of type ${type}`)
  return new Rules()
}

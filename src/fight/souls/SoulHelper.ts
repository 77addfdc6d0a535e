import type { _FighterBase } from '#fight/fighters/_FighterBase'
import type { SoulSkill } from '#fight/runtime/combat/souls'
import { fight } from '#fight/runtime/current'
import { EntityType } from '#fight/runtime/enums'
import { gb } from '#game/gb'
import type { SoulRule } from './SoulRule'

type Rule = new (...given: ConstructorParameters<typeof SoulRule>) => SoulSkill

const files = import.meta.glob('./SoulSkill*.ts', { eager: true, import: 'default' }) as Record<string, unknown>
/** By the ids of the table: "7" is SoulSkill7. */
const rules = new Map(Object.entries(files).map(([file, rule]) => [file.match(/\d+/)![0], rule as Rule]))

const moments = [
  'onDamage',
  'onHeal',
  'onAttack',
  'onKillEnemy',
  'onUltimate',
  'onEnemyUltimate',
  'onUltimateEnd',
  'onTurnFrame',
] as const satisfies (keyof SoulSkill)[]

/** Gives fighters the skills of their souls. */
export const SoulHelper = {
  /** Souls act once the first blow of a level has fallen, and until its end. */
  isValid: (): boolean => fight.logic.isAttackTriggered() && !fight.logic.isLogicPause(true),

  /** What the fighter's soul has opened, in the order of the table. */
  getSoulSkills({ soul, type }: _FighterBase): { id: string; level: number }[] {
    const souls = type === EntityType.Enemy ? fight.config.opponent?.souls : gb.memory.getJunshiSouls()
    const owned = soul && souls?.find(({ id }) => id === soul)
    if (!owned) return []
    const { soul: table, soulSkill } = gb.Database
    return table
      .getSkills(soul)
      .map(id => ({ id, level: soulSkill.getLevel(id, owned.level) }))
      .filter(({ level }) => level > 0)
  },

  /** Souls don't change during a fight, so this is worked out once. */
  equip(fighter: _FighterBase): void {
    const owned = fight.mode.soulSkills === false ? [] : SoulHelper.getSoulSkills(fighter)
    fighter.soulSkills = owned.flatMap(({ id, level }) => {
      const Rule = rules.get(id)
      return Rule ? whenValid(new Rule(fighter, id, level)) : []
    })
  },
}

/** Minds the same moments as the rule, and only while souls may act. */
function whenValid(rule: SoulSkill): SoulSkill {
  const skill: Record<string, (given: never) => void> = {}
  for (const moment of moments)
    if (rule[moment]) skill[moment] = given => void (SoulHelper.isValid() && rule[moment]!(given))
  return skill
}

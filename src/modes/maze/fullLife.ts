import { RuneAttr } from '#game/constants'
import { gb } from '#game/gb'

const [FRONT, BACK] = [0, 1]
const runes: Record<number, RuneAttr> = { [FRONT]: RuneAttr.FrontHeroLife, [BACK]: RuneAttr.BackHeroLife }

/** A hero's life in the maze when nothing is missing: with the runes, and with the relics of the running floor. */
export function fullLife(heroId: string): number {
  const position = gb.Database.hero.getPos(heroId)
  const { life } = gb.DBHelper.getHeroAttrs(heroId, gb.memory.ensureGetHeroInfo(heroId).level)
  const ofRunes = gb.memory.getAllRuneAttrs()[runes[position]!] ?? 0
  return life * (1 + ofRunes) * (1 + ofRelics(heroId, position))
}

function ofRelics(heroId: string, position: number): number {
  let sum = 0
  for (const { id, owner } of gb.Fight?.inst.config?.relics ?? []) {
    const attr = gb.Database.relic.getAttr(id)
    const isFor = (!owner || owner === heroId) && (!attr?.pos || attr.pos.includes(position))
    if (isFor && !gb.Database.relic.isHealType(id)) sum += attr?.maxHp ?? 0
  }
  return sum
}

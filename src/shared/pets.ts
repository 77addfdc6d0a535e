// When a pet may give itself up for another's evolution: client and service judge alike.

/** What requirements look at. */
export interface PetTraits {
  species: string // '' for materials
  grade: number
  subGrade: number // 0 for materials
  rarity: number
  category: number
}

interface EvolutionNeed {
  type: string // "self": another of the same species; else whatever fits the category
  grade: number
  sub_grade: number
  rarity: number
}

export function meets(target: PetTraits, one: PetTraits, need: EvolutionNeed): boolean {
  const isStep = one.grade === need.grade && one.subGrade === need.sub_grade && one.rarity === need.rarity
  return isStep && one.category === target.category && (need.type !== 'self' || one.species === target.species)
}

/** Those of the others that together meet all needs, each the first one that it can; null when one stays open. */
export function helpersOf<T extends PetTraits>(
  target: T,
  others: readonly T[],
  needs: readonly EvolutionNeed[],
): T[] | null {
  const open = [...needs]
  const helpers: T[] = []
  for (const one of others) {
    if (one === target) continue
    const met = open.findIndex(need => meets(target, one, need))
    if (met >= 0) {
      open.splice(met, 1)
      helpers.push(one)
    }
    if (!open.length) return helpers
  }
  return null
}

/** The highest grade that a quick evolution touches. */
export const QUICK_GRADE = 2

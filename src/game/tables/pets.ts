/*
 * Answers questions about pets: their pictures and skills, the food and materials that fit them,
 * their evolution and egg rates. Many lookups start from a pet id, read its rarity or category,
 * and pass that on to the item, skill or rule tables. The classes reach each other through the
 * single instances item, pet and petSkill, kept by this module.
 */
import { kv } from '#framework/kv'
import { PetCardType } from '#game/constants'
import { gb } from '#game/gb'
import type { Row } from '../../../data/columns'
import { cell, defineTable, local, needed, required } from './defineTable'
import { tb_item } from './items'
import { LevelCurve } from './LevelCurve'
import { alike, find, rowsOf } from './lookups'

const gradeColors = ['#ffffff', '#6ffa2a', '#00ffff', '#f959fc', '#fff200', '#fd1621']
const pictures = 'Textures/Home/Pet'
const item = new tb_item()

export class tb_pet extends defineTable('pet', 'id', {
  getModel: cell('model'),
  getEntity: cell('entity'),
  getSkills: cell('skills'),
  getShowZOffset: cell('offset'),
  getRarity: cell('rarity'),
  getCategory: cell('category'),
  getName: local('name'),
}) {
  getIcon(id: string) {
    return `${pictures}/Head/${id}`
  }
  getFrame(grade: number) {
    return `${pictures}/Frame/${grade}`
  }
  getFrameDot(grade: number) {
    return `${pictures}/FrameDot/${grade}`
  }
  getGradeBg(grade: number) {
    return `${pictures}/GradeBg/${grade}`
  }
  getRarityIconByValue(rarity: number) {
    return `${pictures}/Rarity/${rarity}`
  }
  getRarityIcon(id: string) {
    return this.getRarityIconByValue(this.getRarity(id))
  }
  getCategoryIconByValue(category: number) {
    return `${pictures}/Category/${category}`
  }
  getCategoryIcon(id: string) {
    return this.getCategoryIconByValue(this.getCategory(id))
  }
  getGradeColor(grade: number | string) {
    // Grade 3 and the text '3' both give '#f959fc'; a grade outside 0 to 5 falls back to white.
    return gradeColors[Number(grade)] ?? gradeColors[0]!
  }
  getFood(id: string) {
    return item.getPetFoodByCategory(this.getCategory(id))
  }
  getSkillAttr(id: string, slot: number) {
    // Slots count from 0 and must exist in the pet's skill list.
    return petSkill.getAttrs(this.getSkills(id)[slot]!)
  }
  getSkillTargetType(id: string, slot: number) {
    return petSkill.getTargetType(this.getSkills(id)[slot]!)
  }
  findFirstPetByRarity(rarity: number, category?: number) {
    const rows = this.findRowsByRarity(rarity)
    // Without a category, or with 0, the first pet of that rarity wins.
    return rows.find(row => !category || alike(row.category, category))?.id ?? null
  }
  findRowsByRarity(rarity: number) {
    return this.getTable().filter(row => alike(row.rarity, rarity))
  }
  FindVirtualPet(rarity: 1 | 2, category: 1 | 2 | 3 | 4) {
    return find('pet', { rarity, category })
  }
}

export class tb_pet_level extends LevelCurve<'food'> {
  constructor() {
    super('pet_level', 'food')
  }
}

export class tb_pet_skill extends defineTable('pet_skill', 'id', {
  getTargetType: cell('target_type'),
  getPreload: cell('preload'),
  getPreloadNonDuplicate: cell('preload_non_duplicate'),
  getPassiveAttrs: required('passive_attr'),
  getAttrs: required('attr'),
  getAttrType: required('attr_type'),
}) {
  getAll() {
    return this.getTable()
  }
  isAddAttr(id: string) {
    return Number(this.need(id).add_attr) === 1
  }
  getDesc(id: string): string {
    const row = this.need(id)
    // Each value is paired with the type at the same place, and its words fill the placeholder of
    // that number, so attr and attr_type must keep the same order.
    const values = row.attr.map((value, i) => `<color=#56e600>${inWords(value, row.attr_type[i])}</color>`)
    return kv.util.format(kv.localization.chooseCell(row, 'desc'), ...values)
  }
}

/**
 * The sign is dropped: 0.07 of kind 0 reads 7%, -30 of kind 1 reads 30, and 1500 of kind 2 reads
 * 1.5. Any other kind, or none, gives an empty text.
 */
function inWords(value: number, kind: number | undefined): string {
  if (kind === 0) return `${gb.MiscHelper.formatFloat(100 * Math.abs(value))}%`
  if (kind === 1) return `${Math.abs(value)}`
  if (kind === 2) return `${Math.abs(value) / 1000}` // ms in seconds
  return ''
}

type Rule = Row<'pet_evo_rule'>
interface SpentPet {
  type: PetCardType.PET
  id: string
  grade: number
  subGrade: number
  level: 1
  cnt: number
}
interface SpentMaterial {
  type: PetCardType.MATERIAL
  id: string
  cnt: number
}

/** Steps of evolution, from a grade and sub grade to the next. */
export class tb_pet_evo_rule {
  readonly name = 'pet_evo_rule'
  // a step that does not exist is remembered too: lists ask for it on every draw
  private steps = new Map<string, Rule | null>()

  getEvoRule(grade: number, subGrade: number, rarity: number) {
    return this.step('from', grade, subGrade, rarity)
  }
  /** The step that led here. */
  getPreGradeRow(grade: number, subGrade: number, rarity: number) {
    return this.step('to', grade, subGrade, rarity)
  }
  getRulesByRarity(rarity: number) {
    return kv.table.getRows<Rule>('pet_evo_rule', 'rarity', rarity)
  }
  isMaxGrade(grade: number, subGrade: number, rarity: number) {
    // A grade is the top when no rule leads on from it for this rarity.
    return !this.getEvoRule(grade, subGrade, rarity)
  }
  /** What the first `count` steps within a grade took: pets, then materials. */
  getRangeCost(petId: string, grade: number, count: number): (SpentPet | SpentMaterial)[] {
    const rarity = pet.getRarity(petId)
    const pets: SpentPet[] = []
    const materials: SpentMaterial[] = []
    // Steps start at sub grades 0 to count - 1, so a count of 0 costs nothing.
    for (let sub = 0; sub < count; sub++) {
      const rule = needed(this.getEvoRule(grade, sub, rarity), this.name, grade, sub, rarity)
      for (const need of rule.require) {
        if (need.type === 'self') {
          // Equal pets share one entry: two steps that each ask for grade 3, sub grade 0 give cnt
          // 2.
          const same = pets.find(p => alike(p.grade, need.grade) && alike(p.subGrade, need.sub_grade))
          if (same) same.cnt++
          else {
            // Here grade is the one the rule asks for; it hides the method's parameter.
            const { grade, sub_grade: subGrade } = need
            pets.push({ type: PetCardType.PET, id: petId, grade, subGrade, level: 1, cnt: 1 })
          }
        } else {
          // The rule gives only rarity and grade; the category comes from the pet that evolves.
          const id = item.getPetMaterial(pet.getCategory(petId), need.rarity, need.grade)
          const same = materials.find(m => m.id === id)
          // An empty id means no item fits. It is never pushed, so it matches no entry and adds
          // nothing.
          if (same) same.cnt++
          else if (id) materials.push({ type: PetCardType.MATERIAL, id, cnt: 1 })
        }
      }
    }
    return [...pets, ...materials]
  }

  private step(way: 'from' | 'to', grade: number, sub: number, rarity: number): Rule | null {
    const key = `${way}_${grade}_${sub}_${rarity}`
    // Null is a stored answer, so has, not the value, tells whether a step was looked up. Answers
    // last as long as the instance.
    if (!this.steps.has(key)) {
      // Both directions search the same rows, by the columns before the step or after it; the
      // prefix in the key keeps their answers apart.
      const at = way === 'from' ? { pre_grade: grade, pre_sub_grade: sub } : { grade, sub_grade: sub }
      this.steps.set(key, find('pet_evo_rule', { ...at, rarity: rarity as 1 | 2 }))
    }
    return this.steps.get(key)!
  }
}

export class tb_pet_grade_ratio {
  readonly name = 'pet_grade_ratio'
  getRatio(grade: number, subGrade: number) {
    return needed(find('pet_grade_ratio', { grade, sub_grade: subGrade }), this.name, grade, subGrade).ratio
  }
}

export class tb_pet_egg_rate {
  readonly name = 'pet_egg_rate'
  getRowsByCategory(category: number) {
    // Filtering makes a new list, so the sort leaves the table's own order alone.
    return rowsOf('pet_egg_rate')
      .filter(row => alike(row.category, category))
      .sort((a, b) => a.sort - b.sort)
  }
}

/**
 * These must follow their classes, which can't be used before their declarations have run; the
 * methods above reach them only when called.
 */
const pet = new tb_pet()
const petSkill = new tb_pet_skill()

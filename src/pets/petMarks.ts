import { Label, type Node, Sprite } from '#engine'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { PetEntry } from '#shared/player'

/** For names on night blue, by grade from 1 on. */
export const nameColors = ['', '#1deca1', '#76c7ff', '#d98efc', '#fbb194', '#fbb194', '#76c7ff']

/** "仙+1" */
export const gradeText = (grade: number, subGrade = 0): string =>
  kv.localization.getText(`pet_evo_grade_${grade}`) + (subGrade > 0 ? `+${subGrade}` : '')

/** On a `GradePlate` of the kit. */
export function drawGrade(plate: Node, grade: number, subGrade = 0): void {
  const { pet } = gb.Database
  plate.find('Bg')!.get(Sprite)!.frame = pet.getGradeBg(grade)
  const label = plate.find('Label')!.get(Label)!
  label.text = gradeText(grade, subGrade)
  label.color = pet.getGradeColor(grade)
}

/** "Grade", "Rarity" and "Category" beside a pet's figure. */
export function drawPetMarks(node: Node, { id, grade, subGrade }: Pick<PetEntry, 'id' | 'grade' | 'subGrade'>): void {
  const { pet } = gb.Database
  node.find('Rarity')!.get(Sprite)!.frame = pet.getRarityIcon(id)
  node.find('Category')!.get(Sprite)!.frame = pet.getCategoryIcon(id)
  drawGrade(node.find('Grade')!, grade, subGrade)
}

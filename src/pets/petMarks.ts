import { Label, type Node, Sprite } from '#engine'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { PetEntry } from '#shared/player'

/** For names on night blue, by grade from 1 on. */
export const nameColors = ['', '#1deca1', '#76c7ff', '#d98efc', '#fbb194', '#fbb194', '#76c7ff']

/** "仙+1" */
export const gradeText = (grade: number, subGrade = 0): string =>
  kv.localization.getText(`pet_evo_grade_${grade}`) + (subGrade > 0 ? `+${subGrade}` : '')

/** "Grade" (`GradePlate` of the kit), "Rarity" and "Category" beside a pet's figure. */
export function drawPetMarks(node: Node, { id, grade, subGrade }: Pick<PetEntry, 'id' | 'grade' | 'subGrade'>): void {
  const { pet } = gb.Database
  const pictures = {
    'Grade/Bg': pet.getGradeBg(grade),
    Rarity: pet.getRarityIcon(id),
    Category: pet.getCategoryIcon(id),
  }
  for (const [path, frame] of Object.entries(pictures)) node.find(path)!.get(Sprite)!.frame = frame
  const label = node.find('Grade/Label')!.get(Label)!
  label.text = gradeText(grade, subGrade)
  label.color = pet.getGradeColor(grade)
}

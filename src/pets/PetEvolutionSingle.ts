/*
 * Plays the result of one evolution: the old pet and its materials shake and melt together, then
 * the result page changes the grade, counts up the attributes and shows a new skill, one step
 * after another. `drawResult` prepares that page with the values from before, which `showResult`
 * moves to the new ones. A skip sets the final state itself and raises `isSkipped`, which makes
 * the running sequence leave after its present step.
 */
import { Particles, register, Sprite, stopTweens, tween } from '#engine'
import { TweenTag } from '#game/constants'
import { gb } from '#game/gb'
import { AttrRows } from '#game/parts/AttrRows'
import { PetCard } from '#game/parts/PetCard'
import type { PetCardArgs } from '#game/parts/PetCardArgs'
import type { RewardEntry } from '#game/parts/RewardEntry'
import type { PetCardEntry } from '#game/pets/evolution'
import { ModelSlot } from '#game/ui/ModelSlot'
import { onTap } from '#game/ui/onTap'
import type { PetEntry } from '#shared/player'
import { EvolutionResult } from './EvolutionResult'
import { drawGrade, gradeText } from './petMarks'

interface PetEvolutionSingleArgs {
  target: PetEntry // as it is now
  targetVisual: PetCardArgs // as it was
  materials: PetCardEntry[]
  rewards?: RewardEntry[]
  onHide?(): void
}
declare module '#game/ui/openPopup' {
  interface Popups {
    PetEvolutionSingle: [args: PetEvolutionSingleArgs]
  }
}

const MODEL = { scale: 250, eulerAngles: { x: 10, y: -16, z: 0 } }

/** A pet has evolved: its grade changes, the attributes count up, and a new grade brings a new skill. */
export class PetEvolutionSingle extends EvolutionResult<PetEvolutionSingleArgs> {
  protected override readonly sound = 'pet_evo_single'
  private isSkipped = false
  private rows!: AttrRows

  override async init(): Promise<void> {
    await super.init()
    this.rows = this.getChildComponent('Result/Attrs', AttrRows)
    onTap(this.part('Result/Skip'), () => this.skip())
  }

  /** Each main grade opens a skill. */
  private get hasNewSkill(): boolean {
    // A pet that reaches grade 3 with subgrade 0 gets a skill; a step to subgrade 1 brings none.
    return this.args.target.subGrade === 0
  }

  protected override getMaterials(): PetCardArgs[] {
    return this.args.materials
  }

  protected override drawResult(): void {
    const { target, targetVisual } = this.args
    const { id, level, grade, subGrade } = target
    const { pet, pet_evo_rule } = gb.Database
    void this.getChildComponent('Progress/Target', PetCard).show(targetVisual)
    this.write('Result/Name', pet.getName(id))
    this.getChildComponent('Result/Rarity', Sprite).frame = pet.getRarityIcon(id)
    this.getChildComponent('Result/Skill/Icon', Sprite).frame = pet.getFrameDot(grade)
    this.write('Result/Skill/Icon/Label', gradeText(grade))
    void this.getChildComponent('Result/Model', ModelSlot).show({ modelId: pet.getModel(id), ...MODEL })

    // The page starts out with the previous grade, and the rule leading to the present one must
    // exist.
    const before = pet_evo_rule.getPreGradeRow(grade, subGrade, pet.getRarity(id))!
    drawGrade(this.part('Result/Grade'), before.pre_grade, before.pre_sub_grade)
    // The level is the same on both sides, so the difference comes from the grade alone.
    const at = (grade: number, subGrade: number) => gb.DBHelper.getPetAttrs(id, level, grade, subGrade)
    this.rows.prepare(at(before.pre_grade, before.pre_sub_grade), at(grade, subGrade))
    const { node, left } = this.rows
    // `left` is scaled into the units of the rows' parent: with x = 100, left = -200 and scale 0.5
    // the skill goes to 0.
    this.part('Result/Skill').x = node.x + left * node.scale
    this.showParts({ 'Result/Skill': false, 'Result/Skip': true })
  }

  protected override async melt(): Promise<void> {
    const target = this.getChildComponent('Progress/Target', PetCard)
    const row = this.part('Progress/Materials')
    const cards = row.children.map(node => node.get(PetCard)!)
    for (const card of [target, ...cards]) card.shake(true)
    if (!(await this.wait(1))) return
    // The cards are children of the row, so the target's world position has to be turned into the
    // row's own coordinates.
    const { x, y } = row.toLocal(target.node.worldPos)
    for (const { node } of cards) tween(node).to(0.5, { x, y }, 'quadOut').start()
    tween(row).to(0.4, { opacity: 0 }, 'quadOut').start()
    tween(this.part('Progress/TopLight')).to(0.5, { opacity: 255 }).start()
    // Shorter than the 0.5 second tweens, so the method returns while the cards are still on their
    // way.
    await this.wait(0.35)
  }

  protected override async showResult(): Promise<void> {
    for (const particles of this.part('Result/Effect').all(Particles)) particles.play()
    const steps = [() => this.changeGrade(), () => this.rows.roll(), () => this.showSkill()]
    for (const step of steps) {
      await step()
      // After a skip the end is already drawn and the rewards shown, so going on would show them
      // twice.
      if (this.isSkipped || !this.isValid) return
    }
    this.showRewards()
    this.offerClose()
  }

  private drawNewGrade(): void {
    const { grade, subGrade } = this.args.target
    drawGrade(this.part('Result/Grade'), grade, subGrade)
  }
  private async changeGrade(): Promise<void> {
    gb.AudioHelper.playEffect('upgrade_card_success')
    const change = () => {
      this.drawNewGrade()
      gb.AudioHelper.playEffect('fight_choose_box')
    }
    // The new grade is drawn at 0.8 + 0.3 = 1.1 seconds, when the mark is largest; the tween ends
    // at 1.4, within the wait of 1.5.
    tween(this.part('Result/Grade'), TweenTag.PET_EVOLUTION)
      .wait(0.8)
      .to(0.3, { scale: 2 })
      .call(change)
      .to(0.3, { scale: 1 }, 'bounceOut')
      .start()
    await this.wait(1.5)
  }
  private async showSkill(): Promise<void> {
    if (!this.hasNewSkill) return
    const skill = this.part('Result/Skill')
    skill.active = true
    skill.opacity = 1
    gb.AudioHelper.playEffect('junshi_skill_upgrade')
    tween(skill, TweenTag.PET_EVOLUTION).to(0.3, { opacity: 255 }).start()
    await this.wait(0.3)
  }

  /** Shows at once how it ends. */
  private skip(): void {
    this.isSkipped = true
    // Must come before the values set below, or the running tweens would overwrite them. It may
    // cut off `change`, so the new grade is drawn here as well.
    stopTweens(TweenTag.PET_EVOLUTION)
    this.drawNewGrade()
    this.part('Result/Grade').scale = 1
    this.rows.finish()
    for (const name of ['Skill', 'CloseTips']) this.part(`Result/${name}`).opacity = 255
    this.showParts({
      'Result/Skip': false,
      'Result/Close': true,
      'Result/CloseTips': true,
      'Result/Skill': this.hasNewSkill,
    })
    this.showRewards()
  }
}
register({ PetEvolutionSingle })

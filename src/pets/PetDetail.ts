import { Label, type Node, RichText, register, Sprite } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import { attributes } from '#game/parts/AttrRows'
import { drawAttrRow } from '#game/parts/attrRow'
import { UpgradeButtons } from '#game/parts/UpgradeButtons'
import { PetLogic } from '#game/pets/PetLogic'
import { ModelSlot } from '#game/ui/ModelSlot'
import { onTap } from '#game/ui/onTap'
import { openPopup } from '#game/ui/openPopup'
import { PopupBase } from '#game/ui/PopupBase'
import { closed } from '#game/ui/UpgradeResult'
import type { PetEntry } from '#shared/player'
import { drawPetMarks, gradeText, nameColors } from './petMarks'

interface PetDetailArgs {
  uid: string
  onUse?(uid: string): void // he wants it in battle
  onClose?(): void // unless it opened something else
}
declare module '#game/ui/openPopup' {
  interface Popups {
    PetDetail: [args: PetDetailArgs]
  }
}

const GOD = 6 // the highest grade stands on clouds
const MODEL = { scale: 190, eulerAngles: { x: 8, y: -20, z: 0 } }
const [OPEN, LOCKED] = ['#FFFFFF', '#9b97a6']

/** All about one pet: what it is worth, what it can do, and how it rises. */
export class PetDetail extends PopupBase<PetDetailArgs> {
  private buttons!: UpgradeButtons
  private leaves: 'toClose' | 'toUse' | 'toDowngrade' = 'toClose'

  override async init(): Promise<void> {
    this.buttons = this.getChildComponent('Content/Buttons', UpgradeButtons)
    this.buttons.bind(
      isMax => this.upgrade(isMax),
      () => this.hide(false),
    )
    const { busy } = this.buttons
    onTap(this.part('Content/Buttons/Use'), () => this.leaveFor('toUse'), { busy })
    onTap(this.part('Content/Buttons/Unuse'), () => this.unuse(), { busy })
    onTap(this.part('Content/Downgrade'), () => this.leaveFor('toDowngrade'), { busy })
  }

  override onEnable(): void {
    kv.event.on(EventId.AFTER_PLAYER_DATA_CHANGE, this.catchUp, this)
  }
  override onDisable(): void {
    kv.event.targetOff(this)
  }
  /** The answer to an upgrade may be lost with its connection: what it has done comes with a later one. */
  private catchUp(): void {
    if (this.hasInited() && !this.dying && !this.buttons.busy.now) this.draw()
  }

  protected override closed(): void {
    const { uid, onUse, onClose } = this.args
    if (this.leaves === 'toUse') onUse?.(uid)
    else if (this.leaves === 'toDowngrade') void openPopup('PetDowngrade', { uid })
    else onClose?.()
  }

  // ── drawing ──

  protected override draw(): void {
    const pet = PetLogic.instance.getPetByUid(this.args.uid)
    if (!pet) {
      void this.hide(false) // it gave itself up elsewhere
      return
    }
    const { pet: species } = gb.Database
    this.drawStage(pet)
    this.write('Content/Title/Label', species.getName(pet.id))
    void this.getChildComponent('Content/Model', ModelSlot).show({ modelId: species.getModel(pet.id), ...MODEL })
    drawPetMarks(this.content, pet)
    this.write('Content/Level/Label', pet.level)
    this.drawAttrs(pet)
    this.drawSkills(pet)
    this.drawButtons(pet)
  }

  private drawStage({ grade }: PetEntry): void {
    const isGod = grade >= GOD
    for (const name of ['Bg', 'Fg', 'Skills'])
      this.getChildComponent(`Content/${name}`, MultiStateNode).setState(grade - 1)
    for (const name of ['Fg', 'Glow']) this.part(`Content/${name}`).active = !isGod
    this.part('Content/FgGod').active = isGod
  }

  private drawAttrs({ id, level, grade, subGrade }: PetEntry): void {
    const at = (level: number) => gb.DBHelper.getPetAttrs(id, level, grade, subGrade)
    const now = at(level)
    const next = level < gb.Database.pet_level.getMaxLevel() ? at(level + 1) : now
    const short = (value: number) => gb.MiscHelper.formatNumberSize(Math.ceil(value))
    this.part('Content/Attrs').children.forEach((row, i) => {
      const key = attributes[i]!
      const gain = next[key] > now[key] ? short(next[key] - now[key]) : ''
      drawAttrRow(row, grade - 1, nameColors[grade]!, short(now[key]), gain)
    })
  }

  private drawSkills({ id, grade }: PetEntry): void {
    const { pet, pet_skill } = gb.Database
    this.getChildComponent('Content/Skills/Title', Label).color = nameColors[grade]!
    const skills = pet.getSkills(id)
    this.part('Content/Skills/List').children.forEach((row, slot) => {
      const skill = skills[slot]
      row.active = !!skill
      if (skill) this.drawSkill(row, slot + 2, grade >= slot + 2, pet_skill.getDesc(skill))
    })
  }
  /** `opens`: the grade that brings it. */
  private drawSkill(row: Node, opens: number, isOpen: boolean, text: string): void {
    row.find('Dot')!.get(Sprite)!.frame = gb.Database.pet.getFrameDot(opens)
    row.find('Dot/Label')!.get(Label)!.text = gradeText(opens)
    row.find('Lock')!.active = !isOpen
    const desc = row.find('Desc')!.get(RichText)!
    Object.assign(desc, { text, color: isOpen ? OPEN : LOCKED, colorTags: isOpen })
  }

  private drawButtons({ id, uid, level, subGrade }: PetEntry): void {
    const { item, pet, pet_level } = gb.Database
    const isInBattle = PetLogic.instance.getPetsInBattle().includes(uid)
    const isMax = level >= pet_level.getMaxLevel()
    const held = PetLogic.instance.getPetFood(pet.getCategory(id))
    this.part('Content/Downgrade').active = level > 1 || subGrade > 0
    this.part('Content/Buttons/Use').active = !isInBattle
    this.part('Content/Buttons/Unuse').active = isInBattle
    this.part('Content/Buttons/MaxLevel').active = isMax && isInBattle
    this.buttons.show(pet_level, level, held)
    const food = this.part('Content/Level/Food')
    food.active = !isMax
    if (isMax) return
    const { food: needed } = pet_level.getCostInfo(level)!
    food.find('Icon')!.get(Sprite)!.frame = item.getIconPath(pet.getFood(id))
    const text = held >= needed ? `${held}` : `<color=#e72540>${held}</color>`
    food.find('Cnt')!.get(RichText)!.text = `${text}/${needed}`
  }

  // ── taps ──

  /** Ends when the player has closed its result: a second tap buys nothing. */
  private async upgrade(isMax: boolean): Promise<void> {
    const { uid } = this.args
    const answer = await gb.Protocol.petUpgrade(uid, isMax)
    if (!answer) return
    gb.memory.refresh(answer.info)
    const result = openPopup('PetUpgrade', { uid, fromLevel: answer.from_level, toLevel: answer.to_level })
    await closed(result, EventId.CLOSE_PET_UPGRADE)
    if (this.isValid) this.draw()
  }

  private async leaveFor(how: 'toUse' | 'toDowngrade'): Promise<void> {
    this.leaves = how
    await this.hide(how === 'toUse')
  }

  private async unuse(): Promise<void> {
    const answer = await gb.Protocol.petUnuse(this.args.uid)
    if (!answer) return
    gb.memory.refresh(answer.info)
    await this.hide()
  }
}
register({ PetDetail })

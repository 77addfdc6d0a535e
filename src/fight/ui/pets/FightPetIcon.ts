import { type Node, register, Sprite, type Tween, tween } from '#engine'
import type { PetEvent, PetStatus } from '#fight/fighters/pets/status'
import { EntityType } from '#fight/runtime/enums'
import type { PetInFight } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { UIBase } from '#framework/ui/UIBase'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import type { FightPetIconAttr } from './FightPetIconAttr'

const LARGE = 1.25 // while it helps
const GROWS = 0.2 // s

/** A battle pet beside the field: how long it rests, what it counts and gives. It lights up while the pet helps. */
export class FightPetIcon extends UIBase {
  private data!: PetInFight & { type: 0 | 1 } // 1: of the opponent
  private attrs: [key: string, value: number][] = []
  private growing: Tween | null = null
  private attrList!: Layouter

  override async show(pet: PetInFight & { type: 0 | 1 }): Promise<void> {
    this.data = pet
    if (!this.hasInited()) void this.init()
    this.drawAll()
  }
  override async init(): Promise<void> {
    this.setInited(true)
    this.attrList = this.getChildComponent('Attrs', Layouter)
    this.attrList.init({ onRender: (node, i) => this.onRenderAttrs(node, i) })
  }

  override onEnable(): void {
    kv.event.on(EventId.PET_CD_UPDATED, this.onCdUpdated, this)
    kv.event.on(EventId.PET_COUNT_UPDATED, this.onCountUpdated, this)
    kv.event.on(EventId.PET_ATTR_UPDATED, this.onAttrUpdated, this)
    kv.event.on(EventId.PET_DISABLED_UPDATED, this.onDisabledUpdated, this)
    kv.event.on(EventId.PET_ATTR_RESET, this.onAttrReset, this)
    kv.event.on(EventId.PET_SKILL, this.onPetSkill, this)
    kv.event.on(EventId.PET_SKILL_END, this.onPetSkillEnd, this)
  }
  override onDisable(): void {
    kv.event.targetOff(this)
  }

  // ── what it shows ──

  private drawAll(): void {
    const { id, grade } = this.data
    const { pet } = gb.Database
    const glow = this.getChildComponent('Glow', Sprite)
    glow.color = pet.getGradeColor(grade)
    glow.node.active = false
    this.growing?.stop()
    this.node.scale = 1
    this.getChildComponent('Mask/Head', Sprite).frame = pet.getIcon(id)
    this.node.get(Sprite)!.frame = `Textures/Fight/UI/PetIconBg/pet_icon_bg_${grade}`
    this.drawStatus((this.data.petStatus ?? {}) as PetStatus)
  }
  private drawStatus(status: PetStatus): void {
    this.drawCD(status)
    this.drawCount(status)
    this.drawAttrs(status.attr ?? {})
    this.drawDisabled(!!status.disabled)
  }
  /** Every turn of a rest. */
  private drawCD({ cding = false, cd = 0, cdMax = 1 }: PetStatus): void {
    this.getChildComponent('CD/Bg', Sprite).fill = cding ? -cd / cdMax : 0
    this.write('CD/Value', cding ? Math.ceil(cd / 1000) : '')
  }
  private drawCount({ count, countMax }: PetStatus): void {
    this.write('Count', countMax === undefined ? '' : `${count}/${countMax}`)
  }
  private drawAttrs(attrs: object): void {
    this.attrs = Object.entries(attrs)
    this.attrList.refresh(this.attrs.length)
  }
  private onRenderAttrs(node: Node, index: number): void {
    const [key, value] = this.attrs[index]!
    void node.need<FightPetIconAttr>('FightPetIconAttr').show({ key, value })
  }
  private drawDisabled(disabled: boolean): void {
    for (const sprite of this.node.all(Sprite)) sprite.grey = disabled
  }

  // ── what its pet tells ──

  /** Both sides may have a pet with the same number. */
  private isSame({ type, uid }: PetEvent): boolean {
    return uid === this.data?.uid && (type === EntityType.PlayerPet) === (this.data.type === 0)
  }
  private onCdUpdated(event: PetEvent): void {
    if (this.isSame(event)) this.drawCD(event.petStatus)
  }
  private onCountUpdated(event: PetEvent): void {
    if (this.isSame(event)) this.drawCount(event.petStatus)
  }
  private onAttrUpdated(event: PetEvent): void {
    if (this.isSame(event)) this.drawAttrs(event.petStatus.attr ?? {})
  }
  private onDisabledUpdated(event: PetEvent): void {
    if (this.isSame(event)) this.drawDisabled(!!event.petStatus.disabled)
  }
  private onAttrReset(event: PetEvent): void {
    if (this.isSame(event)) this.drawStatus(event.petStatus)
  }
  private onPetSkill(event: PetEvent): void {
    if (this.isSame(event)) this.lightUp(true)
  }
  private onPetSkillEnd(event: PetEvent): void {
    if (this.isSame(event)) this.lightUp(false)
  }
  private lightUp(on: boolean): void {
    this.part('Glow').active = on
    this.growing?.stop()
    const size = on ? LARGE : 1
    this.growing = tween(this.node).to(GROWS, { scaleX: size, scaleY: size }).start()
  }
}
register({ FightPetIcon })

import { type Node, tween } from '#engine'
import { kv } from '#framework/kv'
import { PetCardType, PetSortType } from '#game/constants'
import { gb } from '#game/gb'
import { single } from '#game/singles'
import type { PetEntry, PetState } from '#shared/player'
import type { Chosen, PetCardEntry, PetMaterial } from './evolution'
import * as evolution from './evolution'
import { sortBy, sortMaterials, sortPets } from './sorting'

const SLOTS = 3 // in battle

/**
 * What screens and fights ask about the player's pets. Every answer is of this moment; those that compare all pets with
 * all are kept until a reply brings a new record.
 */
export class PetLogic {
  private readonly ready = new WeakMap<PetState, string[]>()
  private readonly quick = new WeakMap<PetState, boolean>()

  static get instance(): PetLogic {
    return single(PetLogic)
  }

  getAllData(): PetState {
    return gb.memory.pet ?? { entry: false, bright: false, pets: [], materials: [], food: {}, got: [] }
  }
  isUnlocked(): boolean {
    return this.getAllData().entry
  }
  isTabBright(): boolean {
    return this.getAllData().bright
  }
  getGotPetIds(): string[] {
    return this.getAllData().got
  }
  getPets(): PetEntry[] {
    return this.getAllData().pets
  }
  getPetMaterials(): PetMaterial[] {
    return this.getAllData().materials
  }
  getPetFood(category: number): number {
    return this.getAllData().food[category] ?? 0
  }
  /** A copy. */
  getPetByUid(uid: string): PetEntry | null {
    return kv.util.deepCopy(this.getPets().find(pet => pet.uid === uid)) ?? null
  }

  // ── badges of the tab ──

  getTabRedCnt(): number {
    return this.getPets().filter(({ red }) => red === 1).length + (this.hasQuickEvo() ? 1 : 0)
  }
  /** Pets in battle that could gain a level, each as if all food and gold were its own. */
  getTabGreenCnt(): number {
    return this.getPets().filter(pet => pet.pos >= 0 && this.canUpgrade(pet)).length
  }
  canUpgrade({ id, level }: PetEntry): boolean {
    const { pet, pet_level } = gb.Database
    return pet_level.getMaxUpgradeTo(level, this.getPetFood(pet.getCategory(id)), gb.memory.gold) > level
  }

  // ── in battle ──

  /** By slot; '' is a free one. */
  getPetsInBattle(): string[] {
    const uids = Array<string>(SLOTS).fill('')
    for (const { uid, pos } of this.getPets()) if (pos >= 0) uids[pos] = uid
    return uids
  }
  getFightPets(): PetEntry[] {
    return this.getPetsInBattle().flatMap(uid => (uid && this.getPetByUid(uid)) || [])
  }
  /** A grade opens the next skill. */
  isSkillEnable({ grade }: Pick<PetEntry, 'grade'>, slot: number): boolean {
    return grade >= slot + 2
  }
  /** By how much the skills of these pets raise what pets give to their side. */
  getPetExtraAttrRatio(pets: readonly Pick<PetEntry, 'id' | 'grade'>[]): number {
    const { pet: species, pet_skill } = gb.Database
    const open = pets.flatMap(pet => species.getSkills(pet.id).filter((_, slot) => this.isSkillEnable(pet, slot)))
    return open.reduce((sum, skill) => sum + (pet_skill.isAddAttr(skill) ? pet_skill.getAttrs(skill)[0]! : 0), 0)
  }

  // ── lists of cards ──

  getPetDataSrc(sort?: PetSortType): PetCardEntry[] {
    return this.getDataSrc(sort)
  }
  getPetEvoDataSrc(sort?: PetSortType, target?: string, chosen?: Chosen): PetCardEntry[] {
    return this.getDataSrc(sort, true, target, chosen)
  }
  /** Copies, pets before materials. The player's own lists are sorted by it, too, and stay so. */
  getDataSrc(sort = PetSortType.Level, isForEvo = false, targetUid = '', chosen?: Chosen): PetCardEntry[] {
    this.sortOwn(targetUid ? PetSortType.Level : sort)
    const target = targetUid ? this.getPetByUid(targetUid) : null
    const rule = target && evolution.ruleOf(target)
    const pets = isForEvo ? this.getPets() : this.getPetsAtRest()
    const entries: PetCardEntry[] = [
      ...kv.util.deepCopy(pets).map(pet => ({ ...pet, type: PetCardType.PET as const, selectable: false })),
      ...kv.util
        .deepCopy(this.getPetMaterials())
        .map(material => ({ ...material, type: PetCardType.MATERIAL as const, selectable: false })),
    ]
    for (const entry of entries) entry.selectable = evolution.selectable(entry, rule, target, chosen)
    if (targetUid) this.sortSelected(entries, targetUid, chosen)
    if (isForEvo) this.sortByEvo(entries, !targetUid)
    return entries
  }
  private sortOwn(sort: PetSortType): void {
    this.sortPets(this.getPets(), sort)
    this.sortMaterials(this.getPetMaterials(), sort)
  }
  private getPetsAtRest(): PetEntry[] {
    return this.getPets().filter(({ pos }) => pos < 0)
  }
  /** Pets that can evolve come first where none is chosen yet; pets that never will come last. */
  private sortByEvo(entries: PetCardEntry[], readyFirst: boolean): void {
    const ready = new Set(readyFirst ? this.getPetsCanEvo() : [])
    const { PET } = PetCardType
    sortBy(entries, [
      entry => (entry.type === PET && !evolution.ruleOf(entry) ? 1 : 0),
      entry => (entry.type === PET && ready.has(entry.uid) ? 0 : 1),
    ])
  }
  sortPets(pets: PetEntry[], sort: PetSortType): void {
    sortPets(pets, sort)
  }
  sortMaterials(materials: PetMaterial[], sort: PetSortType): void {
    sortMaterials(materials, sort)
  }
  /** The chosen pet, what has been chosen for it, what could be, and of these materials before pets. */
  sortSelected(entries: PetCardEntry[], targetUid: string, chosen: Chosen = []): void {
    sortBy(entries, [
      entry => (entry.type === PetCardType.PET && entry.uid === targetUid ? 0 : 1),
      entry => (evolution.isHeld(chosen, entry) ? 0 : 1),
      entry => (entry.selectable ? 0 : 1),
      entry => (entry.type === PetCardType.MATERIAL ? 0 : 1),
    ])
  }

  // ── evolution ──

  readonly selectable = evolution.selectable
  readonly isDataMeetRequire = evolution.isDataMeetRequire
  readonly isMultipleRequirement = evolution.isMultipleRequirement
  readonly getMaterialSlot = evolution.getMaterialSlot

  getPetsCanEvo(): string[] {
    return keep(this.ready, this.getAllData(), ({ pets, materials }) => evolution.getPetsCanEvo(pets, materials))
  }
  /** Only pets at rest are taken. */
  hasQuickEvo(): boolean {
    return keep(this.quick, this.getAllData(), () => {
      this.sortOwn(PetSortType.Level)
      return evolution.hasQuickEvo(this.getPetsAtRest())
    })
  }

  /** Blinds the player for the moment in which a pet changes. */
  async commonFlashEffect(light: Node, mask: Node): Promise<void> {
    light.scale = 2
    await tween(light).to(0.15, { scale: 8 }).set({ active: false }).start().done
    mask.opacity = 255
    await tween(mask).wait(0.1).to(0.2, { opacity: 0 }).start().done
    mask.active = false
  }
}

function keep<T>(known: WeakMap<PetState, T>, record: PetState, reckon: (record: PetState) => T): T {
  if (!known.has(record)) known.set(record, reckon(record))
  return known.get(record)!
}

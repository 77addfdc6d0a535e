/*
 * Drives the evolution screen around one piece of state, `picked`: null while the player chooses a
 * pet, afterwards the pet, its rule and one slot per requirement. Taps change `picked` and the
 * screen is redrawn from it; once the slots are filled the evolve button appears. An evolution
 * sends the request, refreshes the player's record, opens a result popup and goes back to null
 * when that closes. `evolving` holds back taps on cards while a request is out. If the record
 * changes otherwise, it is compared with `drawn`, and stale picks are dropped.
 */
import { Button, Label, register } from '#engine'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { VirtualList } from '#framework/lists/VirtualList'
import { UIBase } from '#framework/ui/UIBase'
import { EventId, EvoStatus, PetCardType, PetSortType } from '#game/constants'
import { gb } from '#game/gb'
import { Grayable } from '#game/parts/Grayable'
import { PetCard } from '#game/parts/PetCard'
import type { RewardEntry } from '#game/parts/RewardEntry'
import { type EvoRule, isHeld, type PetCardEntry, ruleOf } from '#game/pets/evolution'
import { PetLogic } from '#game/pets/PetLogic'
import { sortTypes } from '#game/pets/sorting'
import { Busy } from '#game/ui/Busy'
import { onTap } from '#game/ui/onTap'
import { openPopup } from '#game/ui/openPopup'
import { showRewards } from '#game/ui/rewards'
import { requiredCard } from './requiredCard'

interface PetEvolutionArgs {
  sortIndex?: number
  onHide?(left: { sortIndex: number }): void
}
declare module '#game/ui/openPopup' {
  interface Popups {
    PetEvolution: [args: PetEvolutionArgs]
  }
}

type PetOfList = Extract<PetCardEntry, { type: PetCardType.PET }>
/** What is to evolve, by which rule, and what lies in the place of each requirement. */
interface Picked {
  pet: PetOfList
  rule: EvoRule
  /**
   * Same length and order as `rule.require`; null marks a slot still to be filled.
   */
  materials: (PetCardEntry | null)[]
}

const SCROLL = 0.3 // seconds
const letters = { color: '#FFFFFF', outlineColor: '#8F3F10', shadowColor: '#8F3F10' }
const greyLetters = { color: '#808080', outlineColor: '#EDEBF0', shadowColor: '#EDEBF0' }

/** Pets evolve: the player picks one, then what it takes. One tap does it for all simple cases. */
export class PetEvolution extends UIBase {
  private args: PetEvolutionArgs = {}
  private sortTypeIndex = 0
  private src: PetCardEntry[] = []
  private drawn: unknown = null // the pets' record that the list shows
  private picked: Picked | null = null
  private readonly evolving = new Busy()

  private list!: VirtualList
  private places!: Layouter

  override async init(): Promise<void> {
    this.list = this.getChildComponent('List/ScrollView', VirtualList)
    this.list.init({ onRender: (node, i) => this.drawCard(node.get(PetCard)!, this.src[i]!) })
    this.places = this.getChildComponent('Top/Selected/Materials', Layouter)
    this.places.init({ onRender: (node, i) => this.drawPlace(node.get(PetCard)!, i) })
    const busy = this.evolving
    onTap(this.part('Bottom/Buttons/Evolution'), () => this.evolve(), { busy })
    onTap(this.part('Middle/QuickEvo'), () => this.evolveQuickly(), { busy })
    onTap(this.part('Middle/Sort'), () => this.sort())
    onTap(this.part('Top/Info'), () => openPopup('PetEvoRule'))
    onTap(this.part('Bottom/Buttons/Back'), () => this.hide())
  }

  override async show(args: PetEvolutionArgs = {}): Promise<this> {
    this.args = args
    // `??` keeps the last order if the caller gives none, and lets index 0 count as given.
    this.sortTypeIndex = args.sortIndex ?? this.sortTypeIndex
    await this.checkInit()
    this.refresh()
    return this
  }
  override async hide(): Promise<void> {
    if (!this.isValid) return
    this.kill()
    this.args.onHide?.({ sortIndex: this.sortTypeIndex })
  }

  /** Nothing is picked. */
  private refresh(): void {
    // Result popups call this when they close, which may be after this screen has gone.
    if (this.isValid) this.pick(null)
  }
  private pick(picked: Picked | null): void {
    this.picked = picked
    this.draw()
    this.scrollToTop()
  }
  private scrollToTop(): void {
    this.list.scrollView!.scrollTo(0, 0, SCROLL)
  }

  // ── drawing ──

  private draw(): void {
    const { picked } = this
    // A rule without requirements is ready at once, as `every` is true for an empty array; without
    // a pick `!!` turns undefined into false.
    const isReady = !!picked?.materials.every(Boolean)
    this.part('Top/NotSelected').active = !picked
    this.part('Top/Selected').active = !!picked
    this.part('Middle').active = !picked
    this.part('Bottom/Buttons/Evolution').active = isReady
    if (picked) this.drawPicked(picked, isReady)
    else this.drawButtons()
    this.drawList()
  }

  private drawButtons(): void {
    this.write('Middle/Sort/Label', kv.localization.getText(`pet_evo_sort_${sortTypes[this.sortTypeIndex]}`))
    const isOpen = PetLogic.instance.hasQuickEvo()
    this.part('Middle/QuickEvo/Red').active = isOpen
    this.getChildComponent('Middle/QuickEvo', Grayable).setGray(!isOpen)
    this.getChildComponent('Middle/QuickEvo', Button).interactable = isOpen
    Object.assign(this.getChildComponent('Middle/QuickEvo/Label', Label), isOpen ? letters : greyLetters)
  }

  private drawPicked({ pet, rule, materials }: Picked, isReady: boolean): void {
    const card = (name: string) => this.getChildComponent(`Top/Selected/${name}`, PetCard)
    void card('Self').show({ ...pet, evo: EvoStatus.SELECTED, onClick: () => this.tap(() => this.refresh()) })
    void card('Target').show({ ...afterwards(pet, rule), evo: isReady ? EvoStatus.SELECTED : EvoStatus.EMPTY })
    // Places are drawn by `drawPlace`, which reads `this.picked`, so that must be set before this
    // call.
    this.places.refresh(materials.length)
  }
  private drawPlace(card: PetCard, slot: number): void {
    const { pet, rule, materials } = this.picked!
    const entry = materials[slot]
    // A filled place can be tapped to empty it; an empty one shows what is required and gets no
    // handler.
    if (entry)
      void card.show({ ...entry, evo: EvoStatus.SELECTED, onClick: () => this.tap(() => this.fill(slot, null)) })
    else void card.show({ ...requiredCard(pet.id, rule.require[slot]!), evo: EvoStatus.EMPTY })
  }

  private drawList(): void {
    const { picked } = this
    const logic = PetLogic.instance
    // where all places want the same, what lies in them stays where it is
    const isMixed = !!picked && logic.isMultipleRequirement(picked.rule.require)
    const chosen = isMixed ? picked.materials : undefined
    this.src = logic.getPetEvoDataSrc(sortTypes[this.sortTypeIndex], picked?.pet.uid, chosen)
    // Remembered by reference: `checkPicked` takes the same object to mean that nothing has
    // changed since this drawing.
    this.drawn = gb.memory.pet
    this.list.refresh(this.src.length)
    this.part('List/Empty').active = !this.src.length
  }
  private drawCard(card: PetCard, entry: PetCardEntry): void {
    void card.show({ ...entry, evo: this.statusOf(entry), onClick: () => this.tap(() => this.onClickCard(entry)) })
  }
  private statusOf(entry: PetCardEntry): EvoStatus {
    const { picked } = this
    if (!picked) return EvoStatus.EMPTY
    // Being held comes before `selectable`: a card already in use must stay marked as chosen even
    // if it can't be selected any more.
    if (isHeld([picked.pet, ...picked.materials], entry)) return EvoStatus.SELECTED
    return entry.selectable ? EvoStatus.SELECTABLE : EvoStatus.UNSELECTABLE
  }

  // ── taps ──

  private sort(): void {
    // Wraps round: with three types, index 2 is followed by (2 + 1) % 3 = 0.
    this.sortTypeIndex = (this.sortTypeIndex + 1) % sortTypes.length
    this.draw()
    this.scrollToTop()
  }

  /** What was sent stays as it is until the answer comes. */
  private tap(action: () => void): void {
    if (this.evolving.now) return
    gb.AudioHelper.playTap()
    action()
  }

  private onClickCard(entry: PetCardEntry): void {
    const { picked } = this
    if (!picked) this.pickPet(entry)
    else if (isHeld([picked.pet], entry)) this.refresh()
    else {
      const { pet, rule, materials } = picked
      // A tap on a held card takes it out of its slot; another card goes into the slot that
      // `getMaterialSlot` finds. The held case is tested first, so a card can be taken back
      // whatever its `selectable` says. With neither, the tap changes nothing.
      const held = materials.findIndex(material => isHeld([material], entry))
      const free = entry.selectable ? PetLogic.instance.getMaterialSlot(pet, entry, rule.require, materials) : -1
      if (held >= 0) this.fill(held, null)
      else if (free >= 0) this.fill(free, entry)
    }
  }
  /** Materials don't evolve, and neither do pets of the highest grade. */
  private pickPet(entry: PetCardEntry): void {
    const rule = entry.type === PetCardType.PET && ruleOf(entry)
    // A rule with two requirements gives `[null, null]`, which `fill` then changes slot by slot.
    if (rule) this.pick({ pet: entry, rule, materials: rule.require.map(() => null) })
  }
  private fill(slot: number, entry: PetCardEntry | null): void {
    // Changes the array in `picked` directly and redraws without scrolling, so the list stays
    // where the player was; `pick` goes to the top.
    this.picked!.materials[slot] = entry
    this.draw()
  }

  // ── evolving ──

  private async evolve(): Promise<void> {
    const { pet, rule } = this.picked!
    // The button that leads here is shown only when all slots are filled, which is what the `!`
    // relies on.
    const materials = this.picked!.materials.map(entry => entry!)
    const answer = await gb.Protocol.petEvolution(
      pet.uid,
      materials.map(({ type, uid }) => ({ type, uid })),
    )
    // Changes of the record were passed over while the request was out, so they are looked at now.
    if (!answer) {
      this.checkPicked()
      return
    }
    const { info, rewards } = answer
    gb.memory.refresh(info)
    const onHide = () => this.refresh()
    // `pet` is the entry from before the request, so `targetVisual` shows the old grade, and
    // `afterwards` builds the new one from it and the rule.
    const args = { target: afterwards(pet, rule), targetVisual: pet, materials, rewards, onHide }
    if (!(await openPopup('PetEvolutionSingle', args))) this.goOnWithout(rewards)
  }

  private async evolveQuickly(): Promise<void> {
    const answer = await gb.Protocol.petQuickEvolution()
    if (!answer) {
      this.checkPicked()
      return
    }
    const { info, rewards, results } = answer
    gb.memory.refresh(info)
    PetLogic.instance.sortPets(results, PetSortType.Grade)
    const args = { result: results, rewards, onHide: () => this.refresh() }
    if (!(await openPopup('PetEvolutionMulti', args))) this.goOnWithout(rewards)
  }

  /** The result can't be shown; the player has been told. */
  private goOnWithout(rewards: RewardEntry[]): void {
    this.refresh()
    void showRewards({ rewards })
  }

  // ── an answer was lost, but not what it tells: the new record comes with the next connection ──

  override onEnable(): void {
    // While a request is out the picks must stay; `evolve` and `evolveQuickly` catch up
    // themselves, by `checkPicked` on failure and `refresh` after success.
    kv.event.on(EventId.AFTER_PLAYER_DATA_CHANGE, () => this.evolving.now || this.checkPicked(), this)
  }
  override onDisable(): void {
    kv.event.targetOff(this)
  }

  /** What has been given up or has evolved can't stay picked. */
  private checkPicked(): void {
    // Before init there is no list to draw into, and with the record already drawn there is
    // nothing to compare.
    if (!this.isValid || !this.hasInited() || this.drawn === gb.memory.pet) return
    const { pets, materials } = gb.memory.pet!
    const isThere = (entry: PetCardEntry | null) => {
      if (entry?.type !== PetCardType.PET) return !entry || materials.some(({ uid }) => uid === entry.uid)
      const { uid, grade, subGrade } = entry
      // A pet must match in grade as well: one picked at grade 2 and now at grade 3 has the same
      // uid, yet counts as gone, since its rule no longer fits.
      return pets.some(pet => pet.uid === uid && pet.grade === grade && pet.subGrade === subGrade)
    }
    const { picked } = this
    // If everything is still there the picks are kept and only redrawn, which also updates
    // `drawn`.
    if (picked && ![picked.pet, ...picked.materials].every(isThere)) this.refresh()
    else this.draw()
  }
}
register({ PetEvolution })

const afterwards = (pet: PetOfList, { grade, sub_grade }: EvoRule): PetOfList => ({
  ...pet,
  grade,
  subGrade: sub_grade,
})

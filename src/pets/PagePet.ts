import { type Node, register, tween } from '#engine'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { VirtualList } from '#framework/lists/VirtualList'
import { EventId, PetCardType } from '#game/constants'
import { gb } from '#game/gb'
import { PetCard } from '#game/parts/PetCard'
import type { PetCardEntry } from '#game/pets/evolution'
import { PetLogic } from '#game/pets/PetLogic'
import { sortTypes } from '#game/pets/sorting'
import { Busy } from '#game/ui/Busy'
import { onTap } from '#game/ui/onTap'
import { openPopup } from '#game/ui/openPopup'
import { TabPageBase } from '#game/ui/TabPageBase'
import type { PetEntry } from '#shared/player'
import { PetModel } from './PetModel'

const PLACES = 3
const FLIGHT = 0.15 // seconds
const SCROLL = 0.3
const SWAY = 3 // degrees

interface PagePetArgs {
  sortIndex?: number
  scroll?: boolean // to the top
}

/** The pet tab: who stands in battle, and all others with what evolutions take. */
export class PagePet extends TabPageBase {
  private sortTypeIndex = 0
  private src: PetCardEntry[] = []
  private drawn: unknown = null // the pets' record that the list shows
  private chosen: PetEntry | null = null // waits for a place
  private readonly placing = new Busy()

  private places!: Layouter
  private list!: VirtualList
  private held!: PetCard

  override async init(): Promise<void> {
    this.places = this.getChildComponent('Content/Top/Models', Layouter)
    this.places.init({ onRender: (node, i) => this.drawPlace(node.get(PetModel)!, i) })
    this.list = this.getChildComponent('Content/List/ScrollView', VirtualList)
    this.list.init({ onRender: (node, i) => this.drawCard(node.get(PetCard)!, i) })
    this.held = this.getChildComponent('Content/Choose/Pos/PetCard', PetCard)
    const tips = this.part('Content/Info/Tips')
    onTap(this.part('Content/Info/Info'), () => void (tips.active = !tips.active))
    onTap(this.part('Content'), () => this.hideTips(), { zoom: 0, silent: true })
    onTap(this.part('Content/Middle/Sort'), () => this.sort())
    onTap(this.part('Content/Middle/Evo'), () => this.evolve())
    onTap(this.part('Content/Choose'), () => this.placing.now || this.endChoosing(), { zoom: 0, silent: true })
  }

  override onEnable(): void {
    kv.event.on(EventId.AFTER_PLAYER_DATA_CHANGE, this.catchUp, this)
  }
  override onDisable(): void {
    kv.event.targetOff(this)
  }

  override async show({ sortIndex, scroll = false }: PagePetArgs = {}): Promise<this> {
    this.node.active = true
    this.sortTypeIndex = sortIndex ?? this.sortTypeIndex
    await this.checkInit()
    this.endChoosing()
    this.hideTips()
    this.drawPlaces()
    this.drawList(scroll)
    this.preloadHeads()
    return this
  }
  /** Each takes a frame to be drawn: better now than under a finger that scrolls. */
  private preloadHeads(): void {
    const species = new Set(PetLogic.instance.getPets().map(({ id }) => id))
    for (const id of species) kv.res.preload(gb.Database.pet.getIcon(id), 'frame')
  }
  override async hide(): Promise<void> {
    if (this.hasInited()) this.hideTips()
    this.node.active = false
    this.tellAfterHide()
  }

  private hideTips(): void {
    this.part('Content/Info/Tips').active = false
  }

  // ── drawing ──

  /** Whatever popup or late answer has changed the pets. Gold alone changes who can rise. */
  private catchUp(): void {
    if (!this.hasInited() || this.placing.now) return
    // the answer was lost, and the pet stands in its place
    if (this.chosen && PetLogic.instance.getPetsInBattle().includes(this.chosen.uid)) this.endChoosing()
    this.drawPlaces()
    if (this.drawn !== gb.memory.pet) this.drawList()
  }

  private drawPlaces(): void {
    if (this.places.getItemAmount()) this.places.renderAll()
    else this.places.refresh(PLACES)
  }
  private drawPlace(place: PetModel, index: number): void {
    const uid = PetLogic.instance.getPetsInBattle()[index]!
    void place.show({ uid, index, onChoose: index => void this.place(index), onOpen: uid => this.onClickPlace(uid) })
  }

  private drawList(scroll = false): void {
    const sort = sortTypes[this.sortTypeIndex]!
    this.src = PetLogic.instance.getPetDataSrc(sort)
    this.drawn = gb.memory.pet
    this.list.refresh(this.src.length)
    if (scroll) this.list.scrollView!.scrollTo(0, 0, SCROLL)
    this.part('Content/List/Empty').active = !this.src.length
    this.part('Content/Middle/Evo/Red').active = PetLogic.instance.getPetsCanEvo().length > 0
    this.write('Content/Middle/Sort/Label', kv.localization.getText(`pet_evo_sort_${sort}`))
  }
  private drawCard(card: PetCard, index: number): void {
    const entry = this.src[index]!
    const isPet = entry.type === PetCardType.PET
    void card.show({ ...entry, onClick: () => this.onClickCard(entry) })
    card.setRedPoint(isPet ? entry.red : 0)
  }

  // ── taps ──

  private sort(): void {
    this.sortTypeIndex = (this.sortTypeIndex + 1) % sortTypes.length
    this.drawList(true)
  }

  private onClickCard({ type, uid }: PetCardEntry): void {
    gb.AudioHelper.playTap()
    this.open(type === PetCardType.PET ? uid : '')
  }

  private onClickPlace(uid: string): void {
    if (uid) gb.AudioHelper.playTap()
    this.open(uid)
  }

  /** The player has seen it: it is new no longer. Nothing opens for a material or a free place. */
  private open(uid: string): void {
    this.hideTips()
    if (!uid) return
    void openPopup('PetDetail', { uid, onUse: uid => this.choose(uid) })
    void gb.Protocol.petRemoveRed(uid).then(answer => answer && gb.memory.refresh(answer.info))
  }

  /** The page stays until the other one covers it. Who has opened another tab meanwhile comes back to that. */
  private async evolve(): Promise<void> {
    let isHere = false
    const onHide = ({ sortIndex }: { sortIndex: number }) => {
      if (isHere && this.isValid) void this.show({ scroll: true, sortIndex })
    }
    const view = await openPopup('PetEvolution', { sortIndex: this.sortTypeIndex, onHide })
    isHere = !!view && this.isValid && this.node.active
    if (isHere) await this.hide()
  }

  // ── into battle ──

  /** It is held up until the player taps a place for it. */
  private choose(uid: string): void {
    this.chosen = PetLogic.instance.getPetByUid(uid)
    if (!this.chosen) return
    this.hideTips()
    this.showChoosing(true)
    void this.held.show({ ...this.chosen, type: PetCardType.PET })
    this.held.node.setPos(0, 0)
    this.held.shake(true, SWAY)
    this.offer()
  }
  private endChoosing(): void {
    this.chosen = null
    this.held.shake(false)
    this.showChoosing(false)
    this.offer()
  }
  private showChoosing(on: boolean): void {
    for (const name of ['List', 'Middle']) this.part(`Content/${name}`).active = !on
    this.part('Content/Choose').active = on
  }

  /** All open places; only that of its like when one stands in battle, since a species fights once. */
  private offer(): void {
    const { chosen } = this
    const inBattle = PetLogic.instance.getFightPets()
    const like = inBattle.find(({ id }) => id === chosen?.id)
    for (const place of this.models()) {
      if (chosen && (!like || like.uid === place.args.uid)) place.showBigArrow()
      else place.hideBigArrow()
    }
  }
  private models(): PetModel[] {
    return this.places.getAllItemNodes().map((node: Node) => node.get(PetModel)!)
  }

  /** Refused, the pet waits on. */
  private async place(index: number): Promise<void> {
    const { chosen, held } = this
    if (!chosen) return
    gb.AudioHelper.playTap()
    const placed = await this.placing.run(async () => {
      const answer = await gb.Protocol.petSetToBattle(chosen.uid, index)
      if (!answer) return false
      gb.memory.refresh(answer.info)
      if (!this.isValid) return false
      const { x, y } = held.node.parent!.toLocal(this.models()[index]!.getFlyingWorld())
      await tween(held.node).to(FLIGHT, { x, y }).start().done
      return this.isValid
    })
    if (placed && this.node.active) await this.show({ scroll: true })
  }
}
register({ PagePet })

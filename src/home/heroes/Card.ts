import { Label, type Node, ProgressBar, register } from '#engine'
import { latest } from '#framework/core/Latest'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { EventId } from '#game/constants'
import { ShowType } from '#game/formation/FormationCard'
import { gb } from '#game/gb'
import { HeroFace } from '#game/parts/HeroFace'
import { Price } from '#game/parts/Price'
import { RedPoint } from '#game/parts/RedPoint'
import { shake } from '#game/ui/shake'
import type { HeroEntry } from '#shared/player'

export const POOL_NAME = 'Home/Part/Card'

export interface CardArgs {
  showType: ShowType
  info: HeroEntry | null
  selected: boolean
  filtered?: boolean // the chosen soul is another one
}
interface UpInfo {
  max: boolean
  piece?: number
  gold?: number
}

/** Heights in units: of the frame around a selected card with its buttons, and of the ground below a card. */
const frames = { [ShowType.FORM]: { frame: 280, ground: 215 }, [ShowType.LIB]: { frame: 334, ground: 266 } }
const GROUND = 193
const RESTING = 1.03 // scale of cards that are not selected
const LEVEL_Y = { aboveBar: -37, alone: -62 }

enum Bar {
  Counting = 0,
  Full = 1,
  Missing = 2,
}

/** A hero on the hero tab. It only tells of taps; the tab decides. */
export class Card extends UIBase {
  args: CardArgs = { showType: ShowType.EMPTY, info: null, selected: false }
  content!: Node
  btnUpgrade!: Node
  btnInfo!: Node
  btnUse!: Node

  override async init(): Promise<void> {
    this.content = this.part('Content')
    this.btnUpgrade = this.part('Content/Buttons/Upgrade')
    this.btnInfo = this.part('Content/Buttons/Info')
    this.btnUse = this.part('Content/Buttons/Use')
    kv.ui.setButtonHandlerByNode(this.btnUpgrade, () => this.onClickUpgrade())
    kv.ui.setButtonHandlerByNode(this.btnInfo, () => this.onClickInfo())
    kv.ui.setButtonHandlerByNode(this.btnUse, () => this.onClickUse())
  }
  /** Only the newest call draws. */
  override async show(args: CardArgs): Promise<void> {
    this.args = args
    const mine = latest(this)
    await this.checkInit()
    if (!mine()) return
    this.draw()
  }
  updateData(info: HeroEntry): Promise<void> {
    return this.show(Object.assign(this.args, { info }))
  }
  override async hide(): Promise<void> {
    this.kill()
  }

  // ── taps ──

  onClickCard(): void {
    kv.event.emit(EventId.CARD_CLICK_CARD, this)
  }
  onClickUpgrade(): void {
    kv.event.emit(EventId.CARD_CLICK_UPGRADE, this)
  }
  onClickInfo(): void {
    kv.event.emit(EventId.CARD_CLICK_INFO, this)
  }
  onClickUse(): void {
    kv.event.emit(EventId.CARD_CLICK_USE, this)
  }

  // ── what it shows ──

  getHeroId(): string {
    return this.args.info?.id ?? ''
  }
  isEmpty(): boolean {
    return this.args.showType === ShowType.EMPTY
  }
  /** The price of the next level. The grade plays no part. */
  getUpInfo(_grade: number, level: number): UpInfo {
    if (level <= 0) return { max: false, piece: 0, gold: 0 }
    const { hero_level } = gb.Database
    if (level >= hero_level.getMaxLevel()) return { max: true }
    const { piece, gold } = hero_level.getCostInfo(level)!
    return { max: false, piece, gold }
  }

  private draw(): void {
    const { showType, info, filtered } = this.args
    this.content.active = true
    this.part('Empty').active = true
    if (!(showType in ShowType)) {
      kv.error('bad card show type:', showType)
      return
    }
    if (showType === ShowType.EMPTY) this.drawEmpty()
    else if (info) this.drawHero(info)
    else {
      kv.error('show bad form', showType)
      return
    }
    if (showType === ShowType.CHOOSE) kv.ui.removeButtonHandlerByNode(this.node)
    else kv.ui.setButtonHandlerByNode(this.node, () => this.onClickCard())
    this.node.opacity = filtered ? 128 : 255
    this.drawRed()
  }

  private drawEmpty(): void {
    this.part('Add').active = true
    for (const path of ['Highlight', 'Content', 'Cost']) this.part(path).active = false
    this.getChildComponent('Content', HeroFace).clear()
  }

  private drawHero(info: HeroEntry): void {
    const { showType, selected } = this.args
    const { hero } = gb.Database
    const isOwned = info.level > 0 || showType !== ShowType.LIB
    const isOpen = selected && isOwned && showType !== ShowType.CHOOSE
    this.part('Add').active = false
    this.part('Cost').active = isOwned
    this.part('Cost/Label').get(Label)!.text = String(hero.getCost(info.id)[0])
    this.getChildComponent('Content', HeroFace).show(info.id, info.skin, isOwned)
    this.part('Cover').active = !isOwned
    this.drawLevel(info, isOwned, isOpen)
    this.drawBar(info, isOwned, isOpen)
    this.drawFrame(isOpen)
    this.drawButtons(info, isOpen)
    if (isOwned && showType !== ShowType.CHOOSE) this.node.scale = selected ? 1 : RESTING
  }

  /** Whoever isn't owned says where he can be found. */
  private drawLevel({ id, level }: HeroEntry, isOwned: boolean, isOpen: boolean): void {
    this.part('Content/Level').y = isOpen ? LEVEL_Y.alone : LEVEL_Y.aboveBar
    const [shown, other] = isOwned ? ['Level', 'From'] : ['From', 'Level']
    const label = this.part(`Content/Level/${shown}`)
    label.active = true
    this.part(`Content/Level/${other}`).active = false
    if (isOwned) label.get(LocalizeLabel)!.setFormatString(level)
    else label.get(Label)!.text = gb.Database.hero.getFrom(id)
  }

  private drawBar(info: HeroEntry, isOwned: boolean, isOpen: boolean): void {
    const bar = this.part('Content/ProgressBar')
    bar.active = !isOpen
    if (isOpen) return
    const { max, piece = 0 } = this.getUpInfo(0, info.level)
    const isReady = isOwned && !max && info.cnt >= piece
    const state = !isOwned ? Bar.Missing : max ? Bar.Full : Bar.Counting
    bar.find('Bar')!.get(MultiStateNode)!.setState(state)
    bar.find('Arrow')!.active = isReady
    bar.get(ProgressBar)!.value = state === Bar.Counting ? Math.min(1, info.cnt / piece) : 1
    const label = bar.find('Label')!.get(LocalizeLabel)!
    const short = gb.MiscHelper.formatNumberSize
    label.configId = state === Bar.Full ? 'card_max' : 'card_cnt'
    if (state === Bar.Counting) label.setFormatString(short(info.cnt), short(piece))
    if (state === Bar.Missing) label.setFormatString(0, 1)
  }

  /** Around the card and its buttons. */
  private drawFrame(isOpen: boolean): void {
    const { showType } = this.args
    const frame = this.part('Highlight')
    frame.active = isOpen
    if (showType !== ShowType.FORM && showType !== ShowType.LIB) return
    this.part('Empty').h = isOpen ? frames[showType].ground : GROUND
    if (isOpen) frame.h = frames[showType].frame
  }

  private drawButtons(info: HeroEntry, isOpen: boolean): void {
    const { max, piece = 0, gold = 0 } = this.getUpInfo(0, info.level)
    const canRise = !max && info.cnt >= piece
    this.btnUpgrade.active = isOpen && canRise
    this.btnInfo.active = isOpen && !canRise
    this.btnUse.active = isOpen && this.args.showType === ShowType.LIB
    if (!this.btnUpgrade.active) return
    this.getChildComponent('Content/Buttons/Upgrade/Need', Price).show('gold', gold)
  }

  drawRed(): void {
    const { showType } = this.args
    const isNew = gb.memory.heroData.red_ids.includes(this.getHeroId())
    const canShow = showType === ShowType.FORM || showType === ShowType.LIB
    this.part('Red')
      .get(RedPoint)!
      .setNumber(canShow && isNew ? 1 : 0)
  }

  /** While the player chooses a place for somebody. */
  shake(on: boolean): void {
    shake(this.node, on && !this.isEmpty())
  }

  /** The list keeps it for the next time. */
  doRecycle(): void {
    this.shake(false)
    this.drawEmpty()
    for (const path of ['Cover', 'Content', 'Add', 'Empty']) this.part(path).active = false
  }
}
register({ Card })

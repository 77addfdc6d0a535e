import { FunnelStep, statFunnel } from '#app/telemetry/Stat'
import { type Node, register, type ScrollView } from '#engine'
import type { Callback } from '#framework/core/Event'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { EventId, HuanggaiID, HuangYueyingID, NewbieFlag } from '#game/constants'
import { Choosing } from '#game/formation/Choosing'
import { ShowType } from '#game/formation/FormationCard'
import { FormationScroll } from '#game/formation/FormationScroll'
import { ModelRow } from '#game/formation/ModelRow'
import { gb } from '#game/gb'
import { Busy } from '#game/ui/Busy'
import { onTap } from '#game/ui/onTap'
import { openPopup } from '#game/ui/openPopup'
import { TabPageBase } from '#game/ui/TabPageBase'
import type { HeroEntry, InfoChange } from '#shared/player'
import { HomeNewbie } from '../tutorial/HomeNewbie'
import { Card } from './Card'
import { SoulFilter } from './SoulFilter'

export const GROUP_CNT = 3 // formations
export const FORM_CAP = 4 // places in each

const NONE = -1

/** The hero tab: three formations, of which one fights, and all heroes that can join it. */
export class PageCard extends TabPageBase {
  private selected = '' // hero whose card is open
  libIds: string[][] = [] // for each formation, without those that the soul filter leaves out

  groupLayouter!: Layouter
  formLayouter!: Layouter
  libLayouter!: Layouter
  chooseNode!: Node
  scroll!: ScrollView
  private room!: FormationScroll
  readonly placing = new Busy() // a hero is on his way into the formation
  private models!: ModelRow
  private filter!: SoulFilter
  private choosing!: Choosing
  private shownGroup = NONE
  private chosenGroup = NONE // by the player; whoever comes back to the line is told the one before
  private untold = 0 // choices that the service may not have heard of yet

  // what the player had when his data last changed; −1: not noted
  private _cacheHeroCnt = -1
  private _cacheRedIds: string[] = []

  override async init(): Promise<void> {
    this.room = new FormationScroll(this)
    this.scroll = this.room.view
    this.formLayouter = this.room.places
    this.libLayouter = this.room.library
    this.chooseNode = this.room.choose
    this.groupLayouter = this.inside('Top/Group').get(Layouter)!
    this.choosing = new Choosing(this.room, cardOf, () => this.unselectLib())
    this.filter = new SoulFilter(this.inside('Top/TitleLib'), soul => this.onFilter(soul))
    this.models = new ModelRow(
      this.inside('Top/Models').get(Layouter)!,
      place => gb.memory.getFightFormation()[place],
      id => this.filter.leavesOut(id),
    )

    this.groupLayouter.init({ onRender: (node, i) => this.drawGroup(node, i) })
    this.formLayouter.init({
      onRender: (node, i) => this.drawForm(cardOf(node), i),
      onRecycle: node => cardOf(node).doRecycle(),
    })
    this.libLayouter.init({
      onRender: (node, i) => this.drawLib(cardOf(node), i),
      onRecycle: node => cardOf(node).doRecycle(),
    })
    this.groupLayouter.refresh(GROUP_CNT)
    this.formLayouter.refresh(FORM_CAP)
    kv.ui.setButtonHandlerByNode(this.findChild('ScrollView/view'), () => this.onClickBlank(), null, 0)
  }
  /** A part that scrolls. */
  inside(path: string): Node {
    return this.room.inside(path)
  }

  override onEnable(): void {
    const on = <Id extends string>(id: Id, heard: Callback<Id>) => kv.event.on(id, heard, this)
    on(EventId.CARD_CLICK_CARD, this.onClickCard)
    on(EventId.CARD_CLICK_INFO, this.onClickInfo)
    on(EventId.CARD_CLICK_UPGRADE, this.onClickInfo)
    on(EventId.CARD_CLICK_USE, this.onClickUse)
    on(EventId.MODIFY_ONE_HERO, this.onModifyHero)
    on(EventId.CHANGE_HERO_SKIN, this.drawHeroes)
    on(EventId.CLOSE_CARD_UPGRADE, this.refresh)
    on(EventId.BEFORE_PLAYER_DATA_CHANGE, this.beforeChange)
    on(EventId.AFTER_PLAYER_DATA_CHANGE, this.afterChange)
    if (!gb.NewbieHelper.withNewbieFlag(NewbieFlag.SEND_HYY)) void statFunnel(FunnelStep.TAB_HERO)
  }
  override onDisable(): void {
    kv.event.targetOff(this)
    if (!this.hasInited()) return
    this.unselect()
    this.choosing.end()
  }

  override async show(): Promise<this> {
    this.node.active = true
    await this.checkInit()
    this.filter.choose(0)
    this.refresh()
    HomeNewbie.instance.tryClickHuangYueying(this)
    HomeNewbie.instance.tryClickHuanggaiCard(this)
    return this
  }
  override async hide(): Promise<void> {
    this.node.active = false
    this.tellAfterHide()
  }

  // ── drawing ──

  refresh(): void {
    this._cacheHeroCnt = -1 // all are drawn now: only later ones are news
    this.unselect()
    this.groupLayouter.renderAll()
    this.inside('Top/Cards').active = true
    this.inside('Lib').active = true
    this.drawCollect()
    this.drawHeroes()
  }
  /** All that follows from who stands where. */
  private drawHeroes(): void {
    this.models.show(this.inside('Top/Cards').active)
    this.formLayouter.renderAll()
    this.refreshLib()
  }

  private drawGroup(node: Node, index: number): void {
    const isCurrent = index === this.curGroup
    if (isCurrent) this.shownGroup = index
    node.get(MultiStateNode)!.setState(isCurrent ? 0 : 1)
    node
      .find(`${isCurrent ? 'On' : 'Off'}/Label`)!
      .get(LocalizeLabel)!
      .setFormatString(index + 1)
    onTap(node, () => this.choosing.isOn || this.selectGroup(index))
  }

  private drawForm(card: Card, index: number): void {
    const info = gb.memory.findHeroInfo(gb.memory.getFightFormation()[index] ?? '')
    const filtered = !!info && this.filter.leavesOut(info.id)
    const showType = info ? ShowType.FORM : ShowType.EMPTY
    void card.show({ showType, info, selected: !!info && info.id === this.selected, filtered })
  }

  /** The owned ones as they are, the others as they would come. */
  private drawLib(card: Card, index: number): void {
    const info = gb.memory.ensureGetHeroInfo(this.curLib[index]!)
    card.node.name = String(index)
    void card.show({ showType: ShowType.LIB, info, selected: info.id === this.selected })
  }
  get curLib(): string[] {
    return this.libIds[this.curGroup] ?? []
  }

  refreshLib(): void {
    this.unselectLib()
    this.libIds = gb.memory.heroData.libs.map(ids => ids.filter(id => !this.filter.leavesOut(id)))
    const { length } = this.curLib
    if (length === this.libLayouter.getItemAmount()) this.libLayouter.renderAll()
    else this.libLayouter.refresh(length)
    this.room.fit()
  }

  private drawCollect(): void {
    const label = this.inside('Top/TitleLib/Collect').get(LocalizeLabel)!
    label.setFormatString(gb.memory.heroData.collect, gb.Database.hero.getTotalCnt())
  }

  /** A hero's detail stands where they are. */
  private showRows(on: boolean): void {
    this.models.show(on)
    this.inside('Top/Cards').active = on
    this.inside('Lib').active = on
  }

  // ── formations ──

  get curGroup(): number {
    return gb.memory.heroData.cur_group
  }
  /** Here at once; the service hears of it. */
  set curGroup(group: number) {
    gb.memory.heroData.cur_group = group
    void this.tellGroup(group)
  }
  /** Refused, the formation that fights is another one than the player sees: the service says which. */
  private async tellGroup(group: number): Promise<void> {
    this.chosenGroup = group
    this.untold++
    const answer = await gb.Protocol.setCurGroup(group)
    this.untold--
    if (answer?.info.hero) answer.info.hero.cur_group = this.chosenGroup // a newer answer may follow
    gb.memory.refresh(answer ? answer.info : await gb.Protocol.getMyInfo())
  }
  selectGroup(group: number): void {
    this.curGroup = group
    this.unselect()
    this.groupLayouter.renderAll()
    this.drawHeroes()
  }

  private onFilter(soul: number): void {
    if (this.choosing.isOn) return
    this.filter.choose(soul)
    this.refreshLib()
    this.formLayouter.renderAll()
    this.models.redraw()
  }

  // ── selection ──

  /** Place of the open card, or −1. A hero is in one of the two. */
  get curFormSel(): number {
    return this.selected ? gb.memory.getFightFormation().indexOf(this.selected) : NONE
  }
  get curLibSel(): number {
    return this.curLib.indexOf(this.selected)
  }

  private select(card: Card): Promise<void> {
    this.selected = card.getHeroId()
    card.node.index = -1 // its buttons lie over its neighbours
    return card.show({ ...card.args, selected: true })
  }
  private unselect(): void {
    const node = this.libLayouter.getItemNode(this.curLibSel) ?? this.formLayouter.getItemNode(this.curFormSel)
    this.selected = ''
    if (node) void cardOf(node).show({ ...cardOf(node).args, selected: false })
  }
  unselectLib(): void {
    if (this.curLibSel >= 0) this.unselect()
  }
  private onClickBlank(): void {
    if (!gb.memory.showingNewbieGuide) this.unselect()
  }

  private onClickCard(card: Card): void {
    const { showType, selected } = card.args
    if (this.choosing.isOn && (showType === ShowType.EMPTY || (showType === ShowType.FORM && !selected)))
      void this.place(() => this.replace(this.formLayouter.getItemIndex(card.node)))
    else if (showType === ShowType.EMPTY) this.onClickEmpty()
    else if (showType === ShowType.FORM && !selected) void this.onClickForm(card)
    else if (showType === ShowType.LIB) void this.onClickLib(card)
  }
  private onClickEmpty(): void {
    gb.AudioHelper.playEffect('click_card')
    this.unselect()
    void gb.UIHelper.showToast(kv.localization.getText('card_empty_tips'))
  }
  private async onClickForm(card: Card): Promise<void> {
    gb.AudioHelper.playEffect('click_card')
    this.unselect()
    void gb.Protocol.removeHeroCardRed(card.getHeroId())
    void gb.NewbieHelper.hideNewbie()
    await this.select(card)
    if (card.getHeroId() === HuanggaiID) HomeNewbie.instance.tryClickUpHuanggai(this)
  }
  private async onClickLib(card: Card): Promise<void> {
    gb.AudioHelper.playEffect('click_card')
    this.unselect()
    void gb.Protocol.removeHeroCardRed(card.getHeroId())
    void gb.NewbieHelper.hideNewbie()
    if (card.args.info!.level <= 0) {
      this.openDetail(card)
      return
    }
    this.room.scrollTo(card.content)
    await this.select(card)
    if (card.getHeroId() === HuangYueyingID) HomeNewbie.instance.tryClickUseHuangYueying(card)
  }

  // ── a hero's detail ──

  private onClickInfo(card: Card): void {
    gb.AudioHelper.playEffect('click_card_btn')
    this.openDetail(card)
  }
  private openDetail({ args: { info, showType } }: Card): void {
    if (!info) return // two fingers: he left with his formation in this very frame
    const isForm = showType === ShowType.FORM
    const detail = openPopup('CardDetail', {
      showType: isForm ? ShowType.FORM : ShowType.LIB,
      info,
      list: isForm ? gb.memory.getFightFormation().filter(Boolean) : this.curLib,
      onClose: () => this.showRows(true),
      onUse: info => this.onUseDetail(info),
    })
    void detail.then(open => open?.isValid && open.node.active && this.showRows(false))
  }
  private onUseDetail({ id }: HeroEntry): void {
    this.showRows(true)
    const node = this.libLayouter.getItemNode(this.curLib.indexOf(id))
    if (node) this.onClickUse(cardOf(node))
  }

  // ── into the formation ──

  private onClickUse(card: Card): void {
    gb.AudioHelper.playEffect('click_card_btn')
    void this.place(() => this.use(card))
  }
  private async place(act: () => Promise<void>): Promise<void> {
    await this.placing.run(act)
    this.catchUp()
    // the player may be back there before the answer
    const { pageChallenge } = kv.custom
    if (pageChallenge?.isShowing) void pageChallenge.checkShowFight()
  }

  private async use(card: Card): Promise<void> {
    const id = card.getHeroId()
    const index = this.libLayouter.getItemIndex(card.node)
    this.unselectLib()
    // beginners learn to choose a place
    const mustChoose = id === HuangYueyingID && !gb.NewbieHelper.withNewbieFlag(NewbieFlag.SEND_HYY)
    if (mustChoose || !gb.memory.getFightFormation().includes('')) {
      this.hold(id, index, mustChoose)
      return
    }
    const place = await this.send(id, NONE)
    if (place === null) return
    if (id === this.selected) this.unselect()
    this.redrawPlace(place)
    const at = this.curLib.indexOf(id) // another filter may have been chosen meanwhile
    if (at >= 0) {
      this.curLib.splice(at, 1)
      this.libLayouter.removeItem(at)
      this.room.fit()
    }
    void this.room.scrollToTop() // the next one may be tapped before it ends
  }

  /** He waits for a place. */
  private hold(id: string, libIndex: number, guided: boolean): void {
    const args = { showType: ShowType.CHOOSE, info: gb.memory.ensureGetHeroInfo(id), selected: false }
    this.choosing.begin(id, this.libLayouter.getItemNode(libIndex), held => cardOf(held).show(args))
    if (guided) this.guideToPlace()
  }
  private guideToPlace(): void {
    for (const node of this.formLayouter.getAllItemNodes()) HomeNewbie.instance.trySendHuangyueying(cardOf(node))
  }

  /** Without an answer he goes on waiting. */
  private async replace(index: number): Promise<void> {
    const { heroId: id } = this.choosing
    gb.AudioHelper.playEffect('replace_card')
    const place = await this.send(id, index)
    if (place === null) {
      if (id === HuangYueyingID && this.choosing.isOn) this.guideToPlace()
      return
    }
    // else the player has turned away meanwhile
    if (this.choosing.isOn) {
      void cardOf(this.formLayouter.getItemNode(place)!).show({ showType: ShowType.EMPTY, info: null, selected: false })
      await this.choosing.land(place)
    }
    if (!this.isValid) return
    this.redrawPlace(place)
    this.refreshLib()
    gb.AudioHelper.playEffect('switch_swipe')
    if (id !== HuangYueyingID) return
    gb.NewbieHelper.setNewbieFlag(NewbieFlag.SEND_HYY)
    HomeNewbie.instance.tryClickHuanggaiCard(this)
    HomeNewbie.instance.tryEnterCard() // who has opened another tab before the answer is led back
  }

  /** The place that he has now; null when he has none, or nobody looks at this formation any more. */
  async send(id: string, place: number): Promise<number | null> {
    const group = this.curGroup
    const answer = await gb.Protocol.addHeroToGroup(id, group, place)
    if (!answer) return null
    // the service may not have heard yet of the formation that the player looks at
    gb.memory.refresh({ hero: { ...answer.hero_data, cur_group: this.curGroup } }, true)
    return this.isValid && this.curGroup === group ? answer.group_index : null
  }
  redrawPlace(place: number): void {
    this.formLayouter.renderByIndex(place)
    this.models.redraw(place)
  }

  // ── the player's data ──

  private beforeChange({ hero }: InfoChange): void {
    if (hero && this.untold) hero.cur_group = this.chosenGroup
    if (this._cacheHeroCnt > 0) return
    const { list, red_ids } = gb.memory.heroData
    this._cacheHeroCnt = list.length
    this._cacheRedIds = red_ids
  }
  private afterChange(): void {
    const { list, red_ids } = gb.memory.heroData
    const isNew = list.length > this._cacheHeroCnt || red_ids.some(id => !this._cacheRedIds.includes(id))
    if (!this.hasInited()) return
    if (this._cacheHeroCnt > 0 && isNew) {
      this._cacheHeroCnt = -1
      this.drawCollect()
      this.drawHeroes()
      if (!this.choosing.isOn) HomeNewbie.instance.tryClickHuangYueying(this) // his card was open, and isn't any more
    } else this.catchUp()
  }
  /** An answer may be lost with its connection: what it has done comes with later ones. */
  private catchUp(): void {
    if (this.placing.now || !this.isValid) return
    const ids = gb.memory.getFightFormation()
    const isTrue = ({ args }: Card, i: number) => args.info?.id === gb.memory.findHeroInfo(ids[i]!)?.id
    if (this.shownGroup === this.curGroup && this.formLayouter.getAllItemNodes().map(cardOf).every(isTrue)) {
      this.drawNews()
      return
    }
    if (ids.includes(this.choosing.heroId)) this.choosing.end() // he has found his place
    this.unselect()
    this.groupLayouter.renderAll()
    this.drawHeroes()
    HomeNewbie.instance.tryClickHuanggaiCard(this)
  }

  /** Cards are won over this page, too, and a hero who was looked at is new no longer. */
  private drawNews(): void {
    for (const card of [...this.formLayouter.getAllItemNodes(), ...this.libLayouter.getAllItemNodes()].map(cardOf)) {
      const { info: shown } = card.args
      const info = shown && gb.memory.findHeroInfo(shown.id)
      if (info && info.cnt !== shown.cnt) void card.updateData(info)
      else card.drawRed()
    }
  }

  private onModifyHero(id: string): void {
    const info = gb.memory.ensureGetHeroInfo(id)
    const rows: [Layouter, string[]][] = [
      [this.formLayouter, gb.memory.getFightFormation()],
      [this.libLayouter, this.curLib],
    ]
    for (const [list, ids] of rows) {
      const node = list.getItemNode(ids.indexOf(id))
      if (node) void cardOf(node).updateData(info)
    }
  }
}
register({ PageCard })

const cardOf = (node: Node): Card => node.get(Card)!

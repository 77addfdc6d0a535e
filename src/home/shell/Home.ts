import { FunnelStep, statFunnel } from '#app/telemetry/Stat'
import { type Node, register } from '#engine'
import { latest } from '#framework/core/Latest'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { EventId, LackType, NewbieFlag, TabIndex } from '#game/constants'
import { gb } from '#game/gb'
import { Busy } from '#game/ui/Busy'
import { TabPageBase } from '#game/ui/TabPageBase'
import type { PageShop } from '#shop/PageShop'
import type { PageChallenge } from '../chapters/PageChallenge'
import { openHere } from '../chapters/sideButtons'
import type { MenuView } from '../menu/MenuView'
import { HomeNewbie } from '../tutorial/HomeNewbie'
import { loadAhead } from './ahead'
import { BottomTab } from './BottomTab'
import * as fights from './fights'
import * as modes from './modes'
import { StartGuard } from './StartGuard'
import { TopAttr } from './TopAttr'

declare module '#framework/kv' {
  interface Custom {
    home?: Home
  }
}

/** Class and last part of the path of each tab's page. */
const pages = ['PageActivity', 'PageCard', 'PageChallenge', 'PageJunshi', 'PagePet', 'PageShop']
const pathOf = (tab: TabIndex) => `Home/View/${pages[tab]}`

/**
 * The home screen: bars above and below, between them the page of the chosen tab. Every fight is entered and left
 * through it (`fights.ts`).
 */
export class Home extends UIBase {
  bottomTab!: BottomTab
  topAttr!: TopAttr
  middle!: Node
  atHome = true
  atMaze = false
  atBattle = false // from the start of a chapter to the return from it
  tabing = false // a page is being opened
  isPaid = false // a chapter was begun, and its answer got lost: its stamina comes back with the next one
  missedFights = 0 // chapters in a row that didn't load
  starting = new Busy() // with what `begin` was given

  /** From the tap until the fight stands, or can't be had. */
  get isStarting(): boolean {
    return this.atHome && this.hasInited() && this.starting.now
  }
  /** Something new may open: neither a fight nor the result of an earlier one is there, or on its way. */
  get isFree(): boolean {
    return this.atHome && !this.isStarting && !gb.MiscHelper.isSettleViewShowing()
  }
  /** From the tap on a tab until its page is loaded. The old one stands there, and is no longer meant. */
  get isTurning(): boolean {
    return this.atHome && this.hasInited() && this.tabing && !this.getPageByIndex(this.getCurTabIndex())
  }
  get pageChallenge(): PageChallenge | undefined {
    return kv.custom.pageChallenge
  }

  override async init(): Promise<void> {
    kv.custom.home = this
    this.bottomTab = this.node.first(BottomTab)!
    this.topAttr = this.node.first(TopAttr)!
    this.middle = this.findChild('Middle')!
    kv.ui.alert.need(StartGuard)
  }

  // ── showing ──

  override async show(skipGuides = false): Promise<this> {
    const isFirst = !this.hasInited()
    this.node.active = true
    if (isFirst) await this.showFirst()
    else {
      this.topAttr.drawAll()
      this.bottomTab.drawAll()
    }
    this.atHome = true
    kv.event.emit(EventId.HOME_SHOWED, { isFirst })
    if (!skipGuides) HomeNewbie.instance.tryNextStep()
    return this
  }

  /** Also after the account was played elsewhere: nothing of what was under way then counts any more. */
  private async showFirst(): Promise<void> {
    await this.checkInit()
    Object.assign(this, { atHome: true, atMaze: false, atBattle: false, tabing: false, starting: new Busy() })
    this.pageChallenge?.delFight()
    this.releaseLocks()
    kv.event.emit(EventId.SHOW_HOME_BG, true)
    await this.topAttr.show({
      onClickLevel: () => this.onClickLevel(),
      onClickTili: () => this.onClickTili(),
      onClickGold: () => this.onClickGold(),
      onClickDiamond: () => this.onClickDiamond(),
    })
    await this.bottomTab.show({ index: TabIndex.CHALLENGE, onTab: tab => this.onClickTab(tab) })
    await this.onTabClicked(TabIndex.CHALLENGE)
    loadAhead(
      this,
      pages.map((_, tab) => pathOf(tab)),
    )
    // without the page there is no fight behind it that anyone could wait for
    if (!this.getPageByIndex(TabIndex.CHALLENGE)) kv.event.emit(EventId.HOME_FIGHT_COMPLETED)
  }

  override async hide(): Promise<void> {
    this.atHome = false
    this.node.active = false
    this.tellAfterHide()
  }

  // ── tabs ──

  onClickTab(tab: TabIndex): void {
    gb.AudioHelper.playTap()
    void this.onTabClicked(tab)
    if (tab === TabIndex.CHALLENGE && !gb.NewbieHelper.withNewbieFlag(NewbieFlag.CHALLENGE_2))
      void statFunnel(FunnelStep.TAB_CHALLENGE)
  }

  async onTabClicked(tab: TabIndex): Promise<void> {
    if (this.tabing) return
    if (tab !== TabIndex.ACTIVITY && !this.bottomTab.isTabUnlocked(tab)) {
      void gb.UIHelper.showToast(gb.DBHelper.getTabUnlockMsg(tab))
      return
    }
    const before = this.bottomTab.selectedIndex
    void this.bottomTab.removeBright(tab)
    if (await this.openPage(tab)) return
    // it exists and didn't load: the player goes on where he was
    if (before !== tab && this.getPageByIndex(before)) await this.openPage(before)
  }

  /** False when the page didn't come. */
  private async openPage(tab: TabIndex): Promise<boolean> {
    const mine = latest(this)
    this.tabing = true
    void this.bottomTab.select(tab)
    try {
      // the old page stands until the new one can
      const isThere = this.getPageByIndex(tab) ?? (await kv.ui.load(pathOf(tab)))
      if (!mine()) return true
      if (!isThere) return false
      this.hideAllPages()
      kv.event.emit(EventId.SHOW_HOME_BG, tab === TabIndex.CHALLENGE)
      this.drawMenu(tab)
      this.checkChapterActive(tab)
      await kv.ui.show(this.middle, pathOf(tab), pages[tab]!)
    } finally {
      if (mine()) this.tabing = false
    }
    if (!mine()) return true
    if (!this.getPageByIndex(tab)) return false
    kv.event.emit(EventId.HOME_TAB_SHOWED, tab)
    return true
  }

  async selectTab(tab: TabIndex): Promise<void> {
    await this.onTabClicked(tab)
  }
  getCurTabIndex(): TabIndex {
    return this.bottomTab.selectedIndex
  }
  /** Nothing before it was first opened. */
  getPageByIndex<Page extends TabPageBase>(tab: TabIndex): Page | null {
    return this.middle.first<Page>(pages[tab]!)
  }
  hideAllPages(): void {
    for (const page of this.middle.all(TabPageBase)) void page.hide()
  }

  drawMenu(tab: TabIndex): void {
    const menu = this.findChild('Menu')?.get<MenuView>('MenuView')
    menu?.setVisible(tab === TabIndex.CHALLENGE)
    if (tab === TabIndex.CHALLENGE) menu?.refresh()
  }
  /** The chapter's landmark stands behind its own tab only. */
  checkChapterActive(tab: TabIndex): void {
    kv.custom.uiBg?.setChapterBgActive(tab === TabIndex.CHALLENGE)
  }

  // ── the bar above ──

  /** Null when it doesn't open. */
  onClickLevel(): Promise<UIBase | null> {
    return openHere('JunshiLevel')
  }
  onClickTili(): void {
    gb.UIHelper.popupLack(LackType.TiliPlus)
  }
  async onClickGold(): Promise<void> {
    await this.selectTab(TabIndex.SHOP)
    this.getPageByIndex<PageShop>(TabIndex.SHOP)?.focusGold()
  }
  async onClickDiamond(): Promise<void> {
    await this.selectTab(TabIndex.SHOP)
    this.getPageByIndex<PageShop>(TabIndex.SHOP)?.focusDiamond()
  }

  // ── fights ──

  /**
   * The only way from home into a fight, from its payment until it stands. A late result takes it, too: a fight that began
   * meanwhile would end with it. Until then no touch opens anything, and news and the idle fight wait. Undefined when
   * something else is on this way.
   */
  async begin<T>(what: () => Promise<T>): Promise<T | undefined> {
    try {
      return await this.starting.run(what)
    } finally {
      if (this.atHome && this.pageChallenge?.isShowing) void this.pageChallenge.checkShowFight()
      gb.EventHub.instance.tryRun()
    }
  }

  /** Settles when the fight stands or could not be started. */
  async beginChallenge(chapter: number): Promise<void> {
    await this.begin(() => fights.beginChallenge(this, chapter))
  }
  goToBattle(): void {
    fights.goToBattle(this)
  }
  backToHome(settle: unknown = null, adSettle: unknown = null): Promise<void> {
    return fights.backToHome(this, settle, adSettle)
  }
  /** Medals and tasks that a fight has moved may show now. */
  releaseLocks(): void {
    kv.event.emit(EventId.SET_MEDAL_LOCK, false)
    kv.event.emit(EventId.SET_JQ_TASK_LOCK, false)
  }

  /** True as soon as the fight loads: the preparation may close. */
  mowangFightBegin(): Promise<boolean> {
    return new Promise(loads => void this.begin(() => modes.mowangFightBegin(this, loads)).finally(() => loads(false)))
  }
  mowangFightEnd(): Promise<void> {
    return modes.mowangFightEnd(this)
  }
  async sjslBegin(): Promise<boolean> {
    return (await this.begin(() => modes.sjslBegin(this))) ?? false
  }
  sjslEnd(): Promise<void> {
    return modes.sjslEnd(this)
  }
  async enterMaze(): Promise<void> {
    await this.begin(() => modes.enterMaze(this))
  }
  backFromMaze(): Promise<void> {
    return modes.backFromMaze(this)
  }
  async enterWarpath(): Promise<void> {
    await this.begin(() => modes.enterWarpath(this))
  }
  backFromWarpath(): Promise<void> {
    return modes.backFromWarpath(this)
  }
  enterArena(): Promise<void> {
    return modes.enterArena(this)
  }
  backFromArena(): Promise<void> {
    return modes.backFromArena(this)
  }
}
register({ Home })

import { type Node, register, type Tween, tween } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { kv } from '#framework/kv'
import type { Layouter } from '#framework/lists/Layouter'
import { UIBase } from '#framework/ui/UIBase'
import { EventId, TabIndex } from '#game/constants'
import { gb } from '#game/gb'
import { AdReadyRender, Type } from '#game/parts/AdReadyRender'
import { Grayable } from '#game/parts/Grayable'
import { RedPoint } from '#game/parts/RedPoint'
import { tabs } from './badges'

interface BottomTabArgs {
  index: TabIndex // where it starts
  onTab(tab: TabIndex): void
}

const COUNT = 6
const SLIDE = 0.3 // seconds
const OVERLAP = 4 // units that neighbours share
const RED_Y = 24 // of the badge, above the icon's middle
const GUIDE_Y = 280 // of the speech box, above the tab

const labels = [
  'home_tab_wanfa',
  'home_tab_card',
  'home_tab_challenge',
  'home_tab_junshi',
  'home_tab_pet',
  'home_tab_store',
]

/** How a tab looks at rest, and what a slide moves. */
const chosen = { icon: 30, size: 0.95, red: 1 }
const other = { icon: 0, size: 0.7, red: 0.9 }

enum Ground {
  Locked = 0,
  Open = 1,
  Bright = 2,
}

/** The bar at the lower edge of home. A cover slides to the tab that is chosen; badges tell what the others have. */
export class BottomTab extends UIBase {
  bgLayouter: Layouter | null = null // locks and highlights
  fgLayouter: Layouter | null = null // icons, names and badges
  selectCover: Node | null = null

  args: BottomTabArgs | null = null
  leftX = -377
  normalWidth = 126
  selectWidth = 126
  selectedIndex = -1
  tws: Tween[] = []

  private drawn: unknown[][] = [] // what each tab was drawn from

  override async init(): Promise<void> {
    this.bgLayouter!.init({ onRender: (node, tab) => this.renderBg(node, tab) })
    this.fgLayouter!.init({ onRender: (node, tab) => this.renderFg(node, tab) })
    this.selectedIndex = TabIndex.CHALLENGE
    this.bgLayouter!.refresh(COUNT)
    this.fgLayouter!.refresh(COUNT)
  }

  override onEnable(): void {
    kv.event.on(EventId.AFTER_PLAYER_DATA_CHANGE, this.onRefresh, this)
    kv.event.on(EventId.UPDATE_ACTIVITY, this.onRefresh, this)
    kv.event.on(EventId.UP_JS_TAB_RED, this.onUpJsRed, this)
  }
  override onDisable(): void {
    kv.event.targetOff(this)
  }

  override async show(args: BottomTabArgs): Promise<void> {
    this.args = args
    await this.checkInit()
    await this.select(args.index, false)
  }
  override async hide(): Promise<void> {
    this.node.active = false
    this.tellAfterHide()
  }

  // ── what a tab tells ──

  isTabUnlocked(tab: TabIndex): boolean {
    return tabs[tab].isUnlocked?.() ?? true
  }
  isBgBright(tab: TabIndex): boolean {
    return tabs[tab].isBright?.() ?? false
  }
  getTabRedCnt(tab: TabIndex): number {
    return tabs[tab].red?.() ?? 0
  }
  getTabGreenCnt(tab: TabIndex): number {
    return tabs[tab].green?.() ?? 0
  }

  /** Whoever looks behind a tab has seen what was new there. */
  async removeBright(tab: TabIndex): Promise<void> {
    this.bgLayouter!.getItemNode(tab)!.get(MultiStateNode)!.setState(Ground.Open)
    this.drawn[tab] = []
    const answer = await tabs[tab].clearBright?.()
    gb.memory.refresh(answer?.info)
  }

  // ── drawing ──

  /** Searching all pets and heroes takes a while: only tabs whose records were replaced are drawn again. */
  onRefresh(): void {
    for (let tab = 0; tab < this.fgLayouter!.getItemAmount(); tab++) {
      const before = this.drawn[tab]
      if (before && tabs[tab as TabIndex].reads().every((record, i) => record === before[i])) continue
      this.bgLayouter!.renderByIndex(tab)
      this.fgLayouter!.renderByIndex(tab)
    }
  }
  onUpJsRed(): void {
    this.fgLayouter!.renderByIndex(TabIndex.JUNSHI)
  }

  private renderBg(node: Node, tab: TabIndex): void {
    const isNews = this.isBgBright(tab) && tab !== this.selectedIndex
    node.get(MultiStateNode)!.setState(isNews ? Ground.Bright : this.isTabUnlocked(tab) ? Ground.Open : Ground.Locked)
  }

  private renderFg(node: Node, tab: TabIndex): void {
    this.drawn[tab] = tabs[tab].reads()
    const icon = node.find('Icon')!
    icon.get(MultiStateNode)!.setState(tab)
    icon.get(Grayable)!.setGray(!this.isBgBright(tab) && !this.isTabUnlocked(tab))
    node.find('Label')!.get(LocalizeLabel)!.configId = labels[tab]!
    kv.ui.setButtonHandlerByNode(node, () => this.onClickTab(node), null, 0)
    this.drawRed(node.find('Red')!, tab)
  }
  private drawRed(badge: Node, tab: TabIndex): void {
    const red = this.getTabRedCnt(tab)
    badge.get(MultiStateNode)!.setState(red > 0 ? 0 : 1)
    badge.get(RedPoint)!.setNumber(red > 0 ? red : this.getTabGreenCnt(tab))
    if (tab === TabIndex.SHOP) badge.need(AdReadyRender).type = Type.RED
  }

  onClickTab(node: Node): void {
    this.args?.onTab(this.fgLayouter!.getItemIndex(node))
  }

  // ── choosing ──

  drawAll(): void {
    if (this.hasInited()) void this.select(this.selectedIndex) // else its first show draws them
  }

  /** Settles when the cover has arrived. */
  async select(tab: TabIndex, animate = true): Promise<void> {
    this.setStartPose()
    const old = this.selectedIndex
    this.selectedIndex = tab
    if (animate && tab !== old) await this.slide(old, tab)
    else if (tab !== old) this.setStartPose()
    this.checkActivityUnlockGuide()
  }

  private widthOf(tab: TabIndex): number {
    return tab === this.selectedIndex ? this.selectWidth : this.normalWidth
  }
  private slotX(tab: TabIndex): number {
    let x = this.leftX
    for (let before = 0; before < tab; before++) x += this.widthOf(before)
    return x + this.widthOf(tab) / 2 - 2
  }

  /** Everything lies as the present choice wants it. */
  private setStartPose(): void {
    this.stopSlides()
    for (let tab = 0; tab < COUNT; tab++) {
      const isChosen = tab === this.selectedIndex
      this.pose(tab, this.slotX(tab), this.widthOf(tab) + OVERLAP, isChosen ? chosen : other)
      const label = this.fgLayouter!.getItemNode(tab)!.find('Label')!
      label.active = isChosen
      label.opacity = 255
      if (isChosen) this.selectCover!.x = this.slotX(tab) - 1
    }
  }
  private pose(tab: TabIndex, x: number, width: number, look: typeof chosen): void {
    for (const layouter of [this.bgLayouter!, this.fgLayouter!]) {
      const node = layouter.getItemNode(tab)!
      node.x = x
      node.w = width
    }
    const node = this.fgLayouter!.getItemNode(tab)!
    const icon = node.find('Icon')!
    icon.y = look.icon
    icon.scale = look.size
    const red = node.find('Red')!
    red.y = look.icon + RED_Y
    red.scale = look.red
  }

  private stopSlides(): void {
    for (const slide of this.tws) slide.stop()
    this.tws = []
  }

  private async slide(old: TabIndex, tab: TabIndex): Promise<void> {
    const coverX = this.selectCover!.x
    const label = (of: TabIndex) => this.fgLayouter!.getItemNode(of)!.find('Label')!
    label(tab).active = true
    label(tab).opacity = 1
    const move = (of: TabIndex, from: typeof chosen, to: typeof chosen, step?: (k: number) => void) => {
      const { x, w } = this.fgLayouter!.getItemNode(of)!
      const [toX, toW] = [this.slotX(of), this.widthOf(of) + OVERLAP]
      const each = (k: number) => {
        const mix = (a: number, b: number) => a + (b - a) * k
        const look = { icon: mix(from.icon, to.icon), size: mix(from.size, to.size), red: mix(from.red, to.red) }
        this.pose(of, mix(x, toX), mix(w, toW), look)
        step?.(k)
      }
      this.tws.push(tween(this).to(SLIDE, {}, 'quadOut', each).start())
    }
    for (let of = 0; of < COUNT; of++) if (of !== old && of !== tab) move(of, other, other)
    move(old, chosen, other, k => {
      label(old).opacity = 255 - 254 * k
      if (k === 1) label(old).active = false
    })
    move(tab, other, chosen, k => {
      label(tab).opacity = 1 + 254 * k
      this.selectCover!.x = coverX + (this.slotX(tab) - 1 - coverX) * k
    })
    await kv.util.delay(SLIDE)
  }

  /** The activities may be looked at before they open: a guide then shows how to get there. */
  private checkActivityUnlockGuide(): void {
    if (this.selectedIndex !== TabIndex.ACTIVITY || gb.memory.activityData.entry) return
    if (gb.memory.showingNewbieGuide) return // it leads on from here, too
    const target = this.fgLayouter!.getItemNode(TabIndex.CHALLENGE)!.find('NewbieArea')!
    const [chapter, wave] = gb.Database.common.getActivityEntryUnlock()
    const { hideNewbie, showNewbieWithArgs } = gb.NewbieHelper
    void showNewbieWithArgs({
      node: target,
      text: kv.localization.getText('newbie_text_more_wanfa', null, chapter, wave),
      dialogPos: GUIDE_Y,
      maskOpacity: 128,
      maskNonCenterCb: () => void hideNewbie(),
      callback: () => this.args?.onTab(TabIndex.CHALLENGE),
    })
  }
}
register({ BottomTab })

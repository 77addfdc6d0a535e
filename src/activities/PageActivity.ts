import { type Node, register, ScrollView, Widget } from '#engine'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { ActivityID, EventId, SaveKey } from '#game/constants'
import { gb } from '#game/gb'
import { RedPoint } from '#game/parts/RedPoint'
import { Busy } from '#game/ui/Busy'
import { onTap } from '#game/ui/onTap'
import { openPopup } from '#game/ui/openPopup'
import { TabPageBase } from '#game/ui/TabPageBase'
import { TabRow } from '#game/ui/TabRow'
import type { ArenaEntry } from '#shared/commands/arena'
import { ActivityRow, type ArenaRank } from './ActivityRow'

const RESIDENT = 0 // the tab; the other one never opens
const SETTLED = 0.02 // seconds until a page that was just shown has its size
const GAP = 16 // kept around a row that is scrolled into view

/** How each mode is entered. */
const entrances: Record<string, () => unknown> = {
  [ActivityID.MGTX]: () => kv.custom.home!.enterMaze(),
  [ActivityID.SJSL]: () => kv.custom.home!.sjslBegin(),
  [ActivityID.MWTZ]: () => openPopup('MowangPrepare'),
  [ActivityID.ARENA]: () => openPopup('ArenaMain'),
  [ActivityID.WARPATH]: () => kv.custom.home!.enterWarpath(),
}

/** The challenge modes: what each gives, how often it may still be entered today, and the way there. */
export class PageActivity extends TabPageBase {
  private tabs!: TabRow
  private rank: ArenaRank | null = null
  private readonly entering = new Busy()

  private get activities() {
    return gb.memory.activityData.list ?? []
  }
  private get rows(): Layouter {
    return this.getChildComponent('Resident/view/content', Layouter)
  }
  private rowOf(id: string): Node | null {
    return this.rows.getItemNode(this.activities.findIndex(activity => activity.id === id))
  }

  override async init(): Promise<void> {
    const tabs = ['Resident', 'Occasion'].map(name => this.part(`TabBar/${name}`))
    this.tabs = new TabRow(
      tabs,
      () => {},
      tab => tab === RESIDENT || tellLater(),
    )
    this.rows.init({ onRender: (node, i) => this.drawRow(node, i) })
  }
  override onEnable(): void {
    kv.event.on(EventId.UPDATE_ACTIVITY, this.drawAll, this)
    kv.event.on(EventId.AFTER_PLAYER_DATA_CHANGE, this.drawAll, this) // a popup above may earn another entry
    kv.event.on(EventId.EXIT_ARENA_MAIN, this.checkUpArenaRank, this)
  }
  override onDisable(): void {
    kv.event.targetOff(this)
  }

  override async show(): Promise<this> {
    this.node.active = true
    await this.checkInit()
    if (this.tabs.current < 0) this.tabs.choose(RESIDENT)
    this.checkUpArenaRank()
    void this.checkUnlockSystemGuide()
    return this
  }
  override async hide(): Promise<void> {
    if (this.hasInited()) this.tabs.current = -1
    this.node.active = false
    this.tellAfterHide()
  }

  // ── drawing ──

  drawAll(): void {
    if (!this.hasInited()) return
    const { activities, rows } = this
    const news = activities.filter(({ lock, red }) => !lock && red).length
    this.getChildComponent('TabBar/Resident/RedPoint', RedPoint).setNumber(gb.memory.activityData.entry ? news : 0)
    if (rows.getItemAmount() === activities.length) rows.renderAll()
    else rows.refresh(activities.length)
  }

  private drawRow(node: Node, i: number): void {
    const brief = this.activities[i]!
    const row = node.get(ActivityRow)!
    row.draw(brief, this.rank)
    onTap(row.part('Enter/Open'), () => this.enter(brief.id), { busy: this.entering })
  }

  ensureResidentVisibleById(id: string): void {
    const row = this.rowOf(id)
    if (!row) return
    const list = this.getChildComponent('Resident', ScrollView)
    for (const node of [list.node, this.part('Resident/view')]) node.get(Widget)!.align()
    const view = this.part('Resident/view')
    const margin = row.h + GAP
    const y = view.toLocal(row.worldPos).y - view.h / 2 // of its middle, below the upper edge
    if (y >= margin) list.scrollTo(0, 0)
    else if (y < margin - view.h) list.scrollTo(0, list.offset.y + margin - view.h - y)
  }

  // ── entering ──

  private async enter(id: string): Promise<void> {
    void this.doUnlockedActivity(id)
    void this.removeRed(id)
    await entrances[id]?.()
  }
  private async removeRed(id: string): Promise<void> {
    const answer = await gb.Protocol.activityRemoveEnterRed(id)
    gb.memory.refresh(answer?.info)
  }

  // ── what has just been unlocked ──

  /** Points at the first activity that the player hasn't been told of. */
  private async checkUnlockSystemGuide(): Promise<void> {
    const { ActivityToUnlockType } = gb.MiscHelper
    const news = this.activities.find(({ id, lock }) => !lock && !gb.memory.isSysUnlockPoped(ActivityToUnlockType(id)))
    if (!news) return
    kv.event.emit(EventId.UNLOCK_ACTIVITY)
    await kv.util.delay(SETTLED)
    if (!this.isValid || !this.node.activeInTree) return
    this.ensureResidentVisibleById(news.id)
    void gb.NewbieHelper.showNewbieWithArgs({
      node: this.rowOf(news.id)!.get(ActivityRow)!.enterButton,
      noCover: true,
      maskOpacity: 0,
      goesWithNode: true,
      maskNonCenterCb: () => void this.doUnlockedActivity(news.id),
    })
  }

  async doUnlockedActivity(id: string): Promise<void> {
    void gb.NewbieHelper.hideNewbie()
    const told = await gb.MiscHelper.markUnlockSysPoped(gb.MiscHelper.ActivityToUnlockType(id))
    if (told) kv.event.emit(EventId.UNLOCK_ACTIVITY)
  }

  // ── the arena's rank ──

  private checkUpArenaRank(): void {
    this.drawAll()
    void gb.arenaLogic.fetchMyRank(() => this.showRank(gb.arenaLogic.myRankInfo))
  }
  private showRank(me: ArenaEntry | null): void {
    if (!me || !this.isValid || this.tabs.current !== RESIDENT || !this.rowOf(ActivityID.ARENA)) return
    this.rank = { place: me.rank, change: me.rank < 0 ? 0 : me.rank - lastRank(me) }
    if (me.rank >= 0) kv.storage.set(SaveKey.LAST_ARENA_RANK, me)
    this.drawAll()
  }
}
register({ PageActivity })

/** Who had none has not fallen. */
function lastRank(me: ArenaEntry): number {
  const last = kv.storage.get<ArenaEntry>(SaveKey.LAST_ARENA_RANK)
  return last && last.rank >= 0 ? last.rank : me.rank
}

function tellLater(): false {
  void gb.UIHelper.showToast(kv.localization.getText('common_jqqd'))
  return false
}

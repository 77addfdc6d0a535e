import { Behavior } from '#app/telemetry/Behavior'
import { Label, type Node, ProgressBar, register } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { VirtualList } from '#framework/lists/VirtualList'
import { EventId, PayID } from '#game/constants'
import { gb } from '#game/gb'
import { PurchaseCode } from '#game/helpers/SDKHelper'
import { Price } from '#game/parts/Price'
import { RedPoint } from '#game/parts/RedPoint'
import { Busy } from '#game/ui/Busy'
import { Countdown } from '#game/ui/Countdown'
import { KeptView } from '#game/ui/KeptView'
import { onTap } from '#game/ui/onTap'
import { TabRow } from '#game/ui/TabRow'
import type { InfoChange, PassState, PassTask, Sec } from '#shared/player'
import { JinquanCell } from './JinquanCell'
import { JinquanTask } from './JinquanTask'
import { fillLength, HEAD, ROW, railLength } from './track'

declare module '#framework/kv' {
  interface Custom {
    tiaozhanjinquan?: TiaozhanJinquan | null // exactly while it shows
  }
}

const REWARDS = 0
const SEASON = ['jq_time_day', 'jq_time_hour', 'jq_time_minute', 'jq_time_second']
const RENEWAL = ['jq_left_time_day', 'jq_left_time_hour', 'jq_left_time_minute', 'jq_left_time_second']
const TITLE = 42 // from a section's upper edge to its title
const GAP = 12
const RENEWED = 2 // seconds until the service's clock is surely past an end, too
const LAID_OUT = 0.01 // seconds until the list has its size

declare module '#game/ui/openPopup' {
  interface Popups {
    TiaozhanJinquan: []
  }
}

/** The challenge pass: a long track of rewards, and the tasks that give its medals. */
export class TiaozhanJinquan extends KeptView {
  private tabs!: TabRow
  private list!: VirtualList
  private everTabTask = false
  private seen: PassState | undefined // differs only in marks that stay until the next drawing
  private readonly paying = new Busy()

  override async init(): Promise<void> {
    this.setUpList()
    this.tabs = new TabRow([this.part('Footer/Tabs/Rewards'), this.part('Footer/Tabs/Tasks')], tab => this.openTab(tab))
    onTap(this.part('Footer/Back'), () => this.hide())
    onTap(this.part('Header/Active'), () => this.onClickActive(), { busy: this.paying })
    onTap(this.part('Rewards/Jump'), () => this.jump())
    for (const name of ['Daily', 'Season']) {
      const list = this.getChildComponent(`Tasks/content/${name}/List`, Layouter)
      const isDaily = name === 'Daily'
      list.init({ onRender: (node, i) => void node.get(JinquanTask)!.show(list.data[i], isDaily) })
    }
  }
  override onEnable(): void {
    kv.event.on(EventId.JQ_TASK_UNLOCKED, this.taskUnlocked, this)
    kv.event.on(EventId.AFTER_PLAYER_DATA_CHANGE, this.catchUp, this)
  }
  override onDisable(): void {
    kv.event.targetOff(this)
    kv.custom.tiaozhanjinquan = null
  }

  override async show(): Promise<this> {
    kv.custom.tiaozhanjinquan = this
    return super.show()
  }
  /** Home shows at once: a fight that begins closes the pass first, and then hides home. */
  override async hide(): Promise<void> {
    void super.hide()
    await kv.custom.home?.show()
  }

  getTzjqData(): PassState {
    return gb.memory.tiaozhanJinquan!
  }
  /** An answer has changed it, also one that came only with the next connection. */
  private catchUp({ tzjq }: InfoChange): void {
    if (this.hasInited() && tzjq && tzjq !== this.seen) this.drawAll()
  }

  // ── drawing ──

  /** The tab of the last show stays. */
  protected override draw(): void {
    if (this.tabs.current < 0) this.tabs.choose(REWARDS)
    else this.openTab(this.tabs.current, this.getTzjqData().task_new > 0)
  }

  private openTab(tab: number, isNew = true): void {
    if (tab !== REWARDS && isNew) void this.seeTasks()
    this.drawAll()
    if (tab === REWARDS) this.scheduleOnce(() => this.jump(), LAID_OUT)
  }
  private async seeTasks(): Promise<void> {
    this.everTabTask = true
    const answer = await gb.Protocol.tzjqViewTabTask()
    if (!answer) return
    this.seen = answer.info.tzjq
    gb.memory.refresh(answer.info)
  }

  drawAll(): void {
    const { current } = this.tabs
    this.part('Rewards').active = current === REWARDS
    this.part('Tasks').active = current !== REWARDS
    this.drawHeader()
    this.drawFooter()
    if (current === REWARDS) this.drawRewards()
    else this.drawTasks()
  }

  private drawHeader(): void {
    const { is_active, season_end } = this.getTzjqData()
    this.part('Header/Active').active = gb.memory.canPay() && !is_active
    this.write('Header/Active/Price', gb.DBHelper.getPriceStr(PayID.JhTzjq))
    this.countDown('Header/Time/Label', season_end, SEASON)
  }
  private countDown(path: string, until: Sec, units: string[]): void {
    const format = (left: number) => gb.TimeHelper.formatCountDown(left, units)
    this.getChildComponent(path, Countdown).begin(until, { format, onEnd: () => this.renewSoon() })
  }
  /** A day, a week or the season has ended. */
  private renewSoon(): void {
    this.unschedule(this.renew)
    this.scheduleOnce(this.renew, RENEWED)
  }
  private renew = async () => gb.memory.refresh(await gb.Protocol.getMyInfo())

  private drawFooter(): void {
    const { level, medal, reward_red, task_new } = this.getTzjqData()
    const need = gb.Database.tzjq_reward.getNeedMedal(level)
    this.getChildComponent('Footer/Medals/ProgressBar', ProgressBar).value = need ? medal / need : 0
    this.write('Footer/Medals/ProgressBar/Label', medal, need)
    this.drawNext('Footer/Medals/Next')
    this.getChildComponent('Footer/Tabs/Rewards/RedPoint', RedPoint).setNumber(reward_red)
    this.part('Footer/Tabs/Tasks/New').active = !this.everTabTask && task_new > 0
  }
  /** The next level's number, or a sign that there is none. */
  private drawNext(path: string): void {
    const { level } = this.getTzjqData()
    const isMax = level >= gb.Database.tzjq_reward.getFinalLevel() - 1
    this.part(`${path}/Max`).active = isMax
    this.part(`${path}/Label`).active = !isMax
    this.write(`${path}/Label`, level + 1)
  }

  // ── rewards ──

  private setUpList(): void {
    const room = this.part('Rewards')
    const list = this.getChildComponent('Rewards/List', VirtualList)
    const fit = () => {
      list.node.setSize(room.w / list.node.scale, room.h / list.node.scale)
      list.updateLayout()
    }
    list.init({
      onRender: (node, i) => this.drawRow(node, i),
      onGetSize: i => ({ w: list.node.w, h: i ? ROW : HEAD }),
    })
    // it moves along with the rows
    const track = this.part('Rewards/Track')
    track.parent = list.scrollView!.content
    onTap(track.find('Progress/Divider/Buy'), () => this.offerLevel())
    this.list = list
    room.on('resize', fit)
    list.node.on('scroll', () => this.checkScroll())
    fit()
  }

  private drawRewards(): void {
    const data = this.getTzjqData()
    this.list.refresh(data.reward_states.length + 1)
    const track = this.list.scrollView!.content!.find('Track')!
    const { hasDivider, length } = fillLength(data, gb.Database.tzjq_reward.getFinalLevel())
    const rail = railLength(data)
    track.find('Silk')!.h = rail
    track.find('Progress/Rail')!.h = rail
    track.find('Progress/Fill')!.h = length
    const divider = track.find('Progress/Divider')!
    divider.active = hasDivider
    divider.y = -length
    divider.find('Buy/Cost')!.get(Price)!.show('diamond', data.up_diamond)
    this.checkScroll()
  }
  /** The first row bears the titles of both tracks. */
  private drawRow(node: Node, index: number): void {
    node.find('Heading')!.active = !index
    const row = node.find('Level')!
    row.active = index > 0
    if (!index) return
    const level = index - 1
    const isFinal = level === gb.Database.tzjq_reward.getFinalLevel()
    row.find('Stripe')!.active = index % 2 === 1
    row.find('Final')!.active = isFinal
    row.find('Free')!.active = !isFinal
    row.find('Marker')!.active = !isFinal
    row
      .find('Marker')!
      .get(MultiStateNode)!
      .setState(index > 1 && this.getTzjqData().level < level ? 0 : 1)
    row.find('Marker/Icon')!.active = !level
    row.find('Marker/Label')!.active = level > 0
    row.find('Marker/Label')!.get(Label)!.text = `${level}`
    if (!isFinal) void row.find('Free')!.get(JinquanCell)!.show(level, false, this)
    void row.find('Paid')!.get(JinquanCell)!.show(level, true, this)
  }

  /** Leads back to the player's own level when that is out of sight. */
  private checkScroll(): void {
    if (this.tabs.current !== REWARDS) return
    const target = Math.max(1, this.getTzjqData().level)
    const jump = this.part('Rewards/Jump')
    jump.active = !this.list.getDisplaying().includes(target + 1)
    if (jump.active) this.drawNext('Rewards/Jump')
  }
  private jump(): void {
    if (!this.node.active || this.tabs.current !== REWARDS) return
    this.list.scrollToContentOffset({ x: 0, y: this.list.getItemPos(this.getTzjqData().level).top })
  }

  // ── buying ──

  private offerLevel(): void {
    const { level, medal, up_diamond, season_end } = this.getTzjqData()
    const missing = gb.Database.tzjq_reward.getNeedMedal(level) - medal
    kv.sdk.behavior.expose(Behavior.TZJQ_NEXT_LEVEL)
    void gb.UIHelper.showDialog({
      titleId: 'jq_dlg_unlock_title',
      descId: 'jq_dlg_unlock_desc',
      descFormats: [missing],
      buttons: [{ text: `${up_diamond}`, diamond: true, style: 2 }],
      onButton: () => void this.paying.run(() => this.buyLevel(season_end)),
    })
  }
  private async buyLevel(season: Sec): Promise<void> {
    if (this.getTzjqData().season_end !== season) return // the question was about another pass
    kv.sdk.behavior.click(Behavior.TZJQ_NEXT_LEVEL)
    const answer = await gb.Protocol.tzjqAdUpLevel()
    if (answer) gb.memory.refresh(answer.info)
  }

  /** For a tap on a locked reward. */
  offerPass(): void {
    if (this.getTzjqData().is_active || !gb.memory.canPay()) return
    void gb.UIHelper.showDialog({
      titleId: 'jq_dlg_pay_title',
      descId: 'jq_dlg_pay_desc',
      descFormats: ['', gb.DBHelper.getPriceStr(PayID.JhTzjq)],
      buttons: [
        { textId: 'dlg_btn_cancel', style: 0 },
        { textId: 'dlg_btn_confirm', style: 2 },
      ],
      disableBgClose: true,
      onButton: index => void (index === 1 && this.paying.run(() => this.onClickActive())),
    })
  }
  async onClickActive(): Promise<void> {
    const { code, data } = await gb.SDKHelper.purchase(PayID.JhTzjq)
    if (code !== PurchaseCode.OK) return
    gb.memory.refresh(data.info)
    void gb.UIHelper.showToast(kv.localization.getText('jq_actived'), 2)
  }

  // ── tasks ──

  private drawTasks(): void {
    const { daily_tasks, season_tasks, daily_up_time, season_up_time } = this.getTzjqData()
    this.countDown('Tasks/content/Daily/Time/Label', daily_up_time, RENEWAL)
    this.countDown('Tasks/content/Season/Time/Label', season_up_time, RENEWAL)
    const today = daily_tasks.filter(({ next, state }) => !next && !state)
    this.fill('Daily', today.length ? today : daily_tasks.filter(({ next }) => next))
    this.fill(
      'Season',
      season_tasks.filter(({ state }) => state !== 1),
    )
    this.placeTasks()
  }
  /** One list below the other, however long they are. */
  private placeTasks(): void {
    let y = 0
    for (const name of ['Daily', 'Season']) {
      const section = this.part(`Tasks/content/${name}`)
      const list = section.find('List')!
      section.y = y - TITLE
      y = section.y + list.y - list.h - GAP
    }
    this.part('Tasks/content').h = -y
  }
  private fill(name: string, tasks: PassTask[]): void {
    const list = this.getChildComponent(`Tasks/content/${name}/List`, Layouter)
    list.data = tasks
    list.refresh(tasks.length)
  }

  private taskUnlocked(): void {
    this.drawAll()
    kv.event.emit(EventId.SNAP_JQ_TASK)
    kv.event.emit(EventId.SNAP_MEDAL)
  }
}
register({ TiaozhanJinquan })

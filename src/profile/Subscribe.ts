import { type Node, register } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { kv } from '#framework/kv'
import { SubIDIndex } from '#game/constants'
import { gb } from '#game/gb'
import type { MiniSettingWrapper } from '#game/helpers/misc/hostSettings'
import { Busy } from '#game/ui/Busy'
import { PopupBase } from '#game/ui/PopupBase'
import { showRewards } from '#game/ui/rewards'
import type { Granted } from '#shared/commands/Command'

const RANKING = 'SYS_MSG_TYPE_RANK'
const PAID = { reminders: 0, ranking: 1 } // keys of the rewards that were taken

/**
 * Rewards for letting the host send messages. Hosts allow the question only inside their own touch, so the buttons listen
 * to that one.
 */
export class Subscribe extends PopupBase {
  private setting: MiniSettingWrapper | null = null
  private host: { onTouchEnd(fn: unknown): void; offTouchEnd(fn: unknown): void } | null = null
  private readonly asking = new Busy()

  protected override draw(): void {
    this.drawRows()
    this.readSetting()
    const { wx } = kv.util.getWindow()
    if (!wx || this.host) return
    this.host = wx
    wx.onTouchEnd(this.touched)
  }
  override onDisable(): void {
    this.host?.offTouchEnd(this.touched)
    this.host = null
  }
  private readSetting(): void {
    gb.MiscHelper.getMiniSetting(setting => {
      this.setting = setting
      if (this.isValid) this.drawRows()
    })
  }

  private get templates(): string[] {
    const ids = gb.MiscHelper.getSubscribeTempIds()
    return [SubIDIndex.GUAJI_LIMIT, SubIDIndex.TILI_LIMIT].map(place => ids[place]!)
  }
  private drawRows(): void {
    const { common } = gb.Database
    const { gots } = gb.memory.subscribe
    const { setting } = this
    const hasReminders = this.templates.some(id => setting?.isOneTimeMsgSubed(id))
    this.drawRow('Reminders', common.getValue('sub_diamond'), hasReminders, !!gots?.[PAID.reminders])
    this.drawRow('Ranking', common.getValue('sub_rank_diamond'), !!setting?.isRankSubed(), !!gots?.[PAID.ranking])
  }
  private drawRow(name: string, diamonds: number, isSubscribed: boolean, isPaid: boolean): void {
    this.write(`Content/${name}/Reward`, diamonds)
    this.part(`Content/${name}/Got`).active = isPaid
    const button = this.part(`Content/${name}/Button`)
    const isPreview = kv.util.isPreview()
    button.active = isPreview || !!this.setting?.isDataValid()
    const isDone = isSubscribed && !isPreview
    button.get(MultiStateNode)!.setState(isDone ? 1 : 0)
    button.find('Label')!.get(LocalizeLabel)!.configId = isDone ? 'subs_subed' : 'subs_sub'
  }

  // ── the host's touch ──

  private touched = (event: object): void => {
    if (kv.ui.getShowingByNode(kv.ui.popup).includes('Dialog')) return
    const isOn = (button: Node) => button.activeInTree && kv.util.isMiniTouched(button, event)
    if (isOn(this.part('Content/Reminders/Button'))) void this.asking.run(() => this.askReminders())
    if (isOn(this.part('Content/Ranking/Button'))) void this.asking.run(() => this.askRanking())
  }

  private async askReminders(): Promise<void> {
    gb.AudioHelper.playTap()
    if (!kv.util.getMiniEnv()) return
    const { templates } = this
    if (templates.every(id => this.setting?.shouldSubOpenSetting(id))) return void this.openSetting(0)
    const answer = await subscribe(templates, false)
    if (!answer) {
      await this.hide()
      return
    }
    const accepted = templates.filter(id => gb.MiscHelper.isSubscribed(answer, id))
    if (accepted.length) await this.take(await gb.Protocol.doSubscribe(accepted))
    this.readSetting()
  }
  private async askRanking(): Promise<void> {
    if (this.setting?.isRankSubed()) return
    gb.AudioHelper.playTap()
    if (this.setting?.shouldSubOpenSetting(RANKING)) return void this.openSetting(1)
    if (!(await subscribe([RANKING], true))) return
    await this.take(await gb.Protocol.doSubscribeRank())
    if (this.isValid) this.drawRows()
  }

  private async take(answer: Granted | null): Promise<void> {
    if (!answer) return
    gb.memory.refresh(answer.info)
    await showRewards({ rewards: answer.rewards })
  }

  /** Only the host's settings can change a refusal. Some hosts lead nowhere and never answer: nothing may wait for it. */
  private async openSetting(row: 0 | 1): Promise<void> {
    const text = (id: string) => kv.util.format(kv.localization.getText(id), gb.MiscHelper.getMiniPlatformName())
    const title = text(`dlg_setting_sub_title_${row}`)
    const desc = text(`dlg_setting_sub_desc_${row}`)
    const code = await new Promise<number>(callback => gb.MiscHelper.doMiniOpenSetting({ title, desc, callback }))
    if (code === 0) this.readSetting()
    else await this.hide()
  }
}
register({ Subscribe })

const subscribe = (ids: string[], isSystem: boolean) =>
  new Promise<Record<string, string> | null>(resolve =>
    gb.MiscHelper.doMiniSubscribe({
      isSystem,
      ids,
      callback: (code, answer) => resolve(code === 0 ? (answer ?? {}) : null),
    }),
  )

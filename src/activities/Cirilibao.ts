import { type Node, register } from '#engine'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { ItemID } from '#game/constants'
import { gb } from '#game/gb'
import { RewardCell } from '#game/parts/RewardCell'
import { Busy } from '#game/ui/Busy'
import { ModelSlot } from '#game/ui/ModelSlot'
import { onCover, onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'
import { openBoxes, showRewards } from '#game/ui/rewards'
import { Reminder } from './Reminder'

interface CirilibaoArgs {
  onClose?(): void
}
declare module '#game/ui/openPopup' {
  interface Popups {
    Cirilibao: [args: CirilibaoArgs]
  }
}

const MODEL = { scale: 200, eulerAngles: { x: 10, y: 0, z: 0 }, z: 100, withShadow: true }

/** A hero and more, for new players who come back on the next day. */
export class Cirilibao extends PopupBase<CirilibaoArgs> {
  protected override coverCloses = false // a reminder that is offered may have the tap

  private readonly reminder = new Reminder(this, 'crlb', () => this.drawAll())
  private readonly claiming = new Busy()

  override async init(): Promise<void> {
    onTap(this.part('Content/Get'), () => this.claim(), { busy: this.claiming })
    this.getChildComponent('Content/Rewards', Layouter).init({ onRender: drawReward })
  }

  protected override draw(): void {
    const leave = () => this.reminder.isListening || this.hide()
    onCover(this.part('Cover'), leave)
    onTap(this.part('Content/Ok'), leave)
    const rewards = gb.Database.common.getCrlbRewards()
    const modelId = gb.Database.hero.getModel(rewards[0]!.id)
    void this.getChildComponent('Content/Model', ModelSlot).show({ modelId, ...MODEL })
    this.getChildComponent('Content/Rewards', Layouter).refresh(rewards.length)
    this.drawAll()
    this.reminder.load()
  }
  protected override closed(): void {
    this.reminder.listen(false)
    this.args?.onClose?.()
  }

  private drawAll(): void {
    const now = kv.main.getServerTimeS()
    const canGet = now >= gb.memory.misc!.crlb.et
    this.part('Content/Get').active = canGet
    this.part('Content/Ok').active = !canGet
    this.part('Content/Time').active = !canGet
    if (!canGet) this.drawTime(now)
    this.drawReminder(canGet)
  }

  private drawTime(now: number): void {
    const { isSameDay, getRefreshHour } = gb.MiscHelper
    const label = this.getChildComponent('Content/Time/Label', LocalizeLabel)
    label.configId = `crlb_dlg_get_${isSameDay(now, gb.memory.misc!.crlb.et) ? 'today' : 'tomorrow'}`
    label.setFormatString(getRefreshHour())
  }

  private drawReminder(canGet: boolean): void {
    const { reminder } = this
    const isPreview = kv.util.isPreview()
    const canRemind = !canGet && (isPreview || gb.MiscHelper.isWxMiniEnv())
    const isOffered = canRemind && (isPreview || reminder.setting.isDataValid()) && !reminder.isSubscribed
    reminder.show(isOffered)
    if (isOffered) this.write('Content/Subscribe/Label', gb.MiscHelper.getMiniPlatformName())
    reminder.listen(canRemind, this.part('Content/Ok'))
  }

  private async claim(): Promise<void> {
    const answer = await gb.Protocol.getCrlbRewards()
    if (!answer) return
    const { info, rewards } = answer
    gb.memory.refresh(info)
    const heroes = rewards.filter(({ type }) => type === 'hero')
    if (heroes.length) await openBoxes([{ id: ItemID.BOX_1, rewards: heroes }], { onlyOneHero: true })
    void showRewards({ rewards })
    if (this.isValid) void this.hide()
  }
}
register({ Cirilibao })

function drawReward(node: Node, i: number): void {
  void node.first(RewardCell)!.show(gb.Database.common.getCrlbRewards()[i]!)
  node.find('Label')!.get(LocalizeLabel)!.configId = `crlb_dlg_reward_${i + 1}`
}

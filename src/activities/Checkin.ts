import { AdReason } from '#app/telemetry/AdReason'
import { Behavior } from '#app/telemetry/Behavior'
import { register, Sprite } from '#engine'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { Busy } from '#game/ui/Busy'
import { chooseFor } from '#game/ui/chooseFor'
import { claimByVideo } from '#game/ui/claimByVideo'
import { Offer } from '#game/ui/Offer'
import { onCover, onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'
import type { Answer } from '#shared/commands'
import { CheckinDay, State } from './CheckinDay'
import { gain } from './gain'
import { Reminder } from './Reminder'

interface CheckinArgs {
  onClose?(): void
}
declare module '#game/ui/openPopup' {
  interface Popups {
    Checkin: [args: CheckinArgs]
  }
}

const LAST = 7
const { CHECKIN_AD, CHECKIN_NORMAL, CHECKIN_AGAIN } = Behavior

/** A gift for each of seven days. A video doubles today's, or gives an earlier one once more. */
export class Checkin extends PopupBase<CheckinArgs> {
  protected override coverCloses = false // a reminder that is offered may have the tap

  private readonly reminder = new Reminder(this, 'checkin', () => this.drawAll())
  private days: CheckinDay[] = []
  private offer!: Offer
  private readonly busy = new Busy()

  override async init(): Promise<void> {
    const { busy } = this
    this.days = this.part('Content/Days').all(CheckinDay)
    this.days.forEach((day, i) => onTap(day.part('Ad'), () => this.claimAgain(i + 1), { busy }))
    onTap(this.part('Content/Get'), () => this.claim(false), { busy })
    onTap(this.part('Content/GetDouble'), () => this.claim(true), { busy })
  }

  protected override draw(): void {
    onCover(this.part('Cover'), () => this.reminder.isListening || this.hide())
    this.drawAll()
    this.offer = new Offer(CHECKIN_AD, CHECKIN_NORMAL)
    this.reminder.load()
    void gb.Protocol.setCheckinFirstOpen().then(info => info && gb.memory.refresh(info, true))
  }
  protected override closed(): void {
    this.reminder.listen(false)
    this.args.onClose?.()
  }

  // ── drawing ──

  private drawAll(): void {
    this.days.forEach((day, i) => void day.draw(i + 1))
    this.drawLast()
    const { first, states } = gb.memory.checkinData
    const canGet = states.includes(State.CAN_GET)
    for (const name of ['Get', 'GetDouble']) this.part(`Content/${name}`).active = canGet
    this.part('Content/CloseHint').active = !canGet
    const { reminder } = this
    const canRemind = reminder.setting.isDataValid() && !reminder.isSubscribed && !kv.util.isPreview()
    const isOffered = !canGet && canRemind && first && !!kv.util.getMiniEnv()?.requestSubscribeMessage
    this.part('Content/Done').active = !canGet && !isOffered
    reminder.show(isOffered)
    reminder.listen(isOffered)
  }

  private drawLast(): void {
    const { checkin } = gb.Database
    this.write('Content/Day7/Label', LAST)
    const icons = [checkin.getIcon1(LAST), checkin.getIcon2(LAST)]
    icons.forEach((icon = '', i) => {
      const path = `Content/Day7/Reward${i + 1}`
      void gb.UIHelper.setIcon(this.getChildComponent(`${path}/Icon`, Sprite), icon, 'checkin_last')
      this.write(`${path}/Label`, checkin.getRewards(LAST)[i]?.cnt)
    })
    const isToday = gb.memory.getCheckinState(LAST) === State.CAN_GET
    for (const name of ['Glow', 'Focus']) this.part(`Content/Day7/${name}`).active = isToday
  }

  // ── claiming ──

  private async claim(isDouble: boolean): Promise<void> {
    const { day } = gb.memory.checkinData
    const times = isDouble ? 2 : 1
    const send = () => choose(day, times, heroId => gb.Protocol.checkinGetReward(isDouble, heroId))
    this.offer.take(isDouble ? CHECKIN_AD : CHECKIN_NORMAL)
    await this.take(isDouble ? await claimByVideo(AdReason.CHECKIN_DOUBLE, CHECKIN_AD, send) : await send())
  }

  private async claimAgain(day: number): Promise<void> {
    kv.sdk.behavior.click(CHECKIN_AGAIN)
    const send = () => choose(day, 1, heroId => gb.Protocol.checkinAdGetAgain(day, heroId))
    await this.take(await claimByVideo(AdReason.CHECKIN_AGAIN, CHECKIN_AGAIN, send))
  }

  private async take(answer: Answer<'checkin_get_reward'> | null): Promise<void> {
    if (!answer) return
    await gain(answer)
    if (this.isValid && !this.dying) this.drawAll()
  }
}
register({ Checkin })

/** A card that fits any hero asks which one first. */
async function choose<T>(day: number, times: number, send: (heroId: string) => Promise<T | null>): Promise<T | null> {
  const rewards = day > 0 ? gb.Database.checkin.getRewards(day).slice(0, 1) : []
  const choice = await chooseFor(rewards.map(reward => ({ ...reward, cnt: reward.cnt * times })))
  return choice && send(choice.heroId)
}

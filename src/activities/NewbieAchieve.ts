import { AdReason } from '#app/telemetry/AdReason'
import { Behavior } from '#app/telemetry/Behavior'
import { register } from '#engine'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { RewardCell } from '#game/parts/RewardCell'
import { AskingPopup } from '#game/ui/AskingPopup'
import { Busy } from '#game/ui/Busy'
import { claimByVideo } from '#game/ui/claimByVideo'
import { Offer } from '#game/ui/Offer'
import { onTap } from '#game/ui/onTap'
import { showRewards } from '#game/ui/rewards'
import type { NewcomerTask } from '#shared/commands/activities'
import type { RewardEntry } from '#shared/reward'
import { drawProgress } from './progress'

declare module '#game/ui/openPopup' {
  interface Popups {
    NewbieAchieve: []
  }
}

const CAN_GET = 1
const { NEWBIE_ACHIEVE_AD, NEWBIE_ACHIEVE_DIAMOND, NEWBIE_ACHIEVE_QUIT } = Behavior
const amountColours: Partial<Record<RewardEntry['type'], string>> = { gold: '#FFE9A8', diamond: '#FFD9E4' }

/** Newcomers have one task after the other. A video multiplies what it gives. */
export class NewbieAchieve extends AskingPopup<NewcomerTask> {
  private task!: NewcomerTask
  private offer: Offer | null = null

  override async init(): Promise<void> {
    const busy = new Busy()
    onTap(this.part('Content/Buttons/Get'), () => this.claim(false), { busy })
    onTap(this.part('Content/Buttons/GetMulti'), () => this.claim(true), { busy })
    onTap(this.part('Content/Buttons/Confirm'), () => this.hide())
  }
  override async hide(animated?: boolean): Promise<void> {
    this.offer?.take(NEWBIE_ACHIEVE_QUIT)
    await super.hide(animated)
  }

  protected override ask() {
    return gb.Protocol.xrcjQueryCurrent()
  }
  protected override fill(task: NewcomerTask): void {
    this.task = task
    const { id, cur, require, state } = task
    const row = gb.Database.newbie_achieve.need(id)
    void this.drawReward(row.reward)
    this.write('Content/Desc', kv.localization.chooseCell(row, 'desc'))
    drawProgress(this.part('Content/ProgressBar'), cur, require)
    for (const name of ['Get', 'GetMulti']) this.part(`Content/Buttons/${name}`).active = state === CAN_GET
    this.part('Content/Buttons/Confirm').active = state !== CAN_GET
    const times = Object.keys(gb.Database.common.getValue('xrcj_ad_times')).map(Number)
    this.write('Content/Buttons/GetMulti/Label', Math.min(...times), Math.max(...times))
    this.offer = new Offer(NEWBIE_ACHIEVE_AD, NEWBIE_ACHIEVE_DIAMOND, NEWBIE_ACHIEVE_QUIT)
  }
  private async drawReward(reward: RewardEntry): Promise<void> {
    const cell = this.getChildComponent('Content/Stage/RewardCell', RewardCell)
    await cell.show(reward, true, 'shop')
    if (cell.isValid && cell.reward === reward) cell.amount.color = amountColours[reward.type] ?? '#ffffff'
  }

  private async claim(isAd: boolean): Promise<void> {
    const { id } = this.task
    const send = () => gb.Protocol.xrcjGetReward(id, isAd)
    this.offer?.take(isAd ? NEWBIE_ACHIEVE_AD : NEWBIE_ACHIEVE_DIAMOND)
    const answer = isAd ? await claimByVideo(AdReason.NEWBIE_ACHIEVE, NEWBIE_ACHIEVE_AD, send) : await send()
    if (!answer) return
    const showGain = gb.memory.refreshLater(answer.info)
    await showRewards({ rewards: answer.rewards })
    showGain() // now the button at home changes, in sight
    if (!this.isOpen) return
    if (answer.current) this.fill(answer.current)
    else void this.hide()
  }
}
register({ NewbieAchieve })

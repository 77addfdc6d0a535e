import { Behavior } from '#app/telemetry/Behavior'
import { register, tween } from '#engine'
import { fight } from '#fight/runtime/current'
import type { FightSetup } from '#fight/runtime/types'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'
import { showPlace } from '#game/parts/showPlace'
import { Busy } from '#game/ui/Busy'
import { Offer } from '#game/ui/Offer'
import { onTap } from '#game/ui/onTap'
import { share } from '#game/ui/share'
import type { Answer } from '#shared/commands'
import { big, type Digits } from '#shared/digits'
import { MoWangProgress } from './MoWangProgress'

export type MowangSettleArgs = Answer<'mowang_settle'> & Pick<FightSetup, 'monster'>

const PASS_TASKS = 'MowangJiesuan' // what the challenge pass calls this screen
const COUNTS = 1000 // harm a second, at least
const FADES = 0.35 // s
const commas = (digits: Digits) => kv.util.numberWithCommas(digits)

/** What a fight with the demon king has brought: the harm runs up, past the player's record if it is one. */
export class MoWangSettleView extends UIBase {
  data!: MowangSettleArgs
  private offer: Offer | null = null

  private get progress(): MoWangProgress {
    return this.part('Content/Damage').need(MoWangProgress)
  }

  override async init(): Promise<void> {
    const busy = new Busy()
    onTap(this.part('Content/Close'), () => fight.returnHome(this), { busy })
    onTap(this.part('Top/Share'), () => this.share(), { busy })
  }

  override async show(args: MowangSettleArgs): Promise<this> {
    await this.checkInit()
    this.node.active = true
    gb.AudioHelper.playEffect('fight_settle_ui', false, 5, 0.5)
    this.reset(args)
    return this
  }

  private reset(args: MowangSettleArgs): void {
    this.data = args
    this.offer = null
    const { damage, last_top, rank, next_damage, next_rank, monster } = args
    for (const path of ['Content/NewRecord', 'Content/Close', 'Top/Share']) this.part(path).active = false
    const kings = this.part('Content/Scene/Kings').children
    const current = kings.find(({ name }) => gb.Database.mowang.getMonsterId(name) === monster) ?? kings[0]
    for (const king of kings) king.active = king === current
    this.getChildComponent('Content/Last', LocalizeLabel).setFormatString(commas(last_top))

    this.drawPlace('Current', rank)
    this.part('Content/Places/Current/Label').active = rank > 0
    this.part('Content/Places/Current/First').active = rank === 0
    this.write('Content/Places/Current/Label', `第${rank + 1}名`)
    this.part('Content/Places/Next').active = rank !== 0
    this.drawPlace('Next', next_rank)
    this.write('Content/Places/Next/Label', commas(next_damage))

    gb.AudioHelper.playEffect('mwtz_settle_bar')
    const { progress } = this
    progress.apply(
      COUNTS,
      null,
      value => this.progressChanged(value),
      () => void this.progressDone(),
    )
    progress.addProgress(damage)
  }
  /** From 0; below it there is none. */
  private drawPlace(board: string, place: number): void {
    const node = this.part(`Content/Places/${board}`)
    node.opacity = 1
    showPlace(node.find('Place')!, place)
  }

  private progressChanged(value: number): void {
    const { damage, last_top } = this.data
    const record = this.part('Content/NewRecord')
    if (record.active || big(damage) < big(last_top) || value < Number(last_top)) return
    gb.AudioHelper.playEffect('mwtz_new_record')
    record.active = true
    record.scale = 1.6
    tween(record).to(0.15, { scale: 1 }).start()
    if (!gb.memory.canShare()) return
    this.part('Top/Share').active = true
    this.offer = new Offer(Behavior.MOWANG_SETTLE_NEW_SCORE)
  }
  private async progressDone(): Promise<void> {
    const { data } = this
    await this.fadeIn('Current')
    if (data !== this.data) return
    gb.UIHelper.tryPopupTzjqTasks(PASS_TASKS, () => {}, gb.memory.tiaozhanJinquan)
    if (data.rank !== 0) await this.fadeIn('Next')
    if (data === this.data) this.part('Content/Close').active = true
  }
  private fadeIn(board: string): Promise<unknown> {
    return tween(this.part(`Content/Places/${board}`))
      .to(FADES, { opacity: 255 })
      .start().done
  }

  private share(): Promise<boolean> {
    this.offer?.take(Behavior.MOWANG_SETTLE_NEW_SCORE)
    const picture = gb.Database.share.getImageURL('rank_mowang')
    return share('share_mowang_new', picture, Behavior.MOWANG_SETTLE_NEW_SCORE)
  }

  override async hide(): Promise<void> {
    this.node.active = false
    this.tellAfterHide()
  }
}
register({ MoWangSettleView })

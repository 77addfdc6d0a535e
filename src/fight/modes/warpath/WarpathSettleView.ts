/*
 * Shows the outcome of a warpath fight and hands control back once the player leaves. `show`
 * stores the arguments, picks the victory or defeat branch and, after a victory, starts the timers
 * that bring in the rest. The close button leads through `leave` to `hide`, then to the callback.
 * `canClose` ties these steps together: a tap counts only while it is set.
 */
import { register } from '#engine'
import { riseIn } from '#fight/ui/settle/riseIn'
import { SettleReward } from '#fight/ui/settle/SettleReward'
import { Layouter } from '#framework/lists/Layouter'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'
import type { RewardEntry } from '#game/parts/RewardEntry'
import { once } from '#game/ui/once'
import { onTap } from '#game/ui/onTap'

export interface WarpathSettleArgs {
  vitory: boolean // spelt so everywhere
  rewards: RewardEntry[]
  sweep?: number // level that a sweep has reached
}

/** What a level of the warpath, or a sweep, has brought. */
export class WarpathSettleView extends UIBase {
  data!: WarpathSettleArgs
  canClose = false
  private tell: () => void = once()

  override findChild(path: string, root = this.node.find('Content')!) {
    return root.find(path)
  }

  override async init(): Promise<void> {
    onTap(this.part('Close/Button'), () => this.leave())
    // Rows read `data` when they are drawn, so `show` must set it before it calls `refresh`.
    this.rewards.init({ onRender: (node, i) => void node.need(SettleReward).apply(this.data.rewards[i]!) })
  }
  private get rewards(): Layouter {
    return this.getChildComponent('Victory/Loot/RewardList/Content', Layouter)
  }

  /** `callback` runs when it has closed. */
  override async show(args: WarpathSettleArgs, callback?: () => void): Promise<this> {
    await this.checkInit()
    // A timer left from an earlier showing could otherwise set `canClose` too soon.
    this.unschedule()
    this.data = args
    this.tell = once(callback)
    this.canClose = false
    const { vitory: won, rewards, sweep } = args
    this.part('Victory').active = won
    this.part('Defeat').active = !won
    this.part('Close').active = false
    this.node.active = true
    gb.AudioHelper.stopMusic()
    gb.AudioHelper.playEffect(won ? 'fight_settle_ui' : 'fight_settle_failed', false, 5, 0.5)
    if (won) {
      this.rewards.refresh(rewards.length)
      // A level of 0 counts as no sweep, and the line stays hidden.
      if (sweep) this.write('Victory/Sweep', sweep)
      this.part('Victory/Sweep').active = !!sweep
      this.reveal()
    } else {
      this.canClose = true
      riseIn(this.part('Close'))
    }
    return this
  }

  private reveal(): void {
    const list = this.part('Victory/Loot/RewardList')
    list.active = false
    riseIn(this.part('Victory/Loot/RewardTitle'))
    this.scheduleOnce(() => {
      riseIn(list)
      gb.AudioHelper.playEffect('fight_settle_icon')
    }, 0.3)
    this.scheduleOnce(() => riseIn(this.part('Close')), 0.6)
    // The button begins to rise at 0.6 s, but taps are ignored until 1 s.
    this.scheduleOnce(() => void (this.canClose = true), 1)
  }

  private leave(): void {
    if (!this.canClose) return
    void gb.AudioHelper.playMusic('main_bgm')
    // `hide` awaits nothing, so `canClose` is false and the node inactive before the callback
    // runs.
    void this.hide()
    this.tell()
  }
  override async hide(): Promise<void> {
    this.unschedule()
    this.canClose = false
    this.node.active = false
    this.tellAfterHide()
  }
}
register({ WarpathSettleView })

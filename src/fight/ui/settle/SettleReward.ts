import { make, register } from '#engine'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { RewardCell } from '#game/parts/RewardCell'
import type { RewardEntry } from '#game/parts/RewardEntry'

const SIZE = 115 // units

/** A reward on a result screen. */
export class SettleReward extends UIBase {
  private cell: RewardCell | null = null
  private reward: RewardEntry | null = null

  override async init(): Promise<void> {
    const prefab = await kv.res.aLoad('Home/Part/RewardCell', 'prefab')
    if (!prefab || !this.isValid) return
    const node = make(prefab)
    node.parent = this.node
    this.cell = node.get(RewardCell)
  }

  async apply(reward: RewardEntry): Promise<void> {
    this.reward = reward
    await this.checkInit()
    const { cell } = this
    if (!cell?.isValid || reward !== this.reward) return
    await cell.show(reward, true, 'reward_list')
    cell.setSize(SIZE)
  }

  multiplyAmount(factor: number): void {
    this.cell?.multiplyAmount(factor)
  }
}
register({ SettleReward })

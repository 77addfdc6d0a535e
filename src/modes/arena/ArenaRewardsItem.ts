import { register } from '#engine'
import { UIBase } from '#framework/ui/UIBase'
import { RewardCell } from '#game/parts/RewardCell'
import { showPlace } from '#game/parts/showPlace'
import type { RewardEntry } from '#shared/reward'

/** A place, or several, and what they bring. Places count from 0. */
export class ArenaRewardsItem extends UIBase {
  override async show(first: number, last: number, rewards: readonly RewardEntry[]): Promise<void> {
    showPlace(this.part('Place'), first)
    if (last !== first) this.write('Place/Number', `${first + 1}-${last + 1}`)

    const [one, two] = rewards
    for (const [name, reward] of [
      ['First', one],
      ['Second', two],
    ] as const) {
      this.part(`Rewards/${name}`).active = !!reward
      if (reward)
        void this.part(`Rewards/${name}`)
          .first(RewardCell)!
          .show({ ...reward }, true, 'score_exchange')
    }
    this.part('Rewards/Gap').active = !!two
    this.part('Rewards/Gap/Separator').active = one?.type === 'diamond' && two?.type === 'diamond' // from … to
  }
}
register({ ArenaRewardsItem })

import { Label, register } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { UIBase } from '#framework/ui/UIBase'
import { RewardCell } from '#game/parts/RewardCell'
import type { RewardEntry } from '#shared/reward'

const MEDALS = 3

/** A place, or several, and what they bring. Places count from 0. */
export class ArenaRewardsItem extends UIBase {
  override async show(first: number, last: number, rewards: readonly RewardEntry[]): Promise<void> {
    const hasMedal = first >= 0 && first < MEDALS
    this.part('Medal').active = hasMedal
    if (hasMedal) {
      this.getChildComponent('Medal/Medal', MultiStateNode).setState(first)
      this.write('Medal/Medal/Label', first + 1)
    }
    this.part('Rank').active = first >= MEDALS
    this.getChildComponent('Rank', Label).text = first === last ? `${first + 1}` : `${first + 1}-${last + 1}`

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

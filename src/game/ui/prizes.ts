import { Label, type Node } from '#engine'
import { Layouter } from '#framework/lists/Layouter'
import { RewardCell } from '#game/parts/RewardCell'
import type { RewardEntry } from '#shared/reward'

/** Fills "Rewards" of a `PrizePopup`; below each prize stands its name, where the layout has room for it. */
export function showPrizes(
  list: Node,
  rewards: readonly RewardEntry[],
  nameOf?: (reward: RewardEntry) => string,
): void {
  const layouter = list.get(Layouter)!
  layouter.init({
    onRender(node, i) {
      const reward = rewards[i]!
      void node.first(RewardCell)!.show({ ...reward })
      if (nameOf) node.find('Label')!.get(Label)!.text = nameOf(reward)
    },
  })
  layouter.refresh(rewards.length)
}

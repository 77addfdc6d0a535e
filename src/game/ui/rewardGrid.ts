import type { Node } from '#engine'
import type { VirtualList } from '#framework/lists/VirtualList'
import { RewardCell } from '#game/parts/RewardCell'
import type { RewardEntry } from '#shared/reward'

const PER_ROW = 4
const FEW = 10 // fewer than these pop in

/** Fills a list with rewards in rows of four, of which the last stands in the middle. */
export function fillRewards(list: VirtualList, rewards: RewardEntry[], popsIn = rewards.length < FEW): void {
  list.init({ onRender: (node, index) => void drawCell(list, rewards, node, index, popsIn) })
  list.refresh(rewards.length)
}

/** Multiplies the amounts of all rewards of a list, also of those that the player hasn't scrolled to yet. */
export function multiplyRewards(list: VirtualList, rewards: RewardEntry[], times: number): void {
  for (const node of list.getAllItemNodes()) node.first(RewardCell)?.multiplyAmount(times)
  for (const reward of rewards) reward.cnt *= times
}

async function drawCell(
  list: VirtualList,
  rewards: RewardEntry[],
  node: Node,
  index: number,
  popsIn: boolean,
): Promise<void> {
  node.x += toMiddle(list, rewards.length, index)
  const cell = node.get(RewardCell)!
  await cell.show(rewards[index]!, !popsIn)
  if (popsIn && cell.isValid) await cell.popIn()
}

function toMiddle(list: VirtualList, length: number, index: number): number {
  const last = length % PER_ROW
  if (!last || length < PER_ROW || index < length - last) return 0
  const pitch = list.getItemPos(1).x - list.getItemPos(0).x
  return ((PER_ROW - last) * pitch) / 2
}

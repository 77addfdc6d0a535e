// What a command granted, shown to the player. All of these settle when he has closed it, and at once for nothing.
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { OpenRewardBoxArgs } from '#game/helpers/ui/popups'
import type { RewardEntry } from '#game/parts/RewardEntry'
import { single } from '#game/singles'
import type { RewardResultArgs } from '#game/views/RewardResult'
import type { InfoChange } from '#shared/player'
import type { RewardBox } from '#shared/reward'
import { gone } from './gone'

/** Seconds until whoever taps on to hurry a box or an egg has seen that it is closed. */
export const NOTICED = 1

export async function showRewards(args: RewardResultArgs): Promise<void> {
  if (args.rewards?.length) await gone(await gb.UIHelper.showRewardResult(args))
  else args.closeCallback?.()
}

const boxes = ['OpenRewardBox', 'OpenPetEgg', 'UnlockNewPet', 'RewardResult']
/** Nothing may lie across what is just being unwrapped. */
export const isBoxOpen = () => kv.ui.getShowingByNode(kv.ui.popup).some(name => boxes.includes(name))

type BoxOptions = Pick<OpenRewardBoxArgs, 'onlyOneHero' | 'forbidSkip'>

/** Opens boxes one after the other, and after those that another caller is opening. */
export function openBoxes(boxes: RewardBox[] | null | undefined, options: BoxOptions = {}): Promise<void> {
  return single(BoxQueue).add(boxes ?? [], options)
}

class BoxQueue {
  private last = Promise.resolve()

  add(boxes: RewardBox[], options: BoxOptions): Promise<void> {
    const open = () => this.open(boxes, options)
    this.last = this.last.then(open, open) // one that fails holds up no other
    return this.last
  }
  private async open(boxes: RewardBox[], options: BoxOptions): Promise<void> {
    for (const info of boxes) {
      const args: OpenRewardBoxArgs = { ...options, info }
      await gone(await kv.ui.show(kv.ui.popup, 'Home/Popup/OpenRewardBox', 'OpenRewardBox', args))
    }
  }
}

interface Grant {
  info?: InfoChange
  boxes?: RewardBox[]
  rewards?: RewardEntry[]
}

/** Shows all that an answer grants. The player owns it at once; then he opens his boxes and sees the other rewards. */
export async function receive(answer: Grant, more: Partial<RewardResultArgs> = {}): Promise<void> {
  gb.memory.refresh(answer.info)
  await openBoxes(answer.boxes)
  await showRewards({ ...more, rewards: answer.rewards ?? [] })
}

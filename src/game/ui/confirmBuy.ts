import type { RewardEntry } from '#game/parts/RewardEntry'
import { gone } from './gone'
import { once } from './once'
import { openPopup } from './openPopup'

/** Asks before diamonds are spent. False as well when the question closes by itself or can't be shown. */
export function confirmBuy(reward: RewardEntry, diamond: number): Promise<boolean> {
  return new Promise(resolve => {
    const answer = once(resolve)
    void openPopup('BuyConfirm', { reward, diamond, onBuy: () => answer(true), onClose: () => answer(false) })
      .then(gone)
      .then(() => answer(false))
  })
}

import type { SettleArgs } from '#fight/ui/settle/SettleView'
import { kv } from '#framework/kv'

export const isPopupShowing = (): boolean => kv.ui.getShowingByNode(kv.ui.popup).length > 0

const settleViews = ['SettleView', 'BountySettleView', 'MoWangSettleView', 'ArenaSettleView', 'WarpathSettleView']

/** 1 chapter, 2 bounty, 3 demon king; else any of them. */
export function isSettleViewShowing(which = 0): boolean {
  const asked = which <= 3 && settleViews[which - 1]
  return kv.ui.getShowingByNode(kv.ui.view).some(name => (asked ? name === asked : settleViews.includes(name)))
}

/** The host's own button lies over the page and has to hear what lies there now. */
export function renewGameClub(): void {
  ;(kv.custom as { pageChallenge?: { renewGameClub(): void } }).pageChallenge?.renewGameClub()
}

/** The result of a chapter that has just ended, or that was given up at home. */
export function showSettled(raw: SettleArgs['raw'], killedByDragon = false): Promise<unknown> {
  const { chapter, wave: level, exp, add_exp: addExp, new: isNew, rewards = [], rank } = raw
  const result: SettleArgs = { chapter, level, exp, addExp, new: isNew, rewards, rank, raw }
  return kv.ui.show(kv.ui.view, 'Fight/UI/Views/SettleView', 'SettleView', result, killedByDragon)
}

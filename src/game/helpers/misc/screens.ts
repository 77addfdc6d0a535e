import { kv } from '#framework/kv'

export const isPopupShowing = (): boolean => kv.ui.getShowingByNode(kv.ui.popup).length > 0

const settleViews = ['SettleView', 'BountySettleView', 'MoWangSettleView']

/** 1 chapter, 2 bounty, 3 demon king; else any of them. */
export function isSettleViewShowing(which = 0): boolean {
  const asked = settleViews[which - 1]
  return kv.ui.getShowingByNode(kv.ui.view).some(name => (asked ? name === asked : settleViews.includes(name)))
}

/** The host's own button lies over the page and has to hear what lies there now. */
export function renewGameClub(): void {
  ;(kv.custom as { pageChallenge?: { renewGameClub(): void } }).pageChallenge?.renewGameClub()
}

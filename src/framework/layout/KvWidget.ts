import { register, Widget } from '#engine'

/** What the unsafe border of a screen edge does to the offset there. */
export enum SafeType {
  IGNORE = 0,
  ADD = 1,
  SUB = 2,
}

/** Keeps a node at edges whose offsets are a fixed part and a share of the reference's size. */
export class KvWidget extends Widget {
  leftPercent = 0
  leftFixed = 0
  rightPercent = 0
  rightFixed = 0
  topPercent = 0
  topFixed = 0
  bottomPercent = 0
  bottomFixed = 0
  horizontalCenterPercent = 0
  horizontalCenterFixed = 0
  verticalCenterPercent = 0
  verticalCenterFixed = 0
  safeLeft = SafeType.IGNORE
  safeRight = SafeType.IGNORE
  safeTop = SafeType.IGNORE
  safeBottom = SafeType.IGNORE
  ignoreTarget = false
}
register({ KvWidget })

import { register, scene, screen, Widget } from '#engine'
import { kv } from '#framework/kv'

/** What the unsafe border of a screen edge does to the distance from it. */
export enum SafeType {
  IGNORE = 0,
  ADD = 1,
  SUB = 2,
}

/**
 * Keeps its node at edges whose distances are a fixed part and a share of the reference's size. Which edges count is
 * said as for every `Widget`: by giving them any distance, which is then worked out anew.
 */
export class KvWidget extends Widget {
  leftPercent = 0 // −1 to 1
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
  ignoreTarget = false // the whole screen is the reference

  override align(): void {
    if (this.ignoreTarget) this.target = scene
    const reference = this.target ?? this.node.parent
    const { w, h } = !reference || reference === scene ? screen : reference
    const safe = kv.util.getSafeBorder()
    const edge = (fixed: number, share: number, border: number, use: SafeType) =>
      fixed + share + (use === SafeType.ADD ? border : use === SafeType.SUB ? -border : 0)

    if (this.left !== null) this.left = edge(this.leftFixed, this.leftPercent * w, safe.left, this.safeLeft)
    if (this.right !== null) this.right = edge(this.rightFixed, this.rightPercent * w, safe.right, this.safeRight)
    if (this.top !== null) this.top = edge(this.topFixed, this.topPercent * h, safe.top, this.safeTop)
    if (this.bottom !== null) this.bottom = edge(this.bottomFixed, this.bottomPercent * h, safe.bottom, this.safeBottom)
    if (this.centerX !== null) this.centerX = this.horizontalCenterFixed + this.horizontalCenterPercent * w
    if (this.centerY !== null) this.centerY = this.verticalCenterFixed + this.verticalCenterPercent * h
    super.align()
  }
}
register({ KvWidget })

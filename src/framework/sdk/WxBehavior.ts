import { kv } from '#framework/kv'

/** Tells the host which offers the player saw and took. */
export class WxBehavior {
  expose(branchId: string): void {
    this.report(branchId, 1)
  }
  click(branchId: string): void {
    this.report(branchId, 2)
  }
  private report(branchId: string, eventType: number): void {
    if (kv.util.isWxMini()) kv.util.getMiniEnv()?.reportUserBehaviorBranchAnalytics?.({ branchId, eventType })
  }
}

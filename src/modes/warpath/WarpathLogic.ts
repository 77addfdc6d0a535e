import { gb } from '#game/gb'
import { single } from '#game/singles'
import type { WarpathMonster, WarpathShopData } from '#shared/commands/warpath'
import type { ActivityBrief } from '#shared/player'

/** What the client knows of the warpath: the running fight, the shop, and how far the player has come. */
export class WarpathLogic {
  static get instance(): WarpathLogic {
    return single(WarpathLogic)
  }

  // the commands write these
  monsters: WarpathMonster[] = []
  fightId = ''
  shopData: WarpathShopData | null = null

  getEnemy(): WarpathMonster[] {
    return this.monsters
  }
  getFightId(): string {
    return this.fightId
  }

  getBriefData(): ActivityBrief | null {
    return gb.memory.getWarpathBrief() ?? null
  }
  getChallengeLevel(): number {
    return this.getBriefData()?.level ?? 1
  }
  /** The level still holds what only its first victory brings. */
  isCurLevelFirstPass(): boolean {
    return !!this.getBriefData()?.first
  }
  canSweep(): boolean {
    return !!this.getBriefData()?.sweep
  }
  getCoin(): number {
    return this.getBriefData()?.coin ?? 0
  }
  getRemainPassCnt(): number {
    return this.getBriefData()?.remain_pass ?? 0
  }
}

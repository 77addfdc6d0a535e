/*
 * Looks up what a VIP level allows, which level next allows more, and which one first switches
 * something on. The getters for counts read one column of a level's row, and their getNext
 * partners pass such a column to getNextLimitCnt, which scans the table. The scans take the first
 * or last row that fits, so rows must rise by level, from 0 and without gaps.
 */
import type { Row } from '../../../data/columns'
import { cell, defineTable, flag } from './defineTable'
import { rowsOf } from './lookups'

type Column = keyof Row<'vip'>
/** A level of the ladder, and what it allows. */
type Limit = [level: number, count: number]

/** The VIP ladder: more of everything with each level. */
export class tb_vip extends defineTable('vip', 'level', {
  isSpeedUpUnlocked: flag('unlock_accelerate'),
  getTreasureBoxLimit: cell('box_cnt'),
  getSettleVipTimes: cell('stage_ad_reward_times'),
  getShopFreeDiamondCnt: cell('free_diamond'),
  getShopFreeGoldCnt: cell('free_gold'),
  getShopFreeSkillPieceCnt: cell('free_skill_piece'),
  getShopTzbxCnt: cell('tzbx'),
  getSjslAdRewardTimes: cell('sjsl_ad_reward_times'),
  getMazeBuyJingliCnt: cell('mg_buy_jingli'),
  getTiliBuyCnt: cell('tili_buy_cnt'),
  getFastGuajiCnt: cell('fast_guaji_cnt'),
  getArenaFreeCnt: cell('arena_revenge'),
}) {
  readonly TABLE_NAME = 'vip'
  readonly LIMIT_TYPE = {}

  getMaxLevel() {
    return this.getTable().at(-1)!.level
  }
  getNextVipLevel(level: number) {
    // -1 says that there is no next level.
    return level >= this.getMaxLevel() ? -1 : level + 1
  }
  getLevelExp(level: number) {
    // The last row at or below the level counts, so a level beyond the ladder gets the top row's
    // value and one below it gets 0.
    return this.getTable().findLast(row => row.level <= level)?.acc_vip_exp ?? 0
  }
  getUpgradeExp(level: number) {
    // -1 marks the top, where no row follows.
    return this.getRow(level + 1) ? this.getRow(level)?.vip_exp : -1
  }
  getCurLimitCnt(level: number, column: Column) {
    return this.getRow(level)?.[column] as number
  }
  /** The first level that allows more, null when there is none. */
  getNextLimitCnt(level: number, column: Column): Limit | null {
    const now = this.getCurLimitCnt(level, column)
    // With free_gold of 1, 1, 2, 3 for levels 0 to 3, level 0 gives [2, 2] and level 3 gives null.
    // A level without a row compares against undefined, which nothing exceeds, so it gives null as
    // well.
    const more = this.getTable().find(row => row[column]! > now)
    return more ? [more.level, more[column]!] : null
  }

  /**
   * Arrow functions keep this bound, so these can be handed over as callbacks.
   */
  getNextSettleVipTimes = (level: number) => this.getNextLimitCnt(level, 'stage_ad_reward_times')
  getNextShopFreeDiamondCnt = (level: number) => this.getNextLimitCnt(level, 'free_diamond')
  getNextShopFreeGoldCnt = (level: number) => this.getNextLimitCnt(level, 'free_gold')
  getNextShopFreeSkillPieceCnt = (level: number) => this.getNextLimitCnt(level, 'free_skill_piece')
  getNextShopTzbxCnt = (level: number) => this.getNextLimitCnt(level, 'tzbx')
  getNextSjslSettleVipTimes = (level: number) => this.getNextLimitCnt(level, 'sjsl_ad_reward_times')
  getNextMazeBuyJingliCnt = (level: number) => this.getNextLimitCnt(level, 'mg_buy_jingli')
  getNextTiliBuyCnt = (level: number) => this.getNextLimitCnt(level, 'tili_buy_cnt')
  getNextFasgGuajiCnt = (level: number) => this.getNextLimitCnt(level, 'fast_guaji_cnt') // spelt so
  getNextArenaFreeCnt = (level: number) => this.getNextLimitCnt(level, 'arena_revenge')

  getActivityEnterCnt(activity: string, level: number) {
    // The column's name is built from the activity: 'arena' reads arena_cnt.
    return this.getCurLimitCnt(level, `${activity}_cnt` as Column) + extra(activity)
  }
  getActivityNextEnterInfo(activity: string, level: number): Limit | null {
    const next = this.getNextLimitCnt(level, `${activity}_cnt` as Column)
    // Null passes through; otherwise the extra entry goes to the count, not to the level.
    return next && [next[0], next[1] + extra(activity)]
  }

  // the level that switches something on; a row's place is its level
  getSpeedUpVip() {
    return this.firstWith('unlock_accelerate')
  }
  getMinFreeSweepLevel() {
    return this.firstWith('free_sweep')
  }
  getPet2Level() {
    return this.firstWith('unlock_pet_2')
  }
  getPet3Level() {
    return this.firstWith('unlock_pet_3')
  }
  /** Places for pets besides the first. */
  getPetSlotCnt(level: number) {
    // With unlock_pet_2 set from level 1 and unlock_pet_3 from level 2, level 0 has 0 places,
    // level 1 has 1 and level 3 has 2.
    return Number(level >= this.getPet2Level()) + Number(level >= this.getPet3Level())
  }
  private firstWith(column: Column) {
    const at = this.getTable().findIndex(row => row[column])
    // When no row has it, the answer is one past the last level, so no level on the ladder reaches
    // it.
    return at < 0 ? this.getTable().length : at
  }
}

/** The bounty trial may be entered once more than the table says. */
const extra = (activity: string) => (activity === 'sjsl' ? 1 : 0)

export class tb_vip_privilege {
  readonly name = 'vip_privilege'
  getTable() {
    return rowsOf('vip_privilege')
  }
  getSortedRows() {
    // Sorts a copy, so the table keeps its own order.
    return [...this.getTable()].sort((a, b) => a.sort - b.sort)
  }
}

import { cell, defineTable } from './defineTable'

export class tb_warpath extends defineTable('warpath', 'level', {
  getEnemy: cell('enemy'),
  getCoefficient: cell('coefficient'),
  getReward: cell('reward'),
  getFirstRewards: cell('first_rewards'),
}) {
  /** The first row only fills its place. */
  getMaxLevel() {
    return this.getTable().length - 1
  }
}

export class tb_warpath_monsters extends defineTable('warpath_monsters', 'id', {}) {}

export class tb_warpath_shop extends defineTable('warpath_shop', 'id', { getReward: cell('reward') }) {}

/*
 * Reads the tzjq tasks by id and the tzjq rewards by level.
 */
import { cell, defineTable } from './defineTable'

export class tb_tzjq_task extends defineTable('tzjq_task', 'id', { getType: cell('type') }) {}

export class tb_tzjq_reward extends defineTable('tzjq_reward', 'level', {}) {
  getFinalRow() {
    // The last row stands for the final level, so rows must rise by level.
    return this.getTable().at(-1)!
  }
  getFinalLevel() {
    return this.getFinalRow().level
  }
  getNeedMedal(level: number) {
    return this.need(level).medal
  }
}

import { cell, defineTable, local, needed } from './defineTable'
import { alike, find, rowsOf } from './lookups'
import { holds } from './ranks'

/** Demon kings. The harm done to one climbs a ladder of bands; he grows with each. */
export class tb_mowang extends defineTable('mowang', 'id', {
  getName: local('name'),
  getWords: local('words'),
  getMonsterId: cell('monster'),
  getCoefficient: cell('coefficient'),
}) {
  readonly config = 'mowang_config'

  getModel(id: string, index = 0) {
    return this.need(id).models[index]!
  }
  getFightBg(id: string) {
    return `Textures/FightBg/${this.need(id).bg}/spriteFrame`
  }
  getStep(damage: number) {
    const { damage: first, acc_damage: width } = this.ladder
    return Math.floor(Math.max(damage - first, 0) / width)
  }
  /** For totals beyond what a number holds exactly. */
  getStepByBig(damage: bigint) {
    const { damage: first, acc_damage: width } = this.ladder
    const more = damage - BigInt(first)
    return more > 0n ? Number(more / BigInt(width)) : 0
  }
  /** Where the next band begins. */
  getTopValue(damage: number) {
    return this.begin(this.getStep(damage) + 1)
  }
  /** Where this band begins. */
  getBottomValue(damage: number) {
    const step = this.getStep(damage)
    return step ? this.begin(step) : 0
  }
  getBaseLevel() {
    return this.ladder.level
  }
  getAccAtk(_id?: string) {
    return this.ladder.acc_atk
  }
  getAccCritical(_id?: string) {
    return this.ladder.acc_critical
  }
  /** The one after him; the first follows the last. */
  getNextId(id: string) {
    const all = this.getTable()
    const at = all.findIndex(row => alike(row.id, id))
    return at < 0 ? '' : all[(at + 1) % all.length]!.id
  }

  private get ladder() {
    return needed(find('mowang_config', { id: '1' }), this.config)
  }
  private begin(step: number) {
    const { damage, acc_damage } = this.ladder
    return damage + step * acc_damage
  }
}

export class tb_mowang_reward {
  readonly name = 'mowang_reward'
  /** Ranks count from 1. */
  getRewardScore(id: string, rank: number): number {
    return (
      rowsOf('mowang_reward')
        .filter(holds(rank))
        .find(row => alike(row.id, id))?.score ?? 0
    )
  }
}

import { kv } from '#framework/kv'

type Cost<P extends string> = { gold: number } & Record<P, number>
type Step<P extends string> = Cost<P> & { level: number; acc_grow: number }

/** Levels that cost gold and something else. A row holds the price of the next level. */
export class LevelCurve<P extends string> {
  constructor(
    readonly name: string,
    private other: P,
  ) {}

  private get steps() {
    return kv.table.getTable<Step<P>>(this.name)!
  }
  getRow(level: number) {
    return kv.table.getRow<Step<P>>(this.name, 'level', level)
  }
  getCostInfo(level: number) {
    return this.getRow(level)
  }
  /** What base values are multiplied by at that level. */
  getAccGrow(level: number) {
    return this.getRow(level)?.acc_grow as number
  }
  getMaxLevel(): number {
    return this.steps.at(-1)!.level
  }
  getRangeCost(from: number, to: number): Cost<P> {
    const cost = { gold: 0, [this.other]: 0 } as Record<string, number>
    for (const step of this.steps) {
      if (step.level < from) continue
      if (step.level >= to) break
      cost['gold']! += step.gold
      cost[this.other]! += step[this.other]
    }
    return cost as Cost<P>
  }
  /** The level that can be paid for. Only the last row's price keeps it from passing the top. */
  getMaxUpgradeTo(level: number, others: number, gold: number): number {
    let reached = level
    for (const step of this.steps) {
      if (step.level < level) continue
      if (others < step[this.other] || gold < step.gold) break
      others -= step[this.other]
      gold -= step.gold
      reached = step.level + 1
    }
    return reached
  }
  /** What the next levels cost a player who has that much. */
  getOffer(level: number, others: number, gold: number) {
    const next = this.getRow(level)!
    const reach = this.getMaxUpgradeTo(level, others, gold)
    return {
      gold: next.gold,
      lacksOther: others < next[this.other],
      reach,
      reachGold: this.getRangeCost(level, reach).gold,
    }
  }
}

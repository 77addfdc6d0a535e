/** The numbers that make a fighter strong, and their places in a layer. */
export enum Attr {
  // these grow by shares, source after source
  maxHp = 0,
  maxEnergy = 1, // what an ultimate takes
  atk = 2,
  def = 3,
  critical = 4,
  attackSpeed = 5, // ms between two attacks
  // of these, all that the sources give is added up
  criticalDmg = 6, // on top of 2
  damageReduction = 7,
  healBonus = 8,
  energyBonus = 9,
  normalSuck = 10, // shares of the harm that come back as life
  skill1Suck = 11,
  skill2Suck = 12,
  normalMultiple = 13, // harm on top of 1
  skill1Multiple = 14,
  skill2Multiple = 15,
  reflectMelee = 16,
  bossDamageExtra = 17, // against the demon king
  airDamageExtra = 18,
  criticalRateExtra = 19,
  damageExtra = 20, // taken
}

export type AttrName = keyof typeof Attr
export const GROWING = 6

// names come from tables, too: nothing else may be found under them
export const places: ReadonlyMap<string, Attr> = new Map(
  Object.entries(Attr).filter((entry): entry is [string, Attr] => typeof entry[1] === 'number'),
)

/** One layer: all numbers from one source. */
export class FightAttr {
  readonly values = new Float64Array(places.size)

  constructor(record?: Partial<Record<AttrName, number>>) {
    this.values[Attr.attackSpeed] = 1000
    if (record) for (const [name, place] of places) this.values[place] = record[name as AttrName] ?? this.values[place]!
  }
  reset(): void {
    this.values.fill(0)
  }
  copy(): FightAttr {
    const layer = new FightAttr()
    layer.values.set(this.values)
    return layer
  }
  addValueByKey(key: string, value: number): void {
    const place = places.get(key)
    if (place !== undefined) this.values[place]! += value
  }
  getValue(key: string): number {
    return this.values[places.get(key) ?? -1] ?? 0
  }
}

/** A layer that gives nothing. */
export function nothing(): FightAttr {
  const layer = new FightAttr()
  layer.reset()
  return layer
}
/** The one of all that never calculate, such as shots. */
export const NOTHING = nothing()

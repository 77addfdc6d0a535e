import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { Attr, type AttrName, NOTHING, places } from './FightAttr'

/** What all layers of a fighter come to. Every hit reads these. */
class Results {
  final = NOTHING
  starOnly = NOTHING // without relics and buffs: what copies of a fighter start from

  get def(): number {
    return Math.max(0, this.final.values[Attr.def]!)
  }
  /** Milliseconds between two attacks. */
  get attackSpeed(): number {
    return Math.max(gb.Database.fight_config.getMinAtkSpeed(), this.final.values[Attr.attackSpeed]!)
  }
  get damageReduction(): number {
    return kv.util.clampNumber(this.final.values[Attr.damageReduction]!, 0, 1)
  }

  get maxHpLevelOnly(): number {
    return this.starOnly.values[Attr.maxHp]!
  }
  get atkLevelOnly(): number {
    return this.starOnly.values[Attr.atk]!
  }
  get defLevelOnly(): number {
    return Math.max(0, this.starOnly.values[Attr.def]!)
  }
  get criticalLevelOnly(): number {
    return this.starOnly.values[Attr.critical]!
  }
}

// all others count as they are
for (const [name, place] of places) {
  if (name in Results.prototype) continue
  Object.defineProperty(Results.prototype, name, {
    get(this: Results) {
      return this.final.values[place]
    },
  })
}

export const Strength = Results as new () => Results & Readonly<Omit<Record<AttrName, number>, keyof Results>>

import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { showAround } from '#fight/fighters/base/around'
import { turnMs } from '#fight/runtime/clocks'
import { gb } from '#game/gb'

/** What a soul skill remembers of one hero. Saved fights and the maze store it under these names. */
interface Status {
  triggered?: boolean // a skill for once has fired
  remain?: number // ms until it is ready, or fires
  maxTime?: number // ms, as it was at first use
  maxHp?: number // when the window of harm began
  damage?: number // taken in this window
}

/** One soul skill of one hero. Each has those moments of `SoulSkill` that it minds. */
export abstract class SoulRule {
  constructor(
    readonly fighter: _FighterBase,
    readonly id: string,
    readonly level: number,
  ) {}

  /** Read anew each time: the maze puts an older status back. */
  protected get status(): Status {
    const all = this.fighter.soulStatus
    all[this.id] ??= {}
    return all[this.id]
  }
  protected get attr(): number[] {
    return gb.Database.soulSkill.getAttrs(this.id, this.level)
  }
  /** Every firing has the same source: a new buff refreshes the last one. */
  protected get source() {
    const { entityId, type, arguments: args } = this.fighter
    return { releaserEntityId: `${entityId}_soul_${this.id}`, releaserId: `${type}_soul_${args.id}` }
  }

  /** Once in a fight, over all its levels. Nothing is spent while `fires` says no. */
  protected once(fires: () => unknown): void {
    if (!this.status.triggered && fires() !== false) this.status.triggered = true
  }
  protected isBelow(share: number): boolean {
    const { hp, maxHp } = this.fighter.attribute
    return hp < maxHp * share
  }
  /** Credited to the hero himself. */
  protected healShare(share: number, delay = 0): void {
    this.fighter.doBuffHealByTarget(this.fighter, this.fighter.attribute.maxHp * share, delay)
  }
  protected shield(friend: _FighterBase, value: number, seconds: number): void {
    const effect = 'Fight/Effects/Hero/HuangYueYing/HuangYueyingShield'
    friend.addShield(this.source.releaserEntityId, value, seconds * 1000, effect, 'HuangYueyingShield')
    showAround(friend, 'Fight/Effects/Hero/YuanShu/YuanShuSummon', { size: 3 * friend.radius, follow: false })
  }
}

/** A skill that rests after each firing. */
export abstract class RestingRule extends SoulRule {
  /** Seconds that it rests. */
  protected abstract rest(): number

  protected get isReady(): boolean {
    const { status } = this
    status.maxTime ??= this.rest() * 1000
    status.remain ??= 0
    return status.remain <= 0
  }
  protected restart(): void {
    this.status.remain = this.status.maxTime!
  }
  onTurnFrame(): void {
    if (!this.isReady) this.status.remain = Math.max(0, this.status.remain! - turnMs())
  }
}

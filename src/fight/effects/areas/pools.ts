/*
 * Keeps track of who stands in a pool and lends each of them one buff that does the harm. Every
 * turn, those who left are released before those within are entered again with their buff. The end
 * of the pool releases whoever remains.
 */
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { releaser } from '#fight/fighters/base/ranged'
import { LoopingSound } from '#fight/fighters/shared/LoopingSound'
import { Buff } from '#fight/runtime/combat/Buff'
import { entities } from '#fight/runtime/Entity'
import { type AttackType, BuffCategory, BuffType } from '#fight/runtime/enums'
import { _Sphere } from './_Sphere'

declare module '#fight/runtime/types' {
  interface EntityArgs {
    audioKey?: string
  }
}

/** Bad ground: whoever stands in it suffers by himself, until he leaves. Two pools of one owner don't hurt twice. */
export class PoisonArea extends _Sphere {
  override look = { place: [] }
  protected readonly harm: BuffType = BuffType.Poison
  /**
   * Holds the very buff with which a fighter entered, since exitArea() needs the same one to take
   * it back.
   */
  private readonly inside = new Map<_FighterBase, Buff>()
  private readonly sound = new LoopingSound()

  override interpretArgs(): void {
    super.interpretArgs()
    const { audioKey } = this.arguments
    if (audioKey && this.owner) void this.sound.play(this.owner, audioKey)
  }

  override onPreTurnFrame(): void {
    super.onPreTurnFrame()
    // The turn above may have ended the pool; going on would put buffs back on fighters whom
    // kill() has just released.
    if (!this.isAlive()) return
    const within = this.within()
    for (const fighter of [...this.inside.keys()]) if (!within.includes(fighter)) this.release(fighter)
    for (const fighter of within) {
      // Made on entry and kept while he stays; one who leaves and returns gets a new one.
      const buff = this.inside.get(fighter) ?? this.makeBuff()
      this.inside.set(fighter, buff)
      fighter.enterArea(buff)
    }
  }
  private makeBuff(): Buff {
    const { owner, releaserAttribute, arguments: args } = this
    return new Buff({
      type: this.harm,
      category: BuffCategory.ConstantDamage,
      interval: this.interval,
      value: args.multiple ?? 0,
      attackType: args.attackType as unknown as AttackType,
      areaEntityId: this.entityId,
      releaserAttribute,
      ...(owner && releaser(owner)),
    })
  }
  private release(fighter: _FighterBase): void {
    fighter.exitArea(this.inside.get(fighter)!)
    this.inside.delete(fighter)
  }

  /** The fighters count their own ticks. */
  protected override work(): void {}

  /**
   * The buffs must go before the pool does, or fighters would keep a harm whose area no longer
   * exists. A second call finds the map empty.
   */
  override kill(): Promise<void> {
    this.sound.end()
    for (const fighter of [...this.inside.keys()]) this.release(fighter)
    return super.kill()
  }
}

export class FireArea extends PoisonArea {
  protected override readonly harm = BuffType.Burn
}

entities({ poisonArea: PoisonArea, fireArea: FireArea })

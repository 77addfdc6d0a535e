/*
 * Holds the plain melee fighter and those that differ from it in small ways, and registers them by
 * key. The parent class deals the blow; the overrides then add a sound, a slow or poison. Several
 * keys share one class, and fallsIn makes a class for each shadow time.
 */
import { layers } from '#fight/effects/bullets/afflictions'
import { Buff } from '#fight/runtime/combat/Buff'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { AttackType, BuffType } from '#fight/runtime/enums'
import { _FighterBase } from '../_FighterBase'
import { releaser } from '../base/ranged'

/** Comes close and strikes. */
export class Melee extends _FighterBase {
  override doNormalAttack(index: number): void {
    super.doNormalAttack(index)
    this.audioByKey('atk', 2)
  }
}

/** Seconds until its shadow lies down, as a boss. */
const fallsIn = (seconds: number) =>
  class extends Melee {
    override deadShadowShowTime = seconds
  }

class HuoLang extends Melee {
  override onVisualCreated(): void {
    super.onVisualCreated()
    this.deadEffectSize = 1.5 * this.height
  }
}

/** Its touch makes slow, also when the blow fell short. */
class XiaoYouLing extends _FighterBase {
  override doNormalAttack(index: number): void {
    super.doNormalAttack(index)
    // There may be nobody to slow. Unlike the sting below, no check of the blow itself follows, so
    // a miss slows as well.
    if (!this.target) return
    const [value, duration] = this.skillAttr(0)
    this.target.slow(new Buff({ type: BuffType.Slow, value, duration, ...releaser(this) }))
    this.audioByKey('atk', 2)
  }
}

/** Whoever survives its sting is poisoned. */
class DuFeng extends _FighterBase {
  override doNormalAttack(index: number): void {
    super.doNormalAttack(index)
    // Checked after the blow, so a target that it has made invalid gets no poison. Idle mode has
    // none at all, and the sound is left out too.
    if (!this.isNormalAttackValid(this.target) || fight.mode.idle) return
    this.target!.poison(layers(this, BuffType.Poison, this.skillAttr(0), AttackType.Normal))
    this.audioByKey('atk', 2)
  }
}

entities({
  bianFu: Melee,
  duFeng: DuFeng,
  huoLang: HuoLang,
  kuLouWang: Melee,
  moYing: Melee,
  xiaBing: fallsIn(0.05),
  xiaoKuLou: fallsIn(0.45),
  xiaoYouLing: XiaoYouLing,
})

/*
 * Turns a whirling fighter into one who heals by hitting and leaves wounds. The life-steal is
 * written into his attributes once his arguments have been read. The bleeding is added on top of
 * the inherited blow, and only while a relic is worn.
 */
import { layers } from '#fight/effects/bullets/afflictions'
import { entities } from '#fight/runtime/Entity'
import { AttackType, BuffType } from '#fight/runtime/enums'
import type { Slash } from '../shared/slash'
import { WhirlingHero } from '../shared/WhirlingHero'

const EFFECTS = 'Fight/Effects/Hero/CaoCao/CaoCao'

const blade: Slash = {
  prefab: `${EFFECTS}Slash`,
  at: { x: 0, y: 0.863, z: 0.095 },
  rot: { x: 12.855, y: 0, z: -20.011 },
  direction: -1,
  angle: 90,
  hits: 0.1,
  lasts: 0.3,
}

/** His blows give him life, and with his relic the struck go on bleeding. He whirls about as Yan Liang does. */
export class CaoCao extends WhirlingHero {
  protected readonly path = EFFECTS
  protected override blades = [blade]

  override interpretArgs(): void {
    super.interpretArgs()
    this.attribute.addNormalSuck(this.skillAttr(0)[0] ?? 0)
    this.attribute.calculate()
  }

  override doNormalAttack(index: number): void {
    super.doNormalAttack(index)
    // Checked after the inherited blow has run, so a target that is no longer valid by then gets
    // no layers. The call with index 0 never causes bleeding.
    const relic = index > 0 && this.isNormalAttackValid(this.target) && this.relicAttr()
    if (relic) this.target!.bleed(layers(this, BuffType.Bleed, relic, AttackType.Relic))
  }
}
entities({ caoCao: CaoCao })

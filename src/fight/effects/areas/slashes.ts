import { Animation } from '#engine'
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { isCrowded } from '#fight/fighters/base/ranged'
import { FightCalc } from '#fight/runtime/combat/FightCalc'
import { HitParam } from '#fight/runtime/combat/hits'
import { entities } from '#fight/runtime/Entity'
import { AttackType, DamageType } from '#fight/runtime/enums'
import { random } from '#fight/runtime/random'
import { kv } from '#framework/kv'
import { _Sphere } from './_Sphere'

declare module '#fight/runtime/types' {
  interface EntityArgs {
    skill5Attr?: number[] | null // of the pet
  }
}

const LEAVES = 0.5 // s

/** The wind of a blade runs on over the field, and strikes each in its way once. */
export abstract class Slash extends _Sphere {
  bulletAttackType = AttackType.Skill2
  override damage(owner: _FighterBase | null, met: _FighterBase[]): void {
    const { releaserAttribute, bulletAttackType, arguments: args } = this
    const param = { multiple: args.multiple }
    const { Ranged } = DamageType
    owner?.doRangeAttack(releaserAttribute, bulletAttackType, Ranged, this, HitParam.mediumForce, param, true, met)
  }
}

const play = ({ visual }: Slash, clip: string) => visual?.get(Animation)?.play(clip)

/** One that plays as an effect. Only the named parts are as wide as it strikes. */
const glowing = (kind: AttackType, [enter, stopAnimation]: [string, string], scaleNodes: string[], place: string[]) =>
  class extends Slash {
    override look = { place }
    override bulletAttackType = kind
    override onVisualCreated(): void {
      super.onVisualCreated()
      play(this, enter)
    }
    protected override showing() {
      return { ...super.showing(), scaleNodes, stopAnimation }
    }
  }

/** One that is only a blade: it may fly tilted, and bring clips of its own. */
class YanLiangSlash extends Slash {
  override interpretArgs(): void {
    super.interpretArgs()
    this.bulletAttackType = this.arguments.bulletAttackType ?? AttackType.Normal
  }
  override onVisualCreated(): void {
    const { inAnim = 'yanliang_slash_big_in', rot = { x: 0, y: 0, z: 0 } } = this.arguments
    const blade = this.visual!.find('Container')
    if (blade) {
      blade.scale = 2 * this.radius
      blade.rot = rot
    }
    play(this, inAnim)
  }
  override async visualCleanup(): Promise<void> {
    play(this, this.arguments.outAnim ?? 'yanliang_slash_big_out')
    await kv.util.delay(LEAVES)
  }
}

/** Of a pet: it may put an end to whoever has little life left. */
class YeMoSlash extends YanLiangSlash {
  override damage(pet: _FighterBase | null, met: _FighterBase[]): void {
    if (!pet) return
    const [least = 0] = this.arguments.skill5Attr ?? []
    const delay = isCrowded({ type: this.side }, met) ? 0.3 : 0
    for (const fighter of met) {
      const push = HitParam.getParamByPos(fighter, this, HitParam.mediumForce)
      const late = delay && delay * random()
      const { attribute, arguments: args } = fighter
      if (!args.boss && attribute.hp <= attribute.maxHp * least) fighter.instantKill(pet, push, late)
      else {
        const damage = FightCalc.attackByAttr(pet.attribute, attribute, AttackType.Pet, {
          multiple: this.arguments.multiple,
        })
        fighter.hit(damage, DamageType.Ranged, pet, push, late)
      }
    }
  }
}

entities({
  yanLiangSlash: YanLiangSlash,
  yeMoSlash: YeMoSlash,
  zhangFeiBigSlash: glowing(
    AttackType.Skill2,
    ['zhanfgei_slash_big_in', 'zhangfei_slash_big_out'],
    ['TrailWind'],
    ['TrailWind'],
  ),
  lvBuRelicSlash: glowing(AttackType.Relic, ['lvbu_relic_slash_in', 'lvbu_relic_slash_out'], ['Slash', 'Trail'], []),
})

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

const LEAVES = 0.5 // s

/** The wind of a blade runs on over the field, and strikes each in its way once. */
export abstract class Slash extends _Sphere {
  protected kind = AttackType.Skill2
  protected abstract readonly clips: [enter: string, leave: string]

  protected play(clip: string): void {
    this.visual?.get(Animation)?.play(clip)
  }
  override damage(owner: _FighterBase | null, met: _FighterBase[]): void {
    const { releaserAttribute, kind, arguments: args } = this
    const param = { multiple: args.multiple }
    owner?.doRangeAttack(releaserAttribute, kind, DamageType.Ranged, this, HitParam.mediumForce, param, true, met)
  }
}

/** One that plays as an effect. */
abstract class GlowingSlash extends Slash {
  override onVisualCreated(): void {
    super.onVisualCreated()
    this.play(this.clips[0])
  }
  protected override showing() {
    return { ...super.showing(), stopAnimation: this.clips[1] }
  }
}

class ZhangFeiBigSlash extends GlowingSlash {
  override look = { place: ['TrailWind'], body: ['TrailWind'] }
  protected override clips: [string, string] = ['zhanfgei_slash_big_in', 'zhangfei_slash_big_out']
}

class LvBuRelicSlash extends GlowingSlash {
  override look = { place: [], body: ['Slash', 'Trail'] }
  protected override kind = AttackType.Relic
  protected override clips: [string, string] = ['lvbu_relic_slash_in', 'lvbu_relic_slash_out']
}

/** One that is only a blade: it may fly tilted, and brings clips of its own. */
class YanLiangSlash extends Slash {
  protected override clips: [string, string] = ['yanliang_slash_big_in', 'yanliang_slash_big_out']

  override interpretArgs(): void {
    super.interpretArgs()
    const { bulletAttackType = AttackType.Normal, inAnim, outAnim } = this.arguments
    this.kind = bulletAttackType
    this.clips = [inAnim ?? this.clips[0], outAnim ?? this.clips[1]]
  }
  override onVisualCreated(): void {
    const blade = this.visual!.find('Container')
    if (blade) {
      blade.scale = 2 * this.radius
      blade.rot = this.arguments.rot ?? { x: 0, y: 0, z: 0 }
    }
    this.play(this.clips[0])
  }
  override async visualCleanup(): Promise<void> {
    this.play(this.clips[1])
    await kv.util.delay(LEAVES)
  }
}

/** Of a pet: it may put an end to whoever has little life left. */
class YeMoSlash extends YanLiangSlash {
  override damage(pet: _FighterBase | null, met: _FighterBase[]): void {
    if (!pet) return
    const [least = 0] = (this.arguments['skill5Attr'] as number[] | undefined) ?? []
    const delay = isCrowded({ type: this.side }, met) ? 0.3 : 0
    for (const fighter of met) {
      const push = HitParam.getParamByPos(fighter, this, HitParam.mediumForce)
      const late = delay && delay * random()
      const { attribute, arguments: args } = fighter
      if (!args.boss && attribute.hp <= attribute.maxHp * least) fighter.instantKill(pet, push, late)
      else {
        const damage = FightCalc.attackByAttr(pet.attribute, attribute, AttackType.Pet, { multiple: this.arguments.multiple })
        fighter.hit(damage, DamageType.Ranged, pet, push, late)
      }
    }
  }
}

entities({
  yanLiangSlash: YanLiangSlash,
  zhangFeiBigSlash: ZhangFeiBigSlash,
  lvBuRelicSlash: LvBuRelicSlash,
  yeMoSlash: YeMoSlash,
})

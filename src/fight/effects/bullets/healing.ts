/*
 * Projectiles that restore life, registered as entities under their names. The shared heal
 * function does nothing without an owner or a living target, and its result tells the caller
 * whether a further blessing may follow. Hearts take their target from the spawn arguments, heal
 * on landing and then call a hook that subclasses may fill. The tracing bullet goes its own way
 * and heals by a plain amount.
 */
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import type { Attribute } from '#fight/runtime/combat/Attribute'
import { FightCalc } from '#fight/runtime/combat/FightCalc'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { AttackType, BuffType } from '#fight/runtime/enums'
import { kv } from '#framework/kv'
import { _ParabolicBullet } from './_ParabolicBullet'
import type { _Projectile } from './_Projectile'
import { _StraightLockBullet } from './_StraightLockBullet'
import { _TracingBullet } from './_TracingBullet'
import { lasting } from './afflictions'

declare module '#fight/runtime/types' {
  interface EntityArgs {
    targetAttr?: Attribute
  }
}

// What flies to a friend and does him good, if he is still there.

function heal({ owner, target }: _Projectile, type: AttackType, sound: string, limit: number, multiple = 1): boolean {
  // The target may have died during the flight. The false also keeps Heart from blessing it.
  if (!owner || !target?.isAlive()) return false
  target.heal(FightCalc.heal(owner, target, type, { multiple }), true, owner)
  owner.audioByKey(sound, limit)
  return true
}

class HuaJingLingBullet extends _StraightLockBullet {
  override look = { place: [], quick: ['Center', 'Glow', 'Glow1', 'GlowAB'] }
  override damage(): void {
    super.damage()
    heal(this, AttackType.Normal, 'hit', 2)
  }
}

/** Lands at a friend's feet. */
abstract class Heart extends _ParabolicBullet {
  override interpretArgs(): void {
    super.interpretArgs()
    // Without a target in the arguments this is null, and the landing then heals nobody.
    this.target = this.arguments.target ?? null
  }
  override damage(): void {
    super.damage()
    // The second skill value is the multiple of the healing. The assertions on target and owner
    // hold because heal returns true only when both are there.
    if (heal(this, AttackType.Skill1, 'heal', 1, this.arguments.skill![1])) this.bless(this.target!, this.owner!)
  }
  protected bless(_target: NetSyncEntity, _owner: _FighterBase): void {}
}

/** Always shows its full shape. */
class DaqiaoHeart extends Heart {
  override look = { place: [], body: ['Heart'], quick: ['Glow'] }
  override lookAt(): void {
    this.visual!.rot = { x: fight.camera.camera.node.rotX, y: 0, z: 0 }
  }
}

class DiaoChanGreenBullet extends Heart {
  override look = { place: [], quick: ['Glow', 'Heart', 'HeartTrail'], late: true }
  protected override bless(target: NetSyncEntity, owner: _FighterBase): void {
    // The first two skill values are left out, the second being the healing multiple; the rest
    // describe the faster attack.
    target.attackSpeedUp(lasting(owner, BuffType.AttackSpeedUp, this.arguments.skill!.slice(2)))
  }
}

/** The life of somebody who bled to death goes to whoever killed him. */
class DiYuQuanBullet extends _TracingBullet {
  override look = { quick: ['Ring', 'Shine', 'Glow', 'Smoke'] }
  override damage(target: _FighterBase): void {
    if (!target.isAlive()) return
    // The amount is a share of the life in targetAttr, not of the healed fighter's: 1000 maxHp and
    // a first skill value of 0.1 give 100.
    const { maxHp } = this.arguments.targetAttr!
    target.heal(FightCalc.healByValue(maxHp * this.arguments.skill![0]!, target))
    void kv.audio.playEffect('Audio/Fight/heal_loop_01')
  }
}

entities({
  huaJingLingBullet: HuaJingLingBullet,
  daqiaoHeart: DaqiaoHeart,
  diaoChanGreenBullet: DiaoChanGreenBullet,
  diYuQuanBullet: DiYuQuanBullet,
})

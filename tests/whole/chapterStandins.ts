// Until all fighters, shots and effects of a chapter are built: what is missing strikes plainly and shows nothing.
import { assets, Component, Node, register } from '#engine'
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { Entity, entities } from '#fight/runtime/Entity'
import { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import type { EntityKey } from '#fight/runtime/entityKeys'
import { AttackType, DamageType } from '#fight/runtime/enums'
import { kv } from '#framework/kv'
import '#logic' // all that is written
import { offer, view } from './framework'

/** Strikes whoever its owner aims at, in the next turn. */
class Shot extends NetSyncEntity {
  override onTurnFrame(): void {
    const owner = this.arguments.owner as _FighterBase | undefined
    if (this.isAlive())
      owner?.doAttackByTarget(owner.attribute.snapshot(), owner.target, DamageType.Ranged, AttackType.Normal)
    void this.kill()
  }
}
class BareEffect extends Component {
  execute(): void {
    kv.pool.put(this.node)
  }
}

const unwritten: [new () => NetSyncEntity, EntityKey[]][] = [[Shot, ['lordHeal']]]
const undrawn = [
  'Entity/@bd_liuer/LiuEr',
  ...['GroundSmoke', 'BecomeHeroRing', 'BecomeHero', 'DeadSmoke'].map(name => `Effects/Common/${name}`),
  'Effects/Area/LordHealArea',
  'Effects/Hero/ZhuGeLiang/ZhuGeliangBullet',
].map(path => `Fight/${path}`)

export function fillIn(): void {
  for (const [standin, keys] of unwritten) for (const key of keys) if (!isWritten(key)) entities({ [key]: standin })
  if (!isNamed('_Effect')) register({ _Effect: BareEffect })
  const drawn = assets.list('prefab', '')
  const missing = undrawn.filter(path => !drawn.includes(path.replace(/.*(?=@)/, '')))
  offer(Object.fromEntries(missing.map(path => [path, view])))
}

const works = (make: () => unknown): boolean => {
  try {
    return !!make()
  } catch {
    return false
  }
}
const isWritten = (key: EntityKey) => works(() => Entity.get(key))
const isNamed = (component: string) => works(() => new Node().add(component))

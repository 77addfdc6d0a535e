import { Node, type Vec3 } from '#engine'
import { _FighterBase } from '#fight/fighters/_FighterBase'
import { CollisionHelper } from '#fight/runtime/combat/CollisionHelper'
import type { SphereArea } from '#fight/runtime/combat/collision'
import { fight } from '#fight/runtime/current'
import * as birth from '#fight/runtime/entity/birth'
import { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import type { BossKey, EntityKey, MonsterKey } from '#fight/runtime/entityKeys'
import { EntityType, TargetType } from '#fight/runtime/enums'
import { NetSync } from '#fight/runtime/NetSync'
import type { EntityArgs } from '#fight/runtime/types'
import { modelArgs } from '#fight/setup/plan/heroes'
import { monsterArgs } from '#fight/setup/plan/monsters'
import { gb } from '#game/gb'

/** Takes all that befalls a fighter, and does nothing by itself. It keeps in mind what it would have shown. */
export class Stander extends _FighterBase {
  shown: string[] = []

  override onEntityCreate(args: EntityArgs): void {
    birth.onEntityCreate(this, args)
    fight.addFighter(this)
  }
  override interpretArgs(): void {
    birth.interpretArgs(this)
  }
  override reset(): void {
    NetSyncEntity.prototype.reset.call(this)
  }
  override sphereDetectTargets(sphere: SphereArea): void {
    const others = fight.getAllTargets(this.type)
    this.targets = others.filter(({ collider }) => collider && CollisionHelper.isSphereCollider(sphere, collider))
  }
  override onTurnFrame(): void {}
  override onLateTurnFrame(): void {}
  override onLogicFrame(): void {}
  override onRenderFrame(): void {}
  override onLevelFinished(): void {}

  override switchAnim(clip: string): void {
    this.currentAnim = clip
  }
  override onPause(): void {
    this.shown.push('held')
  }
  override onResume(): void {
    this.shown.push('free')
  }
  override lookForward(): void {
    this.angle = 180
  }
  override updateHp(): void {}
  override showCommonHit(): void {}
  override showDeadEffect(): void {}
  override killVisual(): Promise<void> {
    return NetSyncEntity.prototype.killVisual.call(this)
  }
  override visualCleanup(): Promise<void> {
    return Promise.resolve()
  }
  override showDamage(amount: string | number): void {
    this.shown.push(String(amount))
  }
  override showHeal(value: number, _delay = 0, show = true): void {
    if (show) this.shown.push(`+${value}`)
  }
  override showHealEnergy(value: number): void {
    this.shown.push(`energy ${value}`)
  }
  override showBuff(text: string): void {
    this.shown.push(text)
  }
  override showDamageText(text: string): void {
    this.shown.push(text)
  }
  override showLevelUpStar(levels: number): void {
    this.shown.push(`★${levels}`)
  }
  override showLevelDownStar(): void {
    this.shown.push('★-1')
  }

  /** The end of so many turns. */
  pass(turns: number): void {
    for (let i = 0; i < turns; i++) {
      this.updateBuffs()
      this.updateBuffAreas()
      this.updateShields()
    }
  }
}

/** Puts one there: 1000 hit points, attack 100, no defence, half a metre wide. */
export function put<T extends _FighterBase>(fighter: T, type: EntityType, args: EntityArgs = {}): T {
  NetSync.inst.addEntity(fighter, {
    type,
    id: type === EntityType.Player ? '02' : '01',
    attackType: [TargetType.Ground, TargetType.Air],
    targetType: TargetType.Ground,
    colliders: [{ type: 'Sphere', raidus: 0.5, pos: { x: 0, y: 0, z: 0 } }],
    ...args,
    attribute: { maxHp: 1000, atk: 100, ...args.attribute },
  })
  return fighter
}
export const stand = (type: EntityType, args?: EntityArgs): Stander => put(new Stander(), type, args)

/** A hero with the model of the tables, who stands with his fire points at these places. */
export function hire<T extends _FighterBase>(hero: T, id: string, args: EntityArgs = {}, ...firePoints: Vec3[]): T {
  put(hero, args.type ?? EntityType.Player, { ...modelArgs(`hero_${id}`), prefab: '', id, ...args })
  hero.visual = new Node('Body')
  hero.visual.parent = fight.presentation.fightArea
  hero.alignPosition()
  hero.firePoint = firePoints.map(({ x, y, z }) => {
    const point = new Node('FirePoint')
    point.parent = hero.visual
    point.setPos(x, y, z)
    return point
  })
  return hero
}

/** A monster as the tables and its prefab describe it: attack 100, no defence. Its picture comes a moment later. */
export function send<T extends _FighterBase = _FighterBase>(entity: MonsterKey | BossKey, more: EntityArgs = {}): T {
  const { id } = gb.Database.monster.getTable().find(row => row.entity === entity)!
  const attribute = { maxHp: 1000, atk: 100, attackSpeed: 1400, ...more.attribute }
  return fight.spawnEntity<T>(entity, { ...monsterArgs(id, !!more.boss), type: EntityType.Enemy, ...more, attribute })
}

/** Keeps what fighters send off, in place of sending it. */
export function keepShots(): { key: EntityKey; args: EntityArgs }[] {
  const shots: { key: EntityKey; args: EntityArgs }[] = []
  fight.spawnEntity = (key, args) => shots.push({ key, args }) as never
  return shots
}

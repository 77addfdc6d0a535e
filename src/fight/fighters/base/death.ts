/*
 * Ends a fighter's part in the fight. onDead first takes away his attack, buffs, grounds, shields
 * and effects, then lets the routine for his entity type decide what remains, and last tells the
 * listeners. For heroes the fight's mode chooses the routine, with loseStar where it names none.
 * Whoever leaves goes through kill and is taken off the fight's list, while a corpse goes through
 * lieDown and stays on it.
 */
import type { FightMode } from '#fight/modes/FightMode'
import type { HitParam } from '#fight/runtime/combat/hits'
import { fight } from '#fight/runtime/current'
import * as birth from '#fight/runtime/entity/birth'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { BuffType, EntityType, FightEvents, FightType, PosType } from '#fight/runtime/enums'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import type { _FighterBase } from '../_FighterBase'
import { showAround } from './around'
import { leaveLoot } from './loot'

type Death = (fighter: _FighterBase, killer: NetSyncEntity | null, param: HitParam) => void

const CORPSE_LIES = 2 // s
const DRAGON = '38'

const heroDeaths: Record<NonNullable<FightMode['heroDies']>, Death> = {
  falls: fall,
  vanishes: vanish,
  leaves(fighter) {
    void fighter.kill()
    fight.removePlayer(fighter)
  },
}

/**
 * A type without an entry, such as a pet, gets only the steps that onDead takes for everyone.
 */
const deaths: { [T in EntityType]?: Death } = {
  [EntityType.Enemy]: enemyDies,
  [EntityType.EnemyClone](clone) {
    void clone.kill()
    fight.removeEnemyClone(clone)
    clone.arguments.owner?.onCloneDead(clone)
  },
  [EntityType.PlayerClone](clone) {
    void clone.kill()
    fight.removePlayerClone(clone)
    // A size below 0 asks for the clone's own width: a radius of 0.5 gives 1. A size of 0 is used
    // as it is.
    const size = clone.deadEffectSize < 0 ? 2 * clone.radius : clone.deadEffectSize
    const place = { pos: clone.getCenter(), size, follow: false }
    showAround(clone, 'Fight/Effects/Common/CloneDead', { ...place, playOnEnd: true })
    clone.arguments.owner?.onCloneDead(clone)
  },
  [EntityType.Player](hero, killer, param) {
    const { heroDies } = fight.mode
    const die = heroDies ? heroDeaths[heroDies] : loseStar
    die(hero, killer, param)
  },
}

export function onDead(fighter: _FighterBase, killer: NetSyncEntity | null, param: HitParam): void {
  // enemyDies sets this mark early, so a second blow during the same death ends here and brings no
  // second loot.
  if (fighter.destroyed) return
  // removeBuffs empties the lists a few lines on, so the answer for announce has to be taken now.
  const wasBleeding = fighter.hasBuffType(BuffType.Bleed)
  fighter.attacking = false
  fighter.idle()
  fighter.removeBuffs()
  fighter.removeBuffAreas()
  fighter.removeAllShields()
  fighter.hideChargeEffect()
  fighter.recycleEffects()
  fighter.deadParam = param
  deaths[fighter.type]?.(fighter, killer, param)
  announce(fighter, killer, wasBleeding)
  fighter.polygon?.destroy()
  fighter.polygon = null
}

function announce(fighter: _FighterBase, killer: NetSyncEntity | null, wasBleeding: boolean): void {
  kv.event.emit(FightEvents.ON_DEAD, fighter)
  // ON_DEAD goes out for every death that gets this far; what follows needs someone who did it.
  if (!killer) return
  for (const skill of killer.soulSkills) skill.onKillEnemy?.()
  const who = { attacker: killer, target: fighter }
  kv.event.emit(EventId.ON_KILL_ENEMY, who)
  const isPet = killer.type === EntityType.PlayerPet || killer.type === EntityType.EnemyPet
  if (wasBleeding && !isPet) kv.event.emit(EventId.ON_ENTITY_DIE_WITH_BLEED, who)
}

// ── enemies ──

function enemyDies(enemy: _FighterBase, killer: NetSyncEntity | null, param: HitParam): void {
  enemy.destroyed = true // whatever its death sets off finds it dead
  enemy.killClones(killer, param)
  leaveLoot(enemy, killer)
  // Without corpses the enemy leaves the field at once. With them it stays among the enemies,
  // dead, so that it can still be raised.
  if (!fight.mode.corpses) {
    void enemy.kill()
    fight.removeEnemy(enemy)
    return
  }
  lieDown(enemy)
  hideLater(enemy)
  fight.onEnemyLogicDead(enemy)
  kv.event.emit(EventId.ON_ENTITY_DEAD_CAN_REVIVE, enemy)
}

// ── heroes ──

/** A star buys a new life. Without one he stays where he fell, until his card or a pet brings him back. */
function loseStar(hero: _FighterBase, killer: NetSyncEntity | null, param: HitParam): void {
  hero.removeGod()
  // True means that a star was paid, for example from level 2 to 1. His copies then live on and no
  // corpse is laid down.
  if (hero.attribute.levelDown()) {
    hero.hud?.hideHp()
    hero.waitForAutoRevive()
  } else {
    hero.killClones(killer, param)
    lieDown(hero)
    // A lord's body is not hidden, and no event offers to revive him.
    if (hero.posType !== PosType.Lord) {
      hideLater(hero, isDragonThere)
      kv.event.emit(EventId.ON_ENTITY_DEAD_CAN_REVIVE, hero)
    }
  }
  // Also called after a star was paid, so the call alone does not mean that he is gone for good.
  fight.onPlayerLogicDead(hero)
}

/** The dragon's show needs them on the field. */
const isDragonThere = () =>
  fight.type === FightType.barrier && fight.getAllEnemies().some(enemy => enemy.arguments.id === DRAGON)

function fall(hero: _FighterBase, killer: NetSyncEntity | null, param: HitParam): void {
  hero.removeGod()
  hero.killClones(killer, param)
  lieDown(hero)
  fight.onPlayerLogicDead(hero)
  // Here the lord's body stays in sight and no revival is offered.
  if (fight.type === FightType.warpath && hero.posType === PosType.Lord) return
  hideLater(hero)
  kv.event.emit(EventId.ON_ENTITY_DEAD_CAN_REVIVE, hero)
}

/** In the bounty only the lord leaves a body. */
function vanish(hero: _FighterBase, killer: NetSyncEntity | null, param: HitParam): void {
  hero.hud?.hideHp()
  fight.onPlayerLogicDead(hero)
  // The lord is dead only in logic: he is neither killed off nor removed, so his body remains.
  if (hero.posType === PosType.Lord) {
    hero.killLogic()
    hero.showPlayerDeadAnim()
    return
  }
  hero.showDeadEffect()
  hero.killClones(killer, param)
  void hero.kill()
  fight.removePlayer(hero)
}

// ── corpses ──

function lieDown(fighter: _FighterBase): void {
  fighter.hud?.hideHp()
  fighter.killLogic()
  fighter.attribute.updateEnergy(0)
  fighter.showPlayerDeadAnim()
}

function hideLater(fighter: _FighterBase, isNeeded = () => false): void {
  fight.scope.after(CORPSE_LIES, () => {
    // All of this is asked when the 2 s are over, not when the hiding is planned. By then he may
    // have been raised, have lost his visual, or be needed on the field.
    if (!fighter.isAlive() && fighter.visual && !isNeeded()) fighter.visual.active = false
  })
}

/** Also one that is marked dead: its visual has to go back. */
export function kill(fighter: _FighterBase): Promise<void> {
  return birth.kill(fighter, true)
}

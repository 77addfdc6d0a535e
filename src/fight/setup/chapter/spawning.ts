/*
 * Puts heroes, pets and waves of enemies into the running fight. Each path completes a record with
 * place, type or attributes and then hands it to `fight.spawnEntity`. Functions that take `rules`
 * call each other through it rather than directly, so the steps found on that FightLogic are the
 * ones that run. The wave side is driven by repeated calls of `spawnEnemies`, which keeps its
 * progress on `rules` in `wave`, `elapseTime` and `allEnemySpawned`. Pets are read from
 * `fight.config`, where their status is also written back.
 */
import { failed, type Vec3 } from '#engine'
import type { _PetBase } from '#fight/fighters/pets/_PetBase'
import { turnMs } from '#fight/runtime/clocks'
import { fight } from '#fight/runtime/current'
import { Entity } from '#fight/runtime/Entity'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { EntityType, FightType, type PosType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { below, between, random } from '#fight/runtime/random'
import type { EntityArgs, PetInFight, SetupHero, StartAttribute, WavePlan } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { RewardEntry } from '#shared/reward'
import type { FightLogic } from '../FightLogic'
import { openView } from '../views'

// ── the player's side ──

export function createHero(
  row: PosType,
  heroes: SetupHero[],
  isOneLine: boolean,
  places: Record<string, Vec3> | null,
): void {
  for (const [i, hero] of heroes.entries()) {
    // A place stored under the hero's id wins. With no `places`, or none for this hero, the
    // position is worked out from his index and the size of the row.
    const place = places?.[hero.id] ?? fight.presentation.getEnterPos(row, i, heroes.length, isOneLine)
    // Written into the record itself, and before `bring`, because the same object is passed on as
    // the spawn arguments.
    Object.assign(hero, place, { type: EntityType.Player, posType: row })
    if (fight.type === FightType.warpath) hero.notIntro = true
    bring(hero)
  }
}

/** Who can't come is reported, and holds up neither the others nor the fight. */
export function bring(hero: SetupHero): void {
  try {
    fight.spawnEntity(hero.entity!, hero)
  } catch (error) {
    failed(error)
  }
}

// ── pets of both sides ──

export function createPets(rules: FightLogic): void {
  rules._createPets(rules.getPets(EntityType.Player), EntityType.PlayerPet)
  rules._createPets(rules.getPets(EntityType.Enemy), EntityType.EnemyPet)
}

export function _createPets(rules: FightLogic, pets: PetInFight[], type: EntityType): void {
  if (!pets.length) return
  // Worked out once from the whole side, so every pet of it gets the same bonus, whichever is
  // created first.
  const ratio = gb.petLogic.getPetExtraAttrRatio(pets)
  // The copy keeps `type` and the attributes added in `createOnePet` out of the records in
  // `fight.config`, which `getPets` hands out again.
  for (const pet of pets) rules.createOnePet(Object.assign(kv.util.deepCopy(pet), { type }), ratio)
}

/** Those that don't fight themselves still strengthen their side. */
export function createOnePet(pet: PetInFight, ratio: number, strengthen?: (start: StartAttribute) => void): void {
  const entity = gb.Database.pet.getEntity(pet.id)
  // A pet without a registered entity is left out here, yet it has already counted towards
  // `ratio`.
  if (!entity || !Entity.has(entity)) return
  const { life, attack, defense, crit } = gb.DBHelper.getPetAttrs(pet.id, pet.level, pet.grade, pet.subGrade)
  const by = 1 + ratio
  // With a ratio of 0.2, a life of 500 becomes 600, for `maxHp` and `hp` alike. `strengthen` then
  // gets this object and may change it in place before the spawn.
  const attribute = { maxHp: life * by, hp: life * by, atk: attack * by, def: defense * by, critical: crit * by }
  strengthen?.(attribute)
  fight.spawnEntity(entity, Object.assign(pet as object, { attribute }))
}

const isEnemy = (side: EntityType) => side === EntityType.Enemy || side === EntityType.EnemyClone
const isPlayer = (side: EntityType) => side === EntityType.Player || side === EntityType.PlayerClone

export function getPets(side: EntityType): PetInFight[] {
  const { player, opponent } = fight.config
  // The config's own array, not a copy: `setPetStatus` relies on this to change the stored pet. A
  // side that is neither player nor enemy, or has no pets, gives an empty list.
  return (isEnemy(side) ? opponent?.pets : isPlayer(side) ? player?.pets : null) ?? []
}

/** Goes with the saved fight. */
export function setPetStatus(rules: FightLogic, type: EntityType, uid: string, status: Record<string, unknown>): void {
  const side = type === EntityType.PlayerPet ? EntityType.Player : EntityType.Enemy
  const pet = rules.getPets(side).find(pet => pet.uid === uid)
  if (pet) pet.petStatus = status
}

export function hasHolyShield(side: EntityType): [pet: NetSyncEntity, duration: number] | null {
  const pets = isEnemy(side) ? fight.enemyPets : isPlayer(side) ? fight.playerPets : []
  for (const pet of pets) {
    // The first pet with time left on its shield answers for the side, even if a later one would
    // last longer.
    const duration = (pet as _PetBase).holyShield()
    if (duration > 0) return [pet, duration]
  }
  return null
}

// ── the waves ──

/** Once a turn. While the field is full, no time passes. */
export function spawnEnemies(rules: FightLogic): void {
  const { config, enemies } = fight
  const { fight_config } = gb.Database
  // Leaving here skips the clock as well as the spawning, so waves are delayed by a full field,
  // not dropped.
  if (fight.debugStopEnemy || enemies.length >= fight_config.getMonsterLimit()) return
  const { waves } = rules.plan
  const wave = waves[rules.wave]
  if (wave) {
    // At most one wave comes per call. Two waves with the same time therefore arrive on successive
    // calls, and the list has to be in order of time, since a later entry isn't looked at before
    // its turn.
    if (rules.elapseTime >= wave.time) {
      rules.wave++
      rules.doSpawnEnemies(wave)
    }
    rules.elapseTime += turnMs()
    const { heroId } = config.six_ears
    if (heroId && rules.elapseTime >= fight_config.getSixEarsTime()) {
      // Cleared before the spawn, so that the next call finds no id and the same one isn't spawned
      // twice.
      config.six_ears.heroId = ''
      rules.doSpawnSixEars(heroId)
    }
  }
  // Already true in the call that sends the last wave, and at once for a plan without waves.
  rules.allEnemySpawned = rules.wave === waves.length
}

export function doSpawnEnemies(rules: FightLogic, wave: WavePlan): void {
  const { amount, items, monster } = wave
  if (wave.burst) void openView(rules, 'AlarmView')
  // One random member of the wave carries the key; -1 matches no index, so without a key nobody
  // does. The flag is then cleared in the plan itself, so this wave can't give a second key.
  const carrier = wave.key ? below(amount) : -1
  wave.key = false
  const shares = kv.util.equalAssignList(items, amount)
  for (let i = 0; i < amount; i++)
    rules.doSpawnOneEnemy(rules.getRandomPos(wave, i, amount), monster, i === carrier, shares[i]!)
}

/** Side by side in up to four columns, some of them further behind. */
export function getRandomPos({ xCoordinate, zCoordinate }: WavePlan, index: number, count: number): Vec3 {
  const [left, right] = xCoordinate
  const columns = Math.min(count, 4)
  // For a span of 0 to 8 and six monsters there are four columns, each 2 wide. Index 5 falls into
  // column 1 and lands between 2 and 4. A single monster stands in the middle, at 4.
  const width = (right - left) / columns
  const from = left + (index % columns) * width
  const x = count === 1 ? (left + right) / 2 : between(from, from + width)
  // With a `zCoordinate` of [2, 2], index 3 stands 6 grid units beyond the edge and index 0 right
  // on it.
  return { x: hGridToMeter(x), y: 0, z: fight.presentation.getAnchorPosTop() - hGridToMeter(depth(zCoordinate, index)) }
}

/** Grid units beyond the upper edge: each a step behind the last, or anywhere in a span. */
const depth = ([a, b]: [number, number], index: number) => (a === b ? a * index : a + random() * b)

export function doSpawnOneEnemy(
  rules: FightLogic,
  { x, y, z }: Vec3,
  monster: EntityArgs,
  key: boolean,
  items: RewardEntry[],
): NetSyncEntity {
  // The wave's `monster` is shared by all its members, so the record and its `attribute` are
  // copied for each. The fields after the spread override whatever the template holds.
  const args: EntityArgs = {
    ...monster,
    attribute: { ...monster.attribute },
    type: EntityType.Enemy,
    x,
    y,
    z,
    key,
    items,
  }
  const enemy = fight.spawnEntity(monster.entity!, args)
  // Not awaited: the enemy is returned at once, while the view may still be opening.
  rules.checkNewMonster(args)
  return enemy
}

/** The first of its kind is shown to the player, and the fight waits. */
export async function checkNewMonster(rules: FightLogic, { id = '' }: EntityArgs): Promise<void> {
  if (gb.memory.isTujianBright(id)) return
  void gb.Protocol.brightTujian(id)
  // Marked before anything is awaited, so further monsters of this kind in the same wave return at
  // the check above and open no second view.
  gb.memory.brightOneTujian(id)
  // Kept from before the wait, so that the check afterwards concerns the fight that was paused,
  // even if another is current by then.
  const { scope } = fight
  fight.pause()
  // Resumes here only if the view couldn't be shown and the fight isn't over; otherwise nothing
  // would end the pause. With the view on screen, the fight stays paused when this returns.
  if (!(await openView(rules, 'NewMonsterView', id)) && !scope.over) fight.resume()
}

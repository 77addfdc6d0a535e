import { tween } from '#engine'
import { headingTo } from '#fight/runtime/angles'
import { turnMs } from '#fight/runtime/clocks'
import { CollisionHelper } from '#fight/runtime/combat/CollisionHelper'
import { fight } from '#fight/runtime/current'
import { EntityType, FightType, PosType, TargetType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { below } from '#fight/runtime/random'
import { UnlockSystemType } from '#game/constants'
import { gb } from '#game/gb'
import type { _FighterBase } from '../_FighterBase'
import { hittable } from '../shared/hittable'
import { paint } from './looks'
import { type Line, talk } from './talk'

// The Six-Ears as a copy of one of the player's heroes. It can neither act nor be hurt while its show runs; fighter and
// show keep time by the same settings.

const ROOM = 10 // grid units that it pushes the others away
const GLOW = 10
const AFTER_FLIGHT = 1 // s

const settings = () => gb.Database.fight_config
const wasTold = (of: UnlockSystemType) => gb.memory.isSysUnlockPoped(of)

export function setupSixEar(fighter: _FighterBase): void {
  fighter.invincible = true
  fighter.behavior = false
  fight.presentation.showSixEar(fighter, 0)
}

/** Every turn. True when the fight stops to explain who this is. */
export function enterAsSixEar(fighter: _FighterBase): boolean {
  fighter.sixEarSpawnTime += turnMs()
  if (fighter.sixEarMoved) return false
  const lands = settings().getSixEarsEnterTime()
  if (!fighter.sixEarPushed && fighter.sixEarSpawnTime >= lands) {
    fighter.sixEarPushed = true
    makeRoom(fighter)
  }
  const shown = settings().getSixEarsScaleTime() + settings().getSixEarsLightTime() + settings().getSixEarsAppearTime()
  if (fighter.sixEarSpawnTime < lands + shown) return false
  fighter.invincible = false
  fighter.behavior = true
  fighter.sixEarMoved = true
  fighter.showVisual() // it may have come after the show
  if (wasTold(UnlockSystemType.LIUER)) return false
  fighter.showSixEarInGuide()
  return true
}

function makeRoom(fighter: _FighterBase): void {
  const circle = { x: fighter.x, y: 0, z: fighter.z, radius: 2 * fighter.radius }
  fight.presentation.showSphere(fighter.getFoot(), circle.radius)
  const layers = [TargetType.Ground, TargetType.Air]
  for (const other of hittable(EntityType.Player, layers, body => CollisionHelper.isSphereCollider(circle, body)))
    if (other !== fighter) other.addForce(hGridToMeter(ROOM), headingTo(fighter, other), 2)
}

/** The show has turned into it. */
export function onSixEarEnd(fighter: _FighterBase): void {
  if (!fighter.visual) return
  fighter.showVisual()
  paint(fighter, 'glow', 1)
  paint(fighter, 'glowColor', '#FBDEAE')
  const seconds = (settings().getSixEarsLightTime() / 2 + settings().getSixEarsAppearTime()) / 1000 / fight.speed
  const look = { glow: GLOW }
  tween(look)
    .to(seconds, { glow: 0 }, 'quadIn', () => fighter.onSixEarEndUpdate(look))
    .call(() => fighter.visual && fighter.refreshMaterial())
    .start()
}

export function onSixEarEndUpdate(fighter: _FighterBase, { glow }: { glow: number }): void {
  paint(fighter, 'glowPower', glow)
}

/** It has fled. The level ends only after it. */
export async function setSixEarEffectDone(fighter: _FighterBase): Promise<void> {
  const { scope } = fight
  await scope.until(() => !fight.pausing)
  await scope.wait(AFTER_FLIGHT)
  if (fight.pausing) await scope.until(() => !fight.pausing) // it would speak over the pause menu
  if (fight.type !== FightType.barrier) return
  if (wasTold(UnlockSystemType.LIUERDEAD)) fight.logic.setSixEarEffectDone()
  else fighter.showSixEarOutGuide()
}

// ── the first time, the heroes talk about it ──

const lord = (text: string): Line => ({ text, model: 'hero_01', side: 1 })
const hero = (text: string, id: string, ...names: string[]): Line => ({
  text,
  names,
  model: gb.Database.hero.getModel(id),
  side: 0,
})
const oneOf = (ids: string[]) => ids[below(ids.length)]!

export function showSixEarInGuide(fighter: _FighterBase): void {
  if (wasTold(UnlockSystemType.LIUER)) return
  const heroes = fighter.getGuideHeroes()
  const first = oneOf(heroes)
  const others = heroes.filter(id => id !== first)
  const second = others.length ? oneOf(others) : first
  const name = gb.Database.hero.getName(fighter.arguments.id ?? '')
  const lines = [hero('liuer_text_01', first, name), lord('liuer_text_02'), hero('liuer_text_03', second)]
  talk(lines, UnlockSystemType.LIUER, { x: fighter.x, y: 1, z: fighter.z - 1 })
  fighter.switchAnim('Idle', 1, true) // it breathes while the fight stands still
}

export function showSixEarOutGuide(fighter: _FighterBase): void {
  const lines = [hero('liuer_text_05', oneOf(fighter.getGuideHeroes())), lord('liuer_text_06')]
  talk(lines, UnlockSystemType.LIUERDEAD, null, () => fight.logic.setSixEarEffectDone())
}

/** Whoever is there to say something: first of all the hero that it copies. */
export function getGuideHeroes(fighter: _FighterBase): string[] {
  const heroes = fight.getAllPlayers().filter(({ posType }) => posType !== PosType.Lord)
  const copied = heroes.filter(({ arguments: { id } }) => id === fighter.arguments.id)
  const isAlive = (hero: _FighterBase) => hero.isAlive()
  const speakers = [copied.filter(isAlive), heroes.filter(isAlive), copied, heroes].find(some => some.length) ?? []
  return speakers.length ? speakers.map(({ arguments: { id = '' } }) => id) : ['02']
}

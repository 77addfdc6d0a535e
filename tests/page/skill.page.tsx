// What heroes can do, before monsters that stand and bear it:
//   node tests/page/shot.mjs --page skill --hero 15 --do ult --at 0.4,1.3,1.8 --out /tmp/x.png
//   --do attack, skill (his own), ult, or the lord's stones    --relic 1 with his relic, or 102,103 with these    --speed 2    --foes 0,-4;1,-5 metres from him
//   --with 02,03 others beside him    --hurt 1 he and they have lost half their life, and all energy but his
//   --lucky 1 whatever happens now and then happens at once
//   --monsters 16,11 these attack in place of the crowd, one at each of the foes' places, first with their own skill    --do wait he only looks on, or fell: strikes them all dead
//   --do order1    the monsters attack as great bosses, and make only that attack of their order    --boss 1 they come, and fall, as bosses
//   --acts 15:ult:0.4,1.3/13:skill:0.3/02:wait:0.8:16,11 several in turn, far faster than one by one: hero, what he does, moments, monsters
import { clock } from '#engine'
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import type { Hero } from '#fight/fighters/shared/Hero'
import { HitParam } from '#fight/runtime/combat/hits'
import { AttackType, EntityType, PosType } from '#fight/runtime/enums'
import { Fight } from '#fight/runtime/Fight'
import { NetSync } from '#fight/runtime/NetSync'
import { monsterArgs } from '#fight/setup/plan/monsters'
import { setDice } from '../../src/engine/random'
import type { Stage } from '../../src/render/stage'
import fightPage, { play } from './fight.page'

export const SHOWN = 0.5 // s that are drawn before each moment: particles move only then
const LORD = '01'
export const CROWD = '0,-3;-1.4,-4;1.4,-4;0,-5.4;-2.4,-6.4;2.4,-6.4;0,-8'

interface Act {
  id: string
  what: string
  moments: number[]
  monsters?: string[]
}

function actsOf(asked: URLSearchParams): Act[] {
  const one = ['hero', 'do', 'at', 'monsters'].map(name => asked.get(name) ?? '').join(':')
  return (asked.get('acts') ?? one).split('/').map(act => {
    const [id = '', what, at = '', monsters] = act.split(':')
    return { id, what: what || 'attack', moments: at.split(',').map(Number), monsters: monsters?.split(',') }
  })
}

export default async (asked: URLSearchParams, stage: Stage): Promise<null> => {
  const acts = actsOf(asked)
  const heroes = new Set([...acts.map(({ id }) => id), ...(asked.get('with')?.split(',') ?? [])])
  heroes.delete(LORD)
  const own = [...heroes].map(id => `${Number(id) - 1}`.padStart(2, '0')).join()
  const relics = asked.get('relic') === '1' ? own : asked.get('relic')
  const team = [...heroes].join() || '02'
  const speed = asked.get('speed') ?? '1'
  await fightPage(new URLSearchParams({ team, ...(relics && { relics }), speed, fights: '1', at: '2.5' }), stage)

  const fight = Fight.inst
  const frames = new Frames()
  const places = (asked.get('foes') ?? CROWD).split(';').map(place => place.split(',').map(Number))
  const shots = acts.flatMap(({ id, what, moments, monsters }) => {
    const hero = fight.players.find(player => player.arguments.id === id) as Hero
    let begins = 0
    const begin = async () => {
      await play(() => !hero.attacking)
      clear(fight)
      if (monsters?.[0]) monsters.forEach((monster, i) => send(fight, hero, monster, places[i]!, asked.has('boss')))
      else for (const place of places) stand(fight, hero, place)
      await play(until(0.4))
      await play(() => fight.enemies.every(enemy => enemy.visual || !enemy.isAlive()))
      if (asked.has('hurt')) hurt(fight, hero)
      if (asked.has('lucky')) setDice(() => 0)
      act(hero, what)
      if (what.startsWith('order')) await order(fight, Number(what.slice(5)))
      begins = now()
    }
    return moments.map(moment => async () => {
      if (!begins) await begin()
      await play(() => now() >= begins + moment - SHOWN)
      await frames.draw(() => now() >= begins + moment)
    })
  })
  await shots[0]!()
  window.later = shots.slice(1)
  return null
}

/** s of the fight, which may lag behind the screen. */
export const now = () => NetSync.inst.getCurrentTimeInMS() / 1000

/** The game draws only when it is told to, and each of its frames is a sixtieth of a second. */
export class Frames {
  private readonly next = window.requestAnimationFrame
  private readonly known = new WeakSet<FrameRequestCallback>()
  private game: FrameRequestCallback = () => {}
  private time = performance.now()
  private goOn = () => {}

  constructor() {
    window.requestAnimationFrame = turn => {
      // the game asks again and again, others once
      if (!this.known.has(turn)) {
        this.known.add(turn)
        return this.next.call(window, turn)
      }
      this.game = turn
      this.goOn()
      return 0
    }
  }
  draw(isOver: () => boolean): Promise<void> {
    const draw = () => this.next.call(window, () => this.game((this.time += 1000 / 60)))
    return new Promise(done => {
      this.goOn = () => {
        if (!isOver()) draw()
        else {
          this.goOn = () => {}
          done()
        }
      }
      draw()
    })
  }
}

export const until = (seconds: number) => {
  const end = clock.time + seconds
  return () => clock.time >= end
}

/** Nobody comes, and the others only watch. */
export function clear(fight: Fight): void {
  fight.logic.plan.waves = []
  for (const enemy of fight.enemies) {
    enemy.removeBuffs()
    void enemy.kill()
  }
  for (const player of fight.players)
    player.tryAttack =
      player.moveForward =
      player.moveToTarget =
        () => {
          player.speed = 0
          player.idle()
        }
}

export function stand(fight: Fight, hero: _FighterBase, [x = 0, z = 0]: number[]): void {
  const args = monsterArgs(fight.config.chapter.levels[0]!.waves[0]?.monster.id ?? '01', false)
  const strength = { attribute: { maxHp: 1e7, hp: 1e7, atk: 1, def: 0, attackSpeed: 1e9 }, speed: 0 }
  const place = { x: hero.x + x, y: 0, z: hero.z + z, angle: 0, type: EntityType.Enemy }
  const foe = fight.spawnEntity<_FighterBase>('xiaoKuLou', { ...args, ...place, ...strength })
  foe.tryAttack = () => foe.idle()
}

function send(fight: Fight, hero: Hero, id: string, [x = 0, z = 0]: number[], isBoss: boolean): void {
  const args = monsterArgs(id, isBoss)
  const attribute = { maxHp: 1000, hp: 1000, atk: 1, def: 0, attackSpeed: 1500 }
  const place = { x: hero.x + x, y: 0, z: hero.z + z, type: EntityType.Enemy }
  const monster = fight.spawnEntity<any>(args.entity, { ...args, ...place, attribute })
  for (const clock of ['lastFireTime', 'lastPoisonTime', 'lastRoarTime', 'lastSpinTime'])
    if (clock in monster) monster[clock] = 1e9
  if ('attackTimes' in monster) monster.attackTimes = monster.skillAttr(0)[0]
}

/** Until they begin it. */
async function order(fight: Fight, entry: number): Promise<void> {
  for (const enemy of fight.enemies) {
    enemy.onControl() // breaks off what it has begun
    Object.assign(enemy, { execOrder: [entry], attackTimes: 0, attacking: false, lastAttackTime: 1e9 })
  }
  await play(() => fight.enemies.some(({ attacking }) => attacking))
}

function hurt(fight: Fight, hero: Hero): void {
  for (const friend of fight.players) {
    friend.attribute.updateHp(friend.attribute.maxHp / 2, false)
    if (friend.posType !== PosType.Lord) friend.attribute.updateEnergy(friend === hero ? 100 : 0)
    friend.updateHp()
  }
}

function act(hero: Hero, what: string): void {
  if (what === 'fell') for (const enemy of [...Fight.inst.enemies]) enemy.instantKill(hero, new HitParam())
  if (/^(wait|fell|order)/.test(what)) return
  hero.findTarget()
  hero.lookAtTarget()
  const { normalExecTime = [], normalDoneTime = 0 } = hero.arguments
  if (what === 'skill') Object.assign(hero, { attackTimes: hero.skillAttr(0)[0], lastHealTime: 1e9 })
  if (what === 'ult') hero.doUltimate()
  if (what === 'stones') hero.makeAttack(hero.clampSkillTime([440, 790], 1200), AttackType.Skill2)
  else if (!hero.attacking)
    hero.makeAttack(hero.clampTimeByAttackSpeed(normalExecTime, normalDoneTime), AttackType.Normal)
}

// Three kinds of player in a chapter's fight, by whom the chapters are measured.
import { random } from '#engine'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { FightEvents, PosType } from '#fight/runtime/enums'
import { Fight } from '#fight/runtime/Fight'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { playChapters } from './chapter'

export const kinds = ['careless', 'ordinary', 'good'] as const
export type Kind = (typeof kinds)[number]
type Game = Awaited<ReturnType<typeof playChapters>>

const LOOK = 0.5 // seconds between two looks at the field
const MAX_STARS = 5
const LONGEST = 900 // seconds of a fight

const any = <Each>(list: readonly Each[]): Each => list[Math.floor(random() * list.length)]!
const by = <Each>(list: readonly Each[], value: (each: Each) => number) => list.toSorted((a, b) => value(a) - value(b))

// ── what there is on the field ──

const lord = () => Fight.inst.players.find(({ posType }) => posType === PosType.Lord)
const heroes = () => Fight.inst.players.filter(({ posType }) => posType !== PosType.Lord)
const isUp = (hero: NetSyncEntity) => hero.isAlive() || hero.isWaitingAutoRevive()
const comingStars = (hero: NetSyncEntity) => Fight.inst.logic.getPhantasmDeltaLevel(hero.arguments.id!)
const life = ({ attribute: { hp, maxHp } }: NetSyncEntity) => hp / maxHp
const near = (at: NetSyncEntity, reach: number) =>
  Fight.inst.enemies.filter(enemy => enemy.isAlive() && Math.hypot(enemy.x - at.x, enemy.z - at.z) < reach)

/** Water for the next star, or to come back after a fall. */
function price(hero: NetSyncEntity): number {
  const stars = hero.attribute.level + comingStars(hero)
  return stars < MAX_STARS ? hero.arguments.cost![Math.max(0, stars - (isUp(hero) ? 0 : 1))]! : Infinity
}

/** Beside the lord, or before him. */
function post(hero: NetSyncEntity) {
  const front = Math.min(...Fight.inst.players.filter(each => each.isAlive()).map(({ z }) => z))
  return { x: 0, y: 0, z: hero.posType === PosType.Front ? front : (lord()?.z ?? front) - 1 }
}

function send(hero: NetSyncEntity, place = isUp(hero) ? hero.getFoot() : post(hero)): boolean {
  const { logic, config } = Fight.inst
  if (!logic.levelStarted || logic.levelFinishing || logic.levelFinished || config.water < price(hero)) return false
  logic.createHeroPhantasm(hero.arguments.id!, place)
  return true
}
const fire = (hero: NetSyncEntity) => void kv.event.emit(FightEvents.ON_ULTIMATE, hero.arguments.id!)

// ── what each does ──

/** Seconds since the last card, ultimate and skill. */
type Clock = Record<'card' | 'ultimate' | 'skill', number>

const acts: Record<Kind, (clock: Clock) => void> = {
  /** Any card to any place now and then, and any ultimate. */
  careless(clock) {
    if (clock.card >= 5) {
      clock.card = 0
      const rows = Fight.inst.players.map(({ z }) => z)
      const back = Math.min(...rows) - 1
      const hero = any(heroes())
      if (hero) send(hero, { x: 6 * random() - 3, y: 0, z: back + random() * (Math.max(...rows) - back) })
    }
    if (clock.ultimate < 8) return
    clock.ultimate = 0
    const ready = heroes().filter(hero => hero.isAlive() && hero.attribute.fullEnergy())
    if (ready.length) fire(any(ready))
  },

  /** The fallen come back first, then the best hero gets all stars. */
  ordinary(clock) {
    const open = heroes().filter(hero => price(hero) < Infinity)
    const fallen = open.find(hero => !isUp(hero) && !comingStars(hero))
    const next = fallen ?? by(open, ({ attribute }) => -attribute.level)[0]
    if (clock.card >= 1.5 && next && send(next)) clock.card = 0
    for (const hero of heroes()) if (hero.isAlive() && hero.attribute.fullEnergy() && near(hero, 8).length) fire(hero)
  },

  /** Cheap stars first, and those who are hurt before all others, since a star heals; each ultimate at a crowd. */
  good(clock) {
    for (const hero of heroes()) {
      if (!hero.isAlive() || !hero.attribute.fullEnergy()) continue
      const targets = near(hero, hero.posType === PosType.Front ? 5 : 11)
      const isGreat = targets.some(({ attribute }) => attribute.maxHp > 30 * hero.attribute.atk)
      if (targets.length >= 3 || isGreat || near(lord()!, 5).length) fire(hero)
    }
    const fallen = heroes().filter(hero => !isUp(hero) && !comingStars(hero))
    if (by(fallen, price).some(hero => send(hero)) || fallen.length) return
    const open = heroes().filter(hero => isUp(hero) && price(hero) < Infinity)
    const hurt = open.filter(hero => !comingStars(hero) && life(hero) < 0.45)
    if (by(hurt, life).some(hero => send(hero)) || useSkill(clock, !open.length)) return
    const [next] = by(open, hero => price(hero) + hero.posType / 10)
    if (next) send(next)
  },
}

/** The lord's skill: healing for those who need it, the others where most enemies stand. */
function useSkill(clock: Clock, isRich: boolean): boolean {
  const { logic, config, players, enemies } = Fight.inst
  const skill = gb.memory.junshiData.cur_skill
  const cost = logic.getSkillCost(skill)
  if (clock.skill <= 4 || config.water < cost) return false
  let at: NetSyncEntity | undefined
  if (skill === '1') {
    const hurt = players.filter(each => each.isAlive() && life(each) < (isRich ? 0.8 : 0.45))
    const isLordHurt = life(lord()!) < 0.5
    if (isLordHurt || hurt.length > (isRich ? 0 : 1)) at = isLordHurt ? lord() : hurt[0]
  } else if (isRich || config.water > cost + 28) {
    const crowd = (enemy: NetSyncEntity) => near(enemy, 2.8).length
    const [middle] = by(
      enemies.filter(enemy => enemy.isAlive()),
      enemy => -crowd(enemy),
    )
    if (middle && (isRich || crowd(middle) > 2)) at = middle
  }
  if (!at) return false
  clock.skill = 0
  logic.spawnLordSkill(skill, at.getFoot())
  return true
}

/** What good players take, the worst first; "hero" is any relic of a single one. */
const liked = '105 106 108 38 39 114 36 112 103 109 37 hero 35 113 102 104 101'.split(' ')
const worth = (relic: string) => liked.indexOf(Number(relic) < 34 || relic === '51' ? 'hero' : relic)

function choose(kind: Kind, { choices }: Game): void {
  const pick = (offer: string[]) => (kind === 'good' ? by(offer, relic => -worth(relic))[0]! : any(offer))
  choices['StartGiftView'] = choices['RelicView'] = (offer, answer) => answer([pick(offer)])
  choices['BonusView'] = (offer, answer) => {
    const isHurt = heroes().some(hero => !hero.isAlive() || life(hero) < 0.6)
    answer([kind === 'good' ? (offer[isHurt ? 0 : 1] ?? offer[0]) : any(offer)])
  }
  // for a video
  choices['AdRelicView'] = (relic, answer) => (kind === 'careless' && random() < 0.5 ? answer(-1) : answer(0, relic))
}

/** The whole fight, and the way home. */
export async function fightAs(kind: Kind, game: Game, chapter: number) {
  choose(kind, game)
  await game.begin(chapter)
  const from = kv.main.getClientTime()
  const clock: Clock = { card: 0, ultimate: 0, skill: 0 }
  let least = 1 // share of the lord's life
  for (let left = LONGEST; !game.seen.settled; left -= LOOK) {
    if (left <= 0) throw new Error(`chapter ${chapter} has no end`)
    await game.run(LOOK)
    const { fighting, logic } = Fight.inst
    if (lord()?.attribute.maxHp) least = Math.min(least, life(lord()!))
    if (!fighting || logic.isLogicPause(true)) continue
    clock.card += LOOK
    clock.ultimate += LOOK
    clock.skill += LOOK
    acts[kind](clock)
  }
  const minutes = (kv.main.getClientTime() - from) / 60_000
  const { wave } = game.seen.settled
  Fight.inst.clear()
  await Promise.all([gb.FightLoading.inst.backToHome(async () => {}), game.run(2)])
  return { wave, minutes, lord: Math.max(0, least) }
}

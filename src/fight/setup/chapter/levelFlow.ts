import { FunnelStep, statFunnel } from '#app/telemetry/Stat'
import { fight } from '#fight/runtime/current'
import { PosType } from '#fight/runtime/enums'
import { latest } from '#framework/core/Latest'
import { gb } from '#game/gb'
import type { FightLogic } from '../FightLogic'
import { closeViews } from '../views'
import { bringKey } from './keys'
import { askToRetry } from './retry'

// A level from the walk-in to the walk-out. All waits are the fight's own; only walks get shorter with its speed.

const AFTER_SHOWS = 1 // s
const AFTER_SIX_EARS = 0.01 // it has waited by itself

/** How far newcomers get. */
function count(step: keyof typeof FunnelStep): void {
  if (gb.memory.getChallengedCnt() === 0) void statFunnel(FunnelStep[step])
}
function countLevel(what: 'ENTER' | 'END', level: number): void {
  const step = `${what}_LEVEL_${level + 1}`
  if (level >= 2 && step in FunnelStep) count(step as keyof typeof FunnelStep)
}

// ── the fight ──

export function begin(rules: FightLogic): void {
  reset(rules)
  const { heroes, task_data } = fight.config
  const { front, back, lord } = heroes
  rules.isOneLine = !front.length || !back.length
  rules.createHero(PosType.Front, front, rules.isOneLine)
  rules.createHero(PosType.Back, back, rules.isOneLine)
  rules.createHero(PosType.Lord, lord)
  // of a fight that goes on: a revival gives back what they have lost before
  for (const { arguments: args, attribute } of fight.players)
    attribute.maxLevelHistory = Math.max(attribute.level, task_data?.max_stars[args.id!] ?? 0)
  rules.createPets()
}

export function end(rules: FightLogic): void {
  reset(rules)
  closeViews(rules)
}

function reset(rules: FightLogic): void {
  rules.levelStarted = false
  rules.levelFinished = false
  rules.levelFinishing = false
  rules.waitForReviving = false
  rules.waitForDragon = false
  rules.waitingForTreasureOpen = false
  rules.treasureCloseCallback = null
}

export function isLogicPause(rules: FightLogic, duringFinishing: boolean): boolean {
  if (!rules.levelStarted || rules.autoMoving || rules.waitForReviving || rules.waitForDragon) return true
  return duringFinishing && rules.levelFinishing
}

// ── a level begins ──

export function levelIntro(rules: FightLogic): void {
  rules.autoMoving = true
  for (const player of fight.players) player.intro()
}

/** The first that is due comes before the level, or in place of it. */
const openings: [isDue: (rules: FightLogic) => boolean, show: (rules: FightLogic) => void][] = [
  [rules => rules.shouldShowStartGift(), rules => rules.showStartGift()],
  [rules => rules.shouldShowDecision(), rules => rules.showDecision()],
  [rules => rules.shouldShowBonus(), rules => rules.showBonus()],
  [() => true, rules => rules.doLevelBegin()],
]

export function levelBegin(rules: FightLogic, level: number): void {
  rules.level = level
  rules.autoMoving = false
  const [, show] = openings.find(([isDue]) => isDue(rules))!
  show(rules)
  countLevel('ENTER', level)
}

export function doLevelBegin(rules: FightLogic): void {
  rules.isTriggeredAttack = false
  rules.levelStarted = true
  rules.elapseTime = 0
  rules.killedEnemy = 0
  rules.totalEnemy = rules.plan.totalMonsters
  rules.allEnemySpawned = false
  rules.wave = 0
  rules.boss = false
  rules.sixEar = false
  rules.openShows = 0
  if (gb.NewbieHelper.newbieFight() && rules.level === 1) void statFunnel(FunnelStep.ENTER_LEVEL_2)
  fight.onLevelBegun()
  bringKey(rules)
}

/** Once a turn. */
export function update(rules: FightLogic): void {
  if (!rules.levelStarted || rules.waitForReviving || rules.waitForDragon) return
  rules.spawnEnemies()
  rules.increaseWater()
  // without waves, or when the last enemy fell together with the lord, no death ends the level
  if (rules.allEnemySpawned && !fight.enemies.length && !fight.enemyClones.length) rules.onAllEnemyDead()
}

export function onEnemyDead(rules: FightLogic, counted: boolean): void {
  rules.killedEnemy++
  fight.view?.setProgress(rules.killedEnemy / Math.max(rules.totalEnemy, 1))
  const { task_data } = fight.config
  if (counted && task_data) task_data.kill_monster++
}

// ── and ends ──

export function onAllEnemyDead(rules: FightLogic): void {
  if (rules.levelFinishing || rules.waitForReviving) return
  if (!rules.allEnemySpawned) {
    hurryNextWave(rules)
    return
  }
  if (rules.plan.hasDragon) {
    rules.spawnDragon()
    return
  }
  rules.levelFinishing = true
  fight.view?.onLevelFinished()
  fight.onLevelFinished()
  if (rules.waitingForTreasureOpen) waitForTreasure(rules)
  else if (rules.boss || rules.sixEar) rules.tryFinishLevel()
  else {
    const mine = latest(rules)
    fight.scope.after(rules.allEnemyDeadWaitTime, () => mine() && rules.onLevelFinished())
  }
}

/** Nobody looks at an empty field for long. */
function hurryNextWave(rules: FightLogic): void {
  const next = rules.plan.waves[rules.wave]
  const longest = gb.Database.fight_config.getMaxEmptyTime()
  if (next && next.time - rules.elapseTime > longest) rules.elapseTime = next.time - longest
}

export function halt(rules: FightLogic): void {
  rules.levelFinished = true
  rules.levelStarted = false
}

function waitForTreasure(rules: FightLogic): void {
  halt(rules)
  rules.treasureCloseCallback = () => rules.onLevelFinished()
}

/** When the last boss has exploded and the Six-Ears has fled. */
export async function tryFinishLevel(rules: FightLogic): Promise<void> {
  const { scope } = fight
  const mine = latest(rules)
  await scope.until(() => rules.openShows <= 0)
  await scope.wait(rules.sixEar ? AFTER_SIX_EARS : AFTER_SHOWS)
  if (mine()) rules.onLevelFinished()
}

export function onLevelFinished(rules: FightLogic): void {
  // a boss drops its key only as it explodes
  if (rules.waitingForTreasureOpen) {
    waitForTreasure(rules)
    return
  }
  halt(rules)
  if (fight.isLastLevel()) {
    void fight.end(true, true)
    return
  }
  fight.presentation.collectAllCoins()
  rules.autoMoving = true
  if (rules.shouldShowAdRelic()) rules.showAdRelic()
  else if (rules.plan.relic === 1) rules.showRelics()
  else rules.checkTurnplate()
}

export function doLevelFinish(rules: FightLogic): void {
  rules.saveAtServer(rules.saveCurrentConfig())
  fight.presentation.getOutroZ()
  for (const player of fight.players) player.outro()
  fight.view?.outro()
  fight.scope.after(fight.outroTime / fight.speed, () => {
    rules.autoMoving = false
    rules.levelFinished = false
    rules.levelFinishing = false
    void rules.gotoNextLevel()
  })
}

/** A load that fails can be tried again. Whoever doesn't want to keeps what was earned. */
export async function gotoNextLevel(rules: FightLogic): Promise<void> {
  const { scope } = fight
  countLevel('END', rules.level)
  while (await gb.FightLoading.inst.doLoadUpcomingLevel(rules.level + 1, false)) {
    if (scope.over) return
    if (await askToRetry()) continue
    if (!scope.over) rules.onFail()
    return
  }
  if (!scope.over) await fight.nextLevel()
}

// ── or is lost ──

export function onFail(rules: FightLogic, killedByDragon: boolean): void {
  count('FAIL_FIGHT')
  fight.presentation.collectAllCoins()
  halt(rules)
  void fight.end(false, true, true, killedByDragon)
}

// ── what the challenge pass counts, and heroes switched off for debugging ──

export function onHeroLevelUp(heroId: string, level: number): void {
  const { task_data } = fight.config
  if (task_data) task_data.max_stars[heroId] = Math.max(level, task_data.max_stars[heroId] ?? 0)
}

export function onUltimate(): void {
  const { task_data } = fight.config
  if (task_data) task_data.use_hero_skill++
}

export function toggleDisableHero(heroId: string): void {
  const { disableHeroes } = fight
  const at = disableHeroes.indexOf(heroId)
  if (at >= 0) disableHeroes.splice(at, 1)
  else disableHeroes.push(heroId)
}

import { scene } from '#engine'
import type { FightBg } from '#fight/effects/FightBg'
import { fight } from '#fight/runtime/current'
import { DamageTextType, LevelType } from '#fight/runtime/enums'
import { gb } from '#game/gb'
import type { FightLogic } from '../FightLogic'
import { ask } from '../views'

// What the player is offered around the fights of a chapter. Each offer goes on by itself: nobody has to be there to
// make it, and no view to show it.

/** Behind the fight, where somebody with an offer can stand. */
const ground = () => scene.find('CanvasBg')?.get<FightBg>('FightBg')

enum Pool {
  StartGift = 1,
  AdRelic = 2,
  Bonus = 3,
  Decision = 4,
  Choice = 5,
}
const ACCEPTED = 0
const DECLINED: [choice: number, relicId: string] = [-1, '']

/** Somebody drops in, and the heroes walk up to him. */
function meet(rules: FightLogic, character: string, then: () => void): void {
  ground()?.showEventNode(`Fight/UI/Parts/${character}`, 'FightEvent', fight.view!.getEventAnchorLocalPos())
  fight.scope.after(rules.npcWaitTime, () => rules.gotoEventPos(then))
}

export function gotoEventPos(rules: FightLogic, done: () => void): void {
  rules.autoMoving = true
  fight.presentation.getEventZ()
  for (const player of fight.players) player.gotoEvent()
  fight.scope.after(fight.eventTime / fight.speed, done)
}

/** A hero who becomes a god does so before the fight goes on. */
function take(rules: FightLogic, relicIds: string[], then: () => void): void {
  rules.showBecomeGod(rules.selectRelics(relicIds), then)
}

// ── before a level ──

export const shouldShowStartGift = ({ level }: FightLogic): boolean =>
  level === 0 && gb.memory.getChallengingCnt() >= gb.Database.fight_config.getStartGiftCondition()

export async function showStartGift(rules: FightLogic): Promise<void> {
  const [relicIds] = await ask(rules, 'StartGiftView', rules.selectRelicsByType(Pool.StartGift), [[] as string[]])
  take(rules, relicIds, () => rules.doLevelBegin())
}

// ── in place of a level ──

export const shouldShowDecision = (rules: FightLogic): boolean => rules.plan.type === LevelType.Decision
export const shouldShowBonus = (rules: FightLogic): boolean => rules.plan.type === LevelType.Bonus

export const showDecision = (rules: FightLogic) => meet(rules, 'DecisionCharacter', () => rules.showDecisionView())
export const showBonus = (rules: FightLogic) => meet(rules, 'BonusCharacter', () => rules.showBonusView())

/** A relic, for a share of everybody's hit points. */
export async function showDecisionView(rules: FightLogic): Promise<void> {
  const [offer] = rules.selectRelicsByType(Pool.Decision)
  const [choice, relicId] = await ask(rules, 'DecisionView', offer, DECLINED)
  ground()?.hideEventNode()
  let god = null
  if (choice === ACCEPTED) {
    fight.config.decision++
    god = rules.selectRelics([relicId])
    payWithHp()
  }
  rules.showBecomeGod(god, () => rules.doLevelFinish())
}

function payWithHp(): void {
  const share = gb.MiscHelper.formatFloat(100 * gb.Database.fight_config.getDecisionHpReduce())
  for (const player of fight.players) {
    if (!player.isAlive()) continue
    player.attribute.calculate()
    player.updateHp()
    player.showDamageText(`-${share}%`, DamageTextType.Decision)
  }
}

export async function showBonusView(rules: FightLogic): Promise<void> {
  const [relicIds] = await ask(rules, 'BonusView', rules.selectRelicsByType(Pool.Bonus), [[] as string[]])
  ground()?.hideEventNode()
  take(rules, relicIds, () => rules.doLevelFinish())
}

// ── after a level: one of these two, then the wheel ──

export const shouldShowAdRelic = (rules: FightLogic): boolean =>
  rules.plan.ad_relic === 1 && gb.memory.getChallengingCnt() >= gb.Database.fight_config.getAdRelicCondition()

export const showAdRelic = (rules: FightLogic) => meet(rules, 'AdRelicCharacter', () => rules.showAdRelicView())

export async function showAdRelicView(rules: FightLogic): Promise<void> {
  const [offer] = rules.selectRelicsByType(Pool.AdRelic)
  const [choice, relicId] = await ask(rules, 'AdRelicView', offer, DECLINED)
  ground()?.hideEventNode()
  take(rules, choice === ACCEPTED ? [relicId] : [], () => rules.checkTurnplate())
}

export async function showRelics(rules: FightLogic): Promise<void> {
  const [relicIds] = await ask(rules, 'RelicView', rules.selectRelicsByType(Pool.Choice), [[] as string[]])
  take(rules, relicIds, () => rules.checkTurnplate())
}

export function checkTurnplate(rules: FightLogic): void {
  if (rules.plan.turnplate === 1) rules.showTurnplate()
  else rules.doLevelFinish()
}

export const showTurnplate = (rules: FightLogic) => meet(rules, 'TurnplateCharacter', () => rules.showTurnplateView())

/** The service turns the wheel and grants what it shows. */
export async function showTurnplateView(rules: FightLogic): Promise<void> {
  await ask(rules, 'TurnplateView', null, [])
  ground()?.hideEventNode()
  rules.doLevelFinish()
}

import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { NewbieFightFlag, NewbieFlag } from '#game/constants'
import { gb } from '#game/gb'
import { LevelType } from '../enums'
import type { Fight } from '../Fight'

// In the first fight a player who hesitates is shown what to do next. The rules show it, when they know how.

interface Guides {
  showNewbieHero2?(): void
  showNewbieHeroUpgrade?(): void
  showNewbieUseSkill?(hurt: _FighterBase): void
}
/** Nobody waits for a guide that these rules don't have. */
const guides = (fight: Fight) => fight.logic as Guides

const AGAIN = 1 // s

export function startSecondHeroCounter(fight: Fight): void {
  const rules = guides(fight)
  const isDue = () => gb.NewbieHelper.withoutNewbieFightFlag(NewbieFightFlag.SECOND_HERO)
  const look = () => {
    if (!isDue()) return
    if (gb.Database.hero.getCost('03')[0]! > fight.config.water) {
      fight.addTimeEvent(AGAIN, look)
      return
    }
    fight.view?.clearDrag()
    rules.showNewbieHero2!()
  }
  if (rules.showNewbieHero2 && isDue()) fight.addTimeEvent(gb.Database.common.getNewbieSecondHeroTime(), look)
}

export function startUpgradeHeroCounter(fight: Fight): void {
  const rules = guides(fight)
  if (!rules.showNewbieHeroUpgrade) return
  fight.addTimeEvent(gb.Database.common.getNewbieUpgradeHeroTime(), () => {
    if (!gb.NewbieHelper.withoutNewbieFightFlag(NewbieFightFlag.UPGRADE_HERO)) return
    fight.view?.clearDrag()
    rules.showNewbieHeroUpgrade!()
  })
}

/** In the first levels, as soon as somebody is badly hurt and the water suffices. */
export function armLordSkillHint(fight: Fight): void {
  const { logic } = fight
  const rules = guides(fight)
  const isDue = () => !gb.NewbieHelper.withNewbieFlag(NewbieFlag.USE_SKILL)
  if (!rules.showNewbieUseSkill || gb.memory.getChallengedCnt() || !isDue()) return
  const { level, levels } = fight.config.chapter
  const isOffer = levels[level]!.type in LevelType // the rules are still at the level before
  if (isOffer || logic.level >= 3) return

  const wait = gb.Database.common.getNewbieUseSkillTime()
  const look = () => {
    if (!isDue()) return
    const hurt = fight.players.find(player => player.isAlive() && player.attribute.hp < 0.65 * player.attribute.maxHp)
    if (!hurt || logic.getSkillCost('1') > fight.config.water) {
      fight.addTimeEvent(wait, look)
      return
    }
    fight.view?.clearDrag()
    rules.showNewbieUseSkill!(hurt)
  }
  fight.addTimeEvent(wait + fight.introTime, look)
}

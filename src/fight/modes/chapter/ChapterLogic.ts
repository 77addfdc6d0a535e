import { FunnelStep, statFunnel } from '#app/telemetry/Stat'
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { converse, LOW } from '#fight/fighters/base/talk'
import { fight } from '#fight/runtime/current'
import { FightLogic } from '#fight/setup/FightLogic'
import { NewbieFightFlag, NewbieStep } from '#game/constants'
import { gb } from '#game/gb'
import { teach } from './lessons'

const COVERED = 0.4 // s until the first guide shows
const LORD = '01'
const AHEAD = 27.5 // m that he waits before his heroes, as the next two
const MET = 5
const EYE = 139.5 // from him to the camera
const cameraSpeed = { toLord: 10, usual: 5 } // m/s
const PATIENCE = 10 // s for what the fight can go on without

const THIRD = '04'
const JOINS_AFTER = 1 // level index
const walk = { from: 15, seconds: 1.2 } // m behind his place
const LOOK = 0.5 // s

/**
 * The chapter, and what a newcomer's first fight has besides: guides that stop it, a lord who joins after the first
 * level, and a third hero who joins after the second.
 */
export class ChapterLogic extends FightLogic {
  private meeting = false

  override levelBegin(level: number): void {
    if (!this.shouldShowNewbie()) {
      super.levelBegin(level)
      return
    }
    this.level = level
    this.autoMoving = false
    this.showNewbie()
  }
  override onAllEnemyDead(): void {
    if (!this.allEnemySpawned || !this.shouldShowNewbie()) super.onAllEnemyDead()
    else if (!this.meeting) void this.meetLord()
  }
  /** The third hero joins, whatever the player has chosen after the second level. */
  override doLevelFinish(): void {
    const isDue =
      gb.NewbieHelper.newbieFight() && this.level === JOINS_AFTER && fight.getPlayerByID(THIRD)?.isAlive() === false
    if (isDue) void this.showNewbieHero3()
    else super.doLevelFinish()
  }
  /** A first fight that is lost has taught enough: the way goes on at home. */
  override onFail(killedByDragon = false): void {
    if (gb.NewbieHelper.newbieFight()) gb.NewbieHelper.setNewbieStep(NewbieStep.FIGHTEND)
    super.onFail(killedByDragon)
  }

  // ── the first level: two heroes and a star ──

  shouldShowNewbie(): boolean {
    return gb.NewbieHelper.withoutNewbieFightFlag(NewbieFightFlag.MEET_LORD)
  }
  showNewbie(): void {
    void gb.NewbieHelper.showNewbieMask()
    fight.scope.after(COVERED, () => {
      this.doLevelBegin()
      void teach('firstHero', fight.getPlayerByID('02'))
    })
  }
  showNewbieHero2(): void {
    void teach('secondHero', fight.getPlayerByID('02'))
  }
  showNewbieHeroUpgrade(): void {
    void teach('upgrade', fight.getPlayerByID('02'))
  }
  showNewbieUseSkill(hurt: _FighterBase): void {
    void teach('lordSkill', hurt)
  }

  // ── its end: the lord ──

  /** He waits up the road, and the heroes walk to him. */
  async meetLord(): Promise<void> {
    const { scope, camera, presentation } = fight
    const lord = fight.getPlayerByID(LORD)!
    this.meeting = true
    fight.timeEvents = [] // no guide stops them on their way
    void statFunnel(FunnelStep.MEET_LORD)
    presentation.meetLord()
    camera.setMaxSpeed(cameraSpeed.toLord)
    fight.changeSpeed(2)
    Object.assign(lord, { angle: 0, x: 0, y: 0, z: fight.getPlayerByID('02')!.z - AHEAD })
    if (lord.visual) {
      lord.showVisual()
      lord.alignPosition()
    } else lord.createVisual(true)
    const coming = () => fight.players.filter(hero => hero.isAlive())
    await scope.until(() => !coming().length || coming().some(hero => hero.z - lord.z < MET))

    fight.changeSpeed(1)
    this.levelFinishing = true
    fight.view?.onLevelFinished()
    fight.onLevelFinished()
    await this.introduceLord()
    gb.NewbieHelper.setNewbieFightFlag(NewbieFightFlag.MEET_LORD)
    void statFunnel(FunnelStep.MEET_LORD_TOTURIAL)
    await fight.view?.flySkillToPos?.(lord.getCenter())
    if (scope.over) return
    lord.revive()
    await Promise.race([scope.until(() => !!lord.visual), scope.wait(PATIENCE)])
    lord.updateHp()
    if (lord.visual) camera.setTarget(lord.visual, EYE)
    camera.setMaxSpeed(cameraSpeed.usual)
    fight.introTime = gb.Database.fight_config.getIntroTime()
    this.onLevelFinished()
  }

  /** The words leave him in sight. */
  private introduceLord(): Promise<void> {
    const { showNewbieText } = gb.NewbieHelper
    const model = 'hero_01'
    const open = (text: string, next: () => void) => showNewbieText(text, next, model, 0, false, LOW)
    return new Promise(done => void converse([{ text: 'newbie_text_05', model, side: 0 }], open, () => done()))
  }

  // ── the end of the second level: the third hero ──

  async showNewbieHero3(): Promise<void> {
    const { scope } = fight
    const hero = fight.getPlayerByID(THIRD)!
    const { x, z } = fight.getPlayerByID('03')!
    Object.assign(hero, { angle: 180, x: x + 2.5, y: 0, z })
    if (!hero.visual) {
      hero.createVisual()
      await Promise.race([scope.until(() => !!hero.visual), scope.wait(PATIENCE)])
    }
    this.postShowNewbieHero3()
  }

  /** He comes running, and from now on this is a fight like any other. */
  postShowNewbieHero3(): void {
    const { scope, view } = fight
    const hero = fight.getPlayerByID(THIRD)!
    const { x, y, z } = hero
    hero.alignPosition()
    gb.NewbieHelper.setNewbieStep(NewbieStep.FIGHTEND)
    hero.visual?.setPos(x, y, z + walk.from)
    hero.revive()
    hero.updateHp()
    hero.autoMove(walk.seconds, { x, y, z })
    scope.after(walk.seconds, () => view?.refreshAllGrids())
    scope.after(walk.seconds + LOOK, () => this.doLevelFinish())
    void statFunnel(FunnelStep.SELECT_HERO_3)
  }
}

import type { Node } from '#engine'
import { single } from '#game/singles'
import type { Card } from '../heroes/Card'
import * as maze from './firstMaze'
import * as first from './firstUpgrade'
import * as systems from './newSystems'

/** Leads beginners through home. Each screen asks here, at fixed moments, whether a guide is due. */
export class HomeNewbie {
  static get instance(): HomeNewbie {
    return single(HomeNewbie)
  }

  inited = false // the game has started
  hyyFlag = false // the next box holds the hero of the tutorial: it points at itself, and clears this
  uppingHuanggai = false // the hero's detail points at its upgrade button
  cardDetailShowing = false
  mgHideEnter = false // the first tap on the maze's map ends its guide, which clears this
  mgHideDie = false // the same with the maze's formation

  onInit(): void {
    this.inited = true
    this.tryOpenJunshiLevel()
  }

  // home
  /** Wherever the player stands there. */
  tryNextStep(): void {
    this.tryOpenJunshiLevel()
    this.tryEnterCard()
    this.tryChallengeTab()
  }
  tryOpenJunshiLevel(): void {
    first.openLevels()
  }
  tryJunshiLevelBox(popup: first.Levels): void {
    first.takePresent(popup)
  }
  tryLeaveJunshiLevel(popup: first.Levels): void {
    first.leaveLevels(popup)
  }
  tryEnterCard(): void {
    first.openHeroes()
    first.goOnAtHeroes()
  }
  tryChallengeTab(): void {
    first.openChapter()
  }
  tryChallengeButton(): void {
    first.challenge()
  }
  // hero tab
  tryClickHuangYueying(page: first.Heroes): void {
    first.chooseNewHero(page)
  }
  tryClickUseHuangYueying(card: Card): void {
    first.useNewHero(card)
  }
  trySendHuangyueying(slot: Card): void {
    first.placeNewHero(slot)
  }
  tryClickHuanggaiCard(page: first.Heroes): void {
    first.chooseOldHero(page)
  }
  tryClickUpHuanggai(page: first.Heroes): void {
    first.openUpgrade(page)
  }
  tryHuanggaiDetailUp(detail: first.Detail): void {
    first.upgrade(detail)
  }
  // something has opened
  tryJunshiTalentTab(talent: 1 | 2): void {
    systems.talents(talent)
  }
  tryActivityTab(activity: string): void {
    systems.activity(activity)
  }
  /** Once, and again for whoever has left his free egg there. */
  tryShopTab(_kind: 'pet', isEggLeft = false): void {
    systems.petShop(isEggLeft)
  }
  tryShopEgg(shop: systems.EggShop, egg: Node): void {
    systems.freeEgg(shop, egg)
  }
  tryPetTab(): void {
    systems.petTab()
  }
  // maze
  tryMazeFirstEnter(panel: maze.Maze): void {
    maze.firstStep(panel)
  }
  tryMazeFirstDie(panel: maze.Maze): void {
    maze.firstLoss(panel)
  }
}

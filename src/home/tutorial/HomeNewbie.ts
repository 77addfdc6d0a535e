import type { Node } from '#engine'
import { single } from '#game/singles'

/** Leads beginners through home. Whoever opens a screen asks whether a guide is due there; so far none ever is. */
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
  tryOpenJunshiLevel(): void {}
  tryJunshiLevelBox(_popup: object): void {}
  tryEnterCard(): void {}
  tryChallengeTab(): void {}
  tryChallengeButton(): void {}
  // hero tab
  tryClickHuangYueying(_page: object): void {}
  tryClickUseHuangYueying(_card: object): void {}
  trySendHuangyueying(_slot: object): void {}
  tryClickHuanggaiCard(_page: object): void {}
  tryClickUpHuanggai(_page: object): void {}
  tryHuanggaiDetailUp(_detail: object): void {}
  // something has opened
  tryJunshiTalentTab(_talent: 1 | 2): void {}
  tryActivityTab(_activity: string): void {}
  tryShopTab(_kind: 'pet'): void {}
  tryShopEgg(_shop: object, _egg: Node): void {}
  tryPetTab(): void {}
  // maze
  tryMazeFirstEnter(_panel: object): void {}
  tryMazeFirstDie(_panel: object): void {}
}

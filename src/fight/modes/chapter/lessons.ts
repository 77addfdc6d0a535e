import { FunnelStep, statFunnel } from '#app/telemetry/Stat'
import type { Node, Vec3 } from '#engine'
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { fight } from '#fight/runtime/current'
import { gridZ } from '#fight/runtime/field/grid'
import type { FightActionGrid } from '#fight/ui/cards/FightActionGrid'
import type { FightViewBase } from '#fight/ui/view/FightViewBase'
import { kv } from '#framework/kv'
import { NewbieFightFlag, NewbieFlag } from '#game/constants'
import { gb } from '#game/gb'
import { GuideType } from '#game/views/NewbieArgs'

// What newcomers are taught in their first fight: each time a hand drags a card to where it belongs. The fight stands
// still until the player has done the same.

interface Lesson {
  isDue(): boolean
  card(): Node | null
  to(hero: _FighterBase): Vec3
  text: string
  dialogPos: number // of the speech box above the card
  tag?: string
  modelId?: string
  step: FunnelStep
}

const isNew = (flag: NewbieFightFlag) => () => gb.NewbieHelper.withoutNewbieFightFlag(flag)
const firstCard = () => fight.view!.getActionGrid(0)
const toHim = (hero: _FighterBase) => hero.getCenter()

const lessons = {
  firstHero: {
    isDue: isNew(NewbieFightFlag.FIRST_HERO),
    card: firstCard,
    to: toHim,
    text: 'newbie_text_01',
    dialogPos: 600,
    step: FunnelStep.FIRST_HERO_TOTURIAL,
  },
  secondHero: {
    isDue: isNew(NewbieFightFlag.SECOND_HERO),
    card: () => fight.view!.getActionGrid(1),
    to: hero => ({ x: 0, y: 0, z: hero.getCenter().z + fight.presentation.frontLordGap * gridZ }),
    text: 'newbie_text_02',
    dialogPos: 600,
    tag: 'newbie_hero2',
    step: FunnelStep.SECOND_HERO_TOTURIAL,
  },
  upgrade: {
    isDue: isNew(NewbieFightFlag.UPGRADE_HERO),
    card: firstCard,
    to: toHim,
    text: 'newbie_text_03',
    dialogPos: 700,
    tag: 'newbie_hero_upgrade',
    step: FunnelStep.LEVEL_UP_TORURIAL,
  },
  lordSkill: {
    isDue: () => !gb.NewbieHelper.withNewbieFlag(NewbieFlag.USE_SKILL),
    card: () => fight.view!.getSkillActionGrid(),
    to: toHim,
    text: 'newbie_text_06',
    dialogPos: 950,
    tag: 'newbie_use_skill',
    modelId: 'hero_01',
    step: FunnelStep.SKILL_TOTURIAL,
  },
} satisfies Record<string, Lesson>

const AGAIN = 1 // s
const HERO = 250 // units that the speech box keeps above the place that a card is dragged to

/** Waits until the card can be dragged: a fight that stands still brings no water. */
export async function teach(what: keyof typeof lessons, hero: _FighterBase | null): Promise<void> {
  const lesson: Lesson = lessons[what]
  const card = lesson.card()
  if (!card || !hero || !lesson.isDue()) return
  if (!card.get<FightActionGrid>('FightActionGrid')?.canDrag()) {
    fight.addTimeEvent(AGAIN, () => void teach(what, hero))
    return
  }
  const { scope } = fight
  const { text, dialogPos, tag = '', modelId = '', step } = lesson
  const toPos = kv.util.pos3DTo2DByCamera(lesson.to(hero), fight.camera.camera)
  fight.pause()
  void statFunnel(step)
  const shown = await gb.NewbieHelper.showNewbieWithArgs({
    type: GuideType.Drag,
    node: card,
    toPos,
    text: kv.localization.getText(text),
    dialogPos: Math.max(dialogPos, toPos.y - card.worldPos.y + HERO),
    tag,
    modelId,
  })
  if (scope.over) return
  if (shown) gb.NewbieHelper.afterNewbie(() => scope.over || goOn())
  else fight.resume()
}

/** Something else than the card has taken the guide away. */
function goOn(): void {
  const isHeld = (fight.view as FightViewBase | null)?.isDragging()
  if (fight.isStopped && !isHeld && !gb.memory.showingNewbieGuide) fight.resume()
}

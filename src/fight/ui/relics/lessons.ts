import { FunnelStep } from '#app/telemetry/Stat'
import type { Node } from '#engine'
import type { FightLogic } from '#fight/setup/FightLogic'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'

/** A relic that beginners are led to: it lies in the middle, whatever was drawn. */
interface Lesson {
  relicId: string
  textId: string
  seen: FunnelStep
}
/** After the first and the second level. */
const lessons: readonly Lesson[] = [
  { relicId: '01', textId: 'newbie_text_08', seen: FunnelStep.RELIC_SHOW },
  { relicId: '999', textId: 'newbie_text_07', seen: FunnelStep.RELIC_SHOW_2 },
]
export const lessonAt = (level: number): Lesson | undefined =>
  gb.NewbieHelper.newbieFight() ? lessons[level] : undefined

/** A finger on the card, if there is one to show. Without, the player finds his way. */
export function pointAtCard({ textId }: Lesson, card: Node, tapped: () => void): void {
  void gb.NewbieHelper.showNewbieAtNode(card, kv.localization.getText(textId), 'hero_01', tapped)
}

/** The rules of the first fight, whose second relic brings a hero instead. */
export type FirstRules = FightLogic & { showNewbieHero3?(): void }

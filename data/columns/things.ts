// Kinds that name things of the game.
import type { EntityKey } from '../../src/fight/runtime/entityKeys'
import type { RewardEntry } from '../../src/shared/reward'
import { asset, type Kind, kind, list, maybe, oneOf, record, text, whole } from './kinds'

/** A key that the fight's registry knows. */
export const entity = text as Kind<EntityKey>
/** Layers that fighters stand in: 1 ground, 2 air. */
export const layer = oneOf(1, 2)
const flagged = kind<true>(c => c === true)
/** Assets to have ready before a fight. */
export const preload = list(record({ name: asset('prefab'), count: whole, nonExpand: maybe(flagged) }))

const amount = kind<number>(c => Number.isInteger(c) && (c as number) > 0)
const granted = oneOf(
  ...(['gold', 'diamond', 'tili', 'exp', 'jingshi', 'xinghun', 'medal', 'score', 'warpath_coin'] as const),
  ...(['hero', 'hero_card', 'item', 'skill', 'rune', 'frame', 'pet'] as const),
)
/** What is granted. The checker looks up the id by the type. */
export const reward = record({
  type: granted,
  id: text,
  cnt: amount,
  grade: maybe(whole),
  sub_grade: maybe(whole),
  level: maybe(whole),
}) as Kind<RewardEntry>

import { ItemType, PetCardType } from '#game/constants'
import { gb } from '#game/gb'
import type { RewardEntry } from './RewardEntry'

const WHITE = '#ffffff'
/** Items that go by their name as long as there is one. */
const NAMED: (ItemType | undefined)[] = [ItemType.RANDOM_PET, ItemType.SELECT_PET, ItemType.PET_MAT, ItemType.HAMMER]

/** What stands on a reward: how many, or its name. */
export function rewardText(reward: RewardEntry): { text: string; color: string } {
  const { type, id, cnt, gold = 0, exp = 0, data } = reward
  const { hero, item, head_frame, pet } = gb.Database
  const count = gb.MiscHelper.formatNumberSize(cnt)
  const white = (text: string) => ({ text, color: WHITE })
  if (gold > 0) return white(gb.MiscHelper.formatNumberSize(gold))
  if (exp > 0) return white(gb.MiscHelper.formatNumberSize(exp))
  if (type === 'hero') return white(hero.getName(id))
  if (type === 'frame') return white(head_frame.getName(id as '1'))
  if (type === 'item' && cnt <= 1) {
    const kind = item.getType(id)
    if (kind === ItemType.BOX) return white(item.getName(id))
    const color = pet.getGradeColor(item.getPetGrade(id) ?? 0)
    return { text: NAMED.includes(kind) ? item.getName(id) : count, color }
  }
  if (type === 'pet' && data?.type === PetCardType.PET) {
    return { text: cnt <= 1 ? pet.getName(id) : count, color: pet.getGradeColor(data.grade ?? 0) }
  }
  return white(count)
}

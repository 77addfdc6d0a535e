// Small questions about the player.
import { ActivityID, UnlockSystemType } from '#game/constants'
import { gb } from '#game/gb'
import type { HeroEntry } from '#shared/player'

export function canUpgradeHero({ level, cnt }: HeroEntry): boolean {
  const { hero_level } = gb.Database
  const cost = level > 0 && level < hero_level.getMaxLevel() ? hero_level.getCostInfo(level) : null
  return !!cost && gb.memory.gold >= cost.gold && cnt >= cost.piece
}

export const isMaxVipLevel = (): boolean => gb.memory.vipLevel >= gb.Database.vip.getMaxLevel()

/** The player has been told that a system is open. Without an answer it counts until the game is opened anew. */
export async function markUnlockSysPoped(type: UnlockSystemType) {
  const answer = await gb.Protocol.setSystemUnlocked(type)
  if (!answer) gb.memory.addLocalUnlockPoped(type)
  return answer
}

const unlocks: Record<string, UnlockSystemType> = {
  [ActivityID.MGTX]: UnlockSystemType.MAZE,
  [ActivityID.SJSL]: UnlockSystemType.SHANGJIN,
  [ActivityID.MWTZ]: UnlockSystemType.MOWANG,
  [ActivityID.ARENA]: UnlockSystemType.ARENA,
  [ActivityID.WARPATH]: UnlockSystemType.WARPATH,
}
export const ActivityToUnlockType = (activity: string): number => unlocks[activity] ?? -1
export const UnlockTypeToActivity = (type: UnlockSystemType): string =>
  Object.keys(unlocks).find(activity => unlocks[activity] === type) ?? 'Unkown' // spelt so

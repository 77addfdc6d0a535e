// Small questions about the player.
import { kv } from '#framework/kv'
import { ActivityID, EventId, UnlockSystemType } from '#game/constants'
import { gb } from '#game/gb'
import type { HeroEntry } from '#shared/player'

export function canUpgradeHero({ level, cnt }: HeroEntry): boolean {
  const { hero_level } = gb.Database
  const cost = level > 0 && level < hero_level.getMaxLevel() ? hero_level.getCostInfo(level) : null
  return !!cost && gb.memory.gold >= cost.gold && cnt >= cost.piece
}

export const isMaxVipLevel = (): boolean => gb.memory.vipLevel >= gb.Database.vip.getMaxLevel()

/** The player has been told that a system is open. Without an answer it counts all the same, and the service hears later. */
export async function markUnlockSysPoped(type: UnlockSystemType) {
  const answer = await gb.Protocol.setSystemUnlocked(type)
  if (!answer) keepTold(type)
  return answer
}

/** Records that don't know of it yet would hide the system's button again. */
function keepTold(type: UnlockSystemType): void {
  const { token } = gb.memory
  gb.memory.addLocalUnlockPoped(type)
  kv.event.on(EventId.BEFORE_PLAYER_DATA_CHANGE, function tellAgain({ misc }) {
    if (!misc) return
    // another log-in goes by what the service knows
    if (gb.memory.token !== token || misc.unlock_sys.includes(type)) {
      kv.event.off(EventId.BEFORE_PLAYER_DATA_CHANGE, tellAgain)
      return
    }
    misc.unlock_sys.push(type)
    void gb.Protocol.setSystemUnlocked(type)
  })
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

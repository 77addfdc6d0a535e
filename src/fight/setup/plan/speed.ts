import type { FightSetup } from '#fight/runtime/types'
import { gb } from '#game/gb'

/** For a mode that remembers whether the player wants it fast. */
export function rememberedSpeed(isFast: boolean): FightSetup['speedUp'] {
  const { fight_config, vip } = gb.Database
  const speeds = isFast && vip.isSpeedUpUnlocked(gb.memory.vipLevel)
  return { active: false, speed: speeds ? fight_config.getSpeedUp() : fight_config.getSpeedOrigin() }
}

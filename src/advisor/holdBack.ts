import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import type { InfoChange } from '#shared/player'

/** Takes over an answer only when the returned function is called. Records that came anew meanwhile are newer: they stay. */
export function holdBack(info: InfoChange): () => void {
  const held: Partial<Record<string, unknown>> = { ...info }
  const drop = (newer: InfoChange | null) => {
    for (const key of Object.keys(newer ?? {})) delete held[key]
  }
  kv.event.on(EventId.AFTER_PLAYER_DATA_CHANGE, drop)
  return () => {
    kv.event.off(EventId.AFTER_PLAYER_DATA_CHANGE, drop)
    gb.memory.refresh(held as InfoChange)
  }
}

import { kv } from '#framework/kv'
import { SaveKey } from '#game/constants/storage'
import { gb } from '#game/gb'

export const PLAYER_ID = 'playerId' // storage key

const KEY = /^[0-9a-z_-]{16,64}$/ // with anything else kept there the service would turn the player away for ever

/** The key to the account of a player who never logged in: made once, then kept. */
export function ensureGetUUID(): string {
  const kept = kv.storage.get<string>(SaveKey.UUID)
  if (typeof kept === 'string' && KEY.test(kept)) return kept
  const id = kv.sdk.createUuid()
  kv.storage.set(SaveKey.UUID, id)
  return id
}

/** Who played here last; '' before the first log-in. The game itself may not be loaded yet. */
export const getPlayerId = (): string => kv.storage.get<string>(PLAYER_ID) || gb.memory?.playerId || ''

/** How every request of the start and every report names the client. */
export function describeClient() {
  const { version, channel, subChannel, platform } = kv.config
  return { version, channel, sub_channel: subChannel, platform }
}

// How the host opened the game, and its share menu. The browser has neither.
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'

export const init = () => kv.event.emit(EventId.UPDATE_LAUNCH)

export function afterLogin(): void {}

import { ensureGetUUID } from '#app/telemetry/device'
import { getRealAssetName } from '#framework/assets/entityBundle'

export { ensureGetUUID, getRealAssetName }

/** At most two decimals, and none that say nothing. */
export const formatFloat = (value: number): string => String(Math.round((value + Number.EPSILON) * 100) / 100)

/** Tells the host's ranking of friends how far the player is; the browser has none. */
export function checkPostOpenData(): void {}

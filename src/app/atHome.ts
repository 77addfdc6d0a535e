import { kv } from '#framework/kv'

/** The player looks at the home screen: neither in a fight nor still in the start. */
export const isAtHome = (): boolean => !!(kv.custom as { home?: { atHome: boolean } }).home?.atHome

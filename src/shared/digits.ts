/** A whole number as decimal text: the harm done to a demon king grows beyond 2^53, where numbers lose digits. */
export type Digits = string

/** To reckon with it; 0 for what is no such number. Back again by `String(n)`. */
export const big = (digits: unknown): bigint => (/^\d{1,100}$/.test(`${digits}`) ? BigInt(`${digits}`) : 0n)

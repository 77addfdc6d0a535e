import { Base64 } from '#shared/codec/Base64'
import { Rc4 } from '#shared/codec/Rc4'
import { Utf8 } from '#shared/codec/Utf8'
import { COIN_FACTOR, EXP_FACTOR, type FightPayload } from '#shared/fight'
import type { Call } from './Call'

/** What a client sealed with its player's password, or null. */
export function openPayload(sealed: string, { settings, srv }: Call): FightPayload | null {
  try {
    const payload = JSON.parse(Utf8.decode(Rc4.endec(Utf8.encode(settings.payloadKey + srv.pw), Base64.decode(sealed))))
    return Array.isArray(payload.relics) && Array.isArray(payload.heroes) ? payload : null
  } catch {
    return null
  }
}

type Totals = Pick<FightPayload, 'coin' | 'exp'>

/** The sealed totals must tell the same as the open ones. */
export function agrees({ coin, exp }: Totals, payload: Totals): boolean {
  return near(coin * COIN_FACTOR, payload.coin) && near(exp * EXP_FACTOR, payload.exp)
}

const near = (a: number, b: number) => Math.abs(a - b) <= 1e-6 * Math.max(1, Math.abs(a))

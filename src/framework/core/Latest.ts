import { kv } from '#framework/kv'

/**
 * Newest request wins: `const mine = latest(this)` before the first wait, `if (!mine()) return` after each one.
 * A node or component that was destroyed meanwhile has no newest request any more.
 */
export function latest(owner: object): () => boolean {
  const n = kv.util.setAutoSequenceNumber(owner)
  return () => kv.util.getSequenceNumber(owner) === n && (owner as { isValid?: boolean }).isValid !== false
}

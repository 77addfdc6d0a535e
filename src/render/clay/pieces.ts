import type { Clay } from './clay'

/** One function for each kind of piece, given the row that asks for it. */
export type Pieces<T extends { kind: string }, More extends unknown[] = []> = {
  [K in T['kind']]: (clay: Clay, piece: Extract<T, { kind: K }>, ...more: More) => void
}

export function put<T extends { kind: string }, More extends unknown[]>(
  pieces: Pieces<T, More>,
  clay: Clay,
  piece: T,
  ...more: More
): void {
  const make = pieces[piece.kind as T['kind']] as (clay: Clay, piece: T, ...more: More) => void
  make(clay, piece, ...more)
}

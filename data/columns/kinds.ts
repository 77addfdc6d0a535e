// What may stand in a cell. A kind is the type of the cell for the compiler and a test of it for the checker.

/** What the checker knows of the rest of the game. */
export interface Known {
  /** A row with this id stands in that table. */
  row(table: string, id: string): boolean
  /** There is such a thing to load. */
  asset(kind: 'frame' | 'prefab' | 'sound', path: string): boolean
}

export interface Kind<T> {
  fits(cell: unknown, known: Known): boolean
  cell?: T // never there: it carries the type
}

type Cell<K> = K extends Kind<infer T> ? T : never
export type Kinds = Record<string, Kind<any>>
type Loose<S extends Kinds> = { [C in keyof S]: undefined extends Cell<S[C]> ? C : never }[keyof S]
export type RowOf<S extends Kinds> = { [C in Exclude<keyof S, Loose<S>>]: Cell<S[C]> } & {
  [C in Loose<S>]?: Cell<S[C]>
}

export const kind = <T>(fits: Kind<T>['fits']): Kind<T> => ({ fits })

export const any = kind<any>(() => true)
export const text = kind<string>(c => typeof c === 'string')
export const whole = kind<number>(c => Number.isInteger(c))
export const number = kind<number>(c => Number.isFinite(c))
export const above0 = kind<number>(c => Number.isFinite(c) && (c as number) > 0)
export const flag = kind<0 | 1>(c => c === 0 || c === 1)
export const color = kind<string>(c => /^#[0-9a-f]{6}$/i.test(String(c)))
export const oneOf = <const T extends string | number>(...all: T[]) => kind<T>(c => all.includes(c as T))

/** May be left out, and then counts as not set. */
export const maybe = <T>(of: Kind<T>) => kind<T | undefined>((c, known) => c == null || of.fits(c, known))
export const list = <T>(of: Kind<T>) =>
  kind<T[]>((c, known) => Array.isArray(c) && c.every(each => of.fits(each, known)))
export const tuple = <const K extends Kind<any>[]>(...of: K) =>
  kind<{ [I in keyof K]: Cell<K[I]> }>(
    (c, known) => Array.isArray(c) && c.length === of.length && of.every((each, i) => each.fits(c[i], known)),
  )
export const record = <S extends Kinds>(shape: S) =>
  kind<RowOf<S>>(
    (c, known) =>
      !!c &&
      typeof c === 'object' &&
      Object.keys(c).every(name => Object.hasOwn(shape, name)) &&
      Object.entries(shape).every(([name, of]) => of.fits((c as Record<string, unknown>)[name], known)),
  )
export const map = <T>(of: Kind<T>) =>
  kind<Record<string, T>>((c, known) => !!c && typeof c === 'object' && Object.values(c).every(v => of.fits(v, known)))

/** The id of a row in another table. */
export const idOf = (table: string) => kind<string>((c, known) => typeof c === 'string' && known.row(table, c))
/** The path of something to load; the cell holds what follows `folder`. */
export const asset = (what: 'frame' | 'prefab' | 'sound', folder = '') =>
  kind<string>((c, known) => typeof c === 'string' && known.asset(what, folder + c))

import type { Call } from '../Call'

/**
 * Whether one of many draws is lucky: by chance, and surely the last of so many in a row. `left` keeps how many there
 * are until then, under a name of its own for each kind of luck.
 */
export function isLucky<K extends string>(
  { random }: Call,
  left: Partial<Record<K, number>>,
  name: K,
  luck: { chance: number; within: number },
): boolean {
  const others = (left[name] || luck.within) - 1
  const lucky = random() < luck.chance || others <= 0
  left[name] = lucky ? luck.within : others
  return lucky
}

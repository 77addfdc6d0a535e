/** What was measured, beside what it should be at most. */
export interface Figure {
  what: string
  value: number
  unit: string
  goal?: number
}

/** The value below which such a share of them lies. */
export function quantile(values: readonly number[], share: number): number {
  const sorted = values.toSorted((a, b) => a - b)
  return sorted[Math.min(Math.floor(share * sorted.length), sorted.length - 1)]!
}
export const median = (values: readonly number[]): number => quantile(values, 0.5)

export function print(title: string, figures: readonly Figure[]): void {
  console.log(`\n${title}`)
  for (const { what, value, unit, goal } of figures) {
    const digits = value < 10 ? 2 : value < 100 ? 1 : 0
    const judged = goal === undefined ? '' : `   goal ${goal}${value > goal ? ': missed' : ''}`
    console.log(`  ${what.padEnd(52)}${value.toFixed(digits).padStart(8)} ${unit.padEnd(6)}${judged}`.trimEnd())
  }
}

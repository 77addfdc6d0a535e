import { random } from '#engine'

export function arrayRemove<T>(list: T[], item: T): boolean {
  const at = list.indexOf(item)
  if (at >= 0) list.splice(at, 1)
  return at >= 0
}

export function arrayChoice<T>(list: readonly T[]): T | undefined {
  return list[Math.floor(random() * list.length)]
}

/** Shuffles the list itself. */
export function arrayShuffle<T>(list: T[]): void {
  for (let i = list.length; i > 0; i--) {
    const other = Math.floor(random() * i)
    const kept = list[other]!
    list[other] = list[i - 1]!
    list[i - 1] = kept
  }
}

/** An index, drawn by weight. Without any positive weight −1, or if not strict any index. */
export function arrayWeightChoice(weights: readonly number[], strict = true): number {
  const total = weights.reduce((sum, weight) => sum + weight, 0)
  if (strict && total <= 0) return -1
  const goal = total * random()
  let sum = 0
  for (let i = 0; i < weights.length; i++) {
    if (weights[i]! <= 0) continue
    sum += weights[i]!
    if (sum >= goal) return i
  }
  return Math.floor(random() * weights.length)
}

export function objectWeightChoice(weights: Record<string, number>, strict = true): string {
  return Object.keys(weights)[arrayWeightChoice(Object.values(weights), strict)] ?? ''
}

/** Splits into n lists of nearly the same length; what is left over goes to the first ones. */
export function equalAssignList<T>(list: readonly T[], n: number): T[][] {
  const each = Math.floor(list.length / n)
  return Array.from({ length: n }, (_, k) => {
    const own = list.slice(each * k, each * (k + 1))
    const extra = each * n + k
    if (extra < list.length) own.push(list[extra]!)
    return own
  })
}

/** Index of an element that compares as 0 in a sorted list, else −1. */
export function binarySearch<T, U>(list: readonly T[], target: U, compare: (element: T, target: U) => number): number {
  let low = 0
  let high = list.length - 1
  while (low <= high) {
    const middle = (low + high) >> 1
    const order = compare(list[middle]!, target)
    if (order === 0) return middle
    if (order < 0) low = middle + 1
    else high = middle - 1
  }
  return -1
}

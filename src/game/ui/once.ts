/** Calls back at most once, whatever ends first. */
export function once<A extends unknown[]>(fn?: ((...given: A) => void) | null): (...given: A) => void {
  let waiting = fn
  return (...given) => {
    const call = waiting
    waiting = null
    call?.(...given)
  }
}

import { availableParallelism, loadavg } from 'node:os'

/** Our own browser takes up to half of a small machine. */
const isBusy = () => loadavg()[0]! > availableParallelism() / 2

/** Says when other work makes all figures worse than they are. */
export function tellBusy(when: string): void {
  if (!isBusy()) return
  const load = loadavg()[0]!.toFixed(0)
  console.log(`\nOTHER WORK BLURS THE FIGURES: ${when} the load is ${load} on ${availableParallelism()} cores.`)
  console.log('They are too high, some of them many times; run this again when the machine is quiet.')
}

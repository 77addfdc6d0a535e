import { cpus } from 'node:os'

const ENOUGH = 0.1 // of all cores

/** Milliseconds that all cores have worked, and rested. */
function times(): { busy: number; idle: number } {
  const sum = { busy: 0, idle: 0 }
  for (const { times } of cpus()) {
    sum.busy += times.user + times.nice + times.sys + times.irq
    sum.idle += times.idle
  }
  return sum
}

/** Says when other work makes all figures worse than they are. Nothing of ours may run meanwhile. */
export async function tellBusy(when: string): Promise<void> {
  const before = times()
  await new Promise(next => setTimeout(next, 1000))
  const { busy, idle } = times()
  const share = (busy - before.busy) / (busy - before.busy + idle - before.idle)
  if (share < ENOUGH) return
  console.log(`\nOTHER WORK BLURS THE FIGURES: ${when} it takes ${(100 * share).toFixed(0)} % of the machine.`)
  console.log('They are too high, some of them many times; run this again when the machine is quiet.')
}

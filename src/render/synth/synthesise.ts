import type { Sound, Tune } from '../../sounds/sound'
import { isTune } from './score'

/** Draws sounds up beside the page, so that no frame waits for them; one list of samples for each channel. */
export async function synthesise(row: Sound | Tune, rate: number): Promise<Float32Array[]> {
  if (!isTune(row)) return ask((forSounds ??= open()), row, rate)
  // a tune takes so long that taps would be late behind it
  const own = open()
  return ask(own, row, rate).finally(() => own.terminate())
}

let forSounds: Worker | null = null

const open = () => new Worker(new URL('./worker.ts', import.meta.url), { type: 'module' })

function ask(worker: Worker, row: Sound | Tune, rate: number): Promise<Float32Array[]> {
  return new Promise((resolve, reject) => {
    const { port1, port2 } = new MessageChannel()
    const settled = new AbortController()
    port1.onmessage = ({ data }) => {
      resolve(data)
      port1.close()
      settled.abort()
    }
    const fail = ({ message }: ErrorEvent) => {
      reject(new Error(message || 'the synthesiser does not start'))
      port1.close()
      worker.terminate()
      if (worker === forSounds) forSounds = null // the next sound tries anew
    }
    worker.addEventListener('error', fail, { once: true, signal: settled.signal })
    worker.postMessage([row, rate], [port2])
  })
}

import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { MazeDetail } from '#shared/commands/maze'

const TRIES = 5
const PAUSE = 2 // s

/** An answer was lost, so its command may have been carried out: the maze as the service has it, once the line is back. */
export async function readDetail(): Promise<MazeDetail | null> {
  for (let tries = 0; tries < TRIES; tries++) {
    const detail = await gb.Protocol.mazeGetDetail()
    if (detail) return detail
    await kv.util.delay(PAUSE)
  }
  return null
}

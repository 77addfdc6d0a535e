import { readFileSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

/** Another service is at work in the folder. */
export class FolderInUse extends Error {
  readonly code = 'ELOCKED'
}

/** Keeps other services out of the folder until the returned function is called. */
export function lock(folder: string): () => void {
  const file = join(folder, 'lock')
  const own = JSON.stringify({ pid: process.pid, begun: beginOf(process.pid) })
  for (let tries = 0; ; tries++) {
    try {
      writeFileSync(file, own, { flag: 'wx' })
      return () => rmSync(file, { force: true })
    } catch (error) {
      if ((error as NodeJS.ErrnoException).code !== 'EEXIST') throw error
      if (tries > 2 || isHeld(file)) throw new FolderInUse(`Another game service is using the players in ${folder}.`)
      rmSync(file, { force: true }) // its process was killed
    }
  }
}

function isHeld(file: string): boolean {
  try {
    const { pid, begun } = JSON.parse(readFileSync(file, 'utf8'))
    return isAlive(pid) && beginOf(pid) === begun
  } catch {
    return false // cut off by a crash, or just released
  }
}

function isAlive(pid: number): boolean {
  try {
    return process.kill(pid, 0)
  } catch (error) {
    return (error as NodeJS.ErrnoException).code === 'EPERM' // somebody else's
  }
}

/** Numbers of processes are used again; where the system tells when each began, that tells them apart. */
function beginOf(pid: number): string {
  try {
    return readFileSync(`/proc/${pid}/stat`, 'utf8').split(') ').at(-1)!.split(' ')[19]!
  } catch {
    return ''
  }
}

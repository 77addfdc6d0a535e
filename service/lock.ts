import { linkSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

/** Another service is at work in the folder. */
class FolderInUse extends Error {
  readonly code = 'ELOCKED'
}

/**
 * Keeps other services out of the folder until the returned function is called. The lock with the highest number counts,
 * and is never taken away, but followed by the next one: only one service can make that, however many start at once.
 */
export function lock(folder: string): () => void {
  const own = join(folder, `lock-${process.pid}`)
  const fileOf = (number: number) => join(folder, `lock.${number}`)
  const numbers = () => readdirSync(folder).flatMap(name => Number(/^lock\.(\d+)$/.exec(name)?.[1] ?? []))
  writeFileSync(own, JSON.stringify({ pid: process.pid, begun: beginOf(process.pid) }))
  try {
    for (;;) {
      const last = Math.max(0, ...numbers())
      if (isHeld(fileOf(last))) throw new FolderInUse(`Another game service is using the players in ${folder}.`)
      const file = fileOf(last + 1)
      if (!isLinked(own, file)) continue // another one was quicker
      const others = numbers().filter(number => number !== last + 1)
      const isOutdated = others.some(number => number > last) // its number had been used and removed meanwhile
      for (const each of isOutdated ? [file] : others.map(fileOf)) rmSync(each, { force: true })
      if (!isOutdated) return () => writeFileSync(file, '')
    }
  } finally {
    rmSync(own)
  }
}

/** Unlike a file that is written, a link is there at once with all that it says. */
function isLinked(from: string, to: string): boolean {
  try {
    linkSync(from, to)
    return true
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code !== 'EEXIST') throw error
    return false
  }
}

function isHeld(file: string): boolean {
  try {
    const { pid, begun } = JSON.parse(readFileSync(file, 'utf8'))
    return isAlive(pid) && beginOf(pid) === begun
  } catch {
    return false // there is none, or it was released
  }
}

function isAlive(pid: number): boolean {
  try {
    return process.kill(pid, 0)
  } catch (error) {
    return (error as NodeJS.ErrnoException).code === 'EPERM' // somebody else's
  }
}

/**
 * Numbers of processes are used again; where the system tells when each began, that tells them apart. One that was killed
 * stays in the list until its parent has looked.
 */
function beginOf(pid: number): string {
  try {
    const fields = readFileSync(`/proc/${pid}/stat`, 'utf8').split(') ').at(-1)!.split(' ')
    return fields[0] === 'Z' ? 'ended' : fields[19]!
  } catch {
    return ''
  }
}

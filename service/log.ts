import { appendFileSync, mkdirSync, renameSync, statSync } from 'node:fs'
import { dirname } from 'node:path'

/** What happened, and what clients report. Nothing that opens an account or names a person gets in. */
export interface Log {
  note(what: string, record?: unknown): void
  error(what: string, ...more: unknown[]): void
}

const SECRET = /^(token|pw|password|uuid|id|device.*|account.*|cache_accounts|name|nick|id_number|head)$/i
const LONGEST = 4000 // characters of a record
const HIDDEN = /[0-9a-f]{32,}/gi // tokens, passwords and device ids, wherever they stand
const MOST = 5 << 20 // bytes; with the file before it that makes 10 MB

/** Text on one line, without secrets and not endless. */
export function written(value: unknown): string {
  const seen = value instanceof Error ? (value.stack ?? value.message) : value
  const text = JSON.stringify(seen, (key, each) => (SECRET.test(key) ? undefined : each)) ?? ''
  return text.replace(HIDDEN, '…').slice(0, LONGEST)
}

export function logFile(path: string): Log {
  mkdirSync(dirname(path), { recursive: true })
  const line = (kind: string, ...parts: unknown[]) => {
    try {
      if ((statSync(path, { throwIfNoEntry: false })?.size ?? 0) > MOST) renameSync(path, `${path}.old`)
      appendFileSync(path, `${[new Date().toISOString(), kind, ...parts.map(written)].join(' ')}\n`)
    } catch (error) {
      console.error(`the log can't be written: ${error}`)
    }
  }
  return {
    note: (what, record) => line(what, record),
    error: (what, ...more) => {
      line('error', what, ...more)
      console.error(what, ...more.map(written))
    },
  }
}

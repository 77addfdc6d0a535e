import { clock, host } from '#engine'
import { kv } from '#framework/kv'
import { isAtHome } from '../atHome'
import { ensureGetUUID, getPlayerId } from './device'

export interface ErrorReport {
  msg: string
  id: string // of the device
  playerID: string
  version: string
  channel: string
  subChannel: string
  platform: string
  lan: string
  fighting: boolean // anywhere but at home
  view: string
  dialog: string
  lastProto: string // the last commands
  time: number // server's ms
}

const MOST = 1000
const EVERY = 0.2 // seconds
const REST = 5000 // ms after a report that didn't arrive: its failure is an error too

/** By message: one that waits already is not written again. */
const waiting = new Map<string, ErrorReport>()
let restUntil = 0

/** Errors of a browser have no members of their own: they would be written as {}. */
const readable = (_key: string, value: unknown) => (value instanceof Error ? (value.stack ?? String(value)) : value)

/** Queues a report. Never fails itself. */
export function enqueueReportLog(value: unknown): void {
  try {
    const msg = typeof value === 'string' ? value : JSON.stringify(value, readable)
    if (waiting.has(msg)) return
    // a phone has no other place to read it
    if (import.meta.env.MODE !== 'production') kv.event.emit('__kv-console', msg.replaceAll('\\n', '\n'))
    const { version, channel, subChannel, platform } = kv.config
    const report: ErrorReport = {
      msg,
      id: ensureGetUUID(),
      playerID: getPlayerId(),
      version,
      channel,
      subChannel,
      platform,
      lan: kv.localization.getLanguageCode(),
      fighting: !isAtHome(),
      view: kv.ui.view.children.at(-1)?.name ?? '',
      dialog: kv.ui.popup.children.at(-1)?.name ?? '',
      lastProto: kv.network.getRecentLogStr(),
      time: kv.main.getServerTimeMs(),
    }
    if (waiting.size >= MOST) waiting.delete(waiting.keys().next().value!)
    waiting.set(msg, report)
  } catch {
    // there is nobody left to tell
  }
}

/** Starts sending, the oldest report first. */
export function initate(): void {
  kv.main.schedule(() => void sendOne().catch(error => kv.error('report log error:', error)), EVERY)
}

async function sendOne(): Promise<void> {
  const [oldest] = waiting
  if (!oldest || clock.now() < restUntil) return
  waiting.delete(oldest[0])
  if (!(await kv.network.requestProto('/stat_log', oldest[1]))) restUntil = clock.now() + REST
}

/** From now on every error that nobody caught is one report. */
export function watchErrors(): void {
  host.onError((error, promise) => {
    host.log('error', error)
    const { message = String(error), stack } = (error ?? {}) as Partial<Error>
    enqueueReportLog({ msg: promise ? `${message} - ${stack}` : message })
  })
  const mini = kv.util.getMiniEnv()
  mini?.onError?.((error: unknown) => enqueueReportLog(error))
  mini?.onUnhandledRejection?.(({ reason, promise }: Record<string, unknown>) =>
    enqueueReportLog(`${reason}${promise}`),
  )
}

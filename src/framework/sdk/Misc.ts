import { host } from '#engine'
import { kv } from '#framework/kv'
import { hooks } from '../hooks'
import { callAndroid, isAndroid } from './bridge'

const ANDROID_CLASS = 'com/hxkavrel/kvsdk/KvSDKWrapper'
const TAKES_TEXT = '(Ljava/lang/String;)V'
const PRESS_AGAIN_WITHIN = 3 // seconds

/** Device id, log lines, the back key, and the way out. */
export class Misc {
  private listensToBackKey = false
  private _toExitGame = false // pressed once a moment ago

  /** May run several times; the key is listened to once. */
  init(): void {
    this.listensToBackKey = isAndroid()
  }

  getIdentifier(): string {
    return kv.util.isNative() ? callAndroid(ANDROID_CLASS, 'getIdentifier', '()Ljava/lang/String;', '') : ''
  }

  setDebug(on: boolean): void {
    if (kv.util.isNative()) callAndroid(ANDROID_CLASS, 'setDebug', '(Z)V', undefined, on)
  }

  logInfo(...values: unknown[]): void {
    if (!logNative('kvLog', values)) host.log('info', ...values)
  }

  logDebug(...values: unknown[]): void {
    if (!logNative('kvLog', values)) host.log('warn', ...values)
  }

  logError(...values: unknown[]): void {
    if (!logNative('kvLogError', values)) host.log('error', ...values)
  }

  exitGame(): void {
    if (isAndroid()) callAndroid(ANDROID_CLASS, 'exit', '()V', undefined)
    else host.quit()
  }

  /** The native app calls it. The second press within a moment asks the player whether to leave. */
  onBackKey(): void {
    if (!this.listensToBackKey || !kv.main) return
    if (this._toExitGame) {
      hooks.askToLeave(() => this.exitGame())
      return
    }
    this._toExitGame = true
    kv.main.scheduleOnce(() => {
      this._toExitGame = false
    }, PRESS_AGAIN_WITHIN)
  }
}

/** False off a native runtime. A line that can't be written as JSON is dropped. */
function logNative(method: string, values: unknown[]): boolean {
  if (!kv.util.isNative()) return false
  try {
    callAndroid(ANDROID_CLASS, method, TAKES_TEXT, undefined, JSON.stringify(values))
  } catch {
    // nowhere to report it to
  }
  return true
}

import { host } from '#engine'
import { kv } from '#framework/kv'
import { Platform } from '../config/Types'

export const isAndroid = () => kv.config.platform === Platform.Android

/** A static method of the Android app, by class, name and signature. Elsewhere it is skipped and `otherwise` holds. */
export function callAndroid<T>(cls: string, method: string, signature: string, otherwise: T, ...args: unknown[]): T {
  return isAndroid() ? ((host.native(cls, method, signature, ...args) as T) ?? otherwise) : otherwise
}

/** The one request of its kind that waits for an answer from outside. A newer one takes its place for good. */
export class Pending<T> {
  private complete: ((answer: T) => void) | null = null

  wait(begin: () => void): Promise<T> {
    return new Promise(resolve => {
      this.complete = resolve
      begin()
    })
  }

  /** False when nobody waits. */
  answer(answer: T): boolean {
    const { complete } = this
    this.complete = null
    complete?.(answer)
    return !!complete
  }
}

import { failed } from '#engine'
import { kv } from '#framework/kv'

export type Callback = (payload?: any) => void

export interface Handler {
  readonly callback: Callback
  readonly target: object | null
  readonly once: boolean
}

const NONE: readonly Handler[] = []
const dummyTarget = { name: 'DummyEventTarget' }

/**
 * The bus on which screens, fights and services announce and hear named events. Each change makes a new list, so that
 * an event under way goes on with the handlers that it began with. One that throws stops neither the others nor the
 * emitter.
 */
export class Event {
  readonly CHANGE_LANGUAGE = '__chg_lang'
  readonly LOCALE_TEXT_CHANGE = '__lct_chg'
  readonly FIT_VIEW = '__fit_view'
  readonly PERFORMANCE_CHANGED = '__kv_perf_chgd'
  readonly BEFORE_UI_SHOW = '__before_ui_show'
  readonly AFTER_UI_HIDE = '__after_ui_hide'
  readonly AD_READY_CHANGE = '__ad_ready_change'

  private readonly allHandlers = new Map<string, readonly Handler[]>()
  private idsOf = new WeakMap<object, Set<string>>() // every id that a target was ever registered under

  /** A second registration of the same callback and target changes nothing. */
  on(id: string, callback: Callback, target?: object | null, once = false): void {
    if (!callback) {
      kv.error('bad callback at kv.event.on:', id)
      return
    }
    if (this.findHandler(id, callback, target)) return
    this.allHandlers.set(id, [...this.getHandlers(id), { callback, target: target ?? null, once }])
    if (!target) return
    const ids = this.idsOf.get(target)
    if (ids) ids.add(id)
    else this.idsOf.set(target, new Set([id]))
  }

  once(id: string, callback: Callback, target?: object | null): void {
    this.on(id, callback, target, true)
  }

  /** Removes the newest handler with that callback; without a target, whosever it is. */
  off(id: string, callback: Callback, target?: object | null): void {
    if (!callback) {
      kv.error('bad callback at kv.event.off:', id)
      return
    }
    const newest = this.getHandlers(id).findLast(h => h.callback === callback && (!target || h.target === target))
    this.keep(id, h => h !== newest)
  }

  targetOff(target: object): void {
    for (const id of this.idsOf.get(target) ?? []) this.offIdOnTarget(id, target)
    this.idsOf.delete(target)
  }

  offIdOnTarget(id: string, target: object): void {
    this.keep(id, h => h.target !== target)
  }

  remove(id: string): void {
    this.allHandlers.delete(id)
  }

  removeAll(): void {
    this.allHandlers.clear()
    this.idsOf = new WeakMap()
  }

  emit(id: string, payload?: unknown): void {
    if (!id) throw new Error(`emit empty id:${payload}`)
    const handlers = this.getHandlers(id)
    for (let i = 0; i < handlers.length; i++) {
      const handler = handlers[i]!
      try {
        handler.callback.call(handler.target ?? dummyTarget, payload)
      } catch (error) {
        failed(error)
      }
      if (handler.once) this.keep(id, h => h !== handler)
    }
  }

  /** From now on this is the id's only handler. */
  excludeOn(id: string, callback: Callback, target?: object | null): void {
    this.remove(id)
    this.on(id, callback, target)
  }

  excludeOnce(id: string, callback: Callback, target?: object | null): void {
    this.remove(id)
    this.once(id, callback, target)
  }

  getAllHandlers(): ReadonlyMap<string, readonly Handler[]> {
    return this.allHandlers
  }

  getHandlers(id: string): readonly Handler[] {
    return this.allHandlers.get(id) ?? NONE
  }

  findHandler(id: string, callback: Callback, target?: object | null): Handler | null {
    const wanted = target ?? null
    return this.getHandlers(id).find(h => h.callback === callback && h.target === wanted) ?? null
  }

  private keep(id: string, stays: (handler: Handler) => boolean): void {
    const handlers = this.getHandlers(id).filter(stays)
    if (handlers.length) this.allHandlers.set(id, handlers)
    else this.allHandlers.delete(id)
  }
}

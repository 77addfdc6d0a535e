import { failed } from '#engine'
import { kv } from '#framework/kv'
import type { ShowingRecord } from '../ui/Showing'

/** What each event carries; one that isn't here carries nothing. The game tells its own beside their names. */
export interface Carried {
  __before_ui_show: ShowingRecord
  __after_ui_hide: ShowingRecord
  '__kv-console': string // what the testers' console shows
}
/** A name that is made up at runtime may carry anything. */
export type Payload<Id extends string> = string extends Id ? any : Id extends keyof Carried ? Carried[Id] : void
export type Callback<Id extends string = string> = (payload: Payload<Id>) => void

interface Handler {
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
  on<Id extends string>(id: Id, callback: Callback<Id>, target?: object | null, once = false): void {
    if (!callback) {
      kv.error('bad callback at kv.event.on:', id)
      return
    }
    if (this.findHandler(id, callback, target)) return
    const handler: Handler = { callback: callback as Callback, target: target ?? null, once }
    this.allHandlers.set(id, [...this.getHandlers(id), handler])
    if (!target) return
    const ids = this.idsOf.get(target)
    if (ids) ids.add(id)
    else this.idsOf.set(target, new Set([id]))
  }

  once<Id extends string>(id: Id, callback: Callback<Id>, target?: object | null): void {
    this.on(id, callback, target, true)
  }

  /** Removes the newest handler with that callback; without a target, whosever it is. */
  off<Id extends string>(id: Id, callback: Callback<Id>, target?: object | null): void {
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

  emit<Id extends string>(id: Id, ...payload: Payload<Id> extends void ? [] : [Payload<Id>]): void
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
  excludeOn<Id extends string>(id: Id, callback: Callback<Id>, target?: object | null): void {
    this.remove(id)
    this.on(id, callback, target)
  }

  excludeOnce<Id extends string>(id: Id, callback: Callback<Id>, target?: object | null): void {
    this.remove(id)
    this.once(id, callback, target)
  }

  getAllHandlers(): ReadonlyMap<string, readonly Handler[]> {
    return this.allHandlers
  }

  getHandlers(id: string): readonly Handler[] {
    return this.allHandlers.get(id) ?? NONE
  }

  findHandler<Id extends string>(id: Id, callback: Callback<Id>, target?: object | null): Handler | null {
    const wanted = target ?? null
    return this.getHandlers(id).find(h => h.callback === callback && h.target === wanted) ?? null
  }

  private keep(id: string, stays: (handler: Handler) => boolean): void {
    const handlers = this.getHandlers(id).filter(stays)
    if (handlers.length) this.allHandlers.set(id, handlers)
    else this.allHandlers.delete(id)
  }
}

import { notYet } from '../notYet'

export type Callback = (payload?: any) => void

export interface Handler {
  callback: Callback
  target: object | null
  once: boolean
}

/** The bus on which screens, fights and services announce and hear named events. */
export class Event {
  readonly CHANGE_LANGUAGE = '__chg_lang'
  readonly LOCALE_TEXT_CHANGE = '__lct_chg'
  readonly FIT_VIEW = '__fit_view'
  readonly PERFORMANCE_CHANGED = '__kv_perf_chgd'
  readonly BEFORE_UI_SHOW = '__before_ui_show'
  readonly AFTER_UI_HIDE = '__after_ui_hide'
  readonly AD_READY_CHANGE = '__ad_ready_change'

  on(_id: string, _callback: Callback, _target?: object | null, _once?: boolean): void {
    notYet()
  }
  once(_id: string, _callback: Callback, _target?: object | null): void {
    notYet()
  }
  off(_id: string, _callback: Callback, _target?: object | null): void {
    notYet()
  }
  targetOff(_target: object): void {
    notYet()
  }
  offIdOnTarget(_id: string, _target: object): void {
    notYet()
  }
  remove(_id: string): void {
    notYet()
  }
  removeAll(): void {
    notYet()
  }
  emit(_id: string, _payload?: unknown): void {
    notYet()
  }
  excludeOn(_id: string, _callback: Callback, _target?: object | null): void {
    notYet()
  }
  excludeOnce(_id: string, _callback: Callback, _target?: object | null): void {
    notYet()
  }
  getAllHandlers(): ReadonlyMap<string, readonly Handler[]> {
    return notYet()
  }
  getHandlers(_id: string): readonly Handler[] {
    return notYet()
  }
  findHandler(_id: string, _callback: Callback, _target?: object | null): Handler | null {
    return notYet()
  }
}

import type { Main } from '#app/Main'
import { assets, Component, clock, screen } from '#engine'
import { kv } from '#framework/kv'
import { FitType, Kind, Platform } from './config/Types'
import { openTableFile, type TableBlob } from './core/tableFile'

const SLEEP = 5000 // milliseconds by which the clocks differ only after a sleep

/** The component that lives as long as the game: timers, the server's clock, log lines and the table file. */
export class MainBase extends Component {
  static override single = true

  fitType = FitType.AUTO_FIXED
  startTime = 0 // wall clock, milliseconds
  _touched = false // the player has touched the screen: browsers play no sound before

  private _serverTime = 0 // milliseconds, at the moment `_syncTime`
  private _syncTime = -1 // of the steady clock
  private _syncWall = 0 // of the wall clock

  /** Before anything else of the scene is switched on. */
  override onLoad(): void {
    kv.main = this as unknown as Main // the game adds to it
  }

  override start(): void {
    void this.initialize()
  }

  /** The game's own start awaits this first. */
  async initialize(): Promise<void> {
    this.updateFitType()
    screen.onResize(() => this.updateFitType())
  }

  /** By default the design's width stays in view on tall screens, its height on wide ones. */
  updateFitType(): void {
    const { design, hostW, hostH } = screen
    const taller = hostH / hostW > design.h / design.w
    const fits = {
      [FitType.AUTO_FIXED]: taller ? 'width' : 'height',
      [FitType.FIXED_WIDTH]: 'width',
      [FitType.FIXED_HEIGHT]: 'height',
      [FitType.NO_BORDER]: 'cover',
      [FitType.SHOW_ALL]: 'all',
      [FitType.EXACT_FIT]: 'all',
    } as const
    screen.fit = fits[this.fitType] ?? 'all'
  }

  // Timers of this component never throw at whoever sets them.

  override schedule(fn: () => void, every: number, times?: number, delay?: number): void {
    this.guard('schedule error:', [fn, every], () => super.schedule(fn, every, times, delay))
  }

  override scheduleOnce(fn: () => void, seconds: number): void {
    this.guard('scheduleOnce error:', [fn, seconds], () => super.scheduleOnce(fn, seconds))
  }

  override unschedule(fn?: () => void): void {
    this.guard('unschedule error:', [fn], () => super.unschedule(fn))
  }

  private guard(text: string, values: unknown[], act: () => void): void {
    try {
      act()
    } catch {
      this.logError(text, ...values)
    }
  }

  syncServerTime(ms: number): void {
    this._serverTime = ms
    this._syncTime = clock.now()
    this._syncWall = clock.wall()
  }

  /** Goes on while the page is hidden. Before the first log-in it is the local clock. */
  getServerTimeMs(): number {
    if (this._syncTime < 0) this.syncServerTime(clock.now())
    const steady = clock.now() - this._syncTime
    const wall = clock.wall() - this._syncWall
    // in most browsers the steady clock stands still while the device sleeps
    return Math.round(this._serverTime + (wall - steady > SLEEP ? wall : steady))
  }

  getServerTimeS(): number {
    return Math.floor(this.getServerTimeMs() / 1000)
  }

  getClientTime(): number {
    return clock.wall()
  }

  isProduction(): boolean {
    return kv.config.kind === Kind.Production
  }

  logInfo(message: unknown, ...more: unknown[]): void {
    if (!this.isProduction()) kv.sdk.misc.logInfo(message, ...more)
  }

  logDebug(message: unknown, ...more: unknown[]): void {
    if (!this.isProduction()) kv.sdk.misc.logDebug(message, ...more)
  }

  logError(message: unknown, ...more: unknown[]): void {
    kv.sdk.misc.logError(message, ...more)
    this.reportLog([message, ...more])
  }

  /** The game queues the lines for the service. */
  reportLog(_values: unknown[]): void {}

  /**
   * Fills the tables from the packaged file when it is the announced one, else from the address: from what the browser
   * kept of it, or fresh. Rejects when there is no sound file, and then changes no table.
   */
  async loadTable(hash: string, url: string): Promise<void> {
    kv.table.setAllTables((await this.chooseTable(hash, url)).tables)
    kv.localization.refreshAll() // texts that were asked for too early
  }

  private async chooseTable(hash: string, url: string): Promise<TableBlob> {
    if (this.hasLocalTable()) {
      const local = await this.loadLocalTable()
      if (this.isForceLocalTable()) {
        this.logInfo('强制使用本地数据库', hash, url)
        return local
      }
      if (local.hash === hash) {
        this.logInfo('使用本地数据库')
        return local
      }
    }
    const kept = await this.loadRemoteTable(url)
    if (kept?.hash === hash) {
      this.logInfo('使用缓存数据库')
      return kept
    }
    assets.free('bytes', url)
    const fresh = await this.loadRemoteTable(url)
    if (!fresh) throw new Error('no sound table file')
    this.logInfo('使用远程数据库', hash, fresh.hash, url)
    return fresh
  }

  private async loadLocalTable(): Promise<TableBlob> {
    const bytes = await kv.res.aLoad(kv.config.tablePath, 'bytes')
    if (!bytes) throw new Error('no packaged table file')
    return this.decodeTable(bytes)
  }

  /** Null for a file that can't be read: what the browser kept may be damaged. Rejects when there is no file. */
  private async loadRemoteTable(url: string): Promise<TableBlob | null> {
    const bytes = await new Promise<Uint8Array>((resolve, reject) => {
      assets.load('bytes', url, (asset, error) => {
        if (asset) return resolve(asset)
        this.logError('下载表资源失败', error)
        reject(error)
      })
    })
    try {
      return this.decodeTable(bytes)
    } catch {
      return null
    }
  }

  decodeTable(bytes: Uint8Array): TableBlob {
    return openTableFile(bytes)
  }

  hasLocalTable(): boolean {
    return this.isForceLocalTable() || (!kv.util.isMiniGame() && kv.config.platform !== Platform.Web)
  }

  isForceLocalTable(): boolean {
    return kv.util.isPreview() && kv.res.exists(kv.config.tablePath, 'bytes')
  }
}

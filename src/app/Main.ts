// The first component of all: it brings the player from the opened page to the game, then drives the game every frame.
import '#framework/Kavrel'
import { clock, host, make, register, scene, script } from '#engine'
import { Performance } from '#framework/config/Types'
import { kv } from '#framework/kv'
import { MainBase } from '#framework/MainBase'
import { SaveKey } from '#game/constants/storage'
import { gb } from '#game/gb'
import { LoadingPanel } from './LoadingPanel'
import { type PopupInfo, PopupWindow } from './PopupWindow'
import { boost } from './startup/boost'
import { tryAutoConfig } from './startup/ConfigHelper'
import { offerUpdates } from './startup/hostUpdate'
import { loadScript } from './startup/loadScript'
import { configure, initLanguage } from './startup/settings'
import { enqueueReportLog, FunnelStep, initate, statFunnel, watchErrors } from './telemetry/Stat'

enum Load {
  Idle,
  Running,
  Done,
}
const USUAL = 12 // seconds that a start takes
const REST = 5 // times as long as the page itself took: on a slow line the bar would stand at its end most of the time
const ALMOST = 0.999 // until the game has really started

export class Main extends MainBase {
  static override order = -1234

  _loadedScript = false
  _loadState = Load.Idle
  _loadTime = 0 // seconds
  _totalLoadTime = USUAL
  private usual = USUAL
  _popupInfo: PopupInfo | null = null

  override async initialize(): Promise<void> {
    this.usual = Math.max(USUAL, (REST * clock.now()) / 1000)
    await super.initialize()
    offerUpdates()
    this.startTime = this.getClientTime()
    configure()
    if (kv.util.isNative()) await this.loadNativeChannel()
    tryAutoConfig()
    initLanguage()
    initate()
    watchErrors()
    if (import.meta.env.MODE !== 'production') void this.addForTesters('Test/KvConsole')
    this.watchForTouch()
    kv.experiment.getWxExperiments()
    this.showLoadingPanel()
    await this.dealAccount()

    this.setLoadingBegin()
    for (const bundle of ['bd_huanggai', 'bd_xushu', kv.config.initBundle]) kv.res.loadBundle(bundle, () => {})
    await Promise.all([this.loadScript(), this.boost()])
    if (this._popupInfo) return
    void statFunnel(FunnelStep.LOAD_SCRIPT, FunnelStep.BOOST)
    void statFunnel(FunnelStep.CLEAN_CACHE, FunnelStep.LOAD_SCRIPT)

    gb.EventHub.instance.onBorn()
    gb.StartGame.instance.initiate()
    this.initCustom()
    kv.config.performance = kv.storage.get(SaveKey.PERFORMANCE) ?? Performance.High
    void gb.StartGame.instance.begin()
    host.onHide(() => kv.log('游戏进入后台'))
    host.onShow(() => kv.log('重新返回游戏'))
  }

  private async loadNativeChannel(): Promise<void> {
    const channel = await kv.res.aLoad('channel', 'text')
    if (channel) kv.config.channel = channel
    else kv.error('LoadNativeChannel failed')
  }

  private showLoadingPanel(): void {
    const panel = scene.find('Canvas/Loading/LoadingPanel')!.need(LoadingPanel)
    panel.node.active = true
    kv.custom.loadingPanel = panel
    panel.isFirst = true
    void panel.show({ showCopyright: true, playMusic: true })
  }

  /** Players of the mobile app log in, and testers. In a browser the device is the account: nothing is asked. */
  private async dealAccount(): Promise<void> {
    if (import.meta.env.MODE === 'production') return
    if (!kv.util.isMobileApp() && !kv.util.isPreview()) return
    const { AccountUI } = await script(() => import('./account/AccountUI'))
    await new Promise<void>(resolve => {
      AccountUI.instance.setOnFinish(resolve)
      void AccountUI.instance.doChooseLogin()
    })
  }

  private initCustom(): void {
    if (import.meta.env.MODE !== 'production') void this.addForTesters('Test/Debug')
  }
  /** On top of everything but notes to the player. The build for players has no such prefabs. */
  private async addForTesters(path: string): Promise<void> {
    if (this.isProduction()) return
    const prefab = await kv.res.aLoad(path, 'prefab')
    if (!prefab) return
    const node = make(prefab)
    node.parent = scene.find('Canvas')
    node.index = kv.ui.alert.index
  }

  /** Browsers let nothing sound before the first touch. The music that plays by then is heard from there on. */
  private watchForTouch(): void {
    const onAnyTouched = () => {
      this._touched = true
      kv.audio.playHeldBack()
    }
    this.listen(scene.find('Canvas')!, 'touchstart', onAnyTouched, true)
  }

  private async loadScript(): Promise<void> {
    await loadScript()
    this._loadedScript = true
  }

  async boost(): Promise<void> {
    this.doPopupWindow(await boost())
  }

  /** What the service wants to be read first. The player goes on from there, or not at all. */
  doPopupWindow(popup?: PopupInfo | null): void {
    if (!popup) return
    this._popupInfo = popup
    this._loadState = Load.Idle
    void this.insist(popup)
  }

  /** The player is in: what a refused log-in had to say counts no more. */
  closePopupWindow(): void {
    this._popupInfo = null
    kv.ui.kill(kv.ui.alert, PopupWindow)
  }

  /** The popup is the only way on, so it must come up whatever fails to load; of several the newest. */
  private async insist(popup: PopupInfo): Promise<void> {
    while (popup === this._popupInfo && !(await kv.ui.show(kv.ui.alert, 'Account/PopupWindow', PopupWindow, popup)))
      await kv.util.delay(2)
    if (!this._popupInfo) this.closePopupWindow() // it came too late
  }

  // ── the loading bar: nobody knows how long it takes, so it runs fast at first and ever slower ──

  setLoadingBegin(): void {
    this._loadState = Load.Running
    this._loadTime = 0
    this._totalLoadTime = this.usual
  }

  setLoadingDone(): void {
    this._loadState = Load.Done
  }

  /** Something else filled the screen for so many seconds. */
  resetLoading(elapsed: number): void {
    kv.custom.loadingPanel.resetProgress()
    this._loadTime = 0
    this._totalLoadTime = Math.max(this.usual - elapsed, 1)
  }

  getLoadingProgress(): number {
    if (this._loadState !== Load.Running) return this._loadState === Load.Done ? 1 : 0
    const left = 1 - Math.min(this._loadTime / this._totalLoadTime, 1)
    return Math.min(1 - left ** 4, ALMOST)
  }

  override reportLog(values: unknown[]): void {
    enqueueReportLog(values)
  }

  override update(dt: number): void {
    if (this._loadState === Load.Running) {
      this._loadTime += dt
      kv.custom.loadingPanel.setProgress(this.getLoadingProgress())
    }
    if (!this._loadedScript) return
    gb.Fight.inst.update(dt)
    gb.Crons.Instance.onUpdate()
  }
}
register({ Main })

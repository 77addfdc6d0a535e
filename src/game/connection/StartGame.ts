import { FunnelStep, statFunnel } from '#app/telemetry/Stat'
import { clock } from '#engine'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { single } from '#game/singles'
import { beginPlaying } from './beginPlaying'
import { StartContext, StartStep } from './StartContext'
import { initNet, initNewbie, initRes } from './startSteps'

const PAUSE = 0.5 // seconds between two attempts at anything
const BEAT = 4 // seconds
const DRIFT = 3000 // ms; the service's answer counts whole seconds
const TELL = { after: 1, every: 5 } // seconds; a line that stands still takes long to fail

/** Brings the player from the loading screen into the game, and keeps him connected. */
export class StartGame {
  static get instance(): StartGame {
    return single(StartGame)
  }

  logined = false // the game has started, and no newer attempt has begun
  private context = new StartContext()
  private returning: StartContext | null = null // a lost player of that start is on his way back
  private lastTried = Number.NEGATIVE_INFINITY // ms

  constructor() {
    this.heartbeat()
  }

  initiate(): void {
    gb.LaunchHelper.init()
  }

  // ── the start ──

  /** One attempt. */
  async begin(): Promise<void> {
    this.logined = false
    delete kv.custom.asking // what the last log-in had under way comes to nothing
    const context = new StartContext()
    this.context = context
    void statFunnel(FunnelStep.BEGIN_LOADING, FunnelStep.CLEAN_CACHE)
    void initRes(context)
    void initNet(context, () => this.context === context)
    void initNewbie(context)
    void this.waitForResult(context)
    kv.sdk.initNative()
    await kv.util.delay(2)
  }

  reBegin(): void {
    kv.main.setLoadingBegin()
    void this.begin()
  }

  private async waitForResult(context: StartContext): Promise<void> {
    const isWanted = () => context === this.context && !gb.memory.beenDinghao
    await context.ended
    if (!isWanted()) return
    if (!context.hasError()) {
      this.logined = true
      if (await beginPlaying(isWanted)) return
      if (isWanted()) kv.custom.loadingPanel.showAlert(kv.localization.getText('_retrying'))
    } else {
      kv.error('start game failed', context.errorId, context.errorData)
      this.tellFailure(context)
      if (context.stopped) return
    }
    await kv.util.delay(PAUSE)
    if (isWanted()) this.reBegin()
  }

  private tellFailure({ errorId, errorData, stopped, popup }: StartContext): void {
    const panel = kv.custom.loadingPanel
    panel.showAlert(errorId === StartStep.LOGIN ? errorData! : kv.localization.getText('_retrying'))
    // whoever may not try again by himself needs a button
    if (stopped && !popup) panel.showStartButton()
  }

  async stopLoading(): Promise<void> {
    const panel = kv.custom.loadingPanel
    panel.isFirst = false
    await panel.finish()
    // a newcomer is in his first fight by now, which has music of its own
    if (!kv.custom.showingComic && !gb.NewbieHelper.newbieFight()) void gb.AudioHelper.playMusic('main_bgm')
  }

  // ── the connection ──

  private heartbeat(): void {
    kv.main.scheduleOnce(() => this.heartbeat(), BEAT)
    if (this.logined && !kv.network.isWsConnecting()) void this.beat()
  }

  private async beat(): Promise<void> {
    const reply = await gb.Protocol.heartbeat()
    if (!reply) await this.reconnect()
    else if (reply.data?.time) setClock(reply.data.time)
  }

  /** Whoever failed to open a channel tries again after his own pause. */
  onNetClose(wasOpen: boolean): void {
    kv.debug('on net close')
    if (wasOpen) void this.reconnect()
  }

  /** Opens the channel again and resumes the player, until it works. Before the log-in the start does that itself. */
  async reconnect(): Promise<void> {
    const { context } = this
    if (gb.memory.beenDinghao) {
      if (kv.util.isPreview()) kv.debug('已经被顶号')
      return
    }
    if (this.returning === context || context.pending.includes(StartStep.LOGIN)) return
    this.returning = context
    kv.main.unschedule(this.tellLoss)
    kv.main.schedule(this.tellLoss, TELL.every, undefined, TELL.after)
    const isLost = () =>
      context === this.context && !gb.memory.beenDinghao && !kv.network.isWsConnecting() && !kv.network.isWsConnected()
    while (isLost()) {
      // at once after a long time, else with a pause: a service may take calls only to drop them
      const pause = PAUSE - (clock.now() - this.lastTried) / 1000
      if (pause > 0) await kv.util.delay(pause)
      if (!isLost()) break
      const reply = await this.resume()
      this.lastTried = clock.now()
      if (context !== this.context) return
      if (reply?.code === 0) gb.memory.refresh(reply.data?.info)
      else if (reply) return gb.Push.startAnew()
    }
    if (this.returning === context) this.returning = null
  }

  /**
   * It lasts from one log-in to the next, whatever the line does: meanwhile a call without an answer may be sent again.
   * Null towards a service that would carry it out twice, and when the account plays elsewhere.
   */
  get session(): StartContext | null {
    return this.context.remembers && !gb.memory.beenDinghao ? this.context : null
  }

  /** The service knows who speaks: an open channel alone is not enough. */
  get isOnline(): boolean {
    return kv.network.isWsConnected() && this.returning !== this.context
  }

  /** Something that the player did waits for its answer, or for a line. */
  get isAwaited(): boolean {
    return !!this.session?.waiting.size
  }
  /** It does, and the line is there: what comes of it is seen in a moment. */
  get isAnswering(): boolean {
    return this.isAwaited && kv.network.isWsConnected()
  }

  /** What the service answers to a player who was here before. */
  private async resume() {
    const { env, playerId, token } = gb.memory
    const onClose = (wasOpen: boolean) => this.onNetClose(wasOpen)
    if (!(await kv.network.wsInit(env!.server_url, onClose, gb.Push.dispatch))) return null
    const reply = await gb.Protocol.reconnect(playerId, kv.network.getSeqNumber(), token || undefined)
    if (!reply) kv.network.wsClear() // an open channel without a player would be of no use
    return reply
  }

  private readonly tellLoss = (): void => {
    if (this.returning === this.context && !gb.memory.beenDinghao)
      void gb.UIHelper.showToast(kv.localization.getText('_retrying'))
    else kv.main.unschedule(this.tellLoss)
  }
}

/** A device whose clock is set anew looks as if it had slept. */
function setClock(time: number): void {
  if (Math.abs(time - kv.main.getServerTimeMs()) > DRIFT) kv.main.syncServerTime(time)
}

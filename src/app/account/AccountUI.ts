import { host } from '#engine'
import { Account, Channel } from '#framework/config/Types'
import type { Payload } from '#framework/core/Event'
import { kv } from '#framework/kv'
import { ensureGetUUID } from '../telemetry/device'
import { AccountLogic, Code, EventID, NO_ANSWER, ShimingCode } from './AccountLogic'
import type { ChooseLogin } from './ChooseLogin'
import { type DocumentName, fileOf } from './documents'

declare module '#framework/kv' {
  interface Custom {
    accountUI?: AccountUI
  }
}

/** Where the game has accounts of its own. */
const OWN: string[] = [Channel.Kavrel, Channel.TapTap, Channel.KuaiBao]
const MOST = 3 // seconds for which a request may hold back touches
const PAUSE = 2 // seconds until a screen that didn't load is tried again

/** The player's way in, before the game loads: a log-in, both agreements, an account, and his real name. */
export class AccountUI {
  private onFinish = () => {}

  static get instance(): AccountUI {
    kv.custom.accountUI ??= new AccountUI()
    return kv.custom.accountUI
  }

  /** Called once, when he may play. */
  setOnFinish(onFinish: () => void): void {
    this.onFinish = onFinish
  }

  async doChooseLogin(): Promise<void> {
    const { channel } = kv.config
    const isAsked = kv.util.isPreview() || (kv.util.isMobileApp() && OWN.includes(channel))
    if (!isAsked || (await this.dorvexLogin())) this.onFinish()
  }

  /** False when the flow has begun anew: the newer run goes on from there. */
  async dorvexLogin(): Promise<boolean> {
    const { authed, loginWay, loginData } = AccountLogic.instance.getCache()
    if (authed) {
      kv.sdk.initNative()
      return (await this.doShiming(this.generateIdentifier(loginWay, loginData))) === ShimingCode.OK
    }
    const ready = next(EventID.LOGIN_READY)
    void this.open('ChooseLogin')
    await ready
    return true
  }

  /** A tap on a way to log in. */
  async doLogin(screen: ChooseLogin, way: string): Promise<void> {
    if (!screen.toggle.on) {
      if (await this.askAgree()) screen.agree() // he taps once more
      return
    }
    const logic = AccountLogic.instance
    if (logic.getCache().loginWay !== way) logic.setCache({})
    let { loginWay, loginData } = logic.getCache()
    screen.runtimeHide()
    if (!loginWay || !loginData) {
      const { code, msg, data } = await blocking(logic.getLoginResult(way))
      if (code !== Code.OK) return this.refuse(screen, msg)
      loginWay = way
      loginData = data
      logic.setCache({ loginWay, loginData })
    }
    const reply = await blocking(logic.queryAccount(way, loginData))
    if (reply?.code !== 0) return this.refuse(screen, reply?.msg)
    await screen.hide()
    if ((await this.doShiming(this.generateIdentifier(way, loginData))) !== ShimingCode.OK) return
    logic.setCache({ loginWay, loginData, authed: true })
    kv.event.emit(EventID.LOGIN_READY, loginData)
  }
  private refuse(screen: ChooseLogin, msg?: string): void {
    void this.showTips(msg || NO_ANSWER)
    screen.runtimeShow()
  }

  /** By our own form or by the store's check. Whatever is no yes begins the flow anew. */
  async doShiming(identifier: string): Promise<ShimingCode> {
    const hasForm = kv.util.isPreview() || kv.config.channel === Channel.Kavrel
    const code = hasForm ? await this.askForName() : await kv.sdk.antiAddiction.antiAddiction(identifier)
    // a store that refuses at once is asked once a frame at most
    if (code !== ShimingCode.OK) kv.main.scheduleOnce(() => void this.doChooseLogin(), 0)
    return code
  }
  private async askForName(): Promise<ShimingCode> {
    void this.open('RealNameAuth')
    for (;;) {
      const code = await next(EventID.REAL_NAME_AUTH)
      if (code !== ShimingCode.FAIL) return code
    }
  }

  askAgree(): Promise<boolean> {
    void this.open('Agreements')
    return next(EventID.AGREE)
  }
  showUserAggrement(): void {
    openDocument('user')
  }
  showPrivacyAggrement(): void {
    openDocument('privacy')
  }
  /** Links name them by number. */
  onLink(link: string): void {
    AccountLogic.instance.playTap()
    if (link === '1') this.showUserAggrement()
    if (link === '2') this.showPrivacyAggrement()
  }

  async showTips(message: string, seconds = 2): Promise<void> {
    await kv.ui.show(kv.ui.loading, 'Account/AccountTips', 'AccountTips', message, seconds)
  }

  /** Under which name the store knows the player. */
  generateIdentifier(way: string | undefined, data: unknown): string {
    if (way === Account.Uuid) return `${way}_${ensureGetUUID()}`
    if (way === Account.Wechat || way === Account.QQ) return `${way}_${(data as { unionid?: string })?.unionid}`
    return `Unknown_${ensureGetUUID()}`
  }

  /** There is no way around these screens, so they must come up. */
  private async open(name: string): Promise<void> {
    while (!(await kv.ui.show(kv.ui.loading, `Account/${name}`, name))) await kv.util.delay(PAUSE)
  }
}

const openDocument = (name: DocumentName) => host.open(`${kv.util.getWindow().location?.origin}/${fileOf(name)}`)

/** The next event of that kind. Who waited for it before is never told. */
const next = <Id extends string>(id: Id) => new Promise<Payload<Id>>(resolve => kv.event.excludeOnce(id, resolve))

async function blocking<T>(request: Promise<T>): Promise<T> {
  kv.ui.setGlobalBlock(MOST)
  try {
    return await request
  } finally {
    kv.ui.setGlobalBlock(0)
  }
}

/*
 * Turns the native app's log-in and share callbacks into promises. `login` and `share` start a
 * native call and wait; the app later calls `onLogin` or `onShare`, which answers the matching
 * `Pending`.
 */
import { kv } from '#framework/kv'
import { Account } from '../config/Types'
import { callAndroid, Pending } from './bridge'

export enum LoginCode {
  OK = 0,
  Cancel = 1,
  Fail = 2,
}

export enum ShareCode {
  NoCallback = 0, // begun, outcome unknown
  OK = 1,
  Fail = 2,
}

export interface LoginResult {
  code: LoginCode
  error: string
  platform: string
  data: any
}

interface ShareRequest {
  title?: string
  text?: string
  imageUrl?: string
  url?: string
  miniProgramId?: string
  query?: string
  [more: string]: unknown
}

const ANDROID_CLASS = 'com/hxkavrel/kvmob/KvMobWrapper'
const LOGINS: Record<string, string> = { [Account.Wechat]: 'wechatLogin', [Account.QQ]: 'qqLogin' }

/** Log-in and share of the native app, which answers through `onLogin` and `onShare`. */
export class User {
  private readonly loginCallback = new Pending<LoginResult>()
  private readonly shareCallback = new Pending<ShareCode>()

  init(): void {
    callAndroid(ANDROID_CLASS, 'init', '()V', undefined)
  }

  async login(account: string): Promise<LoginResult> {
    const method = LOGINS[account]
    // Answered here, because no native method would run and so no callback would ever settle the
    // wait.
    if (!method) {
      return { code: LoginCode.Fail, error: `invalid account type ${account}`, platform: '', data: {} }
    }
    return this.loginCallback.wait(() => callAndroid(ANDROID_CLASS, method, '()V', undefined))
  }

  onLogin(payload: { code: LoginCode; error: string; platform: string; channelData?: string }): void {
    const { code, error, platform, channelData } = payload
    // `channelData` is JSON text; when it is absent or empty, `data` becomes an empty object
    // instead of a parse error.
    this.loginCallback.answer({ code, error, platform, data: channelData ? JSON.parse(channelData) : {} })
  }

  /** Changes the request: the query gets its question mark, the mini-program id its default. */
  share(request: ShareRequest): Promise<ShareCode> {
    // The query 'a=1' becomes '?a=1' in the caller's own object, so build a fresh request for each
    // share. An id already given is kept, even an empty one.
    request.query = request.query ? `?${request.query}` : ''
    request.miniProgramId ??= String(kv.config.custom['miniProgramId'] ?? '')
    const text = JSON.stringify(request)
    return this.shareCallback.wait(() => callAndroid(ANDROID_CLASS, 'share', '(Ljava/lang/String;)V', undefined, text))
  }

  onShare(code: ShareCode): void {
    this.shareCallback.answer(code)
  }
}

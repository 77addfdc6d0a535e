import { Account } from '#framework/config/Types'
import { kv } from '#framework/kv'
import { LoginCode } from '#framework/sdk/User'
import type { ServerReply } from '#shared/commands'
import { describeClient, ensureGetUUID } from '../telemetry/device'
import { type AccountCache, keepAccount, readAccount } from './cache'

declare module '#framework/kv' {
  interface Custom {
    accountLogic?: AccountLogic
  }
}

export enum Code {
  CANCEL = -1,
  OK = 0,
  UNKNOWN_ERROR = 1,
}

/** How the real-name step ended. */
export enum ShimingCode {
  OK = 0,
  FAIL = 1, // the form stays open
  BACK = 2,
}

export const EventID = {
  AGREE: '_ac_agree',
  REAL_NAME_AUTH: '_ac_smrz',
  LOGIN_READY: '_ac_login_ready',
} as const

declare module '#framework/core/Event' {
  interface Carried {
    [EventID.AGREE]: boolean
    [EventID.REAL_NAME_AUTH]: ShimingCode
    [EventID.LOGIN_READY]: unknown // the log-in data
  }
}

export interface LoginResult {
  code: Code
  msg: string
  data: unknown
}

export const NO_ANSWER = '数据异常，请重试'

/** What the account screens know, and what they ask of phone and service. */
export class AccountLogic {
  private cache: AccountCache | null = null
  private hasAgreed = false

  static get instance(): AccountLogic {
    kv.custom.accountLogic ??= new AccountLogic()
    return kv.custom.accountLogic
  }

  playTap(): void {
    void kv.audio.playEffect('Audio/UI/menu_click_08')
  }

  getCache(): AccountCache {
    this.cache ??= readAccount()
    return this.cache
  }
  setCache(cache: AccountCache): void {
    this.cache = cache
    keepAccount(cache)
  }

  getAgree(): boolean {
    return this.hasAgreed
  }
  setAgree(agreed: boolean): void {
    this.hasAgreed = agreed
  }

  /** Whether the service takes this account. Null without an answer. */
  queryAccount(way: string, data: unknown): Promise<ServerReply | null> {
    return kv.network.requestProto('/query_account', {
      ...describeClient(),
      kind: kv.config.kind,
      language: kv.localization.getLanguageCode(),
      device: kv.sdk.getDeviceInfo(),
      uuid: ensureGetUUID(),
      account_type: way,
      account_data: data,
    })
  }

  async getLoginResult(way: string): Promise<LoginResult> {
    if (kv.util.isPreview() || way === Account.Uuid)
      return { code: Code.OK, msg: '', data: { open_id: ensureGetUUID(), union_id: '' } }
    const { code, error, data } = await kv.sdk.user.login(way)
    if (code === LoginCode.Cancel) return { code: Code.CANCEL, msg: 'User cancel', data }
    return { code: code === LoginCode.OK ? Code.OK : Code.UNKNOWN_ERROR, msg: error, data }
  }

  /** The service decides; the client keeps nothing of what was typed. */
  async getShimingResult(idNumber: string, name: string): Promise<{ ok: boolean; msg: string }> {
    const reply: ServerReply | null = await kv.network.requestProto('/smrz', { id_number: idNumber, name })
    return reply ? { ok: reply.code === 0, msg: reply.msg } : { ok: false, msg: NO_ANSWER }
  }
}

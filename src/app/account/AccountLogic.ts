import { kv } from '#framework/kv'

/** How the player of the mobile app chose to log in. */
export interface AccountCache {
  loginWay?: string
  loginData?: unknown
  authed?: boolean
}

const ACCOUNT = '_account' // storage key

export class AccountLogic {
  static readonly instance = new AccountLogic()

  getCache(): AccountCache {
    return kv.storage.get<AccountCache>(ACCOUNT) ?? {}
  }
}

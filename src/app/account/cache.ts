import { kv } from '#framework/kv'

/** How the player of the mobile app chose to log in. */
export interface AccountCache {
  loginWay?: string
  loginData?: unknown
  authed?: boolean // he has passed the real-name step once
}

const ACCOUNT = '_account' // storage key

export const readAccount = (): AccountCache => kv.storage.get<AccountCache>(ACCOUNT) ?? {}
export const keepAccount = (account: AccountCache): void => kv.storage.set(ACCOUNT, account)

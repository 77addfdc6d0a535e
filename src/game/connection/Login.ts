// The log-in request, by channel and account.
import { readAccount } from '#app/account/cache'
import { describeClient, ensureGetUUID } from '#app/telemetry/device'
import { Account, Channel } from '#framework/config/Types'
import { kv } from '#framework/kv'
import { SaveKey } from '#game/constants'
import { gb } from '#game/gb'
import type { Answer, ServerReply } from '#shared/commands'

export enum Code {
  CANCEL = -1,
  OK = 0,
  UNKNOWN_ERROR = 1,
}

/** The whole reply, or null without one. */
export async function run(): Promise<ServerReply<Answer<'login'>> | null> {
  const reply = await gb.Protocol.login({
    ...describeClient(),
    kind: kv.config.kind,
    language: kv.localization.getLanguageCode(),
    device: kv.sdk.getDeviceInfo(),
    uuid: ensureGetUUID(),
    cache_accounts: kv.storage.get(SaveKey.ACCOUNTS) ?? [],
    channel_data: gb.memory.channelData,
    ...(await chooseAccount()),
  })
  if (reply?.code === 0) kv.storage.set(SaveKey.ACCOUNTS, reply.data!.info.cache_accounts)
  return reply
}

interface Way {
  account_type: string
  account_data: unknown
  channel_data?: unknown
}

async function chooseAccount(): Promise<Way> {
  const byDevice = { account_type: Account.Uuid, account_data: {} }
  if (kv.util.isPreview()) return byDevice
  if (kv.config.channel === Channel.WechatMini) return { account_type: Account.Wechat, account_data: {} }
  const host = kv.util.getMiniEnv()
  if (kv.config.channel === Channel.C4399 && host) return loginToGameBox(host)
  if (!kv.util.isMobileApp()) return byDevice
  const { loginWay, loginData } = readAccount()
  if (!loginWay || loginWay === Account.Uuid) return byDevice
  return { account_type: loginWay, account_data: loginData, channel_data: loginData }
}

/** The game box knows who plays. */
function loginToGameBox(host: any): Promise<Way> {
  return new Promise(resolve => {
    const answer = (login_code: number, account: object) =>
      resolve({ account_type: Account.A4399, account_data: { ...account, preview: host.preview, login_code } })
    host.login({ success: (account: object) => answer(0, account), fail: () => answer(1, {}) })
  })
}

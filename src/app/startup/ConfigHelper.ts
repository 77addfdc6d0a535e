// Where the game runs, and for whom.
import { host } from '#engine'
import { Channel, Kind, Platform, SUB_CHANNEL_KAVREL } from '#framework/config/Types'
import { kv } from '#framework/kv'

const SUB_CHANNEL = '__sub_channel' // storage key

/** A parameter of what the host launched the game with: an object, or a text as in an address. */
export function getQueryParameter(query: string | Record<string, string> | null | undefined, key: string): string {
  if (typeof query === 'string') return kv.util.getQueryParameter(query, key) ?? ''
  return query?.[key] ?? ''
}

export const createQueryString = (values: Record<string, unknown>): string => kv.util.createQueryString(values)

/** The developer tool of a mini-game host. */
export const isDevTool = (): boolean => kv.util.getSystemInfoSync()['platform'] === 'devtools'

/** Prices are shown in the second of the two currencies. */
export const getCurrency = () => 1

export function tryAutoConfig(): void {
  if (kv.util.isPreview()) {
    Object.assign(kv.config, {
      channel: Channel.KvTest,
      subChannel: SUB_CHANNEL_KAVREL,
      platform: Platform.Web,
      kind: Kind.Test,
    })
    return
  }
  kv.config.platform = findPlatform()
  if (!kv.util.isMiniGame()) return
  kv.config.channel = miniChannels[host.browser] ?? kv.config.channel
  const launched = getQueryParameter(kv.util.getMiniEnv()?.getLaunchOptionsSync?.()?.query, 'sub_channel')
  const first = kv.storage.get<string>(SUB_CHANNEL)
  if (!first && launched) kv.storage.set(SUB_CHANNEL, launched)
  kv.config.subChannel = first || launched || kv.config.subChannel
}

/** Mini-game hosts by the engine's name for them. */
const miniChannels: Record<string, string> = {
  wechat: Channel.WechatMini,
  qq: Channel.QQMini,
  '4399': Channel.C4399,
  baidu: Channel.BaiduMini,
  bytedance: Channel.ByteDanceMini,
  vivo: Channel.VivoMini,
  oppo: Channel.OppoMini,
  xiaomi: Channel.XiaomiMini,
}

const systems: Record<string, Platform> = {
  android: Platform.Android,
  ios: Platform.IOS,
  windows: Platform.Windows,
  osx: Platform.OSX,
  mac: Platform.OSX,
}

function findPlatform(): Platform {
  if (isDevTool()) return Platform.DevTool
  if (host.kind === 'web') return Platform.Web
  return systems[host.os.toLowerCase()] ?? Platform.Unknown
}

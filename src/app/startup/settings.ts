import { Channel, Kind } from '#framework/config/Types'
import { kv } from '#framework/kv'

/** Where the game service is; '' is the address that served the page. */
const SERVER = ''

/** Texts for the time before the tables are there. */
export const texts = {
  _common_error: { cn: '游戏发生了一些错误', en: 'Game Error' },
  _loading_tips: {
    cn: '首次进入游戏可能需要较长时间加载，请耐心等待',
    en: 'First load may slow,need some patience',
  },
  loading_start: { cn: '开始守关', en: 'Start' },
  dinghao_desc: { cn: '你的账号刚刚在别处登录', en: 'Your account is used elsewhere' },
  _retrying: { cn: '连接不上，正在重试……', en: 'No connection, trying again…' },
}

export function configure(): void {
  Object.assign(kv.config, {
    version: '1.2.2',
    name: 'tovr',
    channel: Channel.KvTest,
    kind: Kind.Production,
    baseUrl: `${SERVER || kv.util.getWindow().location?.origin}/tovr`,
  })
}

export function initLanguage(): void {
  kv.config.languages = [kv.localization.LanguageCode.Chinese]
  kv.localization.setStaticTexts(texts)
}

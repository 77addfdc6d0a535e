import type { AdUnit } from '#shared/commands/videos'

export enum AdPlatform {
  Preview = 'preview',
  Tradplus = 'tradplus',
  WechatMini = 'wx_mini',
  QQMini = 'qq_mini',
  BaiduMini = 'baidu_mini',
  ByteDanceMini = 'tt_mini',
  A4399H5 = '4399_h5',
  A4399Mini = '4399_mini',
}

export enum AdPlayCode {
  OK = 0,
  NotEnd = 1,
  AlreadyPlay = 2,
  PlatformError = 3,
  NoAd = 4,
}

export interface AdConfig {
  video: AdUnit[] // only the first one is used
  duration: number // seconds after a load before the next one
}

export interface AdPlayResult {
  code: AdPlayCode
  unit: AdUnit | null
  res?: any // the host's close or error object
  data?: Record<string, unknown> // what a native play earned
}

// The framework's enums, reached as `kv.Types`.

export enum Channel {
  KvTest = 'kvtest',
  Kavrel = 'kavrel',
  WechatMini = 'wx_mini',
  QQMini = 'qq_mini',
  ByteDanceMini = 'zjtd_mini',
  BaiduMini = 'baidu_mini',
  OppoMini = 'oppo_mini',
  VivoMini = 'vivo_mini',
  XiaomiMini = 'xiaomi_mini',
  HuaweiAbroad = 'huawei_abroad',
  GooglePlay = 'googleplay',
  AppStore = 'appstore',
  TapTap = 'taptap',
  /**
   * An enum member can't have a numeric name, hence the letter; the value is what counts.
   */
  C4399 = '4399',
  KuaiBao = 'kuaibao',
}

export const SUB_CHANNEL_KAVREL = 'kavrel'

export enum Platform {
  /**
   * Configuration starts with this value.
   */
  Unknown = 'unknown',
  Android = 'android',
  IOS = 'ios',
  /**
   * Audio holds sounds back until the first touch on this platform alone, previews excepted.
   */
  Web = 'web',
  DevTool = 'devtool',
  Windows = 'windows',
  OSX = 'osx',
}

export enum Kind {
  Test = 1,
  Production = 2,
}

export enum Account {
  Guest = 'guest',
  Kavrel = 'kavrel',
  Uuid = 'uuid',
  Wechat = 'wx',
  QQ = 'qq',
  ByteDance = 'zjtd',
  Baidu = 'baidu',
  Oppo = 'oppo',
  Vivo = 'vivo',
  Xiaomi = 'xiaomi',
  Huawei = 'huawei',
  GooglePlay = 'googleplay',
  GameCenter = 'gamecenter',
  Facebook = 'facebook',
  A4399 = '4399',
}

export enum Performance {
  Low = 1,
  Medium = 2,
  High = 3,
}

export enum PayWay {
  KavrelTest = 'kv_test',
  WxMidashi = 'wx_mds',
  QqMidashi = 'qq_mds',
  WX = 'wxzf',
  ZFB = 'zfbzf',
  Huawei = 'huawei',
  Bytedance = 'zjtd',
  GooglePlayIAB = 'gp_iab',
  AppleIAP = 'apple_iap',
}

/** Names of fields that the framework writes on objects of others. Both mute fields are storage keys as well. */
export enum KvField {
  /**
   * Audio stores 1 for muted and 0 for not, and reads anything falsy as not muted. With another
   * string here, a choice already stored would no longer be found.
   */
  KV_EFFECT_MUTE = '__kvEffectMute',
  KV_MUSIC_MUTE = '__kvMusicMute',
  /**
   * KvAudioSource declares this field; Audio counts equal sounds by it, so it holds the path as
   * asked for.
   */
  KV_AUDIO_PATH = '__kvAudioPath',
  KV_AUDIO_DYING = '__kvAudioDying',
  KV_SEQ = '__kvSeq',
  KV_CARRY = '__kvCarry',
}

export enum FitType {
  AUTO_FIXED = 1,
  SHOW_ALL = 2,
  NO_BORDER = 3,
  FIXED_WIDTH = 4,
  FIXED_HEIGHT = 5,
  EXACT_FIT = 6,
}

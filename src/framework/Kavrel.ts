// Builds the framework. Importing it fills `kv`, so it comes before anything that runs.
import { host } from '#engine'
import { kv } from '#framework/kv'
import { Base64 } from '#shared/codec/Base64'
import { Lz4 } from '#shared/codec/Lz4'
import { Utf8 } from '#shared/codec/Utf8'
import { Pool } from './assets/Pool'
import { Resources } from './assets/Resources'
import { Audio } from './audio/Audio'
import { Encrypt } from './codec/Encrypt'
import { MathParser } from './codec/MathParser'
import { Configuration } from './config/Configuration'
import { Experiment } from './config/Experiment'
import * as Types from './config/Types'
import { Event } from './core/Event'
import { Storage } from './core/Storage'
import { Table } from './core/Table'
import { Utility } from './core/Utility'
import { Localization } from './i18n/Localization'
import { Network } from './net/Network'
import { SDKManager } from './sdk/SDKManager'
import { Noder } from './ui/Noder'
import { UI } from './ui/UI'

export { AssetContainer } from './display/AssetContainer'
export { FollowPosition } from './display/FollowPosition'
export { MultiStateNode } from './display/MultiStateNode'
export { LocalizeLabel } from './i18n/LocalizeLabel'
export { LocalizeRichText } from './i18n/LocalizeRichText'
export { LocalizeSprite } from './i18n/LocalizeSprite'
export { LanguageCode, LanguageEnum } from './i18n/languages'
export { DelegateEvent } from './input/DelegateEvent'
export { KvLayout } from './layout/KvLayout'
export { Layouter } from './lists/Layouter'
export { VirtualList } from './lists/VirtualList'
export { MainBase } from './MainBase'
export { KvWebSocket } from './net/KvWebSocket'
export { UIBase } from './ui/UIBase'
export {
  Audio,
  Configuration,
  Encrypt,
  Event,
  Localization,
  Lz4,
  MathParser,
  Network,
  Noder,
  Pool,
  Resources,
  SDKManager,
  Storage,
  Table,
  Types,
  UI,
  Utf8,
  Utility,
}

/** Every service as new, as if the page had just been opened. */
export function fillKv(): void {
  Object.assign(kv, {
    main: undefined,
    Types,
    MathPaser: MathParser,
    config: new Configuration(),
    encypt: new Encrypt(),
    event: new Event(),
    localization: new Localization(),
    res: new Resources(),
    storage: new Storage(),
    table: new Table(),
    network: new Network(),
    pool: new Pool(),
    ui: new UI(),
    util: Utility,
    lz4: Lz4,
    utf8: Utf8,
    base64: Base64,
    sdk: new SDKManager(),
    noder: Noder,
    audio: new Audio(),
    experiment: new Experiment(),
    custom: {} as typeof kv.custom, // each is there once it has published itself
    dbg: {},
    // until the main component stands, lines go straight to the console
    log: (message, ...more) => (kv.main ? kv.main.logInfo(message, ...more) : host.log('info', message, ...more)),
    debug: (message, ...more) => (kv.main ? kv.main.logDebug(message, ...more) : host.log('warn', message, ...more)),
    warn: (message, ...more) => (kv.main ? kv.main.logDebug(message, ...more) : host.log('warn', message, ...more)),
    error: (message, ...more) => (kv.main ? kv.main.logError(message, ...more) : host.log('error', message, ...more)),
  } satisfies Omit<typeof kv, 'main'> & { main: undefined })
}

Object.assign(globalThis, { kv }) // the native app calls back by name
fillKv()

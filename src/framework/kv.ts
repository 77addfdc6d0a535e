// The framework as everyone sees it: a bare object, filled once by `Kavrel`.
import type { Main } from '#app/Main'
import type { Base64 } from '#shared/codec/Base64'
import type { Lz4 } from '#shared/codec/Lz4'
import type { Utf8 } from '#shared/codec/Utf8'
import type { Pool } from './assets/Pool'
import type { Resources } from './assets/Resources'
import type { Audio } from './audio/Audio'
import type { Encrypt } from './codec/Encrypt'
import type { MathParser } from './codec/MathParser'
import type { Configuration } from './config/Configuration'
import type { Experiment } from './config/Experiment'
import type * as Types from './config/Types'
import type { Event } from './core/Event'
import type { Storage } from './core/Storage'
import type { Table } from './core/Table'
import type { Utility } from './core/Utility'
import type { Localization } from './i18n/Localization'
import type { Network } from './net/Network'
import type { SDKManager } from './sdk/SDKManager'
import type { Noder } from './ui/Noder'
import type { UI } from './ui/UI'

interface Kv {
  Types: typeof Types
  MathPaser: typeof MathParser // spelt so everywhere
  main: Main // there once the main component has started
  config: Configuration
  encypt: Encrypt // spelt so everywhere
  event: Event
  localization: Localization
  res: Resources
  storage: Storage
  table: Table
  network: Network
  pool: Pool
  ui: UI
  util: Utility
  lz4: typeof Lz4
  utf8: typeof Utf8
  base64: typeof Base64
  sdk: SDKManager
  noder: typeof Noder
  audio: Audio
  experiment: Experiment
  /** Screens and services publish themselves here; who does adds the name to this interface beside the class. */
  custom: Custom
  dbg: Record<string, unknown>
  log(message: unknown, ...more: unknown[]): void
  debug(message: unknown, ...more: unknown[]): void
  warn(message: unknown, ...more: unknown[]): void
  error(message: unknown, ...more: unknown[]): void
}

// biome-ignore lint/suspicious/noEmptyInterface: filled by `declare module` where each screen is written
export interface Custom {}

export const kv = {} as Kv

import { payloadKey } from '#shared/fight'
import { Channel, Kind, Performance, Platform, SUB_CHANNEL_KAVREL } from './Types'

/** What the start-up settles once and everyone reads. Times are in milliseconds. */
export class Configuration {
  tablePath = 'table'
  i18nTableName = 'client_i18n'
  initBundle = 'init'
  name = 'kv' // of the one item in local storage
  version = '1.0.0'
  channel: string = Channel.KvTest
  subChannel: string = SUB_CHANNEL_KAVREL
  platform: string = Platform.Unknown
  requestTimeout = 15000
  connectTimeout = 15000
  wsTimeout = 5000
  baseUrl = ''
  certPath = 'cacert'
  certExt = '.pem'
  kind: Kind = Kind.Test
  custom: Record<string, unknown> = {}
  performance: Performance = Performance.High
  languages: string[] = ['cn']
  payloadKey = payloadKey // the service must hold the same
}

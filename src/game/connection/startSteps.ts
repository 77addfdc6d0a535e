// What an attempt to start the game does side by side. Each step marks its end or its failure.

import { describeClient, PLAYER_ID } from '#app/telemetry/device'
import { FunnelStep, statFunnel } from '#app/telemetry/Stat'
import { Kind } from '#framework/config/Types'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { Answer } from '#shared/commands'
import { type EnvInfo, type StartContext, StartStep } from './StartContext'

export async function initRes(context: StartContext): Promise<void> {
  // what a lost connection is told with can't be loaded then
  for (const view of ['Toast', 'Dialog']) kv.res.preload(`Home/Popup/${view}`)
  await kv.res.aLoadBundle(kv.config.initBundle)
  context.setFinish(StartStep.INIT_RES)
  void statFunnel(FunnelStep.INIT_RES)
}

const PATIENCE = 20 // seconds for what the game can start without

/** The guide's overlay must come without delay later on. */
export async function initNewbie(context: StartContext): Promise<void> {
  await Promise.race([kv.res.aLoad('Home/Popup/Newbie', 'prefab'), kv.util.delay(PATIENCE)])
  context.setFinish(StartStep.NEWBIE)
}

/** Asks where the channel and the tables are; `isCurrent` tells whether the attempt still counts. */
export async function initNet(context: StartContext, isCurrent: () => boolean): Promise<void> {
  const reply = await kv.network.requestProto('/get_env', {
    ...describeClient(),
    language: kv.localization.getLanguageCode(),
    device: kv.sdk.getDeviceInfo(),
  })
  if (reply?.code !== 0 || !reply.data) return context.setError(StartStep.GET_ENV)
  const env = reply.data
  context.carry.env = env
  gb.memory.env = env
  context.setFinish(StartStep.GET_ENV)
  void statFunnel(FunnelStep.GET_ENV)
  if (!isCurrent() || context.hasError()) return
  void connect(context, env)
  void updateTable(context, env)
}

async function connect(context: StartContext, env: EnvInfo): Promise<void> {
  const game = gb.StartGame.instance
  const connected = await kv.network.wsInit(env.server_url, open => game.onNetClose(open), gb.Push.dispatch)
  if (!connected) return context.setError(StartStep.CONNECT)
  context.setFinish(StartStep.CONNECT)
  void statFunnel(FunnelStep.CONNECT_WS)
  try {
    await login(context)
  } catch (error) {
    kv.error('bad log-in answer', error)
    context.setError(StartStep.LOGIN, kv.localization.getText('_common_error')) // else the attempt never ends
  }
}

async function updateTable(context: StartContext, env: EnvInfo): Promise<void> {
  try {
    await kv.main.loadTable(env.table_hash, env.table_url)
  } catch {
    return context.setError(StartStep.UPDATE_TABLE)
  }
  gb.memory.canUseDialog = true
  kv.table.createUniqIndex(kv.config.i18nTableName, 'id')
  const { common, fight_config, audio, relic, model, hero, pet, pet_skill, entity_skill } = gb.Database
  kv.table.createUniqIndex(common.name, 'key')
  for (const { name } of [fight_config, audio, relic, model, hero, pet, pet_skill, entity_skill])
    kv.table.createUniqIndex(name, 'id')
  context.setFinish(StartStep.UPDATE_TABLE)
  void statFunnel(FunnelStep.INIT_TABLE)
}

async function login(context: StartContext): Promise<void> {
  const reply = await gb.Login.run()
  if (!reply) return context.setError(StartStep.LOGIN, kv.localization.getText('_common_error'))
  if (reply.code !== 0) {
    const { popup, stop } = reply.data ?? {}
    context.stopped = !!stop
    context.popup = !!popup
    if (popup) kv.main.doPopupWindow(popup)
    return context.setError(StartStep.LOGIN, reply.msg || kv.localization.getText('_common_error'))
  }
  kv.main.closePopupWindow()
  context.remembers = !!reply.data!.remembers
  await takeOver(reply.data!)
  context.setFinish(StartStep.LOGIN)
  void statFunnel(FunnelStep.LOGIN)
}

/** From here on the client plays for this player. */
async function takeOver({ pw, time, token, info, ad, audio, kind }: Answer<'login'>): Promise<void> {
  kv.encypt.setPassword(pw)
  kv.main.syncServerTime(time)
  await kv.sdk.ad.initiate(ad)
  gb.memory.token = token
  gb.memory.backInfo = null // the fight may have been gone on with elsewhere
  if (info.player_id !== gb.memory.playerId) gb.memory.selectedChapter = -1
  gb.memory.refresh(info)
  kv.storage.set(PLAYER_ID, gb.memory.playerId)
  kv.sdk.setUserId(gb.memory.playerId)
  if (audio) {
    kv.audio.setEffectOn(audio.effect_on)
    kv.audio.setMusicOn(audio.music_on)
  }
  if (kind !== undefined) kv.config.kind = kind
  kv.sdk.misc.setDebug(kv.config.kind !== Kind.Production)
}

import { clock } from '#engine'
import type { FightLogic } from '#fight/setup/FightLogic'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { Answer } from '#shared/commands'
import type { SavedFight } from '#shared/fight'
import { FightType } from '../enums'
import type { Fight } from '../Fight'

// What differs between the kinds of fight, from the first note of music to the way home. One row each.

export interface FightFlow {
  speedsUp?: boolean // the player's chosen speed counts
  music?: string
  /** Else the heroes walk in, and the first level follows. */
  onBegin?(fight: Fight): void
  /** How it is settled with the service; without, the rules just end. */
  settlement?: Settlement<any, any>
  goHome?(fight: Fight): Promise<void>
}

export interface Settlement<Record, Reply extends { info: object }> {
  failure: string // for the log, when there is no answer
  /** Taken while the rules still know everything. */
  record(rules: FightLogic): Record
  send(record: Record, win: boolean, fight: Fight): Promise<Reply | null>
  /** Null when there is no result to be seen. */
  show(reply: Reply, killedByDragon: boolean, fight: Fight): Promise<unknown>
}

/** The home screen, once it is up. */
const home = () => (kv.custom as { home?: { backToHome(): Promise<void> } }).home

const PATIENCE = 20 // seconds for a lost connection to come back; a hidden page counts none

/** What was won must not be lost with the connection. The service answers a second time as it did the first. */
async function surely<T>(send: () => Promise<T | null>): Promise<T | null> {
  for (const end = clock.time + PATIENCE; ; await kv.util.delay(0.5)) {
    const wasConnected = kv.network.isWsConnected()
    const reply = await send()
    const isRefused = wasConnected && kv.network.isWsConnected()
    if (reply || isRefused || gb.memory.beenDinghao || clock.time > end) return reply
  }
}

const chapter: Settlement<SavedFight, Answer<'fight_stage_end'>> = {
  failure: '战役结算失败',
  record: rules => ({ ...rules.saveCurrentConfig(true), payload: rules.generatePayload(true) }),
  send: (record, win) => surely(() => gb.Protocol.stageEnd(record, win)),
  show(reply, killedByDragon) {
    if (reply.new) gb.MiscHelper.checkPostOpenData()
    const { chapter, wave: level, exp, add_exp: addExp, new: isNew, rewards, rank } = reply
    const result = { chapter, level, exp, addExp, new: isNew, rewards, rank, raw: reply }
    return kv.ui.show(kv.ui.view, 'Fight/UI/Views/SettleView', 'SettleView', result, killedByDragon)
  },
}

async function backToChapters({ view }: Fight): Promise<void> {
  if (!home()) await kv.ui.show(kv.ui.view, 'Home/View/Home', 'Home', true)
  view?.hide()
  void home()?.backToHome()
  void gb.AudioHelper.playMusic('main_bgm')
}

export const flows: { [T in FightType]?: FightFlow } = {
  [FightType.barrier]: { speedsUp: true, music: 'fight_bgm', settlement: chapter, goHome: backToChapters },
  [FightType.home]: { onBegin: fight => fight.logic.begin() },
}

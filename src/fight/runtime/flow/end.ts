import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { Events } from '../enums'
import type { Fight } from '../Fight'
import { NetSync } from '../NetSync'
import { flows } from './flows'

/** Settled when it resolves. Without `clear` the fighters stand until the result view clears them. */
export async function end(fight: Fight, win: boolean, clear: boolean, settle: boolean, byDragon: boolean) {
  if (!fight.fighting) return
  stop(fight)
  if (clear) fight.clear()
  fight.clearRosters()
  if (settle) await settleFight(fight, win, byDragon)
}

/** The account plays elsewhere: nothing is settled. */
export function endForDingHao(fight: Fight): void {
  if (!fight.fighting) return
  stop(fight)
  fight.clear()
  fight.view?.onLevelFinished()
  fight.logic.end()
  gb.AudioHelper.stopMusic()
}

function stop(fight: Fight): void {
  if (fight.pausing) fight.resume()
  kv.event.emit(Events.onFightEnd)
  fight.fighting = false
  fight.scope.end()
  fight.onLevelFinished()
  fight.presentation.onLevelFinished()
}

export function clear(fight: Fight): void {
  NetSync.inst.end()
  fight.clearRosters()
  fight.camera.end()
}

async function settleFight(fight: Fight, win: boolean, byDragon: boolean): Promise<void> {
  const { config, logic } = fight
  const { settlement } = flows[fight.type]!
  if (!settlement) {
    logic.end()
    return
  }
  const record = settlement.record(logic)
  fight.view?.onLevelFinished()
  logic.end()
  const reply = await settlement.send(record, win, fight)
  if (reply) gb.memory.refresh(reply.info)
  else kv.error(settlement.failure)
  if (fight.config !== config) return // the next fight is there already
  if (reply) {
    gb.AudioHelper.stopMusic()
    if ((await settlement.show(reply, byDragon, fight)) !== null || fight.config !== config) return
  }
  fight.clear()
  await returnHome(fight)
}

async function returnHome(fight: Fight): Promise<void> {
  const { goHome } = flows[fight.type]!
  if (goHome) await gb.FightLoading.inst.backToHome(() => goHome(fight))
}

import { isAtHome } from '#app/atHome'
import { attempt } from '#fight/setup/views'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { Events } from '../enums'
import type { Fight } from '../Fight'
import { NetSync } from '../NetSync'
import { deliver } from './results'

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
  fight.scope.end() // between two levels of the warpath nobody fights, and the next one may be on its way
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

async function settleFight(fight: Fight, win: boolean, killedByDragon: boolean): Promise<void> {
  const { config, logic } = fight
  const { settlement, goHome, goesOn } = fight.mode
  if (!settlement || goesOn?.()) {
    logic.end()
    if (goHome && !goesOn?.()) await returnHome(fight)
    return
  }
  const record = settlement.record(fight, win, killedByDragon)
  fight.view?.onLevelFinished()
  logic.end()
  const reply = await deliver(fight.type, record)
  if (fight.config !== config) return // the next fight is there already
  if (reply) {
    gb.AudioHelper.stopMusic()
    const result = await attempt(settlement.show(reply, record))
    if (result !== null || fight.config !== config) return
  }
  await returnHome(fight)
}

/** Behind the cut scene. `result` is the view that the player leaves; `told` goes to the home screen. */
export async function returnHome(fight: Fight, result?: { hide(): unknown }, ...told: unknown[]): Promise<void> {
  if (isAtHome()) {
    void result?.hide() // it was shown there
    gb.memory.refresh(await gb.Protocol.getMyInfo())
    if (isAtHome()) await kv.custom.home!.show() // he may be in the maze by now
    return
  }
  const { goHome } = fight.mode
  const { view } = fight
  fight.clear()
  void gb.AudioHelper.playMusic('main_bgm')
  await gb.FightLoading.inst.backToHome(async () => {
    view?.hide()
    void result?.hide()
    const home = goHome?.(...told)
    if (result) await home // else the line may be down: home shows at once, and learns the rest later
  })
}

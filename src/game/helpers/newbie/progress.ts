// How far the player is in the tutorial. The service keeps it.
import { kv } from '#framework/kv'
import { EventId, type NewbieFightFlag, type NewbieFlag, NewbieStep } from '#game/constants'
import { gb } from '#game/gb'

const fightFlags = new Set<NewbieFightFlag>() // of the first fight; nobody stores them

export const newbieFight = (): boolean => gb.memory.getNewbieData().step === NewbieStep.FIGHT

export function setNewbieStep(step: number, subStep = 0): void {
  gb.memory.setNewbieData(step, subStep)
  void send()
}
export function setNewbieFlag(flag: NewbieFlag): void {
  gb.memory.getNewbieData().data[flag] = true
  void send()
}
export function setStepWithFlag(step: number, subStep: number, flag: NewbieFlag): void {
  gb.memory.getNewbieData().data[flag] = 1
  setNewbieStep(step, subStep)
}
export const withNewbieFlag = (flag: NewbieFlag) => gb.memory.getNewbieData().data[flag]

/** The first fight begins anew. */
export const resetNewbieFight = (): void => fightFlags.clear()

async function send(): Promise<void> {
  const { token } = gb.memory
  const { step, sub_step, data } = gb.memory.getNewbieData()
  if (await gb.Protocol.setNewbieData(step, sub_step, data)) return
  // it got lost: the service's next record may be older, and would begin the first fight's lessons again
  kv.event.on(EventId.AFTER_PLAYER_DATA_CHANGE, function catchUp({ newbie }) {
    if (!newbie) return
    kv.event.off(EventId.AFTER_PLAYER_DATA_CHANGE, catchUp)
    if (gb.memory.token !== token) return // another log-in goes by what the service knows
    const known = gb.memory.getNewbieData()
    Object.assign(known.data, data)
    if (step > known.step) Object.assign(known, { step, sub_step })
    void send()
  })
}

export function setNewbieFightFlag(flag: NewbieFightFlag): void {
  if (newbieFight()) fightFlags.add(flag)
}
export const withNewbieFightFlag = (flag: NewbieFightFlag): boolean => newbieFight() && fightFlags.has(flag)
export const withoutNewbieFightFlag = (flag: NewbieFightFlag): boolean => newbieFight() && !fightFlags.has(flag)

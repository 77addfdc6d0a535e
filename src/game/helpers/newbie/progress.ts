// How far the player is in the tutorial. The service keeps it; what fails to reach it is shown again.
import { type NewbieFightFlag, type NewbieFlag, NewbieStep } from '#game/constants'
import { gb } from '#game/gb'

const fightFlags = new Set<NewbieFightFlag>() // of the first fight; nobody stores them

export const newbieFight = (): boolean => gb.memory.getNewbieData().step === NewbieStep.FIGHT

export function setNewbieStep(step: number, subStep = 0): void {
  gb.memory.setNewbieData(step, subStep)
  send()
}
export function setNewbieFlag(flag: NewbieFlag): void {
  gb.memory.getNewbieData().data[flag] = true
  send()
}
export function setStepWithFlag(step: number, subStep: number, flag: NewbieFlag): void {
  gb.memory.getNewbieData().data[flag] = 1
  setNewbieStep(step, subStep)
}
export const withNewbieFlag = (flag: NewbieFlag) => gb.memory.getNewbieData().data[flag]

/** The first fight begins anew. */
export const resetNewbieFight = (): void => fightFlags.clear()

function send(): void {
  const { step, sub_step, data } = gb.memory.getNewbieData()
  void gb.Protocol.setNewbieData(step, sub_step, data)
}

export function setNewbieFightFlag(flag: NewbieFightFlag): void {
  if (newbieFight()) fightFlags.add(flag)
}
export const withNewbieFightFlag = (flag: NewbieFightFlag): boolean => newbieFight() && fightFlags.has(flag)
export const withoutNewbieFightFlag = (flag: NewbieFightFlag): boolean => newbieFight() && !fightFlags.has(flag)

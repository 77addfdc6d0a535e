import type { Fight } from './Fight'

/** The fight driver, for all who take part in a fight: there is one, from the first `Fight.inst` on. */
export let fight = null as unknown as Fight

export function setFight(driver: Fight): void {
  fight = driver
}

import { kv } from '#framework/kv'
import { type ActivityID, SaveKey } from './constants'
import { gb } from './gb'

const kept = () => kv.storage.get<string[]>(SaveKey.UNFOUGHT) ?? []
const named = (activity: string) => `${gb.memory.playerId} ${activity}`

/** Activities whose last fight was paid for, but never stood on the field, perhaps because the page was closed. */
export const unfought = {
  has: (activity: string): boolean => kept().includes(named(activity)),
  set(activity: ActivityID, is: boolean): void {
    const others = kept().filter(name => name !== named(activity))
    kv.storage.set(SaveKey.UNFOUGHT, is ? [...others, named(activity)] : others)
  },
}

import type { PetEntry } from '#shared/player'

/** One that rests, as it came out of its egg. */
export const pet = (uid: string, id: string, more: Partial<PetEntry> = {}): PetEntry => ({
  uid,
  id,
  level: 1,
  grade: 1,
  subGrade: 0,
  pos: -1,
  red: 0,
  ...more,
})

import type { Buff } from './Buff'

/** The ticking grounds of one releaser under one fighter: they overlap, yet tick once. */
export class BuffArea {
  buffs: Buff[] = []
  elapse = 0
  executeTimes = 0
  nextExecuteTime = 0
  constructor(public releaserEntityId: string) {}
}

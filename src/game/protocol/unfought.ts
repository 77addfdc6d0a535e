import type { Unfought } from '#shared/commands/Command'

/** Whoever begins a fight says so when the last one never stood on the field: it was paid for. */
export const ifUnfought = (unfought = false): Unfought => (unfought ? { unfought } : {})

import { payloadKey } from '#shared/fight'

/** What whoever starts the service may choose. */
export interface Settings {
  tutorial: boolean // new players start in the tutorial fight instead of at home
  dragon: boolean // a dragon joins a player's first chapter fight
  tester: boolean // new players have reached and unlocked everything
  tests: boolean // the "test" command, which grants whatever is asked for
  payments: boolean // the pay way that takes no money
  payloadKey: string // stands before the player's password; the client's configuration holds the same
}

export const usualSettings: Settings = {
  tutorial: false,
  dragon: false,
  tester: false,
  tests: false,
  payments: false,
  payloadKey,
}

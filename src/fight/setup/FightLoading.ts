import { single } from '#game/singles'
import type { FightBegun } from '#shared/commands/chapters'

/** Makes fights ready and starts them. */
export class FightLoading {
  static inst(): FightLoading {
    return single(FightLoading)
  }

  /** `done` hears of the end of the loading, with an error when the fight can't begin. */
  startChapter(
    _begun: FightBegun,
    _progress: ((done: number, total: number) => void) | null,
    done: (error?: unknown) => void,
    _prompt = true,
  ): void {
    done(new Error('there is no chapter fight yet'))
  }
}

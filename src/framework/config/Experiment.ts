/*
 * Collects the variants a mini-game host assigns into `data`; the two has-methods give fixed
 * answers and do not read it.
 */
import { kv } from '#framework/kv'

/** Flags by which a host tries variants of the game. */
export class Experiment {
  readonly EXPT_MH_LW = 'expt_mh_lw'
  readonly EXPT_MH_LW_0 = '0'
  readonly EXPT_MH_LW_1 = '1'
  readonly EXPT_MH_LW_2 = '2'
  data: Record<string, string> = {}

  getWxExperiments(): void {
    const keys = [this.EXPT_MH_LW]
    const answers = kv.util.getMiniEnv()?.getExptInfoSync?.(keys)
    // Without a host nothing changes. The answer '0' is a non-empty string, so it is kept.
    for (const key of keys) if (answers?.[key]) this.data[key] = answers[key]
  }

  hasComic(): boolean {
    return false
  }

  hasDragon(): boolean {
    return true
  }
}

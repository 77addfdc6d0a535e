import { failed, scene, type Vec3 } from '#engine'
import type { FightSetup } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'

/** The part of the chapter tab that the idle fight has to know. */
interface Stage {
  readonly isShowing: boolean
  getHeroAnchors(): Vec3[]
}

/**
 * The fight behind the chapter tab: loaded when the tab first shows, held while another one does, and over before any
 * other fight begins.
 */
export class HomeFight {
  gjFightInited = false // asked for since the last end
  gjFightLoaded = false
  private setup: FightSetup | null = null
  private begun = false
  private callOff: (() => void) | null = null

  constructor(private readonly stage: Stage) {}

  /** Settles when the fight moves or is known not to; whoever waits for that hears of it in any case. */
  async check(): Promise<void> {
    if (this.gjFightLoaded && !this.isStillThere()) this.end()
    const { home } = kv.custom
    try {
      // a tab that opened too late: this fight would take the place of the one that the player leaves for
      if (home && (!home.atHome || home.isStarting)) kv.debug('no home fight: another one begins')
      else if (this.gjFightInited) this.resume()
      else {
        this.gjFightInited = true
        await this.load()
      }
    } catch (error) {
      failed(error) // home does without it
    }
    kv.event.emit(EventId.HOME_FIGHT_COMPLETED)
  }

  private async load(): Promise<void> {
    if (gb.NewbieHelper.newbieFight()) return
    let isWanted = true
    const error = await new Promise<string | undefined>(resolve => {
      this.callOff = () => {
        isWanted = false
        resolve(undefined)
      }
      void gb.FightLoading.inst.startHomeFight(null, resolve)
    })
    if (!isWanted) return
    this.callOff = null
    if (error) {
      this.gjFightInited = false // the formation may have been empty: the next visit tries again
      kv.error('load home fight failed', error)
      return
    }
    this.gjFightLoaded = true
    this.setup = gb.Fight.inst.config
    this.begun = false
    if (this.stage.isShowing) this.resume()
    else this.pause()
  }

  /** Something else may have ended it, or have taken its place. */
  private isStillThere(): boolean {
    const { inst } = gb.Fight
    return inst.config === this.setup && (inst.fighting || !this.begun)
  }

  private resume(): void {
    if (!this.gjFightLoaded) return
    const { inst } = gb.Fight
    scene.find('FightArea')!.active = true
    if (this.begun) {
      inst.resume()
      inst.logic.updateHomeFightHeroes()
    } else inst.beginHomeFight()
    this.begun = true
  }

  pause(): void {
    if (!this.gjFightLoaded || !this.isStillThere()) return
    if (this.begun) gb.Fight.inst.pause()
    scene.find('FightArea')!.active = false
  }

  end(): void {
    this.gjFightInited = false
    this.callOff?.()
    this.callOff = null
    if (!this.gjFightLoaded) return
    const isThere = this.isStillThere()
    this.gjFightLoaded = false
    if (isThere) void gb.Fight.inst.end()
  }

  /** The screen has another shape: everybody goes to where his place is now. */
  renewPlaces(): void {
    const { presentation, config } = gb.Fight.inst
    presentation.homeHeroAnchors = []
    presentation.homeMonsterAnchors = []
    if (!this.gjFightLoaded || !this.begun || !this.isStillThere()) return
    presentation.setHomeFightAnchors()
    const { front, back } = config.heroes
    for (const [i, hero] of [...front, ...back].entries()) {
      const place = presentation.homeHeroAnchors[i]!
      Object.assign(hero, place)
      gb.Fight.inst.getPlayerByID(hero.id)?.updateMazeEntityPosition(place)
    }
  }
}

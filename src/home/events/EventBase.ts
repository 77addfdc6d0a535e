import { isAtHome } from '#app/atHome'
import { kv } from '#framework/kv'
import { type EventManagerType, TabIndex } from '#game/constants'
import { gb } from '#game/gb'
import { gone } from '#game/ui/gone'
import { openPopup } from '#game/ui/openPopup'
import { isBoxOpen } from '#game/ui/rewards'
import type { Info } from '#shared/commands/Command'

const LOOK = 0.5 // seconds
const curtains = ['LoadingPanel', 'FightLoadingView']

/**
 * One thing that may happen by itself at home: when it is due, and what it does. It stands in the list of `index.ts`,
 * and the queue runs one at a time.
 */
export abstract class EventBase {
  /** The service may have noted that a popup opened, and only its answer was lost: it is due all the same. */
  protected isUnheard = false

  abstract getType(): EventManagerType
  /** Asked again and again: cheap conditions first. */
  abstract canExecute(): boolean
  /** The next event waits until it ends. False: it achieved nothing and should be tried again later. */
  abstract execute(): Promise<boolean | void>

  onBorn(): void {}
  /** After each start of the game: the time to note how things stand. */
  onLogined(): void {}
  onEvent(_id: string, _payload: unknown): void {}

  getHub() {
    return gb.EventHub.instance
  }
  getRunning(): EventBase | null {
    return this.getHub().running
  }
  /** Not when a fight is being started: whatever opens then would lie over it. */
  isAtHome(): boolean {
    return isAtHome() && !kv.custom.home!.isStarting
  }
  /** Home is free for something new, and the curtain has opened after a fight or the start. */
  protected isHomeInSight(): boolean {
    return !!kv.custom.home?.isFree && !kv.ui.getShowingByNode(kv.ui.loading).some(name => curtains.includes(name))
  }
  protected isAtChapter(): boolean {
    return this.isHomeInSight() && kv.custom.home!.getCurTabIndex() === TabIndex.CHALLENGE
  }
  /** What opened late would lie over a fight that has begun meanwhile, or across a box. */
  protected async readyToOpen(popup: string, isThere = () => this.isHomeInSight()): Promise<void> {
    await kv.res.aLoad(`Home/Popup/${popup}`, 'prefab')
    while (!isThere() || isBoxOpen()) await kv.util.delay(LOOK)
  }
  /** Opens it, once the service has noted that it did, until the player closes it. False without an answer. */
  protected async openOnce(name: 'Checkin' | 'Cirilibao', note: () => Promise<Info | null>): Promise<boolean> {
    if (!(await kv.res.aLoad(`Home/Popup/${name}`, 'prefab'))) return false
    const answer = await note()
    this.isUnheard = !answer
    if (!answer) return false
    gb.memory.refresh(answer.info)
    await this.readyToOpen(name, () => this.isAtChapter())
    await gone(await openPopup(name, {}))
    return true
  }
}

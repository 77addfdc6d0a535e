import { kv } from '#framework/kv'
import { EventManagerType } from '#game/constants'
import { gb } from '#game/gb'
import { gone } from '#game/ui/gone'
import { EventBase } from './EventBase'
import { UnlockNewChapter } from './UnlockNewChapter'

/** A new chapter can be fought. */
export class ev_ChapterNotice extends EventBase {
  consumeChap = 1 // announced already
  private _inited = false

  override getType(): EventManagerType {
    return EventManagerType.CHAPTER_NOTICE
  }
  override onLogined(): void {
    this.consumeChap = gb.memory.getReachChapter()
    this._inited = true
  }
  override canExecute(): boolean {
    return this._inited && this.isHomeInSight() && gb.memory.getReachChapter() > this.consumeChap
  }

  override async execute(): Promise<void> {
    const chapter = gb.memory.getReachChapter()
    this.consumeChap = chapter
    gb.memory.selectedChapter = chapter
    kv.custom.pageChallenge?.drawChapter()
    await this.readyToOpen('UnlockNewChapter')
    await gone(await kv.ui.show(kv.ui.popup, 'Home/Popup/UnlockNewChapter', UnlockNewChapter, chapter))
  }
}

import { stopTweens, tween } from '#engine'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { type EventId, TweenTag } from '#game/constants'
import { gb } from '#game/gb'
import { AttrRows, type Attrs } from '#game/parts/AttrRows'
import { gone } from './gone'
import { onTap } from './onTap'

const FLIGHT = 0.6 // seconds of the arrow, before it fades
const JUMP = 1.5 // until the level has changed

/**
 * Somebody has risen: the level jumps, then the attributes count up. `Upgraded` of the kit lays it out.
 *
 *   export class PetUpgrade extends UpgradeResult<{ uid: string; fromLevel: number; toLevel: number }> {
 *     protected override readonly closeEvent = EventId.CLOSE_PET_UPGRADE
 *     protected override draw() { this.write('Name', …); return [oldAttributes, newAttributes] }
 *   }
 */
export abstract class UpgradeResult<Args extends { fromLevel: number; toLevel: number }> extends UIBase {
  args!: Args
  private isSkipped = false
  private rows!: AttrRows

  /** The event that is sent, with the arguments, when the player closes the view. */
  protected abstract readonly closeEvent: EventId
  /** Fills name, figure and the like; returns the attributes before and after. */
  protected abstract draw(): [from: Attrs, to: Attrs]
  /** Animations before the level changes. They run to their end even when the player skips the rest. */
  protected async before(): Promise<void> {}

  override async init(): Promise<void> {
    this.rows = this.getChildComponent('Attrs', AttrRows)
    onTap(this.part('Skip'), () => this.skip(), { silent: true })
    onTap(this.part('Close'), () => this.close(), { zoom: 0 })
  }

  /** Settles when all has been shown. */
  override async show(args: Args): Promise<this> {
    this.args = args
    this.isSkipped = false
    await this.checkInit()
    this.rows.prepare(...this.draw())
    this.write('Level/Label', args.fromLevel)
    this.showParts({ 'LevelUp/Sprite': false, Skip: true, Close: false, CloseTips: false })
    for (const step of [this.before, this.jump, this.rows.roll.bind(this.rows), this.end]) {
      await step.call(this)
      if (this.isSkipped || !this.isValid) break
    }
    return this
  }

  private showParts(parts: Record<string, boolean>): void {
    for (const [path, on] of Object.entries(parts)) this.part(path).active = on
  }

  private async jump(): Promise<void> {
    const arrow = this.part('LevelUp/Sprite')
    const level = this.part('Level/Label')
    const [from, to] = [this.part('LevelUp/From'), this.part('LevelUp/To')]
    this.showParts({ 'LevelUp/Sprite': true })
    arrow.opacity = 255
    arrow.setPos(from.x, from.y)
    gb.AudioHelper.playEffect('upgrade_card_success')
    tween(arrow, TweenTag.CARD_UPGRADE)
      .to(FLIGHT, { x: to.x, y: to.y })
      .to(0.4, { opacity: 1 })
      .set({ active: false })
      .start()
    tween(level, TweenTag.CARD_UPGRADE)
      .wait(0.8)
      .to(0.3, { scale: 2 })
      .call(() => this.write('Level/Label', this.args.toLevel))
      .to(0.3, { scale: 1 }, 'bounceOut')
      .start()
    await kv.util.delay(JUMP)
  }

  private end(): void {
    this.showParts({ Close: true, CloseTips: true })
    const tips = this.part('CloseTips')
    tips.opacity = 1
    tween(tips, TweenTag.CARD_UPGRADE).to(0.3, { opacity: 255 }).start()
  }

  /** Shows the last picture of the animation at once. */
  protected skip(): void {
    this.isSkipped = true
    stopTweens(TweenTag.CARD_UPGRADE)
    this.part('Level/Label').scale = 1
    this.part('CloseTips').opacity = 255
    this.write('Level/Label', this.args.toLevel)
    this.showParts({ 'LevelUp/Sprite': false, Skip: false, Close: true, CloseTips: true })
    this.rows.finish()
  }

  private close(): void {
    kv.event.emit(this.closeEvent, this.args)
    void this.hide()
  }
  override async hide(): Promise<void> {
    this.kill()
  }
}

/** Settles when the player has closed a result that was opened, or when it didn't come. */
export function closed(result: Promise<UIBase | null>, closeEvent: EventId): Promise<void> {
  return new Promise(done => {
    kv.event.once(closeEvent, () => done())
    void result.then(gone).finally(done)
  })
}

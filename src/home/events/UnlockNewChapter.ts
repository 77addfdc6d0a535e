import { Behavior } from '#app/telemetry/Behavior'
import { Label, register, Sprite, tween } from '#engine'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import { RewardCell } from '#game/parts/RewardCell'
import { onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'
import { showRewards } from '#game/ui/rewards'
import { shareFor } from '#game/ui/share'

const UNROLL = 0.45 // seconds
const FADE = 0.2

/** A scroll with the picture of the chapter that can be fought from now on. */
export class UnlockNewChapter extends PopupBase<number> {
  protected override popsIn = false
  protected override popsOut = false

  protected override draw(): void {
    const { chapter: table } = gb.Database
    const chapter = this.args
    this.drawPicture(table.getChapterIcon(chapter), table.getOffsetLockOffset(chapter))
    this.getChildComponent('Name/Label', LocalizeLabel).setFormatString(chapter, table.getChapterName(chapter))
    this.getChildComponent('Desc/Label', Label).text = table.getChapterDesc(chapter)
    onTap(this.part('Close'), () => this.hide(), { zoom: 0 })
    this.drawShare(gb.memory.canShare())
    this.unroll()
  }

  /** The landmark stands before the sky of its place. */
  private drawPicture(path: string, [x, y]: readonly [number, number] = [0, 0]): void {
    const icon = this.part('Chapter/Front/Icon')
    icon.setPos(icon.x + x, icon.y + y)
    void gb.UIHelper.setSpriteFrame(icon.get(Sprite), path)
    void gb.UIHelper.setSpriteFrame(
      this.part('Chapter/Sky/Picture').get(Sprite),
      path.replace('/Chapter/', '/ChapterBg/'),
    )
  }

  private unroll(): void {
    const scroll = this.part('Chapter')
    const rod = this.part('Rod')
    const [height, end] = [scroll.h, rod.y]
    const roll = (k: number) => {
      scroll.h = height * k
      rod.y = end + height * (1 - k)
    }
    roll(0)
    tween(this.node).to(UNROLL, {}, 'quadOut', roll).start()
    for (const name of ['Name', 'Desc']) {
      const words = this.part(name)
      words.opacity = 0
      tween(words)
        .wait(UNROLL - FADE / 2)
        .to(FADE, { opacity: 255 })
        .start()
    }
  }

  // ── sharing ──

  private drawShare(can: boolean): void {
    this.part('Close/Layout/ClickClose').active = !can
    this.part('Close/Layout/Share').active = can
    if (!can) return
    const button = this.part('Close/Layout/Share/Button')
    void button.find('RewardCell')!.get(RewardCell)!.show(gb.Database.common.getValue('share_unlock_chapter_reward'))
    onTap(button, () => this.share())
    kv.sdk.behavior.expose(Behavior.UNLOCK_CHAPTER)
  }

  private async share(): Promise<void> {
    kv.sdk.behavior.click(Behavior.UNLOCK_CHAPTER)
    const imageUrl = gb.Database.share.getImageURL('unlock_chapter', this.args)
    const claim = () => gb.Protocol.getShareChapterRewards(this.args)
    const answer = await shareFor('share_unlock_chapter', imageUrl, Behavior.UNLOCK_CHAPTER, claim)
    if (!answer) return
    if (this.isValid) this.drawShare(false)
    void showRewards({ rewards: answer.rewards })
    gb.memory.refresh(answer.info)
  }

  protected override closed(): void {
    kv.event.emit(EventId.CLOSE_UNLOCK_CHAPTER)
  }
}
register({ UnlockNewChapter })

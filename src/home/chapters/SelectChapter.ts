import { AdReason } from '#app/telemetry/AdReason'
import { Animation, Button, Label, type Node, register, Sprite } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { kv } from '#framework/kv'
import { VirtualList } from '#framework/lists/VirtualList'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import { canPay } from '#game/parts/Price'
import { gone } from '#game/ui/gone'
import { onTap } from '#game/ui/onTap'
import { openPopup } from '#game/ui/openPopup'
import { Pages } from '#game/ui/Pages'
import { PopupBase } from '#game/ui/PopupBase'
import { showRewards } from '#game/ui/rewards'
import type { Answer } from '#shared/commands'

declare module '#game/ui/openPopup' {
  interface Popups {
    SelectChapter: []
  }
}

type Swept = Answer<'fight_stage_sweep'>

// letters of the button that sweeps
const LIT = { color: '#ffffff', outline: 4, outlineColor: '#8F3F10' }
const GREY = { color: '#9a95a7', outline: 0 }

/** All chapters that a player may look at, one on each page: he fights one, or sweeps it for its rewards. */
export class SelectChapter extends PopupBase {
  protected override popsIn = false
  protected override popsOut = false
  private pages!: Pages
  private iconPlace = { x: 0, y: 0 } // in its page, before the chapter's own offset

  private get chapter(): number {
    return this.pages.current + 1
  }

  override async init(): Promise<void> {
    const list = this.getChildComponent('Content/Chapters', VirtualList)
    list.init({ onRender: (node, i) => this.drawPage(node, i + 1) })
    const { x, y } = list.tempNode!.find('Front/Icon')!
    this.iconPlace = { x, y }
    this.pages = new Pages(list, () => this.drawChapter())
    this.pages.bind(this.part('Content/ArrowLeft'), this.part('Content/ArrowRight'))
    onTap(this.part('Content/Back'), () => this.hide())
    onTap(this.part('Content/Buttons/Enter'), () => this.enter())
    onTap(this.part('Content/Buttons/Sweep/Btn'), () => this.sweep())
  }

  override onEnable(): void {
    kv.event.on(EventId.SWEEP_TILI_TIDY, () => this.hide(), this)
  }
  override onDisable(): void {
    kv.event.targetOff(this)
  }

  protected override draw(): void {
    const { chapter: table, common } = gb.Database
    const count = Math.min(table.getTotalChapterCnt(), gb.memory.chapter + common.getForwardChapter())
    const chosen = gb.memory.getChallengeChapter()
    this.pages.open(count, chosen > count ? 0 : chosen - 1)
    this.followScroll()
  }

  /** The lord walks while the pages slide by. */
  private followScroll(): void {
    const list = this.getChildComponent('Content/Chapters', VirtualList)
    const lord = this.part('Content/Lord').first(Animation)!
    list.node.on('scroll', () => void (lord.playing === 'Walk' || lord.play('Walk')))
    list.node.on('scrollend', () => {
      if (list.snapping) return
      lord.play('Idle')
      gb.AudioHelper.playEffect('switch_swipe')
    })
  }

  /** A locked chapter isn't taken over. */
  protected override closed(): void {
    const { chapter } = this
    if (!gb.memory.hasPassed(chapter, 0)) return
    gb.memory.selectedChapter = chapter
    kv.event.emit(EventId.SELECT_CHAPTER, chapter)
  }

  // ── drawing ──

  private drawPage(page: Node, chapter: number): void {
    const { chapter: table } = gb.Database
    const isLocked = !gb.memory.hasPassed(chapter, 0)
    const icon = page.find('Front/Icon')!
    const [x, y] = table.getOffsetLockOffset(chapter) ?? [0, 0]
    icon.setPos(this.iconPlace.x + x, this.iconPlace.y + y)
    const path = table.getChapterIcon(chapter)
    const pictures = [
      [icon, path],
      [page.find('Sky/Picture')!, path.replace('/Chapter/', '/ChapterBg/')],
    ] as const
    for (const [node, frame] of pictures) {
      const sprite = node.get(Sprite)!
      sprite.grey = isLocked
      void gb.UIHelper.setSpriteFrame(sprite, frame)
    }
    page.find('Lock')!.active = isLocked
  }

  private drawChapter(): void {
    const { chapter, pages } = this
    const { chapter: table } = gb.Database
    const { memory } = gb
    const isReached = memory.hasPassed(chapter, 0)
    const waves = table.getChapterWaveCnt(chapter)
    this.part('Content/ArrowLeft').active = pages.current > 0
    this.part('Content/ArrowRight').active = pages.current < pages.count - 1
    this.write('Content/Name', `${chapter}.${table.getChapterName(chapter)}`)
    this.write('Content/Desc', table.getChapterDesc(chapter))
    this.part('Content/Wave').active = isReached
    if (isReached) this.write('Content/Wave/Label', chapter < memory.chapter ? waves : this.ownWave(chapter), waves)
    this.part('Content/Buttons/Enter').active = isReached
    this.drawSweep(isReached, memory.hasPassed(chapter, waves))
  }
  private ownWave(chapter: number): number {
    return chapter === gb.memory.chapter ? gb.memory.wave : 0
  }

  private drawSweep(isReached: boolean, isCleared: boolean): void {
    const sweep = this.part('Content/Buttons/Sweep')
    const button = sweep.find('Btn')!
    button.active = isReached
    button.get(MultiStateNode)!.setState(isCleared ? 1 : 0)
    button.get(Button)!.interactable = isCleared
    Object.assign(button.find('Label')!.get(Label)!, isCleared ? LIT : GREY)
    sweep.find('Desc')!.active = isReached && !isCleared
    sweep.find('Tili')!.active = isCleared
    this.write('Content/Buttons/Sweep/Tili/Need', gb.Database.common.getTiliPerChallenge())
  }

  // ── taps ──

  private async enter(): Promise<void> {
    const home = kv.custom.home!
    if (!home.isPaid && !canPay('tili', gb.Database.common.getTiliPerChallenge())) return
    await home.beginChallenge(this.chapter)
    await this.hide()
  }

  private async sweep(): Promise<void> {
    const { chapter } = this
    const { vip, common } = gb.Database
    if (gb.memory.vipLevel < vip.getMinFreeSweepLevel()) {
      const onSwept = (answer: Swept) => void this.take(chapter, answer)
      await gone(await openPopup('SweepConfirm', { chapter, onSwept }))
    } else if (canPay('tili', common.getTiliPerChallenge())) {
      const answer = await gb.Protocol.stageSweep(chapter)
      if (answer) await this.take(chapter, answer)
    }
  }
  private async take(chapter: number, { info, rewards }: Swept): Promise<void> {
    const { vip } = gb.Database
    const { vipLevel } = gb.memory
    gb.memory.refresh(info)
    await showRewards({
      rewards,
      multi: true,
      multiTimes: vip.getSettleVipTimes(vipLevel),
      vipParam: vip.getNextSettleVipTimes(vipLevel) ?? [],
      reason: AdReason.SWEEP_MLUTI,
      param: { chapter },
    })
    if (this.isValid) this.drawChapter()
  }
}
register({ SelectChapter })

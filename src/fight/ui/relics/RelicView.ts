import { AdReason } from '#app/telemetry/AdReason'
import { Behavior } from '#app/telemetry/Behavior'
import { FunnelStep, statFunnel } from '#app/telemetry/Stat'
import { register } from '#engine'
import { fight } from '#fight/runtime/current'
import { gb } from '#game/gb'
import { onTap } from '#game/ui/onTap'
import { hideGuide } from '../guide'
import { countBeginner } from '../offers/countBeginner'
import { RowOffer } from '../offers/RowOffer'
import { type FirstRules, lessonAt, pointAtCard } from './lessons'

const POOL = 5
const LANDED = 0.3 // s until the cards can be taken
const VIDEO_FROM = 3 // level index from which beginners may refresh
const videoSteps: Record<number, FunnelStep> = {
  4: FunnelStep.AD_AT_LEVEL_5,
  6: FunnelStep.AD_AT_LEVEL_7,
  9: FunnelStep.AD_AT_LEVEL_10,
}

/** One relic out of three after a level. A video brings three others. */
export class RelicView extends RowOffer {
  protected override readonly terms = {
    placeOf: (i: number) => 244 * i - 244,
    selectableAfter: LANDED,
    free: Behavior.RELIC_VIEW_SELECT,
    video: { reason: AdReason.RELIC_VIEW_REFRESH, branch: Behavior.RELIC_VIEW_AD, counted: 'refresh_relic' },
  }

  override async init(): Promise<void> {
    await super.init()
    // whoever wants others needn't wait for the cards to come to rest
    onTap(this.findChild('Refresh'), () => void this.choose(() => this.refresh(), true), { silent: true })
  }

  override async show(relicIds: string[], callback: (taken: string[]) => void): Promise<this> {
    const { level } = fight.config.chapter
    const lesson = lessonAt(level)
    await super.show(lesson ? relicIds.with(1, lesson.relicId) : relicIds, callback)
    this.findChild('Refresh')!.active = gb.memory.getChallengedCnt() > 0 || level >= VIDEO_FROM
    if (!this.isShowing()) return this // nothing was on offer
    void gb.NewbieHelper.showNewbieMask()
    this.scheduleOnce(() => {
      hideGuide()
      if (lesson) pointAtCard(lesson, this.row.cards[1]!.node, () => void this.choose(() => this.pick(1)))
    }, LANDED)
    if (lesson) void statFunnel(lesson.seen)
    return this
  }

  protected override pick(index: number): [string[]] | null {
    const answer = super.pick(index)
    if (!answer || !gb.NewbieHelper.newbieFight()) return answer
    const rules: FirstRules = fight.logic
    if (answer[0][0] !== gb.Database.relic.guanyinping) {
      void statFunnel(FunnelStep.RELIC)
      return answer
    }
    if (!rules.showNewbieHero3) return this.declined
    this.leave()
    rules.showNewbieHero3()
    return null
  }

  private async refresh(): Promise<null> {
    const { video } = this.terms
    await countBeginner(videoSteps[fight.config.chapter.level])
    this.offer.take(video.branch)
    if (!(await this.watch(video))) return null
    gb.AudioHelper.playTap()
    const relicIds = fight.logic.selectRelicsByType(POOL)
    if (relicIds.length) this.draw(relicIds)
    return null
  }

  override async hide(): Promise<void> {
    hideGuide()
    await super.hide()
  }
}
register({ RelicView })

import { AdReason } from '#app/telemetry/AdReason'
import { Behavior } from '#app/telemetry/Behavior'
import { FunnelStep } from '#app/telemetry/FunnelStep'
import { Animation, type Node, register } from '#engine'
import { fight } from '#fight/runtime/current'
import { kv } from '#framework/kv'
import { ItemID } from '#game/constants'
import { gb } from '#game/gb'
import type { RewardEntry } from '#game/parts/RewardEntry'
import { claimByVideo } from '#game/ui/claimByVideo'
import { Offer } from '#game/ui/Offer'
import { NOTICED, openBoxes, showRewards } from '#game/ui/rewards'
import type { Answer } from '#shared/commands'
import { countBeginner } from '../offers/countBeginner'
import { OfferView } from '../offers/OfferView'
import { TurnplateItem } from './TurnplateItem'
import { turnTo } from './turning'

/** How far beginners get, by the level's index. */
const steps: Record<number, Record<'seen' | 'video' | 'spun' | 'spunForVideo', FunnelStep>> = {
  4: {
    seen: FunnelStep.SPIN_SHOW_AT_LEVEL_5,
    video: FunnelStep.AD_SPIN_AT_LEVEL_5,
    spun: FunnelStep.SPINED_AT_LEVEL_5,
    spunForVideo: FunnelStep.AD_SPINED_AT_LEVEL_5,
  },
  9: {
    seen: FunnelStep.SPIN_SHOW_AT_LEVEL_10,
    video: FunnelStep.AD_SPIN_AT_LEVEL_10,
    spun: FunnelStep.SPINED_AT_LEVEL_10,
    spunForVideo: FunnelStep.AD_SPINED_AT_LEVEL_10,
  },
}
const stepsHere = () => steps[fight.config.chapter.level]

const GOES_ON = null
const OVER: [] = []
type Next = typeof GOES_ON | typeof OVER

/** The god of wealth lets the player turn his wheel: once for free, then for videos. The service draws the prizes. */
export class TurnplateView extends OfferView<[]> {
  protected override readonly declined = OVER
  isAd = false // turns for a video now
  turnplateItems: TurnplateItem[] = []
  private offer: Offer | null = null

  private get back(): Node {
    return this.findChild('Bottom/Back')!
  }
  private get wheel(): Node {
    return this.findChild('Turnplate/Inner')!
  }

  override async init(): Promise<void> {
    this.findChild('Turnplate/Inner/Items/Item')!.active = false
    for (const button of ['Free', 'Video'])
      this.onChoice(this.findChild(`Action/Spin/${button}`), () => this.spin(), false)
    this.onExit(this.back, () => this.goBack(), false)
  }

  override async show(_offer: unknown, callback: () => void): Promise<this> {
    await this.checkInit()
    this.begin(callback)
    this.offer = null
    void countBeginner(stepsHere()?.seen)
    void this.choose(() => this.load(false))
    return this
  }

  /** The wheel is drawn anew for videos: it may hold other prizes then. */
  private async load(isAd: boolean): Promise<Next> {
    const { isShowing } = this
    this.isAd = isAd
    this.back.active = isAd
    this.findChild('Action/Spin/Free')!.active = !isAd
    this.findChild('Action/Spin/Video')!.active = isAd
    for (const { node } of this.turnplateItems) node.active = false
    const info = await this.waitFor(gb.Protocol.getSpinInfo(isAd), this.back)
    if (!isShowing()) return GOES_ON
    if (!info) {
      kv.error('转盘获取奖励失败')
      return OVER
    }
    if (!info.rewards.length) return info.remain > 0 ? this.offerVideos() : OVER // its free turn was taken before
    this.draw(info.rewards)
    return GOES_ON
  }

  private draw(prizes: readonly RewardEntry[]): void {
    const { turnplateItems, wheel } = this
    const template = this.findChild('Turnplate/Inner/Items/Item')!
    for (const [i, prize] of prizes.entries()) {
      if (!turnplateItems[i]) {
        const node = template.clone()
        node.parent = template.parent
        node.angle = -45 * i
        turnplateItems[i] = node.need(TurnplateItem)
      }
      turnplateItems[i].node.active = true
      turnplateItems[i].apply(prize, i)
    }
    wheel.angle = 0
    this.findChild('Turnplate/Top/Arrow')!.angle = 0
    this.light('turnplate_lit_idle')
  }
  private light(clip: string): void {
    this.getChildComponent('Turnplate/Inner/Lit', Animation).play(clip)
  }

  private async spin(): Promise<Next> {
    const { isShowing, isAd } = this
    const result = await (isAd ? this.spinForVideo() : this.waitFor(gb.Protocol.openSpin(false), this.back))
    if (!result) {
      if (isAd) return GOES_ON
      kv.error('转盘开奖失败')
      return OVER
    }
    gb.memory.refresh(result.info)
    if (!isShowing()) return GOES_ON
    for (const item of this.turnplateItems) item.getReady()
    this.light('turnplate_lit_spin')
    await turnTo(result.index, this.wheel, this.findChild('Turnplate/Top/Arrow')!)
    if (!isShowing()) return GOES_ON
    gb.AudioHelper.playEffect('loading_success', false, 15)
    this.turnplateItems[result.index]?.highlight()
    this.light('turnplate_lit_idle')
    await kv.util.delay(0.4)
    await countBeginner(stepsHere()?.[isAd ? 'spunForVideo' : 'spun'])
    await this.handOut(result)
    if (!isShowing() || result.remain <= 0) return OVER
    const next = isAd ? GOES_ON : await this.offerVideos()
    this.lock(NOTICED) // for whoever taps on through his prize
    return next
  }
  private async spinForVideo(): Promise<Answer<'fight_open_spin'> | null> {
    const { isShowing } = this
    await countBeginner(stepsHere()?.video)
    this.offer?.take(Behavior.TURNPLATE_VIEW_AD)
    const spin = async () => (isShowing() ? this.waitFor(gb.Protocol.openSpin(true), this.back) : null)
    return claimByVideo(AdReason.TURNPLATE_VIEW, Behavior.TURNPLATE_VIEW_AD, spin)
  }
  private offerVideos(): Promise<Next> {
    this.offer = new Offer(Behavior.TURNPLATE_VIEW_AD, Behavior.TURNPLATE_VIEW_QUIT)
    return this.load(true)
  }

  /** Settles when the player has closed what he won, and at once when there is nothing to show. */
  private async handOut({ target_rewards: rewards, boxes }: Answer<'fight_open_spin'>): Promise<void> {
    const [first] = rewards
    if (first?.id === ItemID.SELECTION_CARD) await this.giveChosenHero(first)
    else if (boxes?.length) await openBoxes(boxes)
    else await showRewards({ rewards, origin: 'turnplate' })
  }
  private async giveChosenHero(card: RewardEntry): Promise<void> {
    const { isShowing } = this
    const heroId = await gb.UIHelper.selectHeroCard(card)
    if (!heroId) return
    // at the fight's end the service gives them to a hero of its own choice
    const answer = await this.waitFor(gb.Protocol.selelctSpinHero(heroId), this.back)
    if (!answer) {
      kv.error('转盘选择英雄失败')
      return
    }
    gb.memory.refresh(answer.info)
    if (isShowing()) await showRewards({ rewards: [answer.reward], origin: 'turnplate' })
  }

  private goBack(): Next {
    this.offer?.take(Behavior.TURNPLATE_VIEW_QUIT)
    return OVER
  }
}
register({ TurnplateView })

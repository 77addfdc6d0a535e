import { AdReason } from '#app/telemetry/AdReason'
import { Behavior } from '#app/telemetry/Behavior'
import { FunnelStep } from '#app/telemetry/FunnelStep'
import { Label, type Node, register, Sprite, stopTweens, tween } from '#engine'
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { fight } from '#fight/runtime/current'
import { PosType } from '#fight/runtime/enums'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { Offer } from '#game/ui/Offer'
import { countBeginner } from '../offers/countBeginner'
import { OfferView } from '../offers/OfferView'
import { ReviveHero } from './ReviveHero'

type Answer = [revived: boolean]

const SECONDS = 10
const LOCK = 0.5 // s in which a tap was meant for the cards that lie below the buttons
const MOST_STARS = 5
const video = { reason: AdReason.REVIVE_VIEW, branch: Behavior.REVIVE_VIEW_AD, counted: 'ad_revive' }

/** The lord has fallen: a few seconds to bring everybody back, stronger than before. */
export class ReviveView extends OfferView<Answer> {
  protected override readonly declined: Answer = [false]
  remains = SECONDS
  remainsInSecond = SECONDS // the one that shows
  heroes: _FighterBase[] = []
  heroIndex = 0 // next one
  private offer!: Offer
  private number!: Node
  private rim!: Sprite

  /** It stands still while the player pays, can't pay for want of a line, or opens the treasure of a late key. */
  get countdowning(): boolean {
    const { choices } = this
    const { isOnline } = gb.StartGame.instance
    return isOnline && !choices.now && !choices.isLate && !fight.logic.waitingForTreasureOpen
  }

  override async init(): Promise<void> {
    this.number = this.findChild('Countdown/Value')!
    this.rim = this.getChildComponent('Countdown/RimGlow', Sprite)
    this.onChoice(this.findChild('Close'), () => this.giveUp())
    this.onChoice(this.findChild('Layout/Video'), () => this.reviveByVideo())
    this.onChoice(this.findChild('Layout/Diamond'), () => this.reviveByDiamond())
  }

  override async show(): Promise<this> {
    await this.checkInit()
    const { scope, logic } = fight
    this.begin(revived => scope.over || (revived ? logic.revive() : logic.onFail()), LOCK)
    this.remains = this.remainsInSecond = SECONDS
    this.findChild('Layout/Diamond')!.active = gb.memory.canReviveInBattleDiamond()
    this.getChildComponent('Layout/Diamond/Cost/Label', Label).text = `${gb.Database.fight_config.getReviveDiamond()}`
    const rises = ({ posType, attribute }: _FighterBase) =>
      posType !== PosType.Lord && attribute.maxLevelHistory < MOST_STARS
    this.heroes = fight.players.filter(rises)
    this.heroIndex = 0
    this.findChild('Hero')!.active = this.heroes.length > 0
    this.tick()
    this.offer = new Offer(Behavior.REVIVE_VIEW_AD, Behavior.REVIVE_VIEW_DIAMOND, Behavior.REVIVE_VIEW_QUIT)
    return this
  }

  override update(dt: number): void {
    if (!this.countdowning) return
    if (Math.ceil(this.remains) < this.remainsInSecond && this.remainsInSecond > 0) {
      this.remainsInSecond--
      this.tick()
    }
    this.remains -= dt
    if (this.remains < -1) this.end(false)
  }

  private tick(): void {
    const { number, rim, remainsInSecond } = this
    gb.AudioHelper.playEffect('fight_counter')
    number.get(Label)!.text = `${remainsInSecond}`
    for (const moving of [number, rim]) stopTweens(moving)
    number.scale = 1.75
    number.opacity = 255
    tween(number).to(0.5, { scale: 1 }, 'backInOut').start()
    if (remainsInSecond > 0) tween(number).wait(0.5).to(0.4, { opacity: 1 }).start()
    rim.fill = 1
    tween(rim).to(0.9, { fill: 0 }).start()
    this.changeHero()
  }

  private changeHero(): void {
    const hero = this.heroes[this.heroIndex]
    if (!hero) return
    this.heroIndex = (this.heroIndex + 1) % this.heroes.length
    const { id = '', skin, grade = 'blue' } = hero.arguments
    const shown = { id, skin, grade, level: hero.attribute.maxLevelHistory }
    void this.findChild('Hero/Left')!.need(ReviveHero).apply(shown)
    void this.findChild('Hero/Right')!.need(ReviveHero).apply(shown, true)
  }

  private giveUp(): Answer {
    this.offer.take(Behavior.REVIVE_VIEW_QUIT)
    gb.AudioHelper.playTap()
    return [false]
  }

  private async reviveByVideo(): Promise<Answer | null> {
    await countBeginner(FunnelStep.REVIVE_AD)
    this.offer.take(Behavior.REVIVE_VIEW_AD)
    return (await this.watch(video)) ? [true] : null
  }

  /** While the answer is late he may choose something else. If he stays, it revives him. */
  private async reviveByDiamond(): Promise<Answer | null> {
    this.offer.take(Behavior.REVIVE_VIEW_DIAMOND)
    gb.AudioHelper.playTap()
    if (this.choices.isLate) return null // he has paid already
    if (gb.Database.fight_config.getReviveDiamond() > gb.memory.diamond) {
      void gb.UIHelper.showToast(kv.localization.getText('common_lack_diamond'))
      return null
    }
    const answer = await this.choices.waitFor(gb.Protocol.fightDiamondRevive())
    if (answer) gb.memory.refresh(answer.info)
    else kv.error('钻石复活失败')
    return answer && [true]
  }
}
register({ ReviveView })

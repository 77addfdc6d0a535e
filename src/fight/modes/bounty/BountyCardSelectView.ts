import { AdReason } from '#app/telemetry/AdReason'
import { Behavior } from '#app/telemetry/Behavior'
import { Animation, type Node, register, scene, stopTweens, tween } from '#engine'
import type { FightBg } from '#fight/effects/FightBg'
import { fight } from '#fight/runtime/current'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { ActivityID } from '#game/constants'
import { gb } from '#game/gb'
import { Busy, letSee } from '#game/ui/Busy'
import { onTap } from '#game/ui/onTap'
import { unfought } from '#game/unfought'
import { BountyDeck, PICKS } from './BountyDeck'
import { BountyGrid, type BountyHost, CardState } from './BountyGrid'
import type { BountyOption } from './plan'

const TOO_SOON = 2 // code of a reply
const FLIES = 0.3 // s
const FULL = 1.46 // scale of an offered card
const TAKEN = 0.72 * FULL

/** Five times two cards, of which one is kept: with these the bounty trial is fought. */
export class BountyCardSelectView extends UIBase implements BountyHost {
  deck!: BountyDeck
  private spare: BountyGrid[] = []
  private placed: BountyGrid[] = []
  private waits = false // there was no line for the fight with the chosen cards
  private readonly busy = new Busy()

  override async init(): Promise<void> {
    const { busy } = this
    const [first] = this.part('Cards').children
    for (let i = 0; i < PICKS + 1; i++) first!.clone().parent = first!.parent
    onTap(this.part('Redraw'), () => this.redraw(), { busy })
    onTap(this.part('Enter'), () => this.enter(), { busy, silent: true })
  }

  override async show(): Promise<this> {
    await this.checkInit()
    this.node.active = true
    this.background?.setSpriteFrameAsync(gb.Database.fight_config.getShangjinBg())
    if (this.waits) {
      this.waits = false
      return this
    }
    const { memory } = gb
    this.deck = new BountyDeck([
      ...memory.getAvailableHeroes().map((data): BountyOption => ({ type: 'hero', data })),
      ...memory.getAvailableJunshiSkills().map((data): BountyOption => ({ type: 'skill', data })),
    ])
    this.placed = []
    this.spare = this.part('Cards').all(BountyGrid)
    for (const { node } of this.spare) node.active = false
    this.switch(true)
    for (const lantern of this.part('Title/Cute').all(Animation)) lantern.play('swing')
    this.deal()
    kv.sdk.behavior.expose(Behavior.SJSL_RERANDOM)
    return this
  }
  private get background(): FightBg | null {
    return scene.find('CanvasBg')?.get<FightBg>('FightBg') ?? null
  }
  private switch(deals: boolean): void {
    for (const part of ['Draw', 'Names', 'Words', 'Redraw']) this.part(part).active = deals
    this.part('Enter').active = !deals
  }

  // ── cards ──

  private deal(): void {
    this.deck.deal()
    const { pair } = this.deck
    if (!pair.length) {
      this.switch(false)
      return
    }
    const deck = this.part('Draw/Deck')
    const places = this.part('Draw/Places').children
    const names = this.part('Names').children
    for (const [i, name] of names.entries()) name.active = !i || pair.length > 1 // the last one says "or"
    for (const [i, option] of pair.entries()) {
      const card = this.spare[i]!
      card.apply(i, option, this)
      card.node.active = true
      card.node.setPos(deck.x, deck.y)
      card.node.scale = 0
      fly(card.node, places[i]!, FULL)
      this.write(`Names/${names[i]!.name}/Label`, nameOf(option))
    }
    void this.busy.run(letSee) // the second of two taps takes none of them unseen
    stopTweens(deck)
    deck.scale = 1.2
    tween(deck).to(FLIES, { scale: 1 }, 'backOut').start()
  }

  onSelect(index: number): void {
    if (this.busy.now || index >= this.deck.pair.length) return // he has paid for another pair
    gb.AudioHelper.playEffect('sjsl_card_fly')
    this.deck.pick(index)
    const [card] = this.spare.splice(index, 1)
    this.placed.push(card!)
    for (const { node } of this.spare) node.active = false
    card!.updateType(CardState.Taken)
    fly(card!.node, this.part('Picks/Slots').children[this.placed.length - 1]!, TAKEN, this.part('Picks').y)
    if (this.placed.length < PICKS) this.deal()
    else this.switch(false)
  }

  private async redraw(): Promise<void> {
    const { deck } = this
    const { pair } = deck
    kv.sdk.behavior.click(Behavior.SJSL_RERANDOM)
    if (!(await gb.SDKHelper.playVideoAd(AdReason.SJSL_RERAND, Behavior.SJSL_RERANDOM))) return
    void gb.Protocol.sjslAdRand()
    if (deck !== this.deck || pair !== deck.pair) return
    deck.putAside()
    this.deal()
    gb.AudioHelper.playEffect('sjsl_card_appear')
    letSee()
  }

  // ── into the fight ──

  private async enter(): Promise<void> {
    gb.AudioHelper.playEffect('click_challenge')
    const begins = gb.Protocol.sjslBegin(unfought.has(ActivityID.SJSL))
    unfought.set(ActivityID.SJSL, true)
    const begun = await begins
    if (begun?.code === TOO_SOON) {
      kv.warn('赏金点击过快')
      return
    }
    if (!begun?.data) {
      if (begun) unfought.set(ActivityID.SJSL, false) // it was refused
      this.waits = !begun
      kv.error('赏金开始失败')
      await this.goHome()
      return
    }
    const { fight_id } = begun.data
    await gb.FightLoading.inst.startShangJinFight(this.deck.picks, error => {
      if (!this.isValid) return // the player has left the game
      if (error) return void this.goHome()
      fight.config.fightId = fight_id
      void this.hide()
    })
  }
  private async goHome(): Promise<void> {
    void this.hide()
    this.background?.hide()
    await kv.custom.home?.sjslEnd()
  }

  override async hide(): Promise<void> {
    this.node.active = false
    this.tellAfterHide()
  }
}
register({ BountyCardSelectView })

const nameOf = ({ type, data }: BountyOption): string =>
  type === 'hero' ? gb.Database.hero.getName(data.id) : gb.Database.junshi_skill.getName(data.id)

/** To a place that is so much higher than it says. */
function fly(card: Node, { x, y }: Node, scale: number, higher = 0): void {
  stopTweens(card)
  tween(card)
    .to(FLIES, { x, y: y + higher, scale }, 'backOut')
    .start()
}

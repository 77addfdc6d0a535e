import { Behavior } from '#app/telemetry/Behavior'
import { FunnelStep, statFunnel } from '#app/telemetry/Stat'
import { Animation, Component, Label, type Node, register, Sprite, stopTweens, tween } from '#engine'
import { latest } from '#framework/core/Latest'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { kv } from '#framework/kv'
import { HuangYueyingID } from '#game/constants'
import { gb } from '#game/gb'
import { RewardCell } from '#game/parts/RewardCell'
import { ModelSlot } from '#game/ui/ModelSlot'
import { Offer } from '#game/ui/Offer'
import { onTap } from '#game/ui/onTap'
import { patiently, playClip } from '#game/ui/playClip'
import { showRewards } from '#game/ui/rewards'
import { shareFor } from '#game/ui/share'
import type { RewardEntry } from '#shared/reward'

const FADE = 0.5 // seconds
const GOLD = 'Textures/Home/Item/gold_1'
const LIST = 'open_box'
const portrait = (id: string) => `Textures/Home/HeroLarge/${gb.Database.hero.getAvatar(id, 0)}`

/** How one reward comes out of its box: a hero stands up, a card flies, gold pours. Others are only listed in the end. */
export class BoxReveal extends Component {
  private offer: Offer | null = null

  private part(path: string): Node {
    return this.node.find(path)!
  }

  /** While the box opens, what is in it loads. */
  prepare(rewards: RewardEntry[]): void {
    for (const { type, id } of rewards) {
      if (type === 'hero')
        void gb.MiscHelper.aLoad(gb.Database.model.getPrefab(gb.Database.hero.getModel(id)!), 'prefab')
      if (type === 'hero_card') void kv.res.aLoadSpriteFrame(portrait(id))
    }
  }

  clear(): void {
    latest(this)
    stopTweens(this.part('Reward/Texts'))
    for (const name of ['Hero', 'HeroCard', 'Gold', 'Texts', 'Twinkle']) this.part(`Reward/${name}`).active = false
    this.part('Share').active = false
  }

  /** Settles when the next one may come. */
  async show(reward: RewardEntry, isAlone: boolean): Promise<void> {
    const { type, id, cnt } = reward
    if (type === 'hero') await this.showHero(id, isAlone)
    else if (type === 'hero_card') await this.showCard(id, cnt)
    else if (type === 'gold') await this.showGold(cnt)
  }

  private async showHero(id: string, isAlone: boolean): Promise<void> {
    const mine = latest(this)
    const { hero } = gb.Database
    if (id === HuangYueyingID) void statFunnel(FunnelStep.JSDJ_GET_HYY)
    this.write({ Name: hero.getName(id), Desc: hero.getDesc(id) })
    const slot = this.part('Reward/Hero/Model').get(ModelSlot)!
    slot.clear()
    await patiently(slot.show({ modelId: hero.getModel(id)!, scale: 1, eulerAngles: { x: 0, y: 0, z: 0 } }))
    if (!mine()) return
    await this.bring('Hero')
    if (mine()) void this.fadeTexts().then(() => mine() && this.offerShare(id, isAlone))
  }

  private async showCard(id: string, cnt: number): Promise<void> {
    const mine = latest(this)
    const content = this.part('Reward/HeroCard/Content')
    gb.UIHelper.setCardWidth(content, LIST)
    const grade = gb.Database.hero.getGrade(id)
    for (const path of ['Bg', 'Mask/Shadow']) content.find(path)!.get(MultiStateNode)!.setState(grade)
    const head = content.find('Mask/Head')!.get(Sprite)!
    gb.UIHelper.clearSprite(head)
    this.write({ Cnt: cnt })
    await patiently(gb.UIHelper.setSpriteFrame(head, portrait(id)))
    if (mine()) await this.bringCounted('HeroCard', mine)
  }

  private async showGold(cnt: number): Promise<void> {
    const mine = latest(this)
    const icon = this.part('Reward/Gold/Icon').get(Sprite)!
    this.write({ Cnt: cnt })
    await patiently(gb.UIHelper.setSpriteFrame(icon, `${GOLD}_hd`))
    if (!mine()) return
    if (icon.frame) this.part('Reward/Gold').scale = gb.UIHelper.getIconScale(icon.frame, GOLD, LIST)
    await this.bringCounted('Gold', mine)
  }

  private async bringCounted(name: string, mine: () => boolean): Promise<void> {
    await this.bring(name)
    if (!mine()) return
    void this.fadeTexts()
    this.part('Reward/Twinkle').active = true
  }

  private async bring(name: string): Promise<void> {
    const node = this.part(`Reward/${name}`)
    node.active = true
    await playClip(node.get(Animation)!)
  }

  // ── words ──

  /** They stay invisible until the reward has arrived. */
  private write({ Name = '', Desc = '', Cnt = 0 }): void {
    const texts = this.part('Reward/Texts')
    texts.active = true
    texts.opacity = 1
    for (const [name, text] of Object.entries({ Name, Desc })) {
      texts.find(name)!.active = !!text
      texts.find(name)!.first(Label)!.text = text
    }
    texts.find('Cnt')!.active = !!Cnt
    texts.find('Cnt/Label')!.get(Label)!.text = `×${gb.MiscHelper.formatNumberSize(Cnt)}`
  }
  private fadeTexts(): Promise<boolean> {
    return tween(this.part('Reward/Texts')).to(FADE, { opacity: 255 }).start().done
  }

  // ── friends hear of a new hero ──

  private offerShare(id: string, isAlone: boolean): void {
    const share = this.part('Share')
    share.active = id !== HuangYueyingID && gb.memory.canShare()
    if (!share.active) return
    share.find('CloseLabel')!.active = isAlone
    const cnt = gb.Database.common.getValue('share_new_hero_reward')
    void share.find('Button/RewardCell')!.get(RewardCell)!.show({ type: 'hero_card', id, cnt })
    this.offer = new Offer(Behavior.NEW_HERO)
    onTap(share.find('Button'), () => this.onClickShare(id))
  }

  async onClickShare(id: string): Promise<void> {
    this.offer?.take(Behavior.NEW_HERO)
    const imageUrl = gb.Database.share.getImageURL('get_hero', id)
    const claim = () => gb.Protocol.getShareHeroRewards(id)
    const answer = await shareFor('share_new_hero', imageUrl, Behavior.NEW_HERO, claim)
    if (!answer) return
    gb.memory.refresh(answer.info)
    if (!this.isValid) return
    this.part('Share').active = false
    void showRewards({ rewards: answer.rewards })
  }
}
register({ BoxReveal })

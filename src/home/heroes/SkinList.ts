import { AdReason } from '#app/telemetry/AdReason'
import { Behavior } from '#app/telemetry/Behavior'
import { type Node, Sprite } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import { claimByVideo } from '#game/ui/claimByVideo'
import { onTap } from '#game/ui/onTap'
import type { HeroEntry } from '#shared/player'

/** A hero's skins. One that he has is put on by a tap; others can be looked at, and the hero's owner earns them by videos. */
export class SkinList {
  current = 0 // the one that shows
  private info!: HeroEntry
  private readonly list: Layouter
  private readonly offer: Node

  constructor(
    node: Node,
    private readonly chosen: () => void,
  ) {
    this.list = node.find('Skins')!.get(Layouter)!
    this.offer = node.find('Ad')!
    this.list.init({ onRender: (item, skin) => this.drawSkin(item, skin) })
    onTap(this.offer, () => this.watch(), { silent: true })
  }

  draw(info: HeroEntry): void {
    this.info = info
    const { length } = gb.Database.hero.getAvatars(info.id)
    if (length === this.list.getItemAmount()) this.list.renderAll()
    else this.list.refresh(length)
    this.drawOffer()
  }

  private drawSkin(item: Node, skin: number): void {
    const { hero } = gb.Database
    const { id } = this.info
    item.find('Bg')!.get(MultiStateNode)!.setState(hero.getGrade(id))
    void gb.UIHelper.setSpriteFrame(
      item.find('Mask/Image')!.get(Sprite),
      `Textures/Home/Hero/${hero.getAvatar(id, skin)}`,
    )
    item.find('Check')!.active = skin === this.current
    onTap(item, () => this.choose(skin))
  }

  private entryOf = (skin: number) => this.info.skins.find(entry => entry.skin === skin)

  private drawOffer(): void {
    const entry = this.entryOf(this.current)
    const wasOffered = this.offer.active
    this.offer.active = this.info.level > 0 && this.current > 0 && !entry?.got
    if (!this.offer.active) return
    const needed = gb.Database.hero.getSkinNeedAdCnt(this.info.id, this.current)
    this.offer
      .find('Label')!
      .get(LocalizeLabel)!
      .setFormatString(entry?.ad ?? 0, needed)
    if (!wasOffered) kv.sdk.behavior.expose(Behavior.CARD_DETAIL_SKIN)
  }

  private async choose(skin: number): Promise<void> {
    this.current = skin
    this.draw(this.info)
    this.chosen()
    if (!this.entryOf(skin)?.got) return
    const { id } = this.info
    const answer = await gb.Protocol.setCurSkin(id, skin)
    if (!answer) return
    gb.memory.refresh(answer.info)
    kv.event.emit(EventId.CHANGE_HERO_SKIN, id)
  }

  private async watch(): Promise<void> {
    kv.sdk.behavior.click(Behavior.CARD_DETAIL_SKIN)
    const { id } = this.info
    const skin = this.current
    const claim = () => gb.Protocol.watchSkinAd(id, skin)
    const answer = await claimByVideo(AdReason.CARD_DETAIL_SKIN, Behavior.CARD_DETAIL_SKIN, claim)
    if (!answer) return
    gb.memory.refresh(answer.info)
    const isShown = this.offer.isValid && this.info.id === id && this.current === skin
    if (isShown && this.entryOf(skin)?.got) await this.choose(skin)
    kv.event.emit(EventId.MODIFY_ONE_HERO, id)
  }
}

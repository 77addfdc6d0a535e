import { AdReason } from '#app/telemetry/AdReason'
import { Layout, type Node, register, ScrollView, Widget } from '#engine'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import { PetLogic } from '#game/pets/PetLogic'
import { askOnce } from '#game/ui/Busy'
import { claimByVideo } from '#game/ui/claimByVideo'
import { gone } from '#game/ui/gone'
import { onTap } from '#game/ui/onTap'
import { openPopup } from '#game/ui/openPopup'
import { NOTICED } from '#game/ui/rewards'
import { TabPageBase } from '#game/ui/TabPageBase'
import type { Answer } from '#shared/commands'
import { EggBuyType, EggSlot, eggButtons } from './EggSlot'
import { GoodsCard } from './GoodsCard'
import { type SectionName, sections } from './goods'

const SETTLED = 0.02 // seconds until a page that was just shown has its size
const SCROLL = 0.3
const TO_TOP = 0.23
const COVERED = 0.5 // until the opening egg hides the page

/** The shop: pet eggs, daily gifts, boxes, gold, video passes and diamonds. The service decides about every purchase. */
export class PageShop extends TabPageBase {
  private eggs: EggSlot[] = []

  private get list(): ScrollView {
    return this.getChildComponent('List', ScrollView)
  }
  private section(name: SectionName | 'Pet'): Node {
    return this.part(`List/view/content/${name}`)
  }

  override async init(): Promise<void> {
    for (const name of names) {
      const onRender = (node: Node, i: number) => node.get(GoodsCard)!.draw(rowsOf(name)[i]!)
      this.section(name).first(Layouter)!.init({ onRender })
    }
    onTap(this.section('Box').find('Header/Info'), () => openPopup('BoxExplain'))
    this.eggs = this.section('Pet').all(EggSlot)
    for (const egg of this.eggs) {
      onTap(egg.part('Info'), () => this.onClickEggInfo(egg.category))
      for (const [button, type] of Object.entries(eggButtons))
        onTap(egg.part(button), () => this.doBuyEgg(egg.goods, type))
    }
  }

  override onEnable(): void {
    kv.event.on(EventId.AFTER_PLAYER_DATA_CHANGE, () => this.hasInited() && this.drawAll(), this)
  }
  override onDisable(): void {
    kv.event.targetOff(this)
  }

  override async show(): Promise<this> {
    this.node.active = true
    await this.checkInit()
    this.drawAll()
    return this
  }
  override async hide(): Promise<void> {
    this.node.active = false
    this.tellAfterHide()
  }

  // ── drawing ──

  drawAll(): void {
    const hasPets = PetLogic.instance.isUnlocked()
    this.section('Pet').active = hasPets
    if (hasPets) for (const egg of this.eggs) egg.draw()
    for (const name of names) this.drawSection(name)
    this.write('List/view/content/IgnoreAd/Header/Held/Label', gb.memory.mgg)
  }

  private drawSection(name: SectionName): void {
    const section = this.section(name)
    section.active = 'videos' in sections[name] || gb.memory.canPay()
    if (!section.active) return
    const cards = section.first(Layouter)!
    const { length } = rowsOf(name)
    if (cards.getItemAmount() === length) cards.renderAll()
    else cards.refresh(length)
  }

  // ── scrolling ──

  focusGold(): Promise<void> {
    return this.focus('Gold')
  }
  focusDiamond(): Promise<void> {
    return this.focus('Diamond')
  }
  private async focus(name: SectionName): Promise<void> {
    await kv.util.delay(SETTLED)
    if (!this.isValid) return
    const { y, h, parent } = this.section(name)
    const awning = parent!.get(Layout)!.padTop // hides the upper edge of the list
    this.list.scrollTo(0, -y - h / 2 - awning, SCROLL)
  }

  /** A guide may wait at the first egg. */
  async focusPet(): Promise<void> {
    await kv.util.delay(SETTLED)
    if (!this.isValid) return
    this.list.scrollTo(0, 0, TO_TOP)
    for (let i = 0; i < 15 && this.isValid && this.list.moving; i++) await kv.util.delay(SETTLED)
    if (!this.isValid || !PetLogic.instance.isUnlocked()) return
    this.list.node.get(Widget)?.align()
    gb.HomeNewbie.instance.tryShopEgg(this, this.eggs[0]!.node)
  }

  // ── eggs ──

  onClickEggInfo(category: number): void {
    void openPopup('PetEggRate', { category })
  }

  /** One sale at a time, cards included: a finger that taps an egg away lies on one, and the other way round. */
  async doBuyEgg(id: EggSlot['goods'], type: EggBuyType): Promise<void> {
    const egg = this.eggs.find(({ goods }) => goods === id)!
    await askOnce('goods', () => this.buyEgg(egg, type))
  }
  private async buyEgg(egg: EggSlot, type: EggBuyType): Promise<void> {
    if (egg.isOver) return // in a moment another one lies there
    const buy = () => gb.Protocol.shopBuyEgg(egg.goods, type)
    const answer = type === EggBuyType.Ad ? await claimByVideo(AdReason.AD_PET_EGG, '', buy) : await buy()
    if (answer) await this.hatch(answer, type)
  }
  private async hatch(answer: Answer<'shop_buy_egg'>, type: EggBuyType): Promise<void> {
    const showPrice = gb.memory.refreshLater(answer.info)
    const egg = await openPopup('OpenPetEgg', {
      category: answer.category,
      rewards: answer.rewards,
      newModelData: answer.new_model_data,
      onClose: () => gb.HomeNewbie.instance.tryPetTab(),
      forbidSkip: type === EggBuyType.Free, // the first one is part of the tutorial
    })
    await kv.util.delay(COVERED)
    showPrice()
    await gone(egg)
    if (this.isValid) await kv.util.delay(NOTICED)
  }
}
register({ PageShop })

const names = Object.keys(sections) as SectionName[]
const rowsOf = (name: SectionName) => {
  const { shop } = gb.Database
  return shop.getRowsByType(shop.ItemType[sections[name].type])
}

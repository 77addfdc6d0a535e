import { Label, type Node, register, Sprite, type Tween, tween } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { UIBase } from '#framework/ui/UIBase'
import { PetCardType } from '#game/constants'
import { gb } from '#game/gb'
import { PetCard } from './PetCard'
import type { RewardEntry } from './RewardEntry'
import { rewardGrade } from './rewardGrade'
import { rewardPet } from './rewardPet'
import { rewardText } from './rewardText'

const DESIGN_SIZE = 115
const LONG = /^(.{4,})(\p{Script=Han}{2})$/u // a name of six letters and more takes two lines
const BRIGHT_GRADE = 3 // of a pet

/** One reward: a picture with its number, a hero's card, or a pet's. */
export class RewardCell extends UIBase {
  reward: RewardEntry | null = null
  sizeType = 'reward_list' // in which kind of list it stands
  noPetBright = true // else a good pet has a purple ground and shines

  icon!: Sprite
  amount!: Label
  cardItem: Node | null = null
  petItem: PetCard | null = null

  private picture!: Node // which of the three shows
  private pictureScale = 1
  private initAmountScale = 1
  private numberAlign!: Label['alignX'] // names stand in the middle
  private tweens: Tween[] = []

  override async init(): Promise<void> {
    this.icon = this.getChildComponent('IconArea/Icon', Sprite)
    this.picture = this.icon.node
    this.amount = this.getChildComponent('Amount', Label)
    this.numberAlign = this.amount.alignX
    this.cardItem = this.findChild('IconArea/CardItem')
    this.petItem = this.findChild('IconArea/PetItem')?.get(PetCard) ?? null
  }

  override async show(reward: RewardEntry, active = true, sizeType = 'reward_list'): Promise<void> {
    this.reward = reward
    this.sizeType = sizeType
    await this.checkInit()
    if (!this.isValid || this.reward !== reward) return // the list has other uses for it
    this.rest()
    this.setPurpleBg(false)
    this.setBright(false)
    this.node.active = active
    this.drawPicture(reward)
    this.setAmountOrName(reward)
    this.pictureScale = this.picture.scale
    this.initAmountScale = this.amount.node.scale
  }

  override async hide(): Promise<void> {
    this.node.active = false
  }

  private drawPicture(reward: RewardEntry): void {
    const { icon, cardItem, petItem, sizeType } = this
    const { UIHelper } = gb
    const isHero = this.isHero(reward)
    const pet = isHero ? null : rewardPet(reward)
    const hasCard = !!pet && !!petItem
    if (cardItem) cardItem.active = isHero
    if (petItem) petItem.node.active = hasCard
    icon.node.active = !isHero && !hasCard
    this.picture = (isHero && cardItem) || (hasCard && petItem.node) || icon.node
    this.drawFrame(reward, !isHero && !hasCard)
    if (isHero) this.drawHero(reward.id)
    else if (hasCard) {
      void petItem.show(pet)
      UIHelper.setPetCardWidth(petItem.node, sizeType)
    } else if (reward.type === 'pet') void UIHelper.setIcon(icon, gb.Database.pet.getIcon(reward.id), sizeType, 'Pet')
    else void UIHelper.loadRewardIcon(icon, reward, sizeType)
  }

  /** Only small pictures have a frame: the large ones of a shop or a box stand free. */
  private drawFrame(reward: RewardEntry, on: boolean): void {
    const frame = this.findChild('Frame')
    if (!frame) return
    frame.active = on && gb.Database.icon.getWidth('Pet', this.sizeType)! <= DESIGN_SIZE
    frame.get(MultiStateNode)!.setState(rewardGrade(reward))
  }

  private drawHero(id: string): void {
    const card = this.cardItem
    if (!card) return
    const { hero } = gb.Database
    for (const path of ['Content/Bg', 'Content/Mask/Shadow']) {
      card.find(path)?.get(MultiStateNode)?.setState(hero.getGrade(id))
    }
    void gb.UIHelper.drawHeroHead(card.find('Content/Mask/Head')!.get(Sprite), id)
    gb.UIHelper.setCardWidth(card, this.sizeType)
    card.scale = Math.max(1, card.scale) // it fills its cell
  }

  private isHero({ type }: RewardEntry): boolean {
    return type === 'hero' || type === 'hero_card'
  }

  setAmountOrName(reward: RewardEntry): void {
    const { text, color } = rewardText(reward)
    this.amount.text = text.replace(LONG, '$1\n$2')
    this.amount.color = color
    this.amount.alignX = /^\d/.test(text) ? this.numberAlign : 'center'
    const { type, grade = 0 } = reward.data ?? {}
    if (this.noPetBright || reward.type !== 'pet' || type !== PetCardType.PET || grade < BRIGHT_GRADE) return
    this.setPurpleBg(true)
    this.setBright(true)
  }

  /** Multiplies the number that is shown, and lets it jump. */
  multiplyAmount(factor: number): void {
    const { amount, reward } = this
    if (!reward?.cnt) return
    amount.text = String(reward.cnt * factor)
    amount.node.scale = 1.75
    this.play(tween(amount.node).to(0.35, { scale: 1 }, 'backInOut'))
  }

  /** First the picture, then the number. */
  async popIn(): Promise<void> {
    const { node, amount, picture } = this
    node.active = true
    picture.scale = 0
    this.play(tween(picture).to(0.25, { scale: this.pictureScale }, 'backInOut'))
    amount.node.scale = this.initAmountScale
    amount.node.opacity = 1
    await this.play(tween(amount.node).wait(0.15).to(0.25, { opacity: 255 }))
  }

  private play(move: Tween): Promise<boolean> {
    this.tweens.push(move)
    return move.start().done
  }
  /** Stops all animations and puts everything in its place. */
  private rest(): void {
    for (const move of this.tweens) move.stop()
    this.tweens = []
    this.picture.scale = this.pictureScale
    this.amount.node.scale = this.initAmountScale
    this.amount.node.opacity = 255
  }

  setSize(pixels: number): void {
    this.node.scale = pixels / DESIGN_SIZE
  }
  setPurpleBg(on: boolean): void {
    this.findChild('Bg')
      ?.get(MultiStateNode)
      ?.setState(on ? 1 : 0)
  }
  setBright(on: boolean): void {
    const bright = this.findChild('Bright')
    if (bright) bright.active = on
  }
}
register({ RewardCell })

import { Label, type Node, register, Sprite, tween } from '#engine'
import { latest } from '#framework/core/Latest'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { PetCardType } from '#game/constants'
import { gb } from '#game/gb'
import { shake } from '#game/ui/shake'
import type { PetCardArgs } from './PetCardArgs'
import { RedPoint } from './RedPoint'

/** Outlines of letters, by grade: the dark tone of its frame. */
const darks = ['#7D6D55', '#7D6D55', '#2F7536', '#2558A8', '#5B2FA0', '#B4540F', '#98202C']

const GROW = 0.2 // seconds
const PITCH = 0.05 // from one card to the next

/**
 * A pet or a material. `PetCard` of the kit lays it out.
 *
 *   void node.get(PetCard)!.show({ ...pet, type: PetCardType.PET, onClick: card => this.open(card.args.uid!) })
 */
export class PetCard extends UIBase {
  args!: PetCardArgs
  body!: Node // all that shows
  private looks: (Sprite | Label)[] | null = null

  override async init(): Promise<void> {
    this.body = this.part('Button')
  }

  override async show(args: PetCardArgs): Promise<void> {
    this.args = args
    await this.checkInit()
    if (this.isValid && this.args === args) await this.drawAll()
  }

  /** Shows the card when all its pictures are loaded: a card that is used again never has another pet's. */
  protected async drawAll(): Promise<void> {
    const mine = latest(this.node)
    this.drawTexts()
    this.drawButton()
    const pictures = Object.entries(this.getPictures())
    const isThere = (path: string) => !!kv.res.get(path, 'frame')
    if (!pictures.every(([, path]) => isThere(path))) {
      this.body.active = false
      await Promise.all(pictures.map(([, path]) => kv.res.aLoadSpriteFrame(path)))
      if (!mine()) return
    }
    for (const [name, path] of pictures) {
      if (isThere(path)) this.getChildComponent(`Button/${name}`, Sprite).frame = path
    }
    this.body.active = true
  }

  private get isPet(): boolean {
    return this.args.type === PetCardType.PET
  }
  /** The grade that colours the frame. */
  private get grade(): number {
    const { id, grade } = this.args
    return (this.isPet ? grade : gb.Database.item.getPetGrade(id)) ?? 1
  }

  private drawTexts(): void {
    const { isPet, grade } = this
    const { subGrade = 0, level = 0, hideCategory, hideLevel } = this.args
    this.part('Button/Category').active = isPet && !hideCategory
    this.part('Button/Grade').active = isPet && subGrade > 0
    this.part('Button/Level').active = isPet && level > 0 && !hideLevel
    this.write('Button/Level', level)
    this.write('Button/Grade/Label', `+${subGrade}`)
    const outlineColor = darks[grade]!
    Object.assign(this.getChildComponent('Button/Level', Label), { outlineColor, shadowColor: outlineColor })
  }

  private drawButton(): void {
    if (this.args.onClick) kv.ui.setButtonHandlerByNode(this.body, () => this.onClick())
    else kv.ui.removeButtonHandlerByNode(this.body)
  }
  onClick(): void {
    this.args.onClick?.(this)
  }

  private getPictures(): Record<string, string> {
    const { isPet, grade } = this
    const { id, subGrade = 0, random } = this.args
    const { item, pet } = gb.Database
    const rarity = this.args.rarity || (isPet ? pet.getRarity(id) : item.getPetRarity(id)) || 1
    const both = { Frame: pet.getFrame(grade), Rarity: pet.getRarityIconByValue(rarity) }
    if (!isPet) return { ...both, Icon: item.getIconPath(id) }
    return {
      ...both,
      Icon: pet.getIcon(random ? 'random' : id),
      Category: pet.getCategoryIcon(id),
      ...(subGrade > 0 && { 'Grade/GradeIcon': pet.getFrameDot(grade) }),
    }
  }

  /** Darkens pictures and letters, but not those of the children that are named. */
  protected dim(on: boolean, ...except: string[]): void {
    this.looks ??= [...this.node.all(Sprite), ...this.node.all(Label)].filter(({ node }) => {
      for (let at: Node | null = node; at; at = at.parent) if (except.includes(at.name)) return false
      return true
    })
    for (const look of this.looks) look.color = on ? '#808080' : '#ffffff'
  }

  /** Sways the card while it waits for a decision. */
  shake(on: boolean, degrees = 5): void {
    shake(this.node, on, degrees)
  }

  /** Lets the card grow. In a list, each card begins after the one before. */
  scaleIn(index: number): void {
    this.body.scale = 0
    tween(this.body)
      .wait(PITCH * index)
      .to(GROW, { scale: 1 })
      .start()
  }

  setRedPoint(count: number): void {
    this.getChildComponent('Button/RedPoint', RedPoint).setNumber(count)
  }
}
register({ PetCard })

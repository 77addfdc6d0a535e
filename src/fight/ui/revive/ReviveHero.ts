import { type Node, register, Sprite } from '#engine'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'
import { FightActionGridStar } from '../cards/FightActionGridStar'
import { drawElement } from '../elements'

const NEW = 1.4 // times as large as the others

interface Hero {
  id: string
  skin?: number
  grade: string // its name
  level: number
}

/** A hero with his stars, as he is or as a revival will make him. */
export class ReviveHero extends UIBase {
  private stars: Node[] = []

  override async init(): Promise<void> {
    this.findChild('Stars/Star')!.active = false
  }

  async apply({ id, skin = 0, grade, level }: Hero, plusOne = false): Promise<void> {
    await this.checkInit()
    const sprite = (path: string) => this.getChildComponent(path, Sprite)
    drawElement(sprite('Bg'), `Fight/UI/Grid/${grade}`)
    drawElement(sprite('Shadow'), `Fight/UI/Grid/shadow_${grade}`)
    drawElement(sprite('Head/Avatar'), `Home/Hero/${gb.Database.hero.getAvatar(id, skin)}`)
    this.drawStars(level, plusOne)
  }
  private drawStars(level: number, plusOne: boolean): void {
    const count = level + Number(plusOne)
    const template = this.findChild('Stars/Star')!
    while (this.stars.length < count) {
      const star = template.clone()
      star.parent = template.parent
      this.stars.push(star)
    }
    for (const [i, star] of this.stars.entries()) {
      star.active = i < count
      if (star.active) star.need(FightActionGridStar).apply()
      star.scale = plusOne && i === level ? NEW : 1
    }
  }
}
register({ ReviveHero })

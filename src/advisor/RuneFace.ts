import { Component, Label, register, Sprite } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { gb } from '#game/gb'
import type { AdvisorState } from '#shared/player'

export type Rune = AdvisorState['runes'][number]

const DARKS = ['#2558A8', '#5B2FA0', '#B4540F', '#98202C'] // around the letters, by grade
const NOT_OWNED = 128 // opacity

/** Fills a `RunePlate`. */
export class RuneFace extends Component {
  show({ id, level, star }: Rune): void {
    const { node } = this
    const { grade = 0, image } = gb.Database.rune.getConfigRow(id)!
    const isOwned = level > 0
    node.opacity = isOwned ? 255 : NOT_OWNED
    node.find('Frame')!.get(MultiStateNode)!.setState(grade)
    node.find('Icon')!.get(Sprite)!.frame = `Textures/Home/Rune/${image}`
    const dark = DARKS[grade]!
    Object.assign(node.find('Level')!.get(Label)!, {
      text: isOwned ? `${level}` : '',
      outlineColor: dark,
      shadowColor: dark,
    })
    node.find('Stars')!.children.forEach((each, i) => void (each.active = i < star))
  }
}
register({ RuneFace })

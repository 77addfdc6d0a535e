import { Component, Label, type Node, register, type Tween, tween } from '#engine'
import { kv } from '#framework/kv'
import { Attribute } from '#game/constants'
import { gb } from '#game/gb'

export const attributes = [Attribute.LIFE, Attribute.ATTACK, Attribute.DEFENSE, Attribute.CRIT] as const
export type Attrs = Record<(typeof attributes)[number], number>

const ROLL = 0.25 // seconds
const FADE = 0.3
const GAP = 40 // units between a value and what was won

/**
 * Life, attack, defence and crit, each counting from its old value to the new one. `AttrRows` of the kit carries it.
 *
 *   rows.prepare(getHeroAttrs(id, fromLevel), getHeroAttrs(id, toLevel))
 *   await rows.roll()
 */
export class AttrRows extends Component {
  left = 0 // where the rows begin, seen from the node

  private values: [from: number, to: number][] = []
  private moves: Tween[] = []
  private isFinished = false

  private get rows(): Node[] {
    return attributes.map(name => this.node.find(name)!)
  }

  /** Writes and places all rows, which stay hidden. */
  prepare(from: Attrs, to: Attrs): void {
    const { rows } = this
    this.isFinished = false
    this.values = attributes.map(name => [Math.ceil(from[name]), Math.ceil(to[name])])
    this.writeAll()
    const widest = Math.max(...rows.map(row => row.find('Basic')!.w))
    const ends = rows.map(row => {
      const [basic, addon] = [row.find('Basic')!, row.find('Addon')!]
      addon.x = basic.x + widest + GAP
      return addon.x + addon.w
    })
    this.left = -Math.max(...ends) / 2
    for (const row of rows) {
      row.x = this.left
      row.active = false
      row.find('Addon')!.opacity = 1
    }
  }

  /** One row after the other. It ends early after `finish`. */
  async roll(): Promise<void> {
    for (const [i, row] of this.rows.entries()) {
      if (this.isFinished || !this.isValid) return
      await this.rollRow(row, ...this.values[i]!)
    }
  }

  /** All rows with their new values, at once. */
  finish(): void {
    this.isFinished = true
    for (const move of this.moves) move.stop()
    this.writeAll()
    for (const row of this.rows) {
      row.active = true
      row.find('Addon')!.opacity = 255
    }
  }

  private writeAll(): void {
    const short = gb.MiscHelper.formatNumberSize
    this.rows.forEach((row, i) => {
      const [from, to] = this.values[i]!
      write(row, 'Basic', short(to))
      write(row, 'Addon', to > from ? `+${short(to - from)}` : '')
    })
  }

  private async rollRow(row: Node, from: number, to: number): Promise<void> {
    row.active = true
    gb.AudioHelper.playEffect('upgrade_card_appear')
    const count = (share: number) =>
      write(row, 'Basic', gb.MiscHelper.formatNumberSize(Math.ceil(from + share * (to - from))))
    count(0)
    this.move(tween(row).to(ROLL, {}, 'linear', count))
    await kv.util.delay(ROLL)
    if (to > from && this.isValid) {
      this.move(tween(row.find('Addon')!).to(FADE, { opacity: 255 }))
      await kv.util.delay(ROLL)
    }
    if (this.isValid) gb.AudioHelper.playEffect('upgrade_card_number')
  }
  private move(move: Tween): void {
    this.moves.push(move.start())
  }
}
register({ AttrRows })

function write(row: Node, name: string, text: string): void {
  row.find(name)!.get(Label)!.text = text
}

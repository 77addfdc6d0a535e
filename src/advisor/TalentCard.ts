import { RichText, register, Sprite } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'
import { Busy } from '#game/ui/Busy'
import { onTap } from '#game/ui/onTap'
import type { AdvisorState } from '#shared/player'
import { pulse } from './pulse'

/** Letters, and the strip that they stand on. */
const [REACHED, AHEAD] = [
  { color: '#04E6FA', ground: '#1D4A78' },
  { color: '#8F8E8C', ground: '#241A3D' },
]

const text = (id: string, ...values: unknown[]) => kv.localization.getText(id, null, ...values)

interface Taps {
  unlock(id: string): unknown
  upgrade(id: string): unknown
}

/** One talent: its name, and what each of its levels does. */
export class TalentCard extends UIBase {
  private readonly busy = new Busy() // it is drawn anew while a video plays

  draw({ id, level, usable }: AdvisorState['talents'][number], index: number, { unlock, upgrade }: Taps): void {
    const { talent } = gb.Database
    const top = talent.getMaxLevel(id)
    const isLearned = level > 0
    const { busy } = this
    this.getChildComponent('Icon', MultiStateNode).setState(index)
    this.getChildComponent('Icon', Sprite).grey = !isLearned
    this.part('Upgrade').active = isLearned && level < top
    this.part('Unlock').active = !isLearned && usable
    onTap(this.part('Upgrade'), () => upgrade(id), { busy })
    onTap(this.part('Unlock'), () => unlock(id), { busy })

    const condition = isLearned || usable ? '' : text('text_junshi_talent_unlock', talent.getUnlockChapter(id))
    const name = { text: talent.getName(id) + condition, color: isLearned || usable ? REACHED.color : AHEAD.color }
    Object.assign(this.part('Name').first(RichText)!, name)
    for (let k = 1; k <= top; k++) {
      this.drawLevel(k, text('junshi_talent_level', k, talent.getDesc(id, k)), k <= level ? REACHED : AHEAD)
    }
  }
  /** The layout has the first. */
  private drawLevel(level: number, text: string, { color, ground }: typeof REACHED): void {
    const levels = this.part('Levels')
    if (!levels.children[level - 1]) levels.children[0]!.clone().parent = levels
    const row = levels.children[level - 1]!
    row.get(Sprite)!.color = ground
    Object.assign(row.first(RichText)!, { text, color })
  }

  /** That level is new. */
  light(level: number): void {
    pulse(this.part('Levels').children[level - 1]!, 1.05, { hold: 0 })
  }
}
register({ TalentCard })

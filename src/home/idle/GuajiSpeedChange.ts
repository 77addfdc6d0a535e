import { type Node, register, tween } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { formatRate } from './rate'

interface Speeds {
  fromGold: number
  toGold: number
  fromExp: number
  toExp: number
}

const PITCH = 80 // units from row to row
const LATER = 0.1 // seconds between two rows
const FADE = 0.4
const STAY = 1

/** A short notice over everything: the idle chest fills faster from now on. */
export class GuajiSpeedChange extends UIBase {
  override async show({ fromGold, toGold, fromExp, toExp }: Speeds): Promise<void> {
    const template = this.part('Temp')
    template.remove()
    // experience keeps the second place also when it is alone
    const rates = [
      [fromGold, toGold],
      [fromExp, toExp],
    ] as const
    const rising = rates.flatMap(([from, to], i) => (to > from ? i : []))
    await Promise.all(rising.map(i => this.rise(template.clone(), i, rates[i]!, PITCH * (rising.length - i - 1))))
    template.destroy()
    this.kill()
  }

  private async rise(row: Node, place: number, rate: readonly [number, number], above: number): Promise<void> {
    await kv.util.delay(LATER * place)
    if (!this.isValid) return
    const { x, y } = this.part('Anchor')
    row.parent = this.node
    row.active = true
    row.find('Icon')!.get(MultiStateNode)!.setState(place)
    for (const [i, name] of ['From', 'To'].entries())
      row.find(`Layout/${name}`)!.get(LocalizeLabel)!.setFormatString(formatRate(rate[i]!))
    row.setPos(x, y + above)
    row.opacity = 1
    const up = y + above + 20
    tween(row)
      .to(FADE, { y: up }, 'sineIn')
      .wait(STAY)
      .to(FADE, { y: up + 40 }, 'sineOut')
      .start()
    await tween(row).to(FADE, { opacity: 255 }, 'cubicIn').wait(STAY).to(FADE, { opacity: 1 }).start().done
    kv.util.safeDestroy(row)
  }
}
register({ GuajiSpeedChange })

import { type Node, register } from '#engine'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { PopupBase } from '#game/ui/PopupBase'

declare module '#game/ui/openPopup' {
  interface Popups {
    JunshiAttribute: []
  }
}

const attributes = ['life', 'attack', 'defense', 'crit', 'attack_speed'] as const

/** What the lord's level gives him, and what the next one adds. */
export class JunshiAttribute extends PopupBase {
  protected override draw(): void {
    this.write('Content/Level/Label', gb.memory.level)
    this.part('Content/Attrs').children.forEach((row, i) => drawAttr(row, attributes[i]!))
  }
}
register({ JunshiAttribute })

function drawAttr(row: Node, attribute: (typeof attributes)[number]): void {
  const { junshi_level } = gb.Database
  const { level } = gb.memory
  const now = junshi_level.getAttributes(level)[attribute]
  const next = level < junshi_level.getMaxLevel() ? junshi_level.getAttributes(level + 1)[attribute] : now
  // rounded up, but for errors of fractions
  const short = (value: number) => gb.MiscHelper.formatNumberSize(Math.ceil(Number(value.toPrecision(12))))
  const text = row.find('Value')!.get(LocalizeRichText)!
  if (next > now) text.setFormatString(short(now), short(next - now))
  else if (attribute !== 'attack_speed') text.setString(short(now))
  else text.setString(gb.MiscHelper.formatFloat(now / 1000) + kv.localization.getText('jsjn_attr_second'))
}

import { Label, type Node, Sprite } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'

/** A value and what the next level adds to it, if anything. `AttrRow` of the kit lays it out. */
export function drawAttrRow(row: Node, grade: number, color: string, value: string, gain = ''): void {
  row.find('Bg')!.get(MultiStateNode)!.setState(grade)
  row.find('Icon')!.get(Sprite)!.color = color
  row.find('Name')!.get(Label)!.color = color
  const text = row.find('Value')!.get(LocalizeRichText)!
  if (gain) text.setFormatString(value, `+${gain}`)
  else text.setString(value)
}

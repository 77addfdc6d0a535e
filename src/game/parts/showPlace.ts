import { Label, type Node } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'

/** Fills the kit's `Place`: a medal for the first three, else the number. Places count from 0; below there is none. */
export function showPlace(node: Node, place: number): void {
  const medal = node.find('Medal')!
  medal.active = place >= 0 && place < 3
  if (medal.active) medal.get(MultiStateNode)!.setState(place)
  medal.find('Label')!.get(Label)!.text = `${place + 1}`
  const number = node.find('Number')!
  number.active = place >= 3
  number.get(Label)!.text = `${place + 1}`
}

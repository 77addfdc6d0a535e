import { Label, type Node, ProgressBar } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'

/** Gold on the way, green when it is done. The numbers may go beyond the bar. */
export function drawProgress(bar: Node, done: number, require: number): void {
  const share = require > 0 ? Math.min(1, done / require) : 1
  bar.get(ProgressBar)!.value = share
  bar
    .find('Bar')!
    .get(MultiStateNode)!
    .setState(share < 1 ? 0 : 1)
  bar.find('Label')!.get(Label)!.text = `${done}/${require}`
}

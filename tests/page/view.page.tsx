// Any view of the game over home's backdrop, opened as the game does:
// node tests/page/shot.mjs --page view --open Home/Popup/Toast --args '["你好", 9]' --layer Alert
import { Component, register, Widget } from '#engine'
import { kv } from '#framework/kv'
import type { Stage } from '../../src/render/stage'
import { openGame } from './game'

class Opener extends Component {
  open = ''
  args: unknown[] = []
  override start(): void {
    void kv.ui.show(this.node, this.open, this.open.split('/').at(-1)!, ...this.args)
  }
}
register({ Opener })

export default async (asked: URLSearchParams, stage: Stage) => {
  await stage.open3d() // the view may bring figures later
  await openGame()
  return (
    <node name={asked.get('layer') ?? 'Popup'} w={750} h={1334}>
      <Widget left={0} right={0} top={0} bottom={0} />
      <sprite w={1334} h={1668} frame="Textures/Home/Bg/home/1" />
      <Opener open={asked.get('open') ?? ''} args={JSON.parse(asked.get('args') ?? '[]')} />
    </node>
  )
}

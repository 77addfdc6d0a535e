// Any view of the game over home's backdrop, opened as the game does, with all tables and a player who has a little of
// everything:   node tests/page/shot.mjs --page view --open Home/Popup/Toast --args '["你好", 9]' --layer Alert
import { Component, Node, register, scene, Widget } from '#engine'
import { fillKv } from '#framework/Kavrel'
import { kv } from '#framework/kv'
import { MainBase } from '#framework/MainBase'
import { fillGb } from '#game/Globals'
import { gb } from '#game/gb'
import { EventHub } from '#home/events/EventHub'

class Opener extends Component {
  open = ''
  args: unknown[] = []
  override start(): void {
    void kv.ui.show(this.node, this.open, this.open.split('/').at(-1)!, ...this.args)
  }
}
register({ Opener })

export default async (asked: URLSearchParams) => {
  fillKv()
  kv.config.languages = ['cn']
  kv.table.setAllTables(await (await fetch('/tables.json')).json())
  fillGb({ EventHub } as never)
  gb.AudioHelper = { playEffect() {}, playTap() {} } as never
  gb.memory.refresh({ gold: 12800, diamond: 1680, mgg: 0, chapter: 3, wave: 4 })
  const main = new Node('Main')
  main.add(MainBase)
  main.parent = scene
  const args = JSON.parse(asked.get('args') ?? '[]')
  return (
    <node name={asked.get('layer') ?? 'Popup'} w={750} h={1334}>
      <Widget left={0} right={0} top={0} bottom={0} />
      <sprite w={1334} h={1668} frame="Textures/Home/Bg/home" />
      <Opener open={asked.get('open') ?? ''} args={args} />
    </node>
  )
}

// The small shared parts, filled as screens fill them.
import { Component, register } from '#engine'
import { gb } from '#game/gb'
import { AvatarCell } from '#game/parts/AvatarCell'
import { RedPoint } from '#game/parts/RedPoint'
import { RewardCell } from '#game/parts/RewardCell'
import type { RewardEntry } from '#game/parts/RewardEntry'
import { ModelSlot } from '#game/ui/ModelSlot'
import AvatarPart from '#prefabs/Home/Part/AvatarCell'
import RedPart from '#prefabs/Home/Part/RedPoint'
import RewardPart from '#prefabs/Home/Part/RewardCell'
import { openGame } from './game'

const rewards: Partial<RewardEntry>[] = [
  { type: 'gold', cnt: 1_234_567 },
  { type: 'exp', cnt: 0, exp: 8000 },
  { type: 'xinghun', cnt: 3 },
  { type: 'hero', id: '02', cnt: 1 },
  { type: 'hero', id: '10', cnt: 1 },
  { type: 'frame', id: '3', cnt: 1 },
  { type: 'item', id: '1001', cnt: 1 },
  { type: 'item', id: '1001', cnt: 2 },
  { type: 'item', id: '2901', cnt: 1 },
  { type: 'pet', id: '6', cnt: 1, grade: 4, sub_grade: 1 },
  { type: 'item', id: '22224', cnt: 3 },
]
const lists = ['reward_list', 'checkin', 'spin', 'shop']

class PartsPage extends Component {
  override start(): void {
    const all = <T extends Component>(type: new () => T, fill: (part: T, i: number) => void) =>
      this.node.all(type).forEach(fill)
    all(RewardCell, (cell, i) => {
      const reward = { id: '', ...rewards[i % rewards.length] } as RewardEntry
      void cell.show(reward, true, lists[Math.floor(i / rewards.length)])
    })
    all(AvatarCell, (cell, i) => {
      void cell.setAvatar(`${i + 1}`)
      void cell.setFrame(`${i + 1}`)
      if (i === 1) cell.setRedPoint(3)
      if (i === 2) cell.setAdActive(true)
      if (i === 3) cell.setLock(true)
    })
    all(ModelSlot, (slot, i) => {
      void slot.show({ modelId: gb.Database.hero.getModel(`0${i + 2}`), scale: 150, withShadow: i % 2 > 0 })
    })
    const badges = this.node.all(RedPoint).filter(badge => badge.node.parent === this.node)
    badges.forEach((badge, i) => badge.setNumber(12 ** i))
  }
}
register({ PartsPage })

const row = <T,>(count: number, y: number, pitch: number, part: (place: { x: number; y: number }) => T) =>
  Array.from({ length: count }, (_, i) => part({ x: (i - (count - 1) / 2) * pitch, y }))

export default async () => {
  await openGame()
  return (
    <node name="Parts" w={750} h={1334}>
      <PartsPage />
      <sprite w={750} h={1334} frame="Textures/UI/panel/white" color="#2FA898" />
      {lists.map((_, i) =>
        row(rewards.length, 560 - i * 160, 67, place => <node from={RewardPart} {...place} scale={0.5} />),
      )}
      {row(6, -120, 115, place => (
        <node from={AvatarPart} {...place} />
      ))}
      {row(4, -560, 180, place => (
        <node {...place}>
          <ModelSlot />
        </node>
      ))}
      {row(3, -240, 80, place => (
        <node from={RedPart} {...place} />
      ))}
    </node>
  )
}

import { easing, Label, type Node, register, Sprite, type Vec3 } from '#engine'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { BuffType, RelicPropertyType as Relic, DamageTextType as Text } from '#fight/runtime/enums'
import { between } from '#fight/runtime/random'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { drawElement } from '../elements'
import { putOver } from './outlook'
import { leaveRoom, type Room, takeRoom } from './room'

type Font = 'white' | 'red' | 'green' | 'blue' | 'gold'

/** Letters and sign of each text; the others are pictures alone. */
const looks: Partial<Record<Text, [font: Font, icon?: string]>> = {
  [Text.Normal]: ['white'],
  [Text.Extra]: ['white'],
  [Text.Energy]: ['gold'],
  [Text.Critical]: ['red', 'critical'],
  [Text.Heal]: ['green', 'life'],
  [Text.Star]: ['white', 'star'],
  [Text.DownStar]: ['white', 'star'],
  [Text.Decision]: ['red', 'life'],
}
const buffLooks: Partial<Record<BuffType, [font: Font, icon: string]>> = {
  [BuffType.Slow]: ['blue', 'speed'],
  [BuffType.ShieldBreak]: ['blue', 'defend'],
  [BuffType.AttackSpeedUp]: ['blue', 'atk_speed'],
  [BuffType.AttackSpeedDown]: ['blue', 'atk_speed'],
  [BuffType.AttackUp]: ['blue', 'attack'],
}
const relicIcons: Partial<Record<Relic, string>> = {
  [Relic.Attack]: 'attack',
  [Relic.Life]: 'life',
  [Relic.Critical]: 'critical',
  [Relic.AttackSpeed]: 'atk_speed',
  [Relic.Defend]: 'defend',
}
const pictures: Partial<Record<Text, string>> = { [Text.Kill]: 'kill', [Text.Boom]: 'boom' }

/** What it says at normal size; the whole text is drawn a little smaller. */
const sizes: Record<Font, number> = { white: 42, red: 62, green: 40, blue: 38, gold: 38 }

// ── how it moves, in units and seconds ──

/** Up or down while it fades. */
interface Drift {
  from: number
  to: number
  seconds: number
  scale?: number
}
const LOW = 50
const HIGH = 150
const HOLD = 0.5
const FADE = 0.375
const fade = easing('quartOut')

const POP = 0.175
const STAY = 0.2
const SHRINK = 0.1
const popOut = easing('backOut')
const shrink = easing('backIn')

const BAR = 8 // half of the height of the bar below it
const SIGN = 27 // half of what a sign adds to the width
const GAP = 6 // on either side: 7 beside 70 would read 770
const PICTURE = 30 // half the size of what isn't a text
const ORIGIN: Vec3 = { x: 0, y: 0, z: 0 }
const head: Vec3 = { x: 0, y: 0, z: 0 }

const rising: BuffType[] = [BuffType.AttackSpeedUp, BuffType.AttackUp]
const ticks: BuffType[] = [BuffType.Burn, BuffType.Poison]

/** Null for those that pop up beside the fighter. */
function driftOf(type: Text, buff: BuffType): Drift | null {
  switch (type) {
    case Text.Relic:
      return { from: LOW, to: HIGH, seconds: 0.5 }
    case Text.Water:
      return { from: 0, to: 30, seconds: 1, scale: 1 }
    case Text.Star:
      return { from: LOW, to: between(LOW, 2 * LOW), seconds: 1 }
    case Text.DownStar:
    case Text.Decision:
      return { from: between(LOW, 2 * LOW), to: LOW, seconds: 1 }
    case Text.Buff:
      if (ticks.includes(buff)) return null
      return rising.includes(buff) ? { from: LOW, to: HIGH, seconds: 1 } : { from: HIGH, to: LOW, seconds: 1 }
    default:
      return null
  }
}

/** Shows nothing until the picture is there: the node comes from a text that had another. */
function drawSign(node: Node, name: string): void {
  const sprite = node.get(Sprite)!
  const path = `Fight/UI/Icon/${name}`
  if (!sprite.frame.endsWith(path)) sprite.frame = ''
  drawElement(sprite, path)
}

/** Damage, healing and all else that is said above a fighter's head, for a second at most. */
export class DamageText extends UIBase {
  scale = 0.8
  speaker: NetSyncEntity | null = null

  private container!: Node
  private drift: Drift | null = null
  private past = 0
  private x = 0 // where it pops up, or how far it drifts beside its way
  private y = 0
  private readonly room: Room = { x: 0, y: 0, halfWidth: 0, halfHeight: 0 }

  override async init(): Promise<void> {
    this.container = this.findChild('Container')!
    this.setInited(true)
  }

  override async show(
    type: Text,
    direction: 1 | -1,
    text: string,
    buff = BuffType.None,
    relic = Relic.None,
  ): Promise<void> {
    if (!this.hasInited()) void this.init()
    for (const form of this.container.children) form.active = false
    const look = this.lookOf(type, buff, relic)
    if (look) this.setNormal(text, ...look)
    else if (type === Text.Water) this.setWater(text)
    else this.setImage(pictures[type] ?? '')
    this.past = 0
    this.drift = driftOf(type, buff)
    this.findPlace(between(-LOW, LOW) * this.scale, between(25, 75) * this.scale, direction)
    this.node.active = true
    this.update(0)
  }
  override async hide(): Promise<void> {
    this.node.active = false
    this.speaker = null
  }
  /** Also when the fight ends, and nobody hides it. */
  override onDisable(): void {
    leaveRoom(this.room)
  }

  /** Beside the bar of its fighter and all other texts. */
  private findPlace(x: number, y: number, direction: 1 | -1): void {
    const { node, room, drift } = this
    const begin = node.y + (drift ? drift.from * this.scale : 0)
    room.x = node.x + (drift ? 0 : x)
    room.y = begin + (drift ? 0 : Math.max(y, room.halfHeight + BAR) * direction)
    takeRoom(room, direction)
    this.x = room.x - node.x
    this.y = room.y - begin
  }

  // ── its three forms ──

  private lookOf(type: Text, buff: BuffType, relic: Relic): [font: Font, icon?: string] | undefined {
    if (type === Text.Buff) return buffLooks[buff] ?? ['white']
    return type === Text.Relic ? ['white', relicIcons[relic]] : looks[type]
  }

  private setNormal(text: string, font: Font, icon?: string): void {
    const form = this.container.find('Text')!
    const sign = form.find('Icon')!
    const label = form.find('Value')!.get(Label)!
    form.active = true
    label.font = font
    label.size = sizes[font]
    label.text = text
    sign.active = !!icon
    label.node.x = icon ? 25 : 0
    this.measure(label.node.w / 2 + (icon ? SIGN : 0) + GAP, label.size / 2)
    if (!icon) return
    sign.x = -label.node.w / 2
    drawSign(sign, icon)
  }
  private setWater(text: string): void {
    const form = this.container.find('Water')!
    form.active = true
    form.find('Value')!.get(Label)!.text = text
    this.measure(PICTURE, PICTURE)
  }
  private setImage(name: string): void {
    const form = this.container.find('Image')!
    form.active = true
    drawSign(form, name)
    this.measure(PICTURE, PICTURE)
  }
  private measure(halfWidth: number, halfHeight: number): void {
    this.room.halfWidth = halfWidth * this.scale
    this.room.halfHeight = halfHeight * this.scale
  }

  // ── its way ──

  override update(dt: number): void {
    this.past += dt
    const isOver = this.drift ? this.float(this.drift) : this.pop()
    if (!isOver) return
    void this.hide()
    kv.pool.put(this.node)
  }

  /** What drifts goes with its fighter, as long as he is seen. */
  override lateUpdate(): void {
    const { node, speaker } = this
    if (this.drift && speaker?.visual && node.parent)
      putOver(node, node.parent, speaker.hpAnchor!.toWorld(ORIGIN, head))
  }

  private float({ from, to, seconds, scale = this.scale }: Drift): boolean {
    const { node, room, container, past } = this
    const height = from + (to - from) * Math.min(1, past / seconds)
    container.setPos(this.x, this.y + height * scale)
    room.x = node.x + container.x // whoever comes later leaves it room where it is by then
    room.y = node.y + container.y
    container.scale = scale
    container.opacity = past < HOLD ? 255 : 255 * (1 - fade(Math.min(1, (past - HOLD) / FADE)))
    return past >= HOLD + FADE
  }
  private pop(): boolean {
    const { container, past, x, y, scale } = this
    const way = popOut(Math.min(1, past / POP))
    const left = past - POP - STAY
    container.setPos(x * way, y * way)
    container.scale = scale * (left > 0 ? 1 - shrink(Math.min(1, left / SHRINK)) : way)
    container.opacity = 255
    return left >= SHRINK
  }
}
register({ DamageText })

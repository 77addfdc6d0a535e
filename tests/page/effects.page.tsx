// Effects in motion on the battlefield, a row for each and a column for each moment; without "view" those of the interface:
//   ?page=effects&view=fight&of=Common/CommonHit,Buff/Burn&at=0.03,0.08,0.15
//   &wide=1.3 metres   &long=6, of breath that has a length, too   &up=0.9   &yaw=180   &loops=1   &speed=8 lets it fly up the lane
//   &with=XiaoKuLou puts somebody there
import {
  Animation,
  assets,
  Canvas,
  Component,
  make,
  type Node,
  Particles,
  type Prefab,
  register,
  scene,
  stopTweens,
} from '#engine'
import { _EffectParam } from '#fight/effects/_EffectParam'
import { fillKv } from '#framework/Kavrel'
import { MainBase } from '#framework/MainBase'
import { classOf } from '../../src/engine/component'
import { fetchPrefab } from './fetchPrefab'
import { steadyFrames } from './steadyFrames'

import.meta.glob(['../../src/fight/effects/**/*.ts', '!**/*.test.ts'], { eager: true })

/** What plays it: those of statuses come with the fighter. */
function playerOf(node: Node, path: string): Player {
  const name = path.split('/').at(-1)!
  const known = ['_Effect', '_Slash'].map(player => node.get<Player>(player)).find(player => player)
  return known ?? node.add<Player>(classOf(name) ? name : `${name}Effect`)
}
interface Player extends Component {
  execute(settings: object, onRecycle: null, isOwned?: boolean): void
}

/** Plays an effect, and stops it at a moment. */
class Held extends Component {
  path = ''
  moment = 0
  settings: Record<string, number> = {}
  private time = 0
  private isPlaying = false

  private begin(): void {
    const { wide = 1.3, long = 1, yaw = 0, loops = 0 } = this.settings
    const look = {
      parent: this.node.parent,
      prefab: this.path,
      size: wide,
      secondSize: long,
      cycle: loops,
      rot: { x: 0, y: yaw, z: 0 },
      ...more,
    }
    playerOf(this.node, this.path).execute(_EffectParam.get().reset(look), null, true)
    this.isPlaying = true
  }
  override update(dt: number): void {
    if (dt > 0.02) return // frames are not steady yet
    if (!this.isPlaying) this.begin()
    this.time += dt
    this.node.z -= (this.settings['speed'] ?? 0) * dt
    if (this.time < this.moment) return
    for (const particle of this.node.all(Particles)) particle.simulationSpeed = 0
    for (const animation of this.node.all(Animation)) animation.pause()
    stopTweens(this.node)
    this.enabled = false
  }
}
/** What callers give besides. */
const more = {
  positionNodes: ['Container'],
  scaleNodes: 'Root Hit Scale Stone Column Slash ModelContainer YuanHuan04 YuanHuan05'.split(' '),
  grade: 'orange',
  angle: 60,
  detailAnimations: ['Left', 'Right', 'Model'].map(node => ({ delay: 0, node, name: 'In' })),
}
register({ Held })

const GROUND = 'Textures/FightBg/1'

async function layGround(): Promise<void> {
  await new Promise<void>(done => assets.load('frame', GROUND, () => done()))
  const ground = make(
    <node name="CanvasBg">
      <Canvas order={-1} />
      <sprite frame={GROUND} fit />
    </node>,
  )
  ground.parent = scene
}

export default async (asked: URLSearchParams): Promise<Prefab> => {
  fillKv()
  const isFlat = !asked.has('view')
  const list = (name: string, usual: string) => (asked.get(name) ?? usual).split(',')
  const moments = list('at', '0.03,0.07,0.12,0.2,0.3').map(Number)
  const paths = list('of', 'Common/CommonHit').map(name => `Fight/${isFlat ? 'UI/Effect' : 'Effects'}/${name}`)
  const effects = await Promise.all(paths.map(fetchPrefab))
  const somebody = asked.has('with') ? await fetchPrefab(`Fight/Entity/${asked.get('with')}`) : null
  const place = (row: number, column: number) => {
    const across = (column + 0.5) / moments.length - 0.5
    const down = (row + 0.5) / paths.length - 0.5
    return isFlat ? { x: across * 750, y: -down * 1334 } : { x: across * 14, z: down * 32 }
  }
  await layGround()
  steadyFrames(Math.max(...moments) + 0.05)
  const settings = Object.fromEntries([...asked].map(([name, value]) => [name, Number(value)]))
  return (
    <node name="Effects">
      <MainBase />
      {effects.map((effect, row) =>
        moments.map((moment, column) => (
          <node {...place(row, column)}>
            {somebody && <node from={somebody} scale={1.4} />}
            <node from={effect} y={settings['up'] ?? 0}>
              <Held path={paths[row]} moment={moment} settings={settings} />
            </node>
          </node>
        )),
      )}
    </node>
  )
}

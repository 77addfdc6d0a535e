// Effects in motion on the battlefield, a row for each and a column for each moment:
//   ?page=effects&view=fight&of=Common/CommonHit,Buff/Burn&at=0.03,0.08,0.15
//   &wide=1.3 metres   &with=XiaoKuLou puts somebody there   &speed=12 lets it fly up the lane   &yaw=180   &loops=1
import { assets, Canvas, Component, make, type Prefab, register, scene } from '#engine'
import type { _Effect } from '#fight/effects/_Effect'
import { _EffectParam } from '#fight/effects/_EffectParam'
import { fillKv } from '#framework/Kavrel'
import { MainBase } from '#framework/MainBase'
import { fetchPrefab } from './fetchPrefab'
import { steadyFrames } from './steadyFrames'

import.meta.glob(['../../src/fight/effects/**/*.ts', '!**/*.test.ts'], { eager: true })

/** Plays an effect, and stops it at a moment. */
class Held extends Component {
  path = ''
  moment = 0
  wide = 1
  loops = false
  speed = 0
  yaw = 0
  private time = 0
  private effect: _Effect | null = null

  private begin(): void {
    this.effect = this.node.get<_Effect>('_Effect') ?? this.node.get<_Effect>('_EffectBase')!
    const rot = { x: 0, y: this.yaw, z: 0 }
    const look = { prefab: this.path, size: this.wide, cycle: this.loops ? 1 : 0, rot, positionNodes: ['Container'] }
    this.effect.execute(_EffectParam.get().reset(look), null, true)
  }
  override update(dt: number): void {
    if (dt > 0.02) return // frames are not steady yet
    if (!this.effect) this.begin()
    this.time += dt
    this.node.z -= this.speed * dt
    if (this.time < this.moment) return
    this.effect!.onPause()
    this.enabled = false
  }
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
  const list = (name: string, usual: string) => (asked.get(name) ?? usual).split(',')
  const moments = list('at', '0.03,0.07,0.12,0.2,0.3').map(Number)
  const paths = list('of', 'Common/CommonHit').map(name => `Fight/Effects/${name}`)
  const effects = await Promise.all(paths.map(fetchPrefab))
  const somebody = asked.has('with') ? await fetchPrefab(`Fight/Entity/${asked.get('with')}`) : null
  const [acrossStep, rowStep] = [14 / moments.length, 32 / paths.length]
  await layGround()
  steadyFrames(Math.max(...moments) + 0.2)
  const settings = {
    wide: Number(asked.get('wide') ?? 1.3),
    loops: asked.has('loops'),
    speed: Number(asked.get('speed') ?? 0),
    yaw: Number(asked.get('yaw') ?? 0),
  }
  return (
    <node name="Effects">
      <MainBase />
      {effects.map((effect, row) =>
        moments.map((moment, column) => (
          <node x={(column - (moments.length - 1) / 2) * acrossStep} z={(row - (effects.length - 1) / 2) * rowStep}>
            {somebody && <node from={somebody} scale={1.4} />}
            <node from={effect}>
              <Held path={paths[row]} moment={moment} {...settings} />
            </node>
          </node>
        )),
      )}
    </node>
  )
}

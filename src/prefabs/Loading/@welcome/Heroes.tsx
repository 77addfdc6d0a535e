import type { Prefab } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import DiaoChan from '#prefabs/Fight/Entity/@bd_diaochan/DiaoChan'
import GuanYu from '#prefabs/Fight/Entity/@bd_guanyu/GuanYu'
import LvBu from '#prefabs/Fight/Entity/@bd_lvbu/LvBu'
import SunWuKong from '#prefabs/Fight/Entity/@bd_sunwukong/SunWuKong'
import ZhouYu from '#prefabs/Fight/Entity/@bd_zhouyu/ZhouYu'
import ZhuBaJie from '#prefabs/Fight/Entity/@bd_zhubajie/ZhuBaJie'
import ZhuGeLiang from '#prefabs/Fight/Entity/@bd_zhugeliang/ZhuGeLiang'
import type { FigureRow } from '#render/clay/row'

const TILT = 9 // degrees that everyone is seen from above

interface Stand {
  x: number // metres on the picture
  y: number // of the feet
  z: number // who is in front of whom
  yaw: number
  scale: number
  children?: NodeAttrs['children']
}
const Stand = ({ yaw, children, ...place }: Stand) => (
  <node {...place} rotX={TILT}>
    <node rotY={yaw}>{children}</node>
  </node>
)
const Hero = ({ of, ...stand }: Stand & { of: Prefab }) => (
  <Stand {...stand}>
    <node from={of} />
  </Stand>
)
const Pet = ({ look, ...stand }: Stand & { look: FigureRow }) => (
  <Stand {...stand}>
    <mesh shape={{ make: 'figure', rim: '#FFE7B0', ...look }} material="fighter" />
  </Stand>
)

export const drake: FigureRow = {
  plan: 'beast',
  color: '#FF7A45',
  belly: '#FFE3A8',
  muzzle: 'dragon',
  face: { eyes: 'round', eyeSize: 1.2, eyeTurn: 25, eyeLift: 6, blush: '#FFC23A' },
  headgear: [{ kind: 'horns', color: '#FFE3A8', length: 0.8 }],
  wings: '#FFC23A',
  spikes: '#FFC23A',
  tail: { color: '#FF7A45', tip: { color: '#FF8A2A', top: '#FFF08A', glow: 1 } },
}
export const rabbit: FigureRow = {
  plan: 'beast',
  color: '#FFF6EC',
  belly: '#FFFFFF',
  muzzle: 'round',
  nose: '#FF8FA8',
  face: { eyes: 'round', eyeColor: '#4A2440', eyeSize: 1.2, blush: '#FFB0C0' },
  headgear: [
    { kind: 'ears', shape: 'long', color: '#FFF6EC', inner: '#FFB0C0' },
    { kind: 'flower', color: '#FFC53A' },
  ],
}

/** Who greets the player on the loading screen. */
export default (
  <node name="Heroes">
    <Hero of={ZhouYu} x={-1.89} y={0.97} z={-8} yaw={22} scale={1.02} />
    <Hero of={LvBu} x={1.9} y={0.96} z={-8} yaw={-24} scale={1.05} />
    <Hero of={GuanYu} x={-1.02} y={0.81} z={-5} yaw={14} scale={1.12} />
    <Hero of={SunWuKong} x={1.03} y={0.79} z={-5} yaw={-16} scale={1.12} />
    <Stand x={0} y={0.55} z={0} yaw={-10} scale={1.25}>
      <node from={ZhuGeLiang}>
        <node name="HitRoot">
          <node name="AnimationRoot">
            <node name="Weapon" active={false} />
          </node>
        </node>
      </node>
    </Stand>
    <Hero of={DiaoChan} x={-1.57} y={0.23} z={4} yaw={22} scale={1} />
    <Hero of={ZhuBaJie} x={1.57} y={0.21} z={4} yaw={-22} scale={1} />
    <Pet look={drake} x={-0.75} y={0.11} z={6} yaw={16} scale={0.95} />
    <Pet look={rabbit} x={0.78} y={0.08} z={6} yaw={-18} scale={0.95} />
  </node>
)

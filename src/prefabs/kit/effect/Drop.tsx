import { Animation } from '#engine'
import { track } from './pieces'
import { Thing } from './Shot'
import { Strewn } from './Strewn'

interface Props {
  name: string
  kind: 'coin' | 'card'
  colors: [color: string, top: string]
  shine: string
}

/** What jumps out of a fallen monster: it spins, lies there and glitters. */
export const Drop = ({ name, kind, colors, shine }: Props) => (
  <node name={name}>
    <Animation
      clips={{ Spin: { length: 1, tracks: { 'Up/Thing.rotY': track([0, 0], [0.5, 720], [1, 1080]) } } }}
      defaultClip="Spin"
    />
    <mesh name="Shadow" shape={{ make: 'shadow', radius: 0.24, depth: 0.2 }} material="shadow" />
    <node name="Up" rotX={-45} y={0.25}>
      <Thing kind={kind} colors={colors} size={0.46} />
    </node>
    <node name="Particles">
      <Strewn color={shine} keeps count={2} from={0.22} y={0.25} life={[0.3, 0.5]} size={[0.14, 0.24]} />
    </node>
  </node>
)

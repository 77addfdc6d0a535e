import { Animation } from '#engine'
import { _Slash } from '#fight/effects/_Slash'
import { track } from './pieces'
import { Sparks } from './Strewn'

interface Props {
  name: string
  color: string
  reach?: number // in widths of the fighter
  width?: number // of the track
  angle?: number // degrees that the blade sweeps; 360 all around
  children?: unknown
}

/** The track of a blade that sweeps from one side to the other. `_Slash` turns and mirrors it. */
export const Blade = ({ name, color, reach = 1.45, width = 0.75, angle = 150, children }: Props) => (
  <node name={name}>
    <_Slash color={color} />
    <Animation
      clips={{
        Swing: {
          length: 0.3,
          tracks: { 'Root/Rotate/Slash.opacity': track([0, 90], [0.06, 255], [0.2, 255], [0.3, 0]) },
        },
      }}
      defaultClip="Swing"
    />
    <node name="Root">
      <node name="Rotate">
        <node name="Slash" y={0.55}>
          <mesh name="Blade" rotX={-22} shape={{ make: 'crescent', radius: reach, width, angle }} material="slash" />
        </node>
      </node>
    </node>
    <node name="Hit" y={0.5} z={reach * 0.7}>
      <Sparks color="#FFF1C9" />
    </node>
    {children}
  </node>
)

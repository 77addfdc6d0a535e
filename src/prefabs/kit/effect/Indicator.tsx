import { Animation } from '#engine'
import { _Effect } from '#fight/effects/_Effect'
import { track } from './pieces'

/** The piece of ground on which it is about to rain, for as long as it does. Its class makes "Container" as wide. */
export const Indicator = ({ name, color }: { name: string; color: string }) => (
  <node name={name}>
    <_Effect />
    <Animation
      clips={{
        skill_indicator_in: {
          length: 0.3,
          tracks: {
            'Container/Ring.scale': track([0, 0.2], [0.2, 1.05], [0.3, 1]),
            'Container/Ring.opacity': track([0, 0], [0.15, 255]),
          },
        },
        skill_indicator_out: {
          length: 0.3,
          tracks: {
            'Container/Ring.scale': track([0, 1], [0.3, 1.1]),
            'Container/Ring.opacity': track([0, 255], [0.3, 0]),
          },
        },
      }}
      defaultClip="skill_indicator_in"
    />
    <node name="Container">
      <node name="Ring">
        <Animation
          clips={{ Turn: { length: 4, loop: true, tracks: { 'Dashes.rotY': track([0, 0], [4, 120]) } } }}
          defaultClip="Turn"
          auto
        />
        <mesh name="Dashes" y={0.02} shape={{ make: 'effectRing', color, fill: 0.4 }} material="shadow" />
        <mesh name="Cross" y={0.03} shape={{ make: 'effectAim', color }} material="shadow" />
      </node>
    </node>
  </node>
)

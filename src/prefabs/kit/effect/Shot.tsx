import { Animation, at } from '#engine'
import { _Effect } from '#fight/effects/_Effect'
import { type Tones, tones, track } from './pieces'

/** Its track grows as it leaves the hand. */
const leaving = (tail: number) => ({
  length: 0.3,
  tracks: { 'Tail.scaleZ': track([0, 0.1], [0.3, tail]) },
})

interface Props {
  name: string
  colors: Tones
  body?: string // the node that its class shows and hides
  tail?: number // as many widths long
  head?: unknown // in place of the ball of light
  children?: unknown // what it loses on its way
}

/** Something that flies towards −z, with its shadow on the ground. */
export const Shot = ({ name, colors, body = 'Body', tail = 5, head, children }: Props) => (
  <node name={name}>
    <_Effect bodies={[at(`Container/${body}`)]} />
    <mesh name="Shadow" shape={{ make: 'shadow', radius: 0.16 }} material="shadow" />
    <node name="Container">
      <node name={body}>
        <Animation clips={{ Leave: leaving(tail) }} defaultClip="Leave" auto />
        {tail > 0 && <mesh name="Tail" z={0.1} shape={{ make: 'effectTrack', ...tones(colors) }} material="flat" />}
        {head ?? <mesh name="Head" shape={{ make: 'effectShot', ...tones(colors) }} material="flat" />}
      </node>
      {children}
    </node>
  </node>
)

import { Animation, at } from '#engine'
import { _Effect } from '#fight/effects/_Effect'
import { type Tones, tones, track } from './pieces'

/** Its track grows as it leaves the hand. */
const leaving = (tail: string, length: number) => ({
  length: 0.3,
  tracks: { [`${tail}.scaleZ`]: track([0, 0.1], [0.3, length]) },
})

interface Props {
  name: string
  colors: Tones
  body?: string // the node that its class shows and hides
  head?: string // name of the ball of light, as the next
  tail?: string
  long?: number // of the tail, in widths
  thing?: unknown // flies in place of the ball
  children?: unknown // what it loses on its way
}

/** Something that flies towards −z, with its shadow on the ground. */
export const Shot = ({
  name,
  colors,
  body = 'Body',
  head = 'Head',
  tail = 'Tail',
  long = 5,
  thing,
  children,
}: Props) => (
  <node name={name}>
    <_Effect bodies={[at(`Container/${body}`)]} />
    <mesh name="Shadow" shape={{ make: 'shadow', radius: 0.16 }} material="shadow" />
    <node name="Container">
      <node name={body}>
        <Animation clips={{ Leave: leaving(tail, long) }} defaultClip="Leave" auto />
        <mesh name={tail} z={thing ? 0.4 : 0.1} shape={{ make: 'effectTrack', ...tones(colors) }} material="flat" />
        {thing ?? <mesh name={head} shape={{ make: 'effectShot', ...tones(colors) }} material="flat" />}
      </node>
      {children}
    </node>
  </node>
)

interface ThingProps {
  name?: string
  kind: string
  colors: [color: string, top?: string]
  size?: number
}

/** A thing of clay to be shot or thrown. */
export const Thing = ({ name = 'Thing', kind, colors: [color, top], size = 0.8 }: ThingProps) => (
  <mesh name={name} scale={size} shape={{ make: 'effectThing', kind, color, ...(top && { top }) }} material="thing" />
)

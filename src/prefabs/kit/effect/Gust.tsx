import { Animation } from '#engine'
import { type Tones, tones, track } from './pieces'

interface Props {
  name: string
  colors: Tones
  clips: [enter: string, leave: string]
  body?: string // the node that its class makes as wide as it strikes
  player?: unknown
  thick?: number // how much thicker than a hero's
  trails?: boolean // it leaves light behind, which its class stretches
  children?: unknown // what flies within the blade
}

const HIGH = 0.42 // widths: bodies would hide it

/** The wind of a blade: a crescent one metre wide that flies towards +z. */
export const Gust = ({
  name,
  colors,
  clips: [enter, leave],
  body = 'Container',
  player,
  thick = 1,
  trails,
  children,
}: Props) => (
  <node name={name}>
    {player}
    <Animation
      clips={{
        [enter]: {
          length: 0.2,
          tracks: {
            [`${body}.opacity`]: track([0, 0], [0.06, 255]),
            [`${body}/HalfTrail.scaleX`]: track([0, 0.3], [0.12, 0.6]),
            [`${body}/HalfTrail.scaleZ`]: track([0, 0.3], [0.12, 0.85 * thick]),
            [`${body}/TrailWind.scaleZ`]: track([0, 0.1], [0.2, 0.9]),
            ...(trails && { 'Trail.opacity': track([0, 0], [0.2, 200]) }),
          },
        },
        [leave]: {
          length: 0.3,
          tracks: {
            [`${body}.opacity`]: track([0, 255], [0.3, 0]),
            ...(trails && { 'Trail.opacity': track([0, 200], [0.15, 0]) }),
          },
        },
      }}
      defaultClip={enter}
    />
    {trails && (
      <mesh name="Trail" rotY={180} y={0.1} shape={{ make: 'effectTrack', ...tones(colors) }} material="flat" />
    )}
    <node name={body}>
      <mesh
        name="TrailWind"
        rotY={180}
        y={HIGH - 0.02}
        z={0.1}
        scaleX={1.15}
        shape={{ make: 'effectWind', ...tones(colors) }}
        material="flat"
      />
      <mesh
        name="HalfTrail"
        y={HIGH}
        z={0.3 - 0.85 * thick}
        shape={{ make: 'effectFan', ...tones(colors), angle: 125 }}
        material="flat"
      />
      {children}
    </node>
  </node>
)

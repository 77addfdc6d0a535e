import { Animation } from '#engine'
import { Heading } from '#prefabs/kit'

/** The band unfolds sideways; what it says beats. */
const warn = {
  length: 2,
  tracks: {
    'Band.scaleY': [
      [0, 0],
      [0.15, 1.08],
      [0.2, 1],
      [1.85, 1],
      [2, 0],
    ],
    'Text.scale': [
      [0, 0],
      [0.12, 0],
      [0.3, 1.15],
      [0.4, 1],
      [0.8, 1],
      [0.9, 1.12],
      [1.05, 1],
      [1.4, 1],
      [1.5, 1.12],
      [1.65, 1],
      [1.85, 1],
      [2, 0],
    ],
  },
}

const Edge = ({ y }: { y: number }) => <sprite y={y} w={4000} h={27} frame="Textures/Fight/UI/Sign/band_edge" />

/** Many come at once. It lies over the upper part of the field, and takes no touches. */
export default (
  <node name="AlarmView" w={750} h={1334}>
    <node name="Warning" y={482}>
      <Animation auto defaultClip="warn" clips={{ warn }} />
      <node name="Band">
        <sprite w={4000} h={84} frame="Textures/UI/panel/white" color="#C7372F" alpha={200} />
        <Edge y={46} />
        <Edge y={-46} />
      </node>
      <node name="Text">
        <sprite x={-196} w={72} h={72} frame="Textures/Fight/UI/Elements/boss" />
        <Heading x={14} size={50} on="lacquer" text="大批敌人来袭" />
      </node>
    </node>
  </node>
)

import { Animation, Block, Widget } from '#engine'
import { Heading } from '#prefabs/kit'
import { Meadow } from '#prefabs/Loading/LoadingPanel'

const HOP = 0.36 // s

const run = {
  length: HOP,
  loop: true,
  tracks: {
    '.y': [
      [0, 0],
      [HOP * 0.25, 16],
      [HOP * 0.5, 22],
      [HOP * 0.75, 16],
      [HOP, 0],
    ],
    '.angle': [
      [0, -4],
      [HOP / 2, 3],
      [HOP, -4],
    ],
  },
}

/** On the way to the next level: the meadow of the loading screen, and somebody who runs ahead. */
export default (
  <node name="FightLoadingView" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <Block />
    <node name="Scene">
      <Widget bottom={0} />
      <Meadow />
      <sprite y={330} w={190} h={58} frame="Textures/UI/shine/shadow" />
      <node y={478}>
        <sprite name="Runner" w={300} h={360} frame="Textures/Fight/UI/Runner">
          <Animation auto defaultClip="run" clips={{ run }} />
        </sprite>
      </node>
    </node>
    <Heading name="Progress" anchorY={0} size={62} on="jade">
      <Widget bottom={200} />
    </Heading>
  </node>
)

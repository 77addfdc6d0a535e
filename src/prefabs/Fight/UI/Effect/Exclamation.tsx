import { Animation } from '#engine'
import { Heading } from '#prefabs/kit'
import { track } from '#prefabs/kit/Effect'

/** Somebody is startled. */
export default (
  <node name="Exclamation" w={60} h={80}>
    <Animation
      clips={{
        In: {
          length: 1.5,
          tracks: {
            'Sign.scale': track([0, 0], [0.12, 1.25], [0.2, 1], [1.3, 1], [1.5, 0]),
            'Sign.y': track([0, -20], [0.12, 8], [0.2, 0]),
          },
        },
      }}
      defaultClip="In"
    />
    <node name="Sign">
      <Heading size={62} on="lacquer" text="！" />
    </node>
  </node>
)

import { Animation, Mask } from '#engine'
import { BountyGrid } from '#fight/modes/bounty/BountyGrid'
import { Heading } from '#prefabs/kit'

const GRID = 'Textures/Fight/UI/Grid'
const [W, H] = [130, 150]

/** Only what can be taken now glows. */
const glow = {
  length: 0.8,
  loop: true,
  tracks: {
    'Colour.opacity': [
      [0, 255],
      [0.4, 128],
      [0.8, 255],
    ],
  },
}

/**
 * A card of the bounty trial: a hero's or one of the advisor's, without price and stars, as it is used up. "Mask" and
 * "Countdown" belong to the next card.
 */
export default (
  <node name="Grid" w={W} h={H}>
    <BountyGrid />
    <Animation clips={{ glow }} />
    <sprite name="Colour" w={166} h={186} frame="Textures/Fight/UI/Bounty/glow" />
    <node name="Hero" w={W} h={H}>
      <sprite name="Bg" w={W} h={H} />
      <node name="Head" y={5} w={114} h={126}>
        <Mask />
        <sprite name="Avatar" w={144} h={126} />
        <sprite name="Shadow" y={-38} w={114} h={50} />
      </node>
    </node>
    <sprite name="Skill" w={W} h={H} frame={`${GRID}/skill`}>
      <sprite name="Icon" y={17} w={92} h={92} />
    </sprite>
    <sprite name="Mask" y={4} w={114} h={134} frame={`${GRID}/dark`} fillBy="y" />
    <Heading name="Countdown" y={6} size={76} />
  </node>
)

import { Animation, Mask } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { Heading } from '#prefabs/kit'

const GRID = 'Textures/Fight/UI/Grid'
const [W, H] = [130, 150]
const colours: Record<string, string> = { blue: '#7CC4FF', purple: '#C79BFF', orange: '#FFC46B', red: '#FF9A7E' }

interface Option {
  grade?: string
  hero?: string
  skill?: string
  left?: number // share of the wait
  seconds?: string
  offered?: boolean
}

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
 * A card of the bounty trial, 130 × 150: a hero's or one of the advisor's, without price and stars, as it is used up.
 * "Mask" and "Countdown" belong to the next card.
 */
export const BountyGrid = ({
  grade = 'blue',
  hero,
  skill,
  left,
  seconds = '',
  offered,
  children,
  ...place
}: NodeAttrs & Option) => (
  <node name="Grid" w={W} h={H} {...place}>
    <Animation auto={!!offered} defaultClip="glow" clips={{ glow }} />
    <sprite
      name="Colour"
      active={!!offered}
      w={166}
      h={186}
      frame="Textures/Fight/UI/Bounty/glow"
      color={hero ? colours[grade] : '#4FD3B4'}
    />
    <node name="Hero" active={!!hero} w={W} h={H}>
      <sprite name="Bg" w={W} h={H} frame={`${GRID}/${grade}`} />
      <node name="Head" y={5} w={114} h={126}>
        <Mask />
        <sprite name="Avatar" w={144} h={126} frame={hero && `Textures/Home/Hero/${hero}`} />
        <sprite name="Shadow" y={-38} w={114} h={50} frame={`${GRID}/shadow_${grade}`} />
      </node>
    </node>
    <sprite name="Skill" active={!!skill} w={W} h={H} frame={`${GRID}/skill`}>
      <sprite name="Icon" y={17} w={92} h={92} frame={skill && `Textures/Fight/UI/Skill/${skill}`} />
    </sprite>
    <sprite
      name="Mask"
      active={left !== undefined}
      y={4}
      w={114}
      h={134}
      frame={`${GRID}/dark`}
      fillBy="y"
      fill={left ?? 0}
    />
    <Heading name="Countdown" active={left !== undefined} y={6} size={76} text={seconds} />
    {children}
  </node>
)

export default <BountyGrid hero="GuanYu" grade="orange" />

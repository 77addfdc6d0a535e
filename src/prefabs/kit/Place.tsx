import type { NodeAttrs } from '#engine/jsx-runtime'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { Heading } from './Text'

const medals = [1, 2, 3].map(place => `Textures/UI/rank/${place}`)

interface Look {
  place: number // from 1
  size?: number
  color?: string // of the number from the fourth place on
}

/** A place in a ranking: "Medal", with a state for each of the first three, or "Number". */
export const Place = ({ place, size = 64, color = '#FFFFFF', ...at }: NodeAttrs & Look) => (
  <node w={size} h={size} {...at}>
    <sprite name="Medal" active={place < 4} w={size} h={size} frame={medals[Math.min(place, 3) - 1]}>
      <MultiStateNode stateFrames={medals} state={Math.min(place, 3) - 1} />
      <Heading name="Label" y={-size * 0.07} size={Math.round(size * 0.44)} text={`${place}`} />
    </sprite>
    <Heading name="Number" active={place > 3} size={Math.round(size * 0.7)} color={color} text={`${place}`} />
  </node>
)

import { XuShuStoneExp } from '#fight/effects/variants'
import { Effect } from '../Effect'
import { bolt, star, wave } from './pieces'
import { Sparks } from './Strewn'

interface Props {
  name: string
  ring: string // of the ground
  colors: [bolt: string, edge: string]
  wide?: number // of the place that is struck, as a share of the effect
}

/** Lightning strikes somebody. What lies around is turned another way each time. */
export const Thunder = ({ name, ring, colors: [color, edge], wide = 0.4 }: Props) => (
  <Effect
    name={name}
    player={XuShuStoneExp}
    pieces={[
      wave(wide, ring, 0.4, { fill: 0.35 }),
      { ...bolt(3.6, [color, edge, '#FFFFFF'], 0.28, { width: 0.4 }), size: 0.42 },
      star(wide * 0.9, [color, edge, '#FFFFFF'], 0.24, { points: 8, delay: 0.03 }),
    ]}
  >
    <Sparks name="CircleShatter" picture="bolt" color={color} size={[0.1, 0.18]} speed={[0.7, 1.2]} />
    <Sparks name="CircleShadow" picture="spark" color="#FFFFFF" size={[0.1, 0.16]} speed={[0.5, 1]} />
  </Effect>
)

import { Still } from '#fight/effects/Still'
import { HuangGaiSkill02 } from '#fight/effects/variants'
import { crack, Dust, Effect, flash, type Piece, Stones, star, track } from '#prefabs/kit/Effect'

const REACH = 3 // m, as drawn

/** A wave that rolls over the ground until it has reached everybody. */
const sweep = (color: string, edge: string, delay: number, to = 1): Piece => ({
  shape: { make: 'effectFan', color, edge, angle: 128 },
  material: 'flat',
  ground: true,
  lift: 0.2 - delay,
  size: REACH * to,
  moves: {
    scale: track([delay, 0.2], [delay + 0.18, 0.95], [delay + 0.5, 1]),
    opacity: track([delay, 0], [delay + 0.02, 255], [delay + 0.3, 250], [delay + 0.5, 0]),
  },
})

/** Rock breaks out of the ground, one row after the other. */
const rocks = [3, 4, 5].flatMap((count, row) =>
  Array.from({ length: count }, (_, i): Piece => {
    const turn = (((i + 0.5) / count - 0.5) * 112 * Math.PI) / 180
    const away = REACH * (0.38 + 0.25 * row)
    const delay = 0.03 + 0.06 * row
    return {
      shape: { make: 'effectSpikes', color: '#7A3B1E', top: '#FFC53A', count: 5, high: 1.1, thick: 0.5 },
      material: 'thing',
      ground: true,
      x: Math.sin(turn) * away,
      y: -Math.cos(turn) * away,
      turn: i * 50 + row * 20,
      size: 0.62 + 0.14 * row,
      moves: { scale: track([delay, 0], [delay + 0.08, 1.2], [delay + 0.16, 1], [0.62, 1], [0.85, 0]) },
    }
  }),
)

/** Both rods strike the ground, and the whole road before him rises. */
export default (
  <Effect
    name="HuangGaiSkill02"
    player={HuangGaiSkill02}
    turned
    pieces={[
      flash(0, 110),
      crack(2.6, '#6B3414', '#B9783C', 0.9),
      star(3, ['#FFD23F', '#E2571E'], 0.24, { points: 13 }),
      sweep('#E2571E', '#A3222B', 0.08, 0.72),
      sweep('#FF9A1E', '#D9541E', 0.04, 0.86),
      sweep('#FFD23F', '#F5872B', 0),
      ...rocks,
    ]}
  >
    <node name="Around">
      <Still />
      <Dust color="#F3E2C0" count={30} from={0.8} size={[0.4, 0.7]} speed={[3, 5.5]} />
      <Stones color="#7A3B1E" count={26} from={1} speed={[4, 7]} size={[0.16, 0.32]} />
    </node>
  </Effect>
)

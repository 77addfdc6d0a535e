import { Effect } from '../Effect'
import { star, track } from './pieces'
import { curve, Strewn } from './Strewn'

const closes = curve([0, 1], [1, 0.3])

interface Props {
  name: string
  colors: [color: string, edge: string, light: string]
  sign: string // the picture of what gathers there
  points?: number
}

/** A pet's magic, that gathers above its head until it works. */
export const PetGlow = ({ name, colors: [color, edge, light], sign, points = 8 }: Props) => (
  <Effect
    name={name}
    loop
    pieces={[
      {
        ...star(0.42, [color, edge], 1, { points, y: 0.22 }),
        spins: 60,
        moves: { scale: track([0, 0.85], [0.2, 1.1], [0.4, 0.85]) },
      },
    ]}
  >
    <Strewn
      name="Gathers"
      picture={sign}
      color={light}
      keeps
      count={24}
      from={0.5}
      y={0.16}
      speed={-1}
      life={0.45}
      size={[0.09, 0.16]}
    />
    <Strewn
      name="Ring-High"
      picture="ring"
      color={color}
      keeps
      count={4}
      from={0}
      y={0.16}
      life={0.5}
      size={0.9}
      grows={closes}
    />
  </Effect>
)

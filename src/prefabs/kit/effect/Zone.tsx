import { Effect } from '../Effect'
import { track } from './pieces'
import { Strewn } from './Strewn'

interface Props {
  name: string
  color: string
  stars?: string // none where nothing waits any more
}

/** A stone of the maze on which somebody waits. */
export const Zone = ({ name, color, stars }: Props) => (
  <Effect
    name={name}
    loop
    pieces={[
      {
        shape: { make: 'effectHexagon', color },
        ground: true,
        moves: { opacity: stars ? track([0, 255], [0.8, 170], [1.6, 255]) : track([0, 200]) },
      },
    ]}
  >
    {stars && (
      <Strewn
        name="Stars"
        color={stars}
        keeps
        count={5}
        from={1.2}
        up={0}
        speed={[0.4, 0.8]}
        life={[0.7, 1.1]}
        size={[0.12, 0.22]}
      />
    )}
  </Effect>
)

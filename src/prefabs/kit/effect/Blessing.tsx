import { Effect } from '../Effect'
import { wave } from './pieces'
import { Rising } from './Strewn'

interface Props {
  name: string
  ring: string
  petals: string
  sign: [picture: string, color: string] // of what it does
}

/** Petals rise around a friend, and a sign among them. */
export const Blessing = ({ name, ring, petals, sign: [picture, color] }: Props) => (
  <Effect name={name} pieces={[wave(1.1, ring, 0.5, { fill: 0.35 })]}>
    <Rising
      name="Petals"
      picture="petal"
      color={petals}
      count={16}
      from={0.52}
      size={[0.2, 0.32]}
      speed={[0.6, 1.2]}
      turn={[0, 360]}
    />
    <Rising name="Signs" picture={picture} color={color} count={6} from={0.42} size={[0.24, 0.34]} speed={[0.8, 1.3]} />
  </Effect>
)

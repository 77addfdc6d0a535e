import { Effect } from '../Effect'
import { type StrewnProps, Trail } from './Strewn'

interface Props {
  name: string
  colors: [trail: string, sparks: string]
  sparks?: Partial<StrewnProps>
  great?: boolean // a boss's weapon flies so far in a moment that it needs more of it
}

/** Light that the tip of a weapon draws behind it. */
export const WeaponTrail = ({ name, colors: [trail, light], sparks, great }: Props) => {
  const count = great ? 420 : 200
  return (
    <Effect name={name}>
      <Trail name="Trail" picture="" color={trail} count={count} from={0.05} size={[0.6, 0.7]} life={[0.16, 0.2]} />
      <Trail name="GlowAB" picture="" color="#FFF8EA" count={count * 2} size={[0.34, 0.42]} life={[0.1, 0.14]} />
      <Trail name="Glow" color={light} count={24} from={0.2} size={[0.25, 0.45]} {...sparks} />
    </Effect>
  )
}

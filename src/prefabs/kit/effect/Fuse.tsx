import { Effect } from '../Effect'
import { Strewn } from './Strewn'

const tip = { x: 0.5, y: 0.5 } // from the middle of a bomb's head

interface Props {
  name: string
  colors: [glow: string, flash: string, core: string, spark: string]
}

/** Burns at the end of a bomb's fuse. */
export const Fuse = ({ name, colors: [glow, flash, core, spark] }: Props) => (
  <Effect name={name}>
    <Strewn name="Glow" picture="" color={glow} keeps count={8} life={[0.2, 0.3]} size={[0.9, 1.2]} {...tip} />
    <Strewn name="Glow1" picture="burst" color={flash} keeps count={12} life={[0.1, 0.16]} size={[0.5, 0.8]} {...tip} />
    <Strewn name="Fire" color={core} keeps count={16} life={[0.2, 0.35]} size={[0.2, 0.35]} speed={[1, 2]} {...tip} />
    <Strewn
      name="Fire-High"
      picture="spark"
      color={spark}
      keeps
      count={10}
      life={[0.2, 0.3]}
      size={[0.3, 0.5]}
      speed={[1.5, 2.5]}
      {...tip}
    />
  </Effect>
)

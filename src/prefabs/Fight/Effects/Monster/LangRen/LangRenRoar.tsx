import { Effect, foes, Rising, Strewn, wave } from '#prefabs/kit/Effect'

/** All who hear his howl grow wild. */
export default (
  <Effect
    name="LangRenRoar"
    pieces={[0, 0.12, 0.24].map(delay =>
      wave(1, foes, 0.6, { delay, from: 0.05, width: 0.012, fill: delay ? 0 : 0.12 }),
    )}
  >
    <Strewn
      name="Howl"
      picture="arc"
      color="#E8452F"
      keeps={false}
      count={10}
      flat
      from={0.04}
      speed={[0.7, 0.8]}
      life={0.5}
      size={0.13}
      long={0.8}
    />
    <Rising picture="flame" color="#FF5A3A" count={26} from={0.46} size={[0.03, 0.05]} speed={[0.1, 0.2]} />
  </Effect>
)

import { Effect, Rising, wave } from '#prefabs/kit/Effect'

/** All evil is washed off. */
export default (
  <Effect name="Dispel" pieces={[wave(1.4, '#8FDBFF', 0.5, { fill: 0.3 })]}>
    <Rising picture="bubble" color="#DDF5FF" count={9} size={[0.2, 0.34]} />
  </Effect>
)

import { Effect, Sparks, star } from '#prefabs/kit/Effect'

/** The ice bursts. */
export default (
  <Effect name="BingMoExp" pieces={[star(1.7, ['#8FDBFF', '#2F7FD8', '#FFFFFF'], 0.26, { points: 8 })]}>
    <Sparks
      picture="stone"
      color="#DDF5FF"
      count={10}
      size={[0.2, 0.34]}
      speed={[2, 3.4]}
      falls={0.6}
      life={[0.35, 0.55]}
    />
    <Sparks name="Snow" picture="snow" color="#FFFFFF" count={7} size={[0.2, 0.3]} speed={[1, 2]} life={[0.4, 0.6]} />
  </Effect>
)

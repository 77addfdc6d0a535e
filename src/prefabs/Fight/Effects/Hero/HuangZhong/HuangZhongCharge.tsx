import { Effect, Strewn, star, track } from '#prefabs/kit/Effect'

/** Light gathers on his arrow. */
export default (
  <Effect
    name="HuangZhongCharge"
    loop
    pieces={[
      {
        ...star(0.5, ['#FFC53A', '#E8452F'], 1, { points: 8 }),
        spins: 110,
        moves: { scale: track([0, 0.8], [0.2, 1.15], [0.4, 0.8]) },
      },
    ]}
  >
    <Strewn
      name="Gathers"
      picture="spark"
      color="#FFE27A"
      keeps
      count={26}
      from={0.8}
      speed={-2}
      life={0.36}
      size={[0.2, 0.34]}
    />
  </Effect>
)

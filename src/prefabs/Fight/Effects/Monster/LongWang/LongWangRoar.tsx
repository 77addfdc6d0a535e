import { curve, Effect, Strewn } from '#prefabs/kit/Effect'

const grows = curve([0, 0.16], [1, 1])

/** One sees him roar: waves run towards the player, and the wind with them. */
export default (
  <Effect name="LongWangRoar">
    <Strewn
      name="Waves"
      picture="arc"
      color="#E8452F"
      keeps
      ahead={0}
      count={9}
      speed={13}
      life={0.6}
      size={8.4}
      grows={grows}
      long={0.8}
    />
    <Strewn
      name="Light"
      picture="arc"
      color="#FFF1C9"
      keeps
      ahead={0}
      count={9}
      speed={13}
      life={0.6}
      size={7.4}
      grows={grows}
      long={0.6}
    />
    <Strewn
      name="Wind-High"
      picture="spark"
      color="#FFF1C9"
      keeps
      ahead={40}
      count={26}
      speed={[14, 20]}
      life={[0.3, 0.45]}
      size={[0.5, 0.9]}
      long={2}
    />
  </Effect>
)

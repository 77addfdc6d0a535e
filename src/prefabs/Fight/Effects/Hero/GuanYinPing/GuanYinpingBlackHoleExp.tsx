import { Effect, flash, Sparks, star, wave } from '#prefabs/kit/Effect'

/** Everything that was swallowed bursts out again. */
export default (
  <Effect
    name="GuanYinpingBlackHoleExp"
    pieces={[
      wave(1.3, '#8E54DE', 0.45, { own: 'YuanHuan04', fill: 0.35 }),
      wave(1, '#D9C2FF', 0.4, { own: 'YuanHuan05', width: 0.03, delay: 0.06 }),
      flash(),
      star(1, ['#8E54DE', '#2A1650'], 0.32, { points: 12 }),
    ]}
  >
    <Sparks color="#D9C2FF" count={16} size={[0.08, 0.14]} speed={[1.2, 2.2]} life={[0.35, 0.6]} />
  </Effect>
)

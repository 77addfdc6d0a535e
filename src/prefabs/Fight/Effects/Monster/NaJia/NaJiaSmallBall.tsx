import { Shot, Trail } from '#prefabs/kit/Effect'

/** A drop of the flood. */
export default (
  <Shot name="NaJiaSmallBall" head="Glow" tail="GlowAB" colors={['#3FB8E0', '#124A8A', '#FFFFFF']}>
    <Trail name="GlowOuter-High" picture="drop" color="#BFEAFF" count={14} turn={0} />
  </Shot>
)

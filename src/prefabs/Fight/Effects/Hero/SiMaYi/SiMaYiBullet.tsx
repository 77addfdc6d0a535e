import { Shot, Trail } from '#prefabs/kit/Effect'

export default (
  <Shot name="SiMaYiBullet" head="Glow" tail="PlasmaWorld" colors={['#A86BFF', '#4B2590', '#F0E0FF']} long={4}>
    <Trail name="Plasma-High" picture="star" color="#D9BFFF" />
    <Trail name="ElectricArcs-High" picture="spark" color="#FFF6E2" count={6} size={[0.3, 0.5]} />
  </Shot>
)

import { Shot, Trail } from '#prefabs/kit/Effect'

export default (
  <Shot name="ChaLiBallSmall" head="Light" tail="Dark" colors={['#E8336E', '#4A1F4A', '#FFE14A']} long={2}>
    <Trail name="Ring" picture="ring" color="#FF8FB0" count={8} size={[0.4, 0.6]} />
  </Shot>
)

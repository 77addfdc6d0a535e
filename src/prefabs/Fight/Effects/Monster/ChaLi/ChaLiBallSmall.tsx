import { Shot, Trail } from '#prefabs/kit/Effect'

export default (
  <Shot name="ChaLiBallSmall" head="Light" tail="Dark" colors={['#8E54DE', '#2A1450', '#FF9A7E']} long={2}>
    <Trail name="Ring" picture="ring" color="#B48CFF" count={8} size={[0.4, 0.6]} />
  </Shot>
)

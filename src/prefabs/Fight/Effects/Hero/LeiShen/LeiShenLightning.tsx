import { ours } from '#prefabs/kit/Effect'
import { Thunder } from '#prefabs/kit/effect/Thunder'

export default <Thunder name="LeiShenLightning" ring={ours} colors={['#FFE14A', '#2F6FE0']} />

import { ours } from '#prefabs/kit/Effect'
import { Thunder } from '#prefabs/kit/effect/Thunder'

export default <Thunder name="ShanDianMaoLighting" ring={ours} colors={['#9FE4FF', '#2F6FE0']} wide={0.34} />

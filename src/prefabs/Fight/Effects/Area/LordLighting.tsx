import { Thunder } from '#prefabs/kit/effect/Thunder'

export default <Thunder name="LordLighting" ring="#8E54DE" colors={['#FFE14A', '#8E54DE']} wide={0.6} />

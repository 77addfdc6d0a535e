import { Blessing } from '#prefabs/kit/effect/Blessing'

/** The forest helps the weakest. */
export default <Blessing name="SenJingLingEffect" ring="#5FD96A" petals="#4FC25A" sign={['heart', '#A6F56B']} />

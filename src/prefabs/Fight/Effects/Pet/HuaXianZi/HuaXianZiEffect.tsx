import { Blessing } from '#prefabs/kit/effect/Blessing'

/** Whoever breathes it in feels like dancing. */
export default <Blessing name="HuaXianZiEffect" ring="#FF8FC0" petals="#FF9DBE" sign={['bolt', '#FFE14A']} />

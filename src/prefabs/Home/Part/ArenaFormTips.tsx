import { Block, Layout } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { Layouter } from '#framework/lists/Layouter'
import { ArenaFormTips as Tips } from '#modes/arena/ArenaFormTips'
import { Heading, HeroCard } from '#prefabs/kit'
import RewardCell from './RewardCell'

const [W, H] = [432, 228]
const EDGE = 56 // from the panel's left edge to the face below it

/** Who defends a player: it hangs over his face, which is where its own place is. */
export const ArenaFormTips = (place: NodeAttrs) => (
  <node name="Tips" active={false} {...place}>
    <Tips />
    <node name="Panel" x={W / 2 - EDGE} y={66} anchorY={0} w={W} h={H}>
      <Block />
      <sprite name="Ground" anchorY={0} w={W} h={H} frame="Textures/UI/panel/night" slice={20} />
      <sprite x={EDGE - W / 2} y={-12} w={44} h={34} frame="Textures/UI/bubble/tail_night" />
      <node name="Heroes" x={18 - W / 2} anchorX={0}>
        <Layouter />
        <Layout type="row" gapX={8} resize="node" />
        <node name="Hero" w={94} h={108}>
          <HeroCard scale={0.58}>
            <Heading name="Level" y={-60} size={38} id="card_level" />
          </HeroCard>
        </node>
      </node>
      <node name="Pets" x={18 - W / 2} y={52} anchorX={0}>
        <Layouter />
        <Layout type="row" gapX={8} resize="node" />
        <node from={RewardCell} name="Pet" scale={0.66} />
      </node>
    </node>
  </node>
)

export default <ArenaFormTips />

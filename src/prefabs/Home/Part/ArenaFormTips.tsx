import { Layout } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { Heading, HeroCard } from '#prefabs/kit'

const [W, H] = [432, 228]

const heroes = [
  ['SunWuKong', 3, 'Lv.14'],
  ['GuanYu', 2, 'Lv.12'],
  ['HuangYueying', 0, 'Lv.9'],
  ['XuShu', 1, 'Lv.11'],
] as const
const pets = [
  [1, 'orange'],
  [11, 'blue'],
  [7, 'purple'],
] as const

/** Who defends a player: it hangs over his face, which is where its own place is. */
export const ArenaFormTips = (place: NodeAttrs) => (
  <node name="Tips" {...place}>
    <node name="Panel" x={W / 2 - 56} y={H / 2 + 66} w={W} h={H}>
      <sprite w={W} h={H} frame="Textures/UI/panel/night" slice={20} />
      <sprite x={56 - W / 2} y={-H / 2 - 12} w={44} h={34} frame="Textures/UI/bubble/tail_night" />
      <node name="Heroes" y={42}>
        <Layout type="row" gapX={8} resize="node" />
        {heroes.map(([hero, grade, level]) => (
          <node name="Hero" w={94} h={108}>
            <HeroCard scale={0.58} grade={grade} head={`Textures/Home/Hero/${hero}`}>
              <Heading name="Level" y={-60} size={38} text={level} />
            </HeroCard>
          </node>
        ))}
      </node>
      <node name="Pets" x={-W / 2 + 18} y={-62} anchorX={0}>
        <Layout type="row" gapX={8} resize="node" />
        {pets.map(([id, grade]) => (
          <sprite name="Pet" w={76} h={76} frame={`Textures/UI/cell/${grade}_small`} slice={20}>
            <sprite y={3} w={66} h={54} frame={`Textures/Home/Pet/Head/${id}`} />
          </sprite>
        ))}
      </node>
    </node>
  </node>
)

export default <ArenaFormTips />

import type { NodeAttrs } from '#engine/jsx-runtime'
import { Button, Heading, HeroCard } from '#prefabs/kit'

const W = 162
const H = 186

interface Look {
  hero?: string
  grade?: number
  level?: string
  selected?: boolean
  other?: boolean // the opponent's
}

/** A place in an arena formation, or a hero of the library. */
export const ArenaFormCard = ({
  hero,
  grade = 0,
  level = '',
  selected,
  other,
  children,
  ...place
}: NodeAttrs & Look) => (
  <node name="Card" w={W} h={H} scale={selected ? 1.03 : 1} {...place}>
    <sprite
      name="Empty"
      active={!hero}
      w={W}
      h={H}
      frame="Textures/UI/panel/shade"
      slice={22}
      color={other ? '#5E1425' : '#0B564F'}
      alpha={150}
    >
      <sprite name="Add" active={!other} w={64} h={64} frame="Textures/UI/icon/plus" alpha={220} />
    </sprite>
    <sprite
      name="Highlight"
      active={!!selected}
      y={H / 2 + 12}
      anchorY={1}
      w={W + 24}
      h={282}
      frame="Textures/UI/card/chosen"
      slice={34}
    />
    <HeroCard name="Content" active={!!hero} grade={grade} head={hero && `Textures/Home/Hero/${hero}`}>
      <Heading name="Level" y={-62} size={30} text={level} />
    </HeroCard>
    <Button name="Use" active={!!selected} meaning="jade" y={-133} w={W} h={64} size={31} text="上阵" />
    {children}
  </node>
)

export default <ArenaFormCard />

import type { NodeAttrs } from '#engine/jsx-runtime'
import { Bar, Button, Heading, HeroCard } from '#prefabs/kit'
import { Seal } from '#prefabs/kit/Offer'

const [W, H] = [162, 186]

interface Look {
  hero?: string // else a free place
  grade?: number
  level?: string
  life?: string
  hpp?: number // 0 to 1
  mpp?: number
  selected?: boolean
}

/** A hero of the maze with the life and energy that he has left. */
export const FormCard = ({
  hero,
  grade = 0,
  level = '',
  life = '',
  hpp = 1,
  mpp = 0,
  selected,
  children,
  ...place
}: NodeAttrs & Look) => (
  <node name="Card" w={W} h={H} scale={selected ? 1.03 : 1} {...place}>
    <node name="Empty" active={!hero}>
      <sprite w={W} h={H} frame="Textures/UI/panel/shade" slice={22} color="#5E1425" alpha={150} />
      <sprite name="Add" w={64} h={64} frame="Textures/UI/icon/plus" alpha={220} />
    </node>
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
      <Heading name="Level" y={selected ? -62 : -28} size={selected ? 30 : 26} text={level} />
      <node name="Bars" active={!selected}>
        <Bar name="Life" y={-54} w={142} h={27} value={hpp} text={life} />
        <Bar name="Energy" y={-75} w={142} h={15} colour="gold" value={mpp} />
      </node>
    </HeroCard>
    <node name="Dead" active={!!hero && !hpp}>
      <sprite y={3} w={W - 8} h={H - 14} frame="Textures/UI/panel/shade" slice={22} color="#2B1E44" alpha={120} />
      <Seal text="倒下" y={-34} size={36} />
    </node>
    <Button name="Use" active={!!selected} meaning="jade" y={-133} w={W} h={64} size={31} text="上阵" />
    {children}
  </node>
)

export default <FormCard />

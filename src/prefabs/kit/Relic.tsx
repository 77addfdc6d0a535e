import type { NodeAttrs } from '#engine/jsx-runtime'
import RelicCard from '#prefabs/Fight/UI/Parts/RelicCard'
import RelicMedal from '#prefabs/Fight/UI/Parts/RelicMedal'

interface Look {
  kind: number // of its silk, from 1
  icon: string
}

const RELIC = 'Textures/Fight/UI/Relic/'
const edges = ['#A8560F', '#0C5A52', '#A12A55', '#3A338F']

/** A relic on its scroll, with a cord where it hangs. */
export const RelicScroll = ({
  kind,
  icon,
  title,
  text,
  cord,
  ...place
}: NodeAttrs & Look & { title: string; text: string; cord?: boolean }) => {
  const edge = edges[kind - 1]!
  return (
    <sprite from={RelicCard} frame={`Textures/Fight/UI/Scroll/${kind}`} {...place}>
      <sprite name="Icon" frame={RELIC + icon} />
      <label name="Name" text={title} outlineColor={edge} shadowColor={edge} />
      <rich name="Desc" text={text} />
      {cord && <sprite name="Cord" y={258} w={130} h={104} frame="Textures/Fight/UI/Scroll/cord" />}
    </sprite>
  )
}

/** A relic that is owned, 114 wide. */
export const Medal = ({ kind, icon, ...place }: NodeAttrs & Look) => (
  <node from={RelicMedal} {...place}>
    <sprite name="Container" frame={`Textures/Fight/UI/Medal/${kind}`}>
      <sprite name="Icon" frame={RELIC + icon} />
    </sprite>
  </node>
)

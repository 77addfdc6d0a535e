import { FormCard } from '#modes/maze/FormCard'
import { Bar } from '#prefabs/kit'
import { FormationCard as Card } from '#prefabs/kit/FormationCard'
import { Seal } from '#prefabs/kit/Offer'

const [W, H] = [162, 186]

/** A hero of the maze with the life and energy that he has left. */
export default (
  <Card view={<FormCard />}>
    <node name="Bars">
      <Bar name="Life" y={-54} w={142} h={27} text="" />
      <Bar name="Energy" y={-75} w={142} h={15} colour="gold" />
    </node>
    <node name="Dead" active={false}>
      <sprite y={3} w={W - 8} h={H - 14} frame="Textures/UI/panel/shade" slice={22} color="#2B1E44" alpha={120} />
      <Seal text="倒下" y={-34} size={36} />
    </node>
  </Card>
)

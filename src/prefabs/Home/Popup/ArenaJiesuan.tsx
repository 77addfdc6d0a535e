import { ArenaJiesuan } from '#modes/arena/ArenaJiesuan'
import DiaoChan from '#prefabs/Fight/Entity/@bd_diaochan/DiaoChan'
import GuanYu from '#prefabs/Fight/Entity/@bd_guanyu/GuanYu'
import SunWuKong from '#prefabs/Fight/Entity/@bd_sunwukong/SunWuKong'
import { Actor, cheers } from '#prefabs/kit/Actor'
import { PrizePopup } from '#prefabs/kit/PrizePopup'

const team = [
  [SunWuKong, -162, 108, 16],
  [DiaoChan, 162, 108, -16],
  [GuanYu, 0, 130, 0],
] as const

export default (
  <PrizePopup
    name="ArenaJiesuan"
    titleId="arena_jiesuan_title"
    view={<ArenaJiesuan />}
    frame="Textures/Home/Stage/arena"
    textId="arena_jiesuan_desc_day"
    labels
    claimId="arena_jiesuan_get"
  >
    {team.map(([of, x, size, yaw]) => (
      <node x={x} y={-134}>
        <sprite w={size * 1.1} h={size * 0.3} frame="Textures/UI/shine/shadow" />
        <Actor of={of} y={-4} size={size} yaw={yaw} unarmed clip={cheers} />
      </node>
    ))}
  </PrizePopup>
)

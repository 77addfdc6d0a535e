import { ArenaRecords } from '#modes/arena/ArenaRecords'
import GuanYu from '#prefabs/Fight/Entity/@bd_guanyu/GuanYu'
import LvBu from '#prefabs/Fight/Entity/@bd_lvbu/LvBu'
import { Button, Heading, Row } from '#prefabs/kit'
import { Actor, cheers, sits } from '#prefabs/kit/Actor'
import { ArenaList, FightButton } from '#prefabs/kit/ArenaList'
import { Dizzy } from '#prefabs/kit/Dizzy'
import { Face, PlayerName } from '#prefabs/kit/Player'

const BUTTON = { x: 224, y: 3, w: 152, h: 82 }

const Fight = () => (
  <Row name="Item" w={632} h={110}>
    <Face x={-252} y={4} scale={1.08} />
    <PlayerName x={-190} y={23} w={218} size={29} on="bare" color="#3A2238" />
    <Heading name="Time" x={-190} y={-19} anchorX={0} size={23} on="bare" color="#A0715A" id="arena_records_ago" />
    <sprite x={54} y={5} w={36} h={36} frame="Textures/UI/icon/star" />
    <Heading name="Delta" x={76} y={4} anchorX={0} size={34} />
    <Button name="Share" meaning="jade" {...BUTTON} size={31} id="arena_records_share" />
    <FightButton name="Revenge" {...BUTTON} size={33} id="arena_records_revenge" />
  </Row>
)

export default (
  <ArenaList
    name="ArenaRecords"
    titleId="arena_records_title"
    emptyId="arena_records_empty"
    view={<ArenaRecords />}
    row={<Fight />}
    h={1092}
    list={776}
  >
    {[-72, 128].map(x => (
      <sprite x={x} y={-84} w={124} h={30} frame="Textures/UI/shine/shadow" />
    ))}
    <Actor of={GuanYu} x={-72} y={-88} size={100} yaw={16} unarmed clip={cheers} />
    <Actor of={LvBu} x={128} y={-84} size={100} yaw={-22} unarmed pose={sits} face={{ eyes: 'crossed' }} />
    <Dizzy x={124} y={46} r={50} size={30} />
  </ArenaList>
)

import { ArenaOpponents } from '#modes/arena/ArenaOpponents'
import GuanYu from '#prefabs/Fight/Entity/@bd_guanyu/GuanYu'
import LvBu from '#prefabs/Fight/Entity/@bd_lvbu/LvBu'
import { Button, Heading, Row } from '#prefabs/kit'
import { Actor } from '#prefabs/kit/Actor'
import { ArenaList, FightButton } from '#prefabs/kit/ArenaList'
import { hold } from '#prefabs/kit/Figure'
import { Face, PlayerName } from '#prefabs/kit/Player'

const H = 1048

/** A tap on the face shows that player's defence. */
const Opponent = () => (
  <Row name="Item" w={632} h={114}>
    <Face x={-252} y={4} scale={1.12} />
    <PlayerName x={-190} y={26} w={296} size={31} on="bare" color="#3A2238" />
    <sprite x={-172} y={-18} w={36} h={36} frame="Textures/UI/icon/star" />
    <Heading name="Score" x={-146} y={-19} anchorX={0} size={29} on="bare" color="#D9541E" />
    <FightButton name="Challenge" x={208} y={3} w={184} h={88} size={38} id="arena_challenge" />
  </Row>
)

export default (
  <ArenaList
    name="ArenaOpponents"
    titleId="arena_opponents_title"
    emptyId="arena_opponents_empty"
    view={<ArenaOpponents />}
    row={<Opponent />}
    h={H}
    list={612}
    below={<Button name="Refresh" meaning="jade" y={-H / 2 + 90} w={320} h={104} id="arena_opponents_refresh" />}
  >
    {[-150, 150].map(x => (
      <sprite x={x} y={-86} w={116} h={28} frame="Textures/UI/shine/shadow" />
    ))}
    <Actor of={GuanYu} x={-150} y={-92} size={92} yaw={36} clip={hold('slash')} />
    <Actor of={LvBu} x={150} y={-92} size={92} yaw={-36} clip={hold('slash')} />
    <sprite y={34} w={104} h={104} frame="Textures/Home/Arena/versus">
      <Heading y={1} size={38} on="lacquer" color="#FFF6C9" text="VS" />
    </sprite>
  </ArenaList>
)

import { Widget } from '#engine'
import { FightArenaPlayer } from '#fight/modes/arena/FightArenaPlayer'
import { FightArenaView } from '#fight/modes/arena/FightArenaView'
import { Button, Heading, Pill } from '#prefabs/kit'
import { EnemyPets, FightFrame, PlayerPets, Top } from '#prefabs/kit/FightFrame'
import { LowerBar } from '#prefabs/kit/LowerBar'
import { Rival } from '#prefabs/kit/Player'

/** Two players, and the time that is left between them. */
const Players = () => [
  <sprite x={-186} y={-62} w={370} h={112} frame="Textures/UI/title/jade" slice={32} />,
  <sprite x={186} y={-62} w={370} h={112} frame="Textures/UI/title/red" slice={32} />,
  <Rival name="Left" side={-1} x={-301} y={-58}>
    <FightArenaPlayer />
  </Rival>,
  <Rival name="Right" side={1} x={301} y={-58}>
    <FightArenaPlayer />
  </Rival>,
  <Pill y={-136} w={164} h={54} />,
  <sprite y={-68} w={116} h={116} frame="Textures/Home/Arena/versus">
    <Heading y={1} size={42} on="lacquer" color="#FFF6C9" text="VS" />
  </sprite>,
  <Heading name="Time" y={-138} size={34} color="#FFE98A" />,
]

/** Both sides stand around it, between clock and cards. */
const Middle = () => (
  <node name="Anchor">
    <Widget centerY={42} />
  </node>
)

export default (
  <node name="FightArenaView" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <FightArenaView />
    <FightFrame anchor={<Middle />} />
    <node name="UI" w={750} h={1334}>
      <Widget left={0} right={0} top={0} bottom={0} />
      <PlayerPets />
      <EnemyPets />
      <LowerBar>
        <node name="Place" x={-82}>
          <Button name="Auto" meaning="jade" w={76} h={70} size={27} text="自动" />
        </node>
      </LowerBar>
      <Top name="Info">
        <node name="Container">
          <Players />
        </node>
      </Top>
    </node>
  </node>
)

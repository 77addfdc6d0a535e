import { Widget } from '#engine'
import { FightMazeView } from '#fight/modes/maze/FightMazeView'
import { IconButton } from '#prefabs/kit'
import { Fighters, FightFrame, PlayerPets, Shelf, Top } from '#prefabs/kit/FightFrame'

/** It lies over the maze's floor, on which the heroes go on fighting. The map has its buttons above the shelf. */
export default (
  <node name="FightMazeView" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <FightMazeView />
    <FightFrame />
    <node name="UI" w={750} h={1334}>
      <Widget left={0} right={0} top={0} bottom={0} />
      <PlayerPets up={350} />
      <Shelf>
        <Fighters />
      </Shelf>
      <Top name="Buttons">
        <node name="Pause" x={-327} y={-172}>
          <IconButton name="Button" w={70} icon="Textures/UI/icon/pause" />
        </node>
      </Top>
    </node>
  </node>
)

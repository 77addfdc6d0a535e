import { Animation, at, Button } from '#engine'
import { Rotater } from '#fight/effects/parts'
import { MazeCell } from '#modes/maze/MazeCell'

const bob = {
  length: 0.6,
  loop: true,
  tracks: {
    '.y': [
      [0, 136],
      [0.3, 146],
      [0.6, 136],
    ],
  },
}

/** What a cell has over the fighters; its stone and its icon lie below them. */
export default (
  <node name="MazeCell" w={242} h={334}>
    <MazeCell arrow={at('arrow')} icon={at('icon')} eddy={at('eddy')} />
    <node name="icon" w={168} h={196} active={false}>
      <Button zoom={0} />
    </node>
    <node name="eddy" y={4} w={168} h={168} scaleY={0.72} active={false}>
      <Button zoom={0} />
      <sprite name="Spiral" w={168} h={168} frame="Textures/Home/Maze/Icon/eddy">
        <Rotater angularSpeed={60} />
      </sprite>
    </node>
    <sprite name="arrow" y={136} w={70} h={79} frame="Textures/Home/Maze/Mark/arrow" active={false}>
      <Animation auto defaultClip="bob" clips={{ bob }} />
    </sprite>
  </node>
)

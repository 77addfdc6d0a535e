import { MazeViewRelic } from '#modes/maze/MazeViewRelic'
import Relic from '#prefabs/Home/Stop/Relic'
import { Stop, StopPopup } from '#prefabs/kit/Stop'

/** They rise out of the fire: kind and sign, place, size and lean. */
const medals = [
  [1, 'fan', -156, 34, 0.86, 10],
  [4, 'zither', 156, 34, 0.86, -10],
  [2, 'mirror', 0, 74, 1.04, 0],
] as const
const sparks = [
  [-82, 100, 34],
  [84, 110, 28],
  [-212, 92, 24],
  [214, 96, 28],
] as const

export default (
  <StopPopup
    name="MazeViewRelic"
    view={<MazeViewRelic />}
    title="藏宝鼎"
    text={'鼎里炼着三件法宝\n走到这里，挑一件带走'}
  >
    <sprite y={-100} w={200} h={46} frame="Textures/UI/shine/shadow" />
    <Stop of={Relic} y={-110} size={92} />
    {medals.map(([kind, icon, x, y, scale, angle]) => (
      <sprite x={x} y={y} scale={scale} angle={angle} w={114} h={114} frame={`Textures/Fight/UI/Medal/${kind}`}>
        <sprite y={3} w={74} h={74} frame={`Textures/Fight/UI/Relic/${icon}`} />
      </sprite>
    ))}
    {sparks.map(([x, y, size]) => (
      <sprite x={x} y={y} w={size} h={size} frame="Textures/UI/shine/twinkle" color="#FFF9D8" />
    ))}
  </StopPopup>
)

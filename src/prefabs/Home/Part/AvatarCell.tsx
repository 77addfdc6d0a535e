import { element, Mask } from '#engine'
import { AvatarCell } from '#game/parts/AvatarCell'
import RedPoint from '#prefabs/Home/Part/RedPoint'

const SIZE = 72
const FRAME = 100 // ornaments stand out

const Avatar = element(AvatarCell)

export default (
  <Avatar name="AvatarCell" w={SIZE} h={SIZE}>
    <node name="Mask" w={SIZE - 8} h={SIZE - 8}>
      <Mask />
      <sprite name="Bg" w={SIZE} h={SIZE} frame="Textures/UI/panel/white" color="#FFC46B" />
      <sprite name="Image" w={SIZE} h={SIZE} />
    </node>
    <sprite name="Frame" w={FRAME} h={FRAME} frame="Textures/Home/HeadFrame/plain" />
    <sprite name="AD" active={false} x={22} y={-22} w={36} h={36} frame="Textures/Home/Misc/ad" />
    <sprite name="Lock" active={false} w={44} h={44} frame="Textures/UI/icon/lock" />
    <node from={RedPoint} name="RedPoint" x={32} y={32} scale={0.8} />
    <node name="Event" active={false} w={FRAME} h={FRAME} />
  </Avatar>
)

import { MazeViewSoul } from '#modes/maze/MazeViewSoul'
import GuanYu from '#prefabs/Fight/Entity/@bd_guanyu/GuanYu'
import Soul from '#prefabs/Home/Stop/Soul'
import { Actor, sits } from '#prefabs/kit/Actor'
import { Dizzy } from '#prefabs/kit/Dizzy'
import { Stop, StopPopup } from '#prefabs/kit/Stop'

export default (
  <StopPopup
    name="MazeViewSoul"
    view={<MazeViewSoul />}
    title="元魂遗迹"
    text={'元魂之火能唤醒一名倒下的英雄\n没有人倒下时，治好一名伤员'}
    use="点燃"
  >
    <sprite x={-66} y={-74} w={240} h={54} frame="Textures/UI/shine/shadow" />
    <Stop of={Soul} x={-66} y={-84} size={104} yaw={-16} />
    <sprite x={134} y={-96} w={130} h={34} frame="Textures/UI/shine/shadow" />
    <Actor of={GuanYu} x={134} y={-92} size={122} yaw={-24} unarmed pose={sits} face={{ eyes: 'crossed' }} />
    <Dizzy x={134} y={60} r={58} size={30} />
  </StopPopup>
)

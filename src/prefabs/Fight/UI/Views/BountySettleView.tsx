import { BountySettleView } from '#fight/modes/bounty/BountySettleView'
import { Button, Heading, VideoButton } from '#prefabs/kit'
import { Board, Loot, Outcome, Settled } from '#prefabs/kit/Settled'
import { Scene } from './SettleView'

const WAY = 500

/** How long one has held out, on the way to the chest. */
const Progress = () => (
  <node name="Progress" x={-30} y={-14}>
    <sprite w={WAY + 12} h={44} frame="Textures/UI/bar/track" slice={14} />
    <sprite name="Progress" x={-WAY / 2} anchorX={0} w={WAY} h={34} frame="Textures/UI/bar/gold" slice={12} fill={0} />
    <sprite x={WAY / 2 + 40} y={8} w={118} h={110} frame="Textures/Fight/UI/Box/closed" />
    <node name="Thumb">
      <sprite w={104} h={66} frame="Textures/Fight/UI/Bounty/thumb" />
      <Heading name="Label" y={3} on="gold" size={36} />
    </node>
  </node>
)

export default (
  <Settled name="BountySettleView" view={<BountySettleView />}>
    <Outcome name="Result" scene={<Scene name="Scene" won text="赏金到手" />}>
      <Board y={6} h={152} />
      <Heading x={-30} y={50} size={26} color="#FFE9B0" text="坚持到" />
      <Progress />
      <Loot y={-140} />
    </Outcome>
    <node name="Buttons" y={-534}>
      <node name="Video" x={-135}>
        <VideoButton name="Body" w={400} h={112} size={46} id="fight_settle_video_button">
          <sprite name="Vip" y={63} w={260} h={44} frame="Textures/UI/pill/violet" slice={25}>
            <Heading name="Label" size={24} on="violet" color="#FFE98A" id="fight_settle_vip" />
          </sprite>
        </VideoButton>
      </node>
      <node name="Claim" x={211}>
        <Button name="Body" w={248} h={112} size={46} text="领取" />
      </node>
    </node>
    <node name="Close" active={false} y={-534}>
      <Button name="Button" w={384} h={116} size={56} text="返回" />
    </node>
  </Settled>
)

import { WarpathSettleView } from '#fight/modes/warpath/WarpathSettleView'
import GuanYu from '#prefabs/Fight/Entity/@bd_guanyu/GuanYu'
import HuangYueying from '#prefabs/Fight/Entity/@bd_huangyueying/HuangYueying'
import ZhuGeLiang from '#prefabs/Fight/Entity/@bd_zhugeliang/ZhuGeLiang'
import { Button, Heading } from '#prefabs/kit'
import { Actor, cheers, sits } from '#prefabs/kit/Actor'
import { Board, Loot, NEAR, near, Outcome, Settled, Spot } from '#prefabs/kit/Settled'
import { Scene } from './SettleView'

const party = [
  [GuanYu, -196, 142, 16],
  [HuangYueying, 196, 142, -16],
  [ZhuGeLiang, 0, 166, -6],
] as const

const Party = ({ won }: { won: boolean }) => (
  <Scene name="Scene" won={won} text={won ? '过关斩将' : '再接再厉'} {...near}>
    {party.map(([of, x, size, yaw]) => (
      <Spot x={x} y={x ? 146 : 120} size={size}>
        <Actor
          {...{ of, size, yaw }}
          unarmed
          {...(won ? { clip: cheers } : { pose: sits, face: { brows: 'sad', mouth: 'round' } })}
        />
      </Spot>
    ))}
  </Scene>
)

export default (
  <Settled name="WarpathSettleView" view={<WarpathSettleView />}>
    <Outcome name="Victory" scene={<Party won />} low={NEAR}>
      <Heading name="Sweep" y={-82} size={54} on="gold" color="#FFE14A" id="warpath_settle_sweep" />
      <Loot y={-184} />
    </Outcome>
    <Outcome name="Defeat" active={false} scene={<Party won={false} />} low={NEAR}>
      <Board y={-114} />
      <Heading y={-111} size={44} color="#D9CBEF" text="这一关没守住" />
      <Heading y={-286} size={32} on="bare" color="#8A5A35" text="升升英雄，换换阵容，再来一次！" />
    </Outcome>
    <node name="Close" y={-534}>
      <Button name="Button" w={384} h={116} size={56} text="继续" />
    </node>
  </Settled>
)

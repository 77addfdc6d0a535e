import type { NodeAttrs } from '#engine/jsx-runtime'
import { ArenaSettlePlayer } from '#fight/modes/arena/ArenaSettlePlayer'
import { ArenaSettleView } from '#fight/modes/arena/ArenaSettleView'
import DiaoChan from '#prefabs/Fight/Entity/@bd_diaochan/DiaoChan'
import GuanYu from '#prefabs/Fight/Entity/@bd_guanyu/GuanYu'
import LvBu from '#prefabs/Fight/Entity/@bd_lvbu/LvBu'
import SunWuKong from '#prefabs/Fight/Entity/@bd_sunwukong/SunWuKong'
import { Button, Heading, IconButton } from '#prefabs/kit'
import { Actor, cheers, sits } from '#prefabs/kit/Actor'
import { Dizzy } from '#prefabs/kit/Dizzy'
import { Face, PlayerName } from '#prefabs/kit/Player'
import { Board, Loot, NEAR, near, Outcome, Settled, Spot } from '#prefabs/kit/Settled'
import { Scene } from './SettleView'

const green = { color: '#78E41E', outlineColor: '#1E6B3A', shadowColor: '#1E6B3A' }

/** Face, name, points and how they changed. */
const Block = (place: NodeAttrs) => (
  <node {...place}>
    <ArenaSettlePlayer />
    <Face x={-112} scale={1.25} />
    <PlayerName x={-50} y={25} w={206} size={29} />
    <sprite x={-34} y={-22} w={34} h={34} frame="Textures/UI/icon/star" />
    <Heading name="Score" x={-12} y={-22} anchorX={0} size={30} color="#FFE98A" />
    <Heading name="Changed" x={72} y={-22} anchorX={0} size={27} />
  </node>
)

/** The place now, and by how many it changed. */
const Standing = ({ up, ...place }: NodeAttrs & { up?: boolean }) => (
  <node name="Standing" {...place}>
    <Heading x={-150} size={30} on="bare" color="#8A5A35" text="当前名次" />
    <Heading name="Rank" size={64} on="gold" />
    <node name="Change">
      <sprite x={100} w={44} h={44} angle={up ? 0 : 180} grey={!up} frame="Textures/UI/icon/up" />
      <Heading
        name="RankChanged"
        x={130}
        anchorX={0}
        size={40}
        {...(up ? green : { on: 'bare' as const, color: '#E92541' })}
      />
    </node>
  </node>
)

const Won = () => (
  <Scene name="Scene" won text="擂台得胜">
    {(
      [
        [SunWuKong, -244, 136],
        [DiaoChan, 26, 140],
        [GuanYu, -112, 162],
      ] as const
    ).map(([of, x, size]) => (
      <Spot x={x} y={x === -112 ? 118 : 146} size={size}>
        <Actor of={of} y={-4} size={size} yaw={12} unarmed={of !== GuanYu} clip={cheers} />
      </Spot>
    ))}
    <Spot x={232} y={124} size={160}>
      <Actor of={LvBu} size={142} yaw={-22} unarmed pose={sits} face={{ eyes: 'crossed' }} />
      <Dizzy y={188} r={74} size={40} />
    </Spot>
  </Scene>
)

const Lost = () => (
  <Scene name="Scene" won={false} text="惜败一招" {...near}>
    {(
      [
        [SunWuKong, -196, 140, 16],
        [DiaoChan, 196, 140, -16],
        [GuanYu, 0, 160, 0],
      ] as const
    ).map(([of, x, size, yaw]) => (
      <Spot x={x} y={x ? 146 : 120} size={size}>
        <Actor of={of} size={size} yaw={yaw} unarmed pose={sits} face={{ brows: 'sad', mouth: 'round' }} />
      </Spot>
    ))}
  </Scene>
)

export default (
  <Settled name="ArenaSettleView" view={<ArenaSettleView />}>
    <Outcome name="Victory" scene={<Won />}>
      <Board y={4} h={156}>
        <sprite x={8} y={4} w={4} h={84} frame="Textures/UI/panel/white" color="#6B5894" />
      </Board>
      <Block name="Left" x={-166} y={8} />
      <Block name="Right" x={176} y={8} />
      <Standing y={-130} up />
      <Loot y={-220} />
      <node name="Buttons">
        <node name="Share" x={309} y={587}>
          <IconButton name="Body" w={84} icon="Textures/UI/icon/share">
            <Heading y={-60} size={26} text="炫耀" />
          </IconButton>
        </node>
      </node>
    </Outcome>
    <Outcome name="Defeat" active={false} scene={<Lost />} low={NEAR}>
      <Board y={-114} h={156} />
      <Block name="Player" x={-20} y={-110} />
      <Standing y={-264} />
      <Heading y={-372} size={32} on="bare" color="#8A5A35" text="换换阵容，把名次赢回来！" />
    </Outcome>
    <node name="Close" y={-534}>
      <node name="Body">
        <Button name="Button" w={384} h={116} size={56} text="返回" />
      </node>
    </node>
  </Settled>
)

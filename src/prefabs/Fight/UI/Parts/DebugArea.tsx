import { DebugArea } from '#debug/DebugArea'
import { Block, Layout, Widget } from '#engine'
import { PlainButton, PlainField, PlainText, PlainToggle } from '#prefabs/kit/Plain'

const [W, H] = [722, 764]
const LINE = 698
const GAP = 10
const line = (i: number) => H / 2 - 44 - 67 * i

/** The nth of so many that share a line. */
const cell = (nth: number, count: number) => {
  const w = (LINE - GAP * (count - 1)) / count
  return { x: (nth - (count - 1) / 2) * (w + GAP), w }
}

export default (
  <node name="DebugArea" w={W} h={H}>
    <Widget top={204} />
    <Block />
    <DebugArea />
    <sprite w={W} h={H} frame="Textures/UI/panel/shade" slice={18} color="#33264F" alpha={232} />

    <PlainToggle name="Grid" {...cell(0, 3)} y={line(0)} text="显示网格" />
    <PlainToggle name="Zone" {...cell(1, 3)} y={line(0)} text="显示碰撞区域" />
    <PlainToggle name="Hero" {...cell(2, 3)} y={line(0)} text="点击英雄显示范围" />
    <node name="Cameras" y={line(1)}>
      <PlainToggle name="Main" {...cell(0, 3)} text="主相机" on />
      <PlainToggle name="Left" {...cell(1, 3)} text="左相机" />
      <PlainToggle name="Right" {...cell(2, 3)} text="右相机" />
    </node>
    <PlainToggle name="StopEnemy" {...cell(0, 3)} y={line(2)} text="停止出怪" />
    <PlainToggle name="NoDamage" {...cell(1, 3)} y={line(2)} text="伤害降为1点" />
    <node name="Performance" y={line(2)}>
      <PlainButton name="Action" {...cell(2, 3)} text="高效果" />
    </node>

    <node name="SubFront" y={line(3)}>
      <PlainButton name="Action" {...cell(0, 3)} text="前排扣血99%" />
    </node>
    <node name="SubBack" y={line(3)}>
      <PlainButton name="Action" {...cell(1, 3)} text="后排扣血99%" />
    </node>
    <node name="AddWater" y={line(3)}>
      <PlainButton name="Action" {...cell(2, 3)} text="加100圣水" />
    </node>
    <node name="Relic" y={line(4)}>
      <PlainField name="EditBox" {...cell(0, 1)} x={-117} w={464} hint="遗物编号" />
      <PlainButton name="AddRelic" {...cell(2, 3)} text="添加遗物" />
    </node>

    <PlainText y={line(5) - 8} w={LINE} h={34} alignX="left" color="#B9ABD6" text="禁用英雄行动" />
    <node name="DisableHero" y={line(6)} h={58}>
      <Layout type="row" gapX={GAP} resize="node" />
      <PlainButton name="Action" w={cell(0, 4).w} color="#FFFFFF" text="" />
    </node>
    <node name="DisableAudio" y={line(7)}>
      <PlainButton name="Atk" color="#FFFFFF" {...cell(0, 3)} text="禁用普攻" />
      <PlainButton name="Relic" color="#FFFFFF" {...cell(1, 3)} text="禁用遗物" />
      <PlainButton name="Ultimate" color="#FFFFFF" {...cell(2, 3)} text="禁用大招" />
    </node>

    <node name="Effects" y={line(8)}>
      <PlainText name="Label" y={-67} w={LINE} h={34} size={22} color="#FFE9A0" text="" />
      <PlainButton name="Prev" {...cell(0, 4)} text="上一个" />
      <PlainButton name="Next" {...cell(1, 4)} text="下一个" />
      <PlainButton name="Play" {...cell(2, 4)} text="播放" />
      <PlainButton name="MovePlay" {...cell(3, 4)} text="移动播放" />
    </node>
    <node name="Cost" y={line(10) - 2}>
      <PlainText name="Label" w={LINE} h={34} size={23} color="#9BF06A" text="" />
    </node>
  </node>
)

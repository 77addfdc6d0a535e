import { Block, Widget } from '#engine'
import { ModelSlot } from '#game/ui/ModelSlot'
import { PetDetail } from '#pets/PetDetail'
import { Button, Dim, Heading, Pill, PlainPanel, TitlePlate } from '#prefabs/kit'
import { AttrRow } from '#prefabs/kit/AttrRow'
import { Graded } from '#prefabs/kit/Graded'
import { GradePlate } from '#prefabs/kit/GradePlate'
import { UpgradeButtons } from '#prefabs/kit/UpgradeButtons'

const W = 666
const H = 1096
/** Distances from the panel's upper edge. */
const down = (y: number) => H / 2 - y

const stages = (kind = '') =>
  ['clay', 'green', 'blue', 'purple', 'orange', 'red'].map(colour => `Textures/UI/stage/${colour}${kind}`)
const attrs = ['life', 'attack', 'defense', 'crit']

const SKILLS = 5
const Skill = ({ nth }: { nth: number }) => (
  <node name="Skill" y={75 - 48 * nth} w={590} h={44}>
    <sprite name="Dot" x={-272} w={42} h={42}>
      <Heading name="Label" on="bare" size={23} />
    </sprite>
    <rich name="Desc" x={-240} anchorX={0} w={494} h={34} size={23} alignX="left" overflow="shrink" />
    <sprite name="Lock" x={276} w={34} h={34} frame="Textures/UI/icon/lock" />
  </node>
)

export default (
  <node name="PetDetail" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <PetDetail />
    <Dim name="Cover" />
    <node name="Content" y={10} w={W} h={H}>
      <Block />
      <PlainPanel w={W} h={H} />
      <Graded name="Bg" frames={stages()} y={down(228)} w={632} h={430} />
      <sprite name="Glow" y={down(232)} w={380} h={380} frame="Textures/UI/shine/halo" alpha={150} />
      <node name="Model" x={-24} y={down(392)}>
        <ModelSlot />
      </node>
      <Graded name="Fg" frames={stages('_front')} y={down(392)} w={632} h={100} />
      <sprite name="FgGod" y={down(382)} w={632} h={120} frame="Textures/UI/stage/front_god" />
      <TitlePlate name="Title" y={down(0)} w={300} h={84} size={48} tassels>
        <Block />
      </TitlePlate>

      <sprite name="Rarity" x={-268} y={down(116)} w={68} h={62} />
      <GradePlate x={-220} y={down(64)} />
      <Button
        name="Downgrade"
        meaning="paper"
        x={240}
        y={down(66)}
        w={116}
        h={64}
        size={28}
        id="pet_detail_btn_downgrade"
      />

      <node name="Level" y={down(444)}>
        <Pill w={440} h={62} />
        <Heading name="Label" x={-112} size={33} id="card_detail_level" />
        <node name="Food" x={22}>
          <sprite name="Icon" w={50} h={50} />
          <rich name="Cnt" x={32} anchorX={0} font="title" size={30} outline={3} />
        </node>
      </node>
      <sprite name="Category" x={-206} y={down(444)} w={74} h={74} />

      <node name="Attrs" y={down(546)}>
        {attrs.map((of, i) => (
          <AttrRow of={of} frames={stages('_night')} x={i % 2 ? 159 : -159} y={i < 2 ? 32 : -32} />
        ))}
      </node>

      <Graded name="Skills" frames={stages('_night')} y={down(767)} w={628} h={304} slice={20}>
        <Heading name="Title" y={120} on="bare" size={28} id="pet_detail_skills" />
        <node name="List">
          {Array.from({ length: SKILLS }, (_, nth) => (
            <Skill nth={nth} />
          ))}
        </node>
      </Graded>

      <UpgradeButtons y={down(1001)}>
        <Button name="Use" meaning="jade" w={198} h={112} size={44} id="pet_detail_btn_use" />
        <Button name="Unuse" meaning="paper" w={198} h={112} size={44} id="pet_detail_btn_unuse" />
        <Heading name="MaxLevel" on="bare" size={44} color="#D9541E" id="card_detail_max_level" />
      </UpgradeButtons>
    </node>
    <Heading name="CloseHint" y={-586} size={26} color="#E6DCF2" id="common_click_close" />
  </node>
)

import { Animation, element, Layout, Widget } from '#engine'
import { ReviveHero } from '#fight/ui/revive/ReviveHero'
import { ReviveView } from '#fight/ui/revive/ReviveView'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import ZhuGeLiang from '#prefabs/Fight/Entity/@bd_zhugeliang/ZhuGeLiang'
import { Button, CostButton, Heading, Panel, TitlePlate, VideoButton } from '#prefabs/kit'
import { Actor, sits } from '#prefabs/kit/Actor'
import { Rays } from '#prefabs/kit/Offer'
import Dim from '../Parts/Dim'

const SIGN = 'Textures/Fight/UI/Sign'
const STAR = 36
const blood = '#3A0E28'

const Words = element(LocalizeRichText)

/** A hero's card, 130 × 150 as in the fight, with his stars. */
const Hero = ({ name, x }: { name: string; x: number }) => (
  <node name={name} x={x} y={-20} w={130} h={150} scale={1.16}>
    <ReviveHero />
    <sprite name="Bg" w={130} h={150} />
    <node name="Head" y={17} w={114} h={100}>
      <sprite name="Avatar" w={228} h={200} scale={0.5} />
    </node>
    <sprite name="Shadow" y={-13} w={114} h={40} />
    <node name="Stars" y={-48} h={STAR}>
      <Layout type="row" gapX={-4} resize="node" />
      <node name="Star" w={30} h={30}>
        <sprite name="Icon" w={34} h={34} frame="Textures/UI/icon/star">
          <sprite name="Lit" w={44} h={44} frame="Textures/UI/shine/twinkle" active={false} />
        </sprite>
      </node>
    </node>
  </node>
)

/** Stars turn around a dizzy head: in front of it and behind. */
const DIZZY = 16
const dizzy = {
  length: 2.4,
  loop: true,
  tracks: Object.fromEntries(
    [0, 1, 2].flatMap(star => {
      const at = (step: number) => ((step / DIZZY + star / 3) * 2 + 0.5) * Math.PI
      const track = (value: (turn: number) => number) =>
        Array.from({ length: DIZZY + 1 }, (_, i) => [(2.4 * i) / DIZZY, value(at(i))])
      return [
        [`${star}.x`, track(turn => 88 * Math.cos(turn))],
        [`${star}.y`, track(turn => -22 * Math.sin(turn))],
        [`${star}.scale`, track(turn => 1 + 0.2 * Math.sin(turn))],
      ]
    }),
  ),
}

export default (
  <node name="ReviveView" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <ReviveView />
    <sprite from={Dim} color={blood}>
      <sprite name="Upper" color={blood} />
      <sprite name="Lower" color={blood} />
    </sprite>
    <Rays y={197} r={520} color="#FF9C7A" />
    <TitlePlate y={573} w={440} h={96} size={52} text="主公倒下了！" />
    <sprite y={-8} w={300} h={70} frame="Textures/UI/shine/shadow" />
    <Actor
      y={-21}
      of={ZhuGeLiang}
      size={168}
      yaw={-8}
      unarmed
      pose={sits}
      face={{ eyes: 'crossed', brows: 'sad', mouth: 'round' }}
    />
    <node y={205}>
      <Animation auto defaultClip="dizzy" clips={{ dizzy }} />
      {[0, 1, 2].map(i => (
        <sprite name={`${i}`} w={42} h={42} frame="Textures/UI/icon/star" />
      ))}
    </node>
    <node name="Countdown" y={389}>
      <sprite y={-5} w={256} h={264} frame={`${SIGN}/clock`} />
      <sprite name="RimGlow" w={256} h={256} frame={`${SIGN}/clock_ring`} fillBy="turn" />
      <Heading name="Value" size={122} color="#FFE14A" outlineColor="#B4231F" shadowColor="#B4231F" text="10" />
    </node>
    <Panel name="Hero" y={-200} w={660} h={294}>
      <Words y={101} font="title" size={34} color="#8A2A2A" configId="fight_revive_view_desc" />
      <Hero name="Left" x={-145} />
      <sprite y={-20} w={96} h={76} frame={`${SIGN}/arrow`} />
      <sprite x={145} y={-20} w={174} h={197} frame="Textures/UI/card/light" slice={33} />
      <Hero name="Right" x={145} />
    </Panel>
    <node name="Layout" y={-425}>
      <Layout type="row" gapX={20} resize="node" />
      <VideoButton name="Video" w={320} h={112} size={46} id="fight_revive_video" />
      <CostButton
        name="Diamond"
        w={320}
        h={112}
        size={44}
        id="fight_revive_diamond"
        cost="0"
        currency="Textures/UI/price/gem"
      />
    </node>
    <Button name="Close" meaning="red" y={-545} w={180} h={64} size={30} id="fight_revive_view_close" />
  </node>
)

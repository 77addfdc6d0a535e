import { Block, element, Widget } from '#engine'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { Heading, Panel, TitlePlate, VideoButton } from '#prefabs/kit'
import Dim from '../Parts/Dim'

const Words = element(LocalizeLabel)

export default (
  <node name="SpeedUpView" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <node from={Dim} name="Cover" />
    <Panel name="Content" w={600} h={520}>
      <Block />
      <TitlePlate y={260} w={300} h={88} tassels text="加速">
        <Block />
      </TitlePlate>
      <sprite y={108} w={130} h={130} frame="Textures/UI/button/gold_big" slice={42}>
        <sprite y={6} w={82} h={82} frame="Textures/UI/icon/fast" />
      </sprite>
      <Words name="Desc" configId="fight_speedup_desc" y={-5} size={32} color="#3A2238" />
      <Words name="VipDesc" configId="fight_speedup_vip_desc" y={-56} size={24} color="#8A5A35" />
      <VideoButton name="SpeedUp" y={-158} w={340} h={108} text="免费加速" />
    </Panel>
    <Heading y={-308} size={26} color="#E6DCF2" text="点击空白处关闭" />
  </node>
)

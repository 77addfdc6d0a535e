// Popup frame, sheets and page tabs, as screens put them together.
import { Widget } from '#engine'
import {
  Badge,
  Button,
  CheckBox,
  Cost,
  Goods,
  Heading,
  HeroCard,
  NightPanel,
  OwnRow,
  PageTab,
  PageTabs,
  Pill,
  Plank,
  Popup,
  SideButton,
  Stars,
  Well,
} from '#prefabs/kit'

export default (
  <node name="Page" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <sprite w={1334} h={1668} frame="Textures/Home/Bg/home/1" />
    <sprite y={210} w={750} h={640} frame="Textures/Home/Chapter/1" />
    <SideButton x={-320} y={420} icon="Textures/Home/Menu/newbie" text="新手">
      <Badge x={30} y={30} text="2" />
    </SideButton>
    <PageTabs y={580}>
      <PageTab x={-230} y={3} text="天赋" />
      <PageTab y={3} text="符文" on />
      <PageTab x={230} y={3} text="元魂" />
    </PageTabs>
    <Popup title="挂机奖励" hint="点击空白处关闭" h={760} y={-60}>
      <Pill y={290} w={340} h={56}>
        <Heading on="bare" size={27} color="#FFF4DE" text="已挂机 07:42:15" />
      </Pill>
      <Well x={-155} y={224} w={290} h={62} />
      <Well x={155} y={224} w={290} h={62} />
      <Plank y={90} w={600} h={190}>
        {[0, 1, 2, 3].map(grade => (
          <HeroCard
            x={grade * 142 - 213}
            scale={0.84}
            grade={grade}
            head={`Textures/Home/Hero/${['XuShu', 'CaoCao', 'SunWuKong', 'ZhuQue'][grade]}`}
          >
            <Cost x={-70} y={84} text={`${8 + grade}`} />
            <Stars y={-68} lit={grade + 1} size={30} />
          </HeroCard>
        ))}
      </Plank>
      <OwnRow y={-60} w={600} h={84} />
      <Goods x={-155} y={-170} w={290} h={110} />
      <NightPanel x={155} y={-170} w={290} h={110} />
      <CheckBox x={-230} y={-300} on />
      <Button x={60} y={-300} w={300} h={112} text="领取" />
    </Popup>
  </node>
)

import { Widget } from '#engine'
import { FightShangJinView } from '#fight/modes/bounty/FightShangJinView'
import { Heading, Pill } from '#prefabs/kit'
import { FightFrame, Shelf, Top } from '#prefabs/kit/FightFrame'
import BountyGrid from '../Parts/BountyGrid'

const BOUNTY = 'Textures/Fight/UI/Bounty'
const PITCH = 136
const WAY = 452 // length of the bar

/** How long one has held out: at its end waits the chest. */
const Progress = () => (
  <sprite name="Progress" x={-88} y={-54} w={550} h={86} frame="Textures/UI/title/red" slice={32}>
    <sprite x={-20} w={WAY + 10} h={34} frame="Textures/UI/bar/track" slice={14} />
    <sprite
      name="Progress"
      x={-20 - WAY / 2}
      anchorX={0}
      w={WAY}
      h={26}
      frame="Textures/UI/bar/gold"
      slice={12}
      fill={0}
    />
    <sprite x={226} y={3} w={86} h={80} frame="Textures/Fight/UI/Box/closed" />
    <node name="Thumb">
      <sprite w={88} h={56} frame={`${BOUNTY}/thumb`} />
      <Heading name="Label" y={3} on="gold" size={30} />
    </node>
  </sprite>
)

export default (
  <node name="FightBountyView" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <FightShangJinView />
    <FightFrame />
    <node name="UI" w={750} h={1334}>
      <Widget left={0} right={0} top={0} bottom={0} />
      <Shelf>
        <node name="Next" x={-300} y={262}>
          <sprite y={-4} w={120} h={140} frame={`${BOUNTY}/deck`} />
          <sprite y={-74} w={132} h={44} frame={`${BOUNTY}/sign`} slice={18}>
            <Heading y={3} on="lacquer" size={25} text="下一张" />
          </sprite>
        </node>
        <node name="NextAnchor" x={-300} y={268} />
        <node name="Slots" y={87}>
          {[0, 1, 2, 3, 4].map(i => (
            <sprite x={(i - 2) * PITCH} w={130} h={150} frame="Textures/Fight/UI/Grid/empty" />
          ))}
        </node>
        <node name="Container" y={87}>
          <node from={BountyGrid} />
        </node>
      </Shelf>
      <Top name="Info">
        <node name="Container">
          <Progress />
          <Pill name="Clock" x={284} y={-52} w={164} h={52}>
            <sprite x={-58} w={44} h={44} frame="Textures/Home/Menu/time" />
            <Heading name="Time" x={20} size={30} />
          </Pill>
        </node>
      </Top>
    </node>
  </node>
)

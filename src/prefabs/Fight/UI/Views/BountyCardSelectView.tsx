import { Block, Widget } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { BountyCardSelectView } from '#fight/modes/bounty/BountyCardSelectView'
import HuShang from '#prefabs/Fight/Guest/HuShang'
import { Button, Heading, Plank, VideoButton } from '#prefabs/kit'
import { Actor } from '#prefabs/kit/Actor'
import { Bubble } from '#prefabs/kit/Bubble'
import { Lanterns, Rays } from '#prefabs/kit/Offer'
import BountyGrid from '../Parts/BountyGrid'
import Dim from '../Parts/Dim'

const BOUNTY = 'Textures/Fight/UI/Bounty'
const PITCH = 140
const PAIR = 150 // from the middle to either card

const Name = ({ name, x }: NodeAttrs) => (
  <sprite name={name} x={x} y={-140} w={176} h={52} frame={`${BOUNTY}/sign`} slice={18}>
    <Heading name="Label" y={3} on="lacquer" size={30} />
  </sprite>
)

/** The fox holds on to his table. */
const Paw = (p: NodeAttrs) => <sprite w={50} h={48} frame={`${BOUNTY}/paw`} {...p} />

/** The fox deals two cards at a time; one of them stays. */
export default (
  <node name="BountyCardSelectView" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <BountyCardSelectView />
    <Block />
    <node from={Dim} />
    <Rays y={290} r={560} />
    <Lanterns y={600} text="赏金试炼" />
    <Actor of={HuShang} x={6} y={92} size={226} yaw={-6} unarmed />
    <node name="Draw">
      <sprite name="Table" y={-8} w={704} h={424} frame={`${BOUNTY}/table`} slice={48} />
      <Paw x={-118} y={196} />
      <Paw x={128} y={196} />
      <sprite name="Deck" x={4} y={176} w={108} h={126} frame={`${BOUNTY}/deck`} />
      <node name="Places">
        {[-PAIR, PAIR].map(x => (
          <sprite x={x} y={-18} w={186} h={212} frame={`${BOUNTY}/spot`} />
        ))}
      </node>
    </node>
    <Bubble name="Words" x={-236} y={356} w={250} h={78} size={29} tail={84} text="二选一，别贪心！" />
    <Plank name="Picks" y={-334} w={734} h={196}>
      <node name="Slots">
        {[0, 1, 2, 3, 4].map(i => (
          <sprite x={(i - 2) * PITCH} y={4} w={130} h={150} frame="Textures/Fight/UI/Grid/empty" />
        ))}
      </node>
    </Plank>
    <node name="Cards">
      <node from={BountyGrid} />
    </node>
    <node name="Names">
      <Name name="Left" x={-PAIR} />
      <Name name="Right" x={PAIR} />
      <sprite name="Or" y={-18} w={72} h={72} frame="Textures/Home/Pass/level">
        <Heading y={2} size={34} on="red" text="或" />
      </sprite>
    </node>
    <VideoButton name="Redraw" y={-520} w={300} h={104} size={46} text="换一对" />
    <Button name="Enter" y={-520} w={384} h={116} size={58} text="出战" />
  </node>
)

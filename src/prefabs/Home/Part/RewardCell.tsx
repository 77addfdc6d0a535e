import { MultiStateNode } from '#framework/display/MultiStateNode'
import { RewardCell } from '#game/parts/RewardCell'
import { cellFrames, Heading } from '#prefabs/kit'
import { PetCard } from '#prefabs/kit/PetCard'

const SIZE = 115
const CARD = 97 // what the icon table counts as a card's width in lists of rewards: there it fills the cell
const ROOM = SIZE * 0.86 // within the frame's line
const footFrames = cellFrames.slice(1).map(frame => `${frame.replace('cell', 'card')}_foot`)

export default (
  <node name="RewardCell" w={SIZE} h={SIZE}>
    <RewardCell />
    <sprite name="Bright" active={false} w={SIZE * 1.5} h={SIZE * 1.5} frame="Textures/UI/shine/halo" color="#FFE7B0" />
    <sprite name="Frame" w={SIZE} h={SIZE} frame={cellFrames[0]} slice={30}>
      <MultiStateNode stateFrames={cellFrames} state={0} />
    </sprite>
    <sprite name="Bg" w={SIZE} h={SIZE} slice={30}>
      <MultiStateNode stateFrames={['', cellFrames[2]!]} state={0} />
    </sprite>
    <node name="IconArea" y={3}>
      <sprite name="Icon" w={76} h={76} />
      <node name="CardItem" active={false} w={CARD} h={CARD}>
        <node name="Content" w={ROOM} h={ROOM}>
          <sprite name="Bg" w={SIZE} h={SIZE} y={-3} slice={30}>
            <MultiStateNode stateFrames={cellFrames.slice(1)} state={0} />
          </sprite>
          <node name="Mask" w={ROOM} h={ROOM}>
            <sprite name="Head" y={2} w={190} h={190} scale={0.5} />
            <sprite name="Shadow" y={-34} w={ROOM} h={30}>
              <MultiStateNode stateFrames={footFrames} state={0} />
            </sprite>
          </node>
        </node>
      </node>
      {/* its foot holds the name or the number */}
      <PetCard name="PetItem" active={false} level={{ x: 28, y: 52 }}>
        <sprite
          name="Foot"
          y={-50}
          w={114}
          h={36}
          frame="Textures/UI/panel/shade"
          slice={18}
          color="#33264F"
          alpha={210}
        />
      </PetCard>
    </node>
    <Heading
      name="Amount"
      x={SIZE / 2 - 5}
      y={5 - SIZE / 2}
      w={SIZE - 10}
      h={56}
      anchorX={1}
      anchorY={0}
      size={26}
      lineHeight={25}
      alignX="right"
      alignY="bottom"
      overflow="shrink"
    />
  </node>
)

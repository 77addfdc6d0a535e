import { Block, Widget } from '#engine'
import { Layouter } from '#framework/lists/Layouter'
import { MazeSelectRelic } from '#modes/maze/MazeSelectRelic'
import RelicCard from '#prefabs/Fight/UI/Parts/RelicCard'
import { Dim, VideoButton } from '#prefabs/kit'
import { Beam, Rays } from '#prefabs/kit/Offer'

/** The scrolls of a fight's offer, over the maze. */
export default (
  <node name="MazeSelectRelic" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <MazeSelectRelic />
    <Dim name="Cover" />
    <Rays y={7} />
    <Beam y={335} text="选一件法宝" size={56} />
    <node name="Relics" y={7}>
      <Layouter />
      <node from={RelicCard}>
        <sprite name="Cord" y={258} w={130} h={104} frame="Textures/Fight/UI/Scroll/cord" />
      </node>
    </node>
    <VideoButton name="Refresh" y={-319} w={240} h={84} size={36} text="换一批" />
    <node name="Block" w={750} h={1334} active={false}>
      <Widget left={0} right={0} top={0} bottom={0} />
      <Block />
    </node>
  </node>
)

// The scene. From back to front: battlefield ground, home's backdrop, the fight, and the layers of the interface.

import { FightLens } from '#app/FightLens'
import { Main } from '#app/Main'
import { Camera, Canvas, Widget } from '#engine'
import { CameraShake } from '#framework/display/CameraShake'
import { Backdrop, STRIP } from './kit/Backdrop'
import LoadingPanel from './Loading/LoadingPanel'

const Layer = ({ name, children }: { name: string; children?: unknown }) => (
  <node name={name} w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    {children}
  </node>
)

/** A third of the ground that scrolls by; the pattern lines are for development. */
const Ground = ({ name }: { name: string }) => (
  <sprite name={name} w={1334} h={1336}>
    <node name="Grid" active={false}>
      <sprite name="Horizontal" w={816} h={2} frame="Textures/UI/panel/white" />
      <sprite name="Vertical" w={2} h={1608} frame="Textures/UI/panel/white" />
    </node>
  </sprite>
)

export default (
  <node>
    <node name="Main">
      <Main />
    </node>
    <node name="CanvasBg">
      <Canvas order={-2} />
      <node name="Camera">
        <Camera />
        <CameraShake />
      </node>
      <node name="Bg">
        <Ground name="bg01" />
        <Ground name="bg02" />
        <Ground name="bg03" />
      </node>
    </node>
    <node name="UIBg">
      <Canvas order={-1} />
      <node name="Home">
        <sprite name="Under" fit />
        <Backdrop name="Stage" h={1668} strip={STRIP} />
        <sprite name="Chapter" y={353} fit />
      </node>
      <node name="Maze" active={false}>
        <sprite name="Bg" fit />
        <node name="Tile" />
        <node name="Icon" />
      </node>
    </node>
    <node name="FightArea" />
    <node name="PrewarmArea" active={false} />
    <node name="Camera" y={150} z={131.650158}>
      <node name="MainCamera" rotX={-45}>
        <Camera />
        <FightLens />
        <CameraShake />
      </node>
    </node>
    <node name="Canvas">
      <Canvas order={0} />
      <node name="Camera">
        <Camera />
      </node>
      <Layer name="View" />
      <Layer name="Effect" />
      <Layer name="Popup" />
      <Layer name="Loading">
        <node from={LoadingPanel} name="LoadingPanel" active={false} />
      </Layer>
      <Layer name="Alert" />
    </node>
  </node>
)

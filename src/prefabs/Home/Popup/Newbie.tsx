import { Animation, Block, Button, element, Trail, Widget } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import { GuideMask } from '#framework/input/GuideMask'
import { ModelSlot } from '#game/ui/ModelSlot'
import { Newbie } from '#game/views/Newbie'
import ZhuGeLiang from '#prefabs/Fight/Entity/@bd_zhugeliang/ZhuGeLiang'
import { Heading, Panel } from '#prefabs/kit'
import { Actor } from '#prefabs/kit/Actor'

const GUIDE = 'Textures/UI/guide'
const DARK = '#1E1230'
const METRE = 200 // units, of whoever speaks
const Words = element(LocalizeRichText)

const Fill = ({ by = 0 }: { by?: number }) => <Widget left={-by} right={-by} top={-by} bottom={-by} />
const Dark = (place: NodeAttrs) => <sprite frame="Textures/UI/panel/white" color={DARK} {...place} />
const Covering = ({ name, children }: { name: string; children?: unknown }) => (
  <node name={name} w={750} h={1334} active={false}>
    <Fill />
    {children}
  </node>
)

/** The finger dips, and a ripple runs out from its tip. */
const tap = {
  length: 0.8,
  loop: true,
  tracks: {
    'Hand.y': [
      [0, 12],
      [0.3, 0],
      [0.45, 0],
      [0.8, 12],
    ],
    'Ripple.scale': [
      [0, 0.2],
      [0.3, 0.2],
      [0.8, 1],
    ],
    'Ripple.opacity': [
      [0, 0],
      [0.29, 0],
      [0.3, 255],
      [0.8, 0],
    ],
  },
}
/** Its tip lies at the node's origin. */
const Hand = ({ children, ...place }: NodeAttrs) => (
  <node {...place}>
    {children}
    <node name="Hand">
      <sprite angle={36} anchorX={58 / 134} anchorY={1 - 6 / 236} w={134} h={236} frame={`${GUIDE}/hand`} />
    </node>
  </node>
)
const glow = {
  length: 1.6,
  loop: true,
  tracks: {
    '.opacity': [
      [0, 255],
      [0.8, 140],
      [1.6, 255],
    ],
  },
}

const cape = [{ kind: 'cape', color: '#E8452F', trim: '#FFC53A' } as const] // a banner would reach beyond narrow screens
// at what he speaks of
const pointing = { 'ArmL.rotZ': 60, 'ArmL.rotX': -30, 'ArmR.rotZ': -10, 'Head.rotZ': -4 }

const Ring = ({ name, size }: { name: string; size: number }) => (
  <node name={name} active={false}>
    <sprite name="Circle" w={size} h={size} frame={`${GUIDE}/round_edge`}>
      <Animation clips={{ glow }} defaultClip="glow" auto />
    </sprite>
    <Hand name="ClickHand">
      <Animation clips={{ tap }} defaultClip="tap" auto />
      <sprite name="Ripple" w={180} h={180} frame={`${GUIDE}/ring`} />
    </Hand>
  </node>
)

export default (
  <node name="Newbie" w={750} h={1334}>
    <Fill />
    <Newbie />
    <Covering name="Mask">
      <GuideMask />
      <Dark name="Left" anchorX={1} />
      <Dark name="Right" anchorX={0} />
      <Dark name="Top" anchorY={0} />
      <Dark name="Bottom" anchorY={1} />
      <node name="Center">
        <Button zoom={0} />
        <sprite frame={`${GUIDE}/corners`} slice={38} color={DARK}>
          <Fill />
        </sprite>
        <sprite frame={`${GUIDE}/hole`} slice={46}>
          <Fill by={10} />
        </sprite>
      </node>
      <node name="CenterCircle">
        <Button zoom={0} />
        <sprite frame={`${GUIDE}/round`} color={DARK}>
          <Fill />
        </sprite>
        <sprite frame={`${GUIDE}/round_edge`}>
          <Fill by={10} />
        </sprite>
      </node>
    </Covering>
    <Covering name="Cover">
      <Dark w={750} h={1334}>
        <Fill />
      </Dark>
    </Covering>
    <Covering name="TransparentCover">
      <Block />
    </Covering>
    <Ring name="Circle" size={180} />
    <Ring name="Circle2" size={330} />
    <Hand name="MoveHand" active={false}>
      <node name="Drag">
        <Trail seconds={0.5} width={46} color="#FFF3A8" />
      </node>
    </Hand>
    <node name="Dialogue" w={750} h={460} active={false}>
      <node name="Dialog" x={117.5} y={-62}>
        <Panel x={-36} w={566} h={230} />
        <Words
          name="Text"
          x={3.5}
          y={1}
          w={380}
          h={170}
          size={36}
          alignX="left"
          lineHeight={52}
          color="#3A2238"
          overflow="shrink"
          wrap
        />
      </node>
      <Heading name="NextText" x={288.5} y={-133} size={22} on="bare" color="#A0715A" id="newbie_next_text" />
      <Actor
        name="Default"
        of={ZhuGeLiang}
        x={-248}
        y={-190}
        size={METRE}
        yaw={26}
        back={cape}
        unarmed
        pose={pointing}
      />
      <mesh name="Model" x={-248} y={-190} rotX={8} rotY={26} scale={METRE}>
        <ModelSlot />
      </mesh>
    </node>
  </node>
)

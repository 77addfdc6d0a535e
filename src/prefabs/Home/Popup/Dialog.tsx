import { at, Block, Button, element, Layout, Widget } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import { Layouter } from '#framework/lists/Layouter'
import { ADIcon } from '#game/parts/ADIcon'
import { AdReadyRender } from '#game/parts/AdReadyRender'
import { Dialog } from '#game/views/Dialog'
import { Dim, IconText, Panel, TitlePlate } from '#prefabs/kit'

const W = 600
const H = 440
const CHOICE = { w: 230, h: 92 }
const faces = ['jade', 'red', 'gold'].map(meaning => `Textures/UI/button/${meaning}_middle`)

const Title = element(LocalizeLabel)
const Words = element(LocalizeRichText)
const letters = { font: 'title', size: 36, outline: 3.5, outlineColor: '#3A2238' } as const

const Face = ({ name, frames, children }: { name: string; frames: string[]; children: unknown }) => (
  <sprite name={name} {...CHOICE} frame={frames[0]} slice={30}>
    <MultiStateNode stateFrames={frames} state={0} />
    {children}
  </sprite>
)

/** Its icon stands beside its text, in the middle together. */
const Both = ({ icon, room = CHOICE.w - 30 }: { icon: string; room?: number }) => (
  <IconText icon={at(icon)} label={at('Layout/Label')} room={room} />
)

export default (
  <node name="Dialog" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <Dialog />
    <Dim name="Cover" />
    <Panel name="Content" w={W} h={H}>
      <Block />
      <TitlePlate name="Plate" y={H / 2} tassels>
        <Block />
      </TitlePlate>
      <Title
        name="Title"
        y={H / 2 + 4}
        w={290}
        h={54}
        overflow="shrink"
        {...letters}
        outlineColor="#8E1D27"
        size={42}
      />
      <Words name="Desc" y={40} w={W - 90} h={190} size={36} lineHeight={54} color="#3A2238" overflow="shrink" wrap />
      <node name="Buttons" y={-H / 2 + 86} h={CHOICE.h}>
        <Layout type="row" gapX={24} resize="node" />
        <Layouter />
        <node name="Choice" {...CHOICE}>
          <Button zoom={0.94} />
          <AdReadyRender runnable={false} />
          <Face name="Normal" frames={faces}>
            <Title name="Label" y={4} w={CHOICE.w - 30} h={50} overflow="shrink" {...letters} />
          </Face>
          <Face name="Ad" frames={faces.map(() => 'Textures/UI/button/violet_middle')}>
            <Both icon="ad" />
            <sprite name="ad" y={4} w={46} h={46} frame="Textures/Home/Misc/ad">
              <ADIcon />
            </sprite>
            <node name="Layout" y={4}>
              <Title name="Label" {...letters} />
            </node>
          </Face>
          <Face name="Diamond" frames={faces}>
            <Both icon="gem" />
            <sprite name="gem" y={4} w={46} h={46} frame="Textures/UI/price/gem" />
            <node name="Layout" y={4}>
              <Title name="Label" {...letters} />
            </node>
          </Face>
        </node>
      </node>
    </Panel>
  </node>
)

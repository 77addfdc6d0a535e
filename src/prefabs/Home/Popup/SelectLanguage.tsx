import { Layout } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { Layouter } from '#framework/lists/Layouter'
import { Heading, Popup } from '#prefabs/kit'
import { SelectLanguage } from '#profile/SelectLanguage'

const rows = ['row', 'row_own'].map(name => `Textures/UI/panel/${name}`)

export default (
  <Popup
    name="SelectLanguage"
    titleId="language_title"
    view={<SelectLanguage />}
    hintId="common_click_close"
    w={560}
    h={300}
    plate={{ w: 300, h: 92, tassels: false }}
  >
    <node name="List" y={-10}>
      <Layouter />
      <Layout type="column" gapY={12} resize="node" />
      <sprite name="Row" w={480} h={92} slice={26}>
        <MultiStateNode stateFrames={rows} state={0} />
        <Heading name="Label" y={4} size={36} on="bare" color="#7A3A2E" id="language_own_name" />
        <sprite name="Tick" x={196} y={4} w={44} h={44} frame="Textures/UI/badge/check" />
      </sprite>
    </node>
  </Popup>
)

import { at, Layout, Mask } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { Button } from './Button'
import { Popup } from './Popup'
import { Body } from './Text'

const [W, H] = [660, 980]

/** A long text to scroll through. */
export const Document = ({ title, text, view }: { title: string; text: string[]; view: NodeAttrs['children'] }) => (
  <Popup view={view} title={title} w={W} h={H}>
    <scroll y={36} w={W - 90} h={H - 250} content={at('view/content')} vertical>
      <node name="view" w={W - 90} h={H - 250}>
        <Mask />
        <node name="content" y={(H - 250) / 2} w={W - 90} anchorY={1}>
          <Layout type="column" resize="node" gapY={14} padTop={10} padBottom={10} />
          {text.map(line => (
            <Body w={W - 110} size={27} lineHeight={42} alignX="left" wrap text={line} />
          ))}
        </node>
      </node>
    </scroll>
    <Button name="Close" meaning="paper" y={-H / 2 + 90} w={260} h={100} size={42} text="关闭" />
  </Popup>
)

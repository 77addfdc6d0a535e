import { Block, Widget } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { Panel, TitlePlate } from './Panel'
import { Heading } from './Text'

/** Darkens everything below it and takes the touches. */
export const Dim = ({ share = 0.8, ...place }: NodeAttrs & { share?: number }) => (
  <sprite w={750} h={1334} frame="Textures/UI/panel/white" color="#1E1230" alpha={Math.round(share * 255)} {...place}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <Block />
  </sprite>
)

interface Frame {
  title?: string
  titleId?: string
  plate?: Omit<Parameters<typeof TitlePlate>[0], 'text' | 'id'> // how its title differs
  hint?: string // below the panel: "点击空白处关闭"
  hintId?: string
  view?: NodeAttrs['children'] // the component that runs it
}

/** A whole popup: "Cover" dims the screen, "Content" is the panel with "Title" and all children. */
export const Popup = ({
  title,
  titleId,
  hint,
  hintId,
  plate,
  view,
  w = 660,
  h = 700,
  y = 0,
  children,
  ...root
}: NodeAttrs & Frame) => (
  <node w={750} h={1334} {...root}>
    <Widget left={0} right={0} top={0} bottom={0} />
    {view}
    <Dim name="Cover" />
    <Panel name="Content" w={w} h={h} y={y}>
      <Block />
      {children}
      {(title ?? titleId) !== undefined && (
        <TitlePlate name="Title" y={h / 2} tassels {...plate} text={title} id={titleId}>
          <Block />
        </TitlePlate>
      )}
    </Panel>
    {(hint || hintId) && (
      <Heading name="CloseHint" y={y - h / 2 - 44} size={26} color="#E6DCF2" text={hint} id={hintId} />
    )}
  </node>
)

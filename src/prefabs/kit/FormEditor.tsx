import { type Prefab, Widget } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { Backdrop } from './Backdrop'
import { BackButton } from './Button'
import { BlockAll, Clear } from './Clear'
import { Foot } from './Foot'
import { down, Formation, LibraryTitle, Models } from './Formation'
import { TitlePlate } from './Panel'
import { Heading } from './Text'

const FOOT = 140

interface Look {
  view: NodeAttrs['children'] // the class that fills it, a `FormationEditor`
  card: Prefab
  titleId: string
  hall: string // where the four stand
  step: [frame: string, h: number, y: number] // below each of them
  boards: [string, string] // behind their cards; the second while a place is chosen
  note: string
}

/** A formation to be changed: four heroes as figures and cards, and below them all that the player has. */
export const FormEditor = ({ name, view, card, titleId, hall, step, boards, note }: NodeAttrs & Look) => (
  <node name={name} w={750} h={1334}>
    <Clear />
    {view}
    <BlockAll />
    <sprite w={750} h={1334} frame="Textures/UI/panel/white" color="#F8E6C2">
      <Widget left={0} right={0} top={0} bottom={0} />
    </sprite>
    {/* for the notch: the hall that scrolls ends below it */}
    <Backdrop anchorY={1} h={690} strip={300} above frame={hall}>
      <Widget top={0} />
    </Backdrop>
    <Formation
      card={card}
      boards={boards}
      h={1334 - FOOT}
      bottom={FOOT - 8}
      back={<Backdrop anchorY={1} h={690} strip={300} frame={hall} />}
    >
      <TitlePlate name="Title" y={down(66)} w={370} h={92} id={titleId} />
      <Models y={down(368)}>
        <sprite y={step[2]} w={176} h={step[1]} frame={step[0]} />
      </Models>
      <LibraryTitle />
    </Formation>
    <Foot h={FOOT}>
      <BackButton name="Back" x={-301} y={-6} />
      <Heading x={54} y={-6} size={30} on="lacquer" color="#FFE9B0" text={note} />
    </Foot>
  </node>
)

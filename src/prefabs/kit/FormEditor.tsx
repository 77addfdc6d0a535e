import { at, Block, Mask, type Prefab, ScrollView, Widget } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { Actor } from './Actor'
import { Backdrop } from './Backdrop'
import { BackButton } from './Button'
import { Foot } from './Foot'
import { Sheet, TitlePlate } from './Panel'
import { Heading } from './Text'

const PITCH = 176 // from card to card
const FOOT = 140

/** Distances are from the upper edge of the page, as the whole list scrolls. */
const down = (y: number) => -y
const column = (i: number) => ((i % 4) - 1.5) * PITCH

interface Look<Hero> {
  title: string
  hall: string // where the four stand
  step: [frame: string, h: number, y: number] // below each of them
  boards: [string, string] // behind their cards; the second while a place is to be chosen
  models: (Prefab | undefined)[]
  Card: (hero: Hero & NodeAttrs & { selected?: boolean }) => Prefab
  form: Hero[]
  library: Hero[]
  chosen: number
  note: string
}

/** A formation to be changed: four heroes as figures and cards, and below them all that the player has. */
export const FormEditor = <Hero extends object>({
  name,
  title,
  hall,
  step: [step, stepH, stepY],
  boards,
  models,
  Card,
  form,
  library,
  chosen,
  note,
}: NodeAttrs & Look<Hero>) => (
  <node name={name} w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <Block />
    <sprite w={750} h={1334} frame="Textures/UI/panel/white" color="#F8E6C2">
      <Widget left={0} right={0} top={0} bottom={0} />
    </sprite>
    <node name="ScrollView" w={750} h={1334 - FOOT}>
      <Widget left={0} right={0} top={0} bottom={FOOT - 8} />
      <ScrollView content={at('view/content')} />
      <node name="view" anchorY={1} w={750} h={1334 - FOOT}>
        <Widget left={0} right={0} top={0} bottom={0} />
        <Mask />
        <node name="content" anchorY={1} w={750} h={1334 - FOOT}>
          <Widget left={0} right={0} />
          <Backdrop anchorY={1} h={690} strip={300} frame={hall} />
          <TitlePlate name="Title" y={down(66)} w={370} h={92} text={title} />
          <node name="Models" y={down(368)}>
            {models.map((of, i) => (
              <node name="Slot" x={column(i)}>
                <sprite y={stepY} w={176} h={stepH} frame={step} />
                {of && <sprite y={4} w={110} h={30} frame="Textures/UI/shine/shadow" />}
                {of && <Actor of={of} size={120} yaw={i < 2 ? 14 : -14} />}
              </node>
            ))}
          </node>
          <sprite name="CardsBg" y={down(536)} w={734} h={222} frame={boards[0]} slice={40}>
            <MultiStateNode stateFrames={boards} state={0} />
          </sprite>
          <node name="Cards" y={down(532)}>
            {form.map((hero, i) => (
              <Card {...hero} x={column(i)} />
            ))}
          </node>
          <Sheet name="Paper" y={down(658)} anchorY={1} w={770} h={1400}>
            <Widget left={-10} right={-10} />
          </Sheet>
          <node name="TitleLib" y={down(698)}>
            <Heading x={-347} anchorX={0} size={36} on="bare" color="#8A2A2A" text="英雄库" />
            <sprite y={-34} w={710} h={3} frame="Textures/UI/panel/white" color="#E7C78F" />
          </node>
          <node name="Lib" y={down(840)}>
            {/* the chosen one lies over its neighbours */}
            {[...library.entries()]
              .sort(([a], [b]) => Number(a === chosen) - Number(b === chosen))
              .map(([i, hero]) => (
                <Card {...hero} selected={i === chosen} x={column(i)} y={-208 * Math.floor(i / 4)} />
              ))}
          </node>
        </node>
      </node>
      <node name="Choose" active={false} anchorY={1} w={750} h={540}>
        <Widget left={0} right={0} top={658} />
        <Heading y={-80} size={32} on="bare" color="#8A2A2A" text="点一个位置换下他" />
        <node name="Pos" y={-270} scale={1.25} />
      </node>
    </node>
    <Foot h={FOOT}>
      <BackButton name="Back" x={-301} y={-6} />
      <Heading x={54} y={-6} size={30} on="lacquer" color="#FFE9B0" text={note} />
    </Foot>
  </node>
)

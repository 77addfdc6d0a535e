import type { NodeAttrs } from '#engine/jsx-runtime'
import { Heading, type Surface, type Words } from './Text'

const plate = (frame: string, slice: number) => (p: NodeAttrs) => (
  <sprite frame={`Textures/UI/${frame}`} slice={slice} {...p} />
)

/** The paper board of popups, with the inner line that is our signature. */
export const Panel = plate('panel/board', 48)
/** A `Panel` without the inner line, for popups that a picture fills. */
export const PlainPanel = plate('panel/plain', 48)
/** The paper at the lower edge of a page. Let it end below the screen, as its lower corners are round. */
export const Sheet = plate('panel/sheet', 40)
/** A hollow in the paper, for lists and stages. */
export const Well = plate('panel/well', 22)
/** A row of a list, 84 high. */
export const Row = plate('panel/row', 24)
/** The player's own row among others. */
export const OwnRow = plate('panel/row_own', 26)
/** The plate behind something for sale. */
export const Goods = plate('panel/goods', 28)
/** A dark blue panel for attributes and results. */
export const NightPanel = plate('panel/night', 20)
/** A lacquered plank that carries cards. */
export const Plank = plate('panel/plank', 40)
/** A dark strip with round ends for counters, times and hints. */
export const Pill = plate('pill/night', 27)

interface Title extends Words {
  colour?: 'red' | 'jade' | 'violet' | 'dark'
  size?: number
  tassels?: boolean
}

/** A title over the upper edge of its panel, 70 to 108 high; its letters are in "Label". */
export function TitlePlate({
  colour = 'red',
  size,
  tassels,
  text,
  id,
  w = 360,
  h = 78,
  children,
  ...place
}: NodeAttrs & Title) {
  const on: Surface = colour === 'red' || colour === 'dark' ? 'lacquer' : colour
  const z = size ?? Math.round(h * 0.54)
  return (
    <node w={w} h={h} {...place}>
      {tassels &&
        [-1, 1].map(side => (
          <sprite x={side * (w / 2 - 34)} y={-h / 2 - 17} w={28} h={56} frame={`Textures/UI/title/${colour}_tassel`} />
        ))}
      <sprite name="Plate" w={w} h={h} frame={`Textures/UI/title/${colour}`} slice={32} />
      {[-1, 1].map(side => (
        <sprite x={side * (w / 2 - 18)} y={4} w={12} h={12} frame="Textures/UI/title/knob" />
      ))}
      <Heading name="Label" y={4} w={w - 70} h={z * 1.3} size={z} on={on} text={text} id={id} overflow="shrink" />
      {children}
    </node>
  )
}

import { at } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { ADIcon } from '#game/parts/ADIcon'
import { AdReadyRender } from '#game/parts/AdReadyRender'
import { Price } from '#game/parts/Price'
import { FaceButton } from './FaceButton'
import { IconText } from './IconText'
import { Heading, type Surface, type Words } from './Text'

/** gold: spend, claim, start · jade: go, choose · violet: video · red: give up · paper: minor · off: not now */
export type Meaning = 'gold' | 'jade' | 'violet' | 'red' | 'paper' | 'off'

interface Look {
  meaning?: Meaning
  size?: number // of the letters
  icon?: string // left of the text, or alone
  iconSize?: number
}
export type ButtonPart = NodeAttrs & Words & Look

/** Paper and grey buttons have letters without an outline. */
const lettersOn = (meaning: Meaning): { on: Surface; color?: string } => {
  if (meaning === 'paper') return { on: 'bare', color: '#7A4A3A' }
  if (meaning === 'off') return { on: 'bare', color: '#9A95A7' }
  return { on: meaning }
}

/** The three heights that buttons are drawn for. */
const faceFor = (h: number) =>
  h <= 66 ? { height: 'small', slice: 22 } : h <= 92 ? { height: 'middle', slice: 30 } : { height: 'big', slice: 42 }

/** A button with its text in "Label" and its icon in "Icon". Heights: 56, 76, 104 to 120. */
export function Button({ meaning = 'gold', text, id, icon, w = 170, h = 76, children, ...rest }: ButtonPart) {
  const { size = Math.round(h * 0.42), iconSize = Math.round(size * 1.2), ...place } = rest
  const lip = Math.round(h * 0.1)
  const words = { text, id, size, y: lip / 2, ...lettersOn(meaning) }
  const hasText = (text ?? id) !== undefined
  const { height, slice } = faceFor(h)
  return (
    <sprite w={w} h={h} frame={`Textures/UI/button/${meaning}_${height}`} slice={slice} {...place}>
      <FaceButton lip={lip} zoom={0.94} />
      {icon && <sprite name="Icon" y={lip / 2} w={iconSize} h={iconSize} frame={icon} />}
      {icon && hasText && <IconText icon={at('Icon')} label={at('Label')} room={w - 28} />}
      {hasText &&
        (icon ? (
          <Heading name="Label" {...words} />
        ) : (
          <Heading name="Label" {...words} w={w - 28} h={size * 1.3} overflow="shrink" />
        ))}
      {children}
    </sprite>
  )
}

/** Opens a video first, or spends a pass that skips it. It is grey while no video is ready. */
export const VideoButton = (p: ButtonPart) => (
  <node from={<Button meaning="violet" icon="Textures/UI/icon/film" {...p} />}>
    <AdReadyRender />
    <sprite name="Icon">
      <ADIcon customAdIcon="Textures/UI/icon/film" />
    </sprite>
  </node>
)

interface Cost {
  cost: string
  currency?: string
}

/** What it costs stands under its text: "Cost" holds "Icon" and "Label". */
export function CostButton({
  cost,
  currency = 'Textures/UI/price/gold',
  text,
  id,
  children,
  ...button
}: ButtonPart & Cost) {
  const { w = 170, h = 76, size = Math.round(h * 0.36), meaning = 'gold' } = button
  const small = Math.round(size * 0.84)
  const look = lettersOn(meaning)
  return (
    <Button {...button}>
      <Heading name="Label" y={h * 0.2} size={size} text={text} id={id} {...look} />
      <node name="Cost" y={-h * 0.15}>
        <Price />
        <IconText icon={at('Icon')} label={at('Label')} room={w - 28} />
        <sprite name="Icon" w={small * 1.1} h={small * 1.1} frame={currency} />
        <Heading name="Label" size={small} text={cost} {...look} />
      </node>
      {children}
    </Button>
  )
}

/** A square button with a sign alone. */
export const IconButton = ({ w = 68, ...p }: ButtonPart & { icon: string }) => (
  <Button meaning="jade" w={w} h={w} iconSize={w * 0.62} {...p} />
)

/** Leaves a page: lower left. */
export const BackButton = (p: NodeAttrs) => <IconButton meaning="paper" w={100} icon="Textures/UI/icon/back" {...p} />

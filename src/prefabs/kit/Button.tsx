import type { NodeAttrs } from '#engine/jsx-runtime'
import { FaceButton } from './FaceButton'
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

const plain = { paper: '#7A4A3A', off: '#9A95A7' } // letters without an outline

/** A button with its text in "Label" and its icon in "Icon". Heights: 56, 76, 104 to 120. */
export function Button({ meaning = 'gold', text, id, icon, w = 170, h = 76, children, ...rest }: ButtonPart) {
  const { size = Math.round(h * 0.42), iconSize = Math.round(size * 1.2), ...place } = rest
  const lip = Math.round(h * 0.1)
  const hasText = !!(text ?? id)
  const room = w - 28 - (icon && hasText ? iconSize + 6 : 0)
  const height = h <= 66 ? 'small' : h <= 92 ? 'middle' : 'big'
  return (
    <sprite
      w={w}
      h={h}
      frame={`Textures/UI/button/${meaning}_${height}`}
      slice={h <= 66 ? 22 : h <= 92 ? 30 : 42}
      {...place}
    >
      <FaceButton lip={lip} zoom={0.94} />
      {hasText && (
        <Heading
          name="Label"
          x={icon ? iconSize / 2 + 3 : 0}
          y={lip / 2}
          w={room}
          h={size * 1.3}
          {...{ text, id, size }}
          {...lettersOn(meaning)}
          overflow="shrink"
        />
      )}
      {icon && (
        <sprite
          name="Icon"
          x={hasText ? -textWidth(text, size, room) / 2 - 3 : 0}
          y={lip / 2}
          w={iconSize}
          h={iconSize}
          frame={icon}
        />
      )}
      {children}
    </sprite>
  )
}

const lettersOn = (meaning: Meaning): { on: Surface; color?: string } =>
  meaning === 'paper' || meaning === 'off' ? { on: 'bare', color: plain[meaning] } : { on: meaning }

/** Where an icon stands beside its text: full-width letters are `size` wide, others about half of it. */
function textWidth(text = '', size: number, room: number): number {
  const letters = [...text].reduce((sum, letter) => sum + (letter > 'ÿ' ? 1 : 0.52), 0)
  return Math.min(room, letters * size)
}

/** Opens a video first. */
export const VideoButton = (p: ButtonPart) => <Button meaning="violet" icon="Textures/UI/icon/film" {...p} />

/** What it costs stands under its text: "Cost" holds "Icon" and "Label". */
export function CostButton({
  cost,
  currency = 'Textures/Home/Item/gold_0',
  ...p
}: ButtonPart & { cost: string; currency?: string }) {
  const { h = 76, size = Math.round(h * 0.36), meaning = 'gold' } = p
  const small = Math.round(size * 0.84)
  const width = cost.length * small * 0.52
  return (
    <Button {...p} size={size} text={undefined} id={undefined}>
      <Heading name="Label" y={h * 0.2} size={size} text={p.text} id={p.id} {...lettersOn(meaning)} />
      <node name="Cost" y={-h * 0.15}>
        <sprite name="Icon" x={-width / 2 - 2} w={small * 1.1} h={small * 1.1} frame={currency} />
        <Heading name="Label" x={small * 0.6} size={small} text={cost} {...lettersOn(meaning)} />
      </node>
      {p.children}
    </Button>
  )
}

/** A square button with a sign alone. */
export const IconButton = ({ w = 68, ...p }: ButtonPart & { icon: string }) => (
  <Button meaning="jade" w={w} h={w} iconSize={w * 0.56} {...p} />
)

/** Leaves a page: lower left. */
export const BackButton = (p: NodeAttrs) => <IconButton meaning="paper" w={100} icon="Textures/UI/icon/back" {...p} />

import { Mask, type Sprite } from '#engine'
import type { NodeAttrs, Settings } from '#engine/jsx-runtime'
import { Grows } from './Grows'
import { Wide } from './Wide'

/** Of most pictures: three of the 14 parts between the tops of their hills, where these are level. */
export const STRIP = (3 * 1334) / 14

const STRETCH = 4 // of what is folded upwards: above a page shows only the sky, not its lanterns upside down
const WIDEST = 3120 // units, in a window of 21:9
const folds = (w: number, strip: number) => Array.from({ length: Math.ceil((WIDEST - w) / 2 / strip) }, (_, i) => i + 1)

/**
 * What lies behind a page, never narrower than the window. On wide screens it runs on: `strip`, the part next to either
 * edge that holds nothing of its own, is folded outwards, again and again. Without such a strip all of it grows. With
 * `above` its upper edge is folded, too: for phones with a notch.
 */
export const Backdrop = ({
  w = 1334,
  h = 1334,
  strip,
  frame = '',
  anchorY = 0.5,
  above,
  children,
  ...rest
}: NodeAttrs & Settings<Sprite> & { strip?: number; above?: boolean }) => (
  <sprite w={w} h={h} anchorY={anchorY} frame={frame} {...rest}>
    <Grows from={strip ? WIDEST : w} />
    {strip && (
      <node name="Beyond" y={h * (0.5 - anchorY)}>
        <Wide than={w} />
        {[-1, 1].flatMap(side =>
          folds(w, strip).map(nth => {
            const middle = side * (w / 2 - strip / 2) // of the strip
            const mirrored = nth % 2 === 1
            return (
              <node x={side * (w / 2 + (nth - 0.5) * strip)} w={strip + 1} h={h} active={false}>
                <Mask />
                <sprite x={mirrored ? middle : -middle} scaleX={mirrored ? -1 : 1} w={w} h={h} frame={frame} />
              </node>
            )
          }),
        )}
      </node>
    )}
    {above && (
      <sprite y={(1 + STRETCH) * h * (1 - anchorY)} scaleY={-STRETCH} w={w} h={h} anchorY={anchorY} frame={frame} />
    )}
    {children}
  </sprite>
)

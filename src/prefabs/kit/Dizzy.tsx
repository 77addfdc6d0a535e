import { Animation } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'

const STEPS = 16

const clip = (r: number) => ({
  length: 2.4,
  loop: true,
  tracks: Object.fromEntries(
    [0, 1, 2].flatMap(star => {
      const at = (step: number) => ((step / STEPS + star / 3) * 2 + 0.5) * Math.PI
      const track = (value: (turn: number) => number) =>
        Array.from({ length: STEPS + 1 }, (_, i) => [(2.4 * i) / STEPS, value(at(i))])
      return [
        [`${star}.x`, track(turn => r * Math.cos(turn))],
        [`${star}.y`, track(turn => (-r / 4) * Math.sin(turn))],
        [`${star}.scale`, track(turn => 1 + 0.2 * Math.sin(turn))],
      ]
    }),
  ),
})

/** Stars turn around a head that was hit too often; `r` is the width of their ring. */
export const Dizzy = ({ r = 88, size = r * 0.48, ...place }: NodeAttrs & { r?: number; size?: number }) => (
  <node {...place}>
    <Animation auto defaultClip="dizzy" clips={{ dizzy: clip(r) }} />
    {[0, 1, 2].map(i => (
      <sprite name={`${i}`} w={size} h={size} frame="Textures/UI/icon/star" />
    ))}
  </node>
)

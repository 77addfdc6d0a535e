// What a fight's offers and results are staged with.
import { Animation, Mask } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { Rotater } from '#fight/effects/parts'
import { TitlePlate } from './Panel'
import { Heading, type Words } from './Text'

const SIGN = 'Textures/Fight/UI/Sign'
const WIDEST = 4000 // wider than any window

/** Light behind whatever the player may choose from; it turns slowly. */
export const Rays = ({ r = 600, color = '#FFD35A', alpha = 110, ...place }: NodeAttrs & Light) => (
  <sprite w={2 * r} h={2 * r} frame="Textures/UI/shine/rays" color={color} alpha={alpha} {...place}>
    <Rotater angularSpeed={-12} />
  </sprite>
)
interface Light {
  r?: number
  color?: string
  alpha?: number
}

/** A lacquered beam from edge to edge, with a title on it. */
export const Beam = ({ y, text, w = 440, h = 100, size }: NodeAttrs & Words & { size?: number }) => (
  <node y={y}>
    <sprite w={WIDEST} h={40} frame="Textures/UI/title/beam" />
    <TitlePlate name="Title" y={13} w={w} h={h} size={size} text={text} />
  </node>
)

/** Pops in when its turn comes, then swings. */
const clipsOf = (turn: number) => {
  const begin = 0.08 * turn
  const side = turn % 2 ? 6 : -6
  return {
    pop: {
      length: begin + 0.3,
      tracks: {
        'Lantern.scale': [
          [0, 0],
          [begin, 0],
          [begin + 0.18, 1.15],
          [begin + 0.3, 1],
        ],
      },
    },
    swing: {
      length: 2,
      loop: true,
      tracks: {
        'Lantern.scale': [[0, 1]], // the last frame of the pop may be missing
        'Lantern.angle': [
          [0, 0],
          [0.3, side * 0.8],
          [0.5, side],
          [0.7, side * 0.8],
          [1.3, -side * 0.8],
          [1.5, -side],
          [1.7, -side * 0.8],
          [2, 0],
        ],
      },
    },
  }
}

/** A title of single letters on lanterns: "Cute" holds them. */
export const Lanterns = ({ y, text }: { y: number; text: string }) => (
  <node name="Title" y={y}>
    <sprite y={34} w={740} h={80} frame={`${SIGN}/rope`} />
    <node name="Cute">
      {[...text].map((letter, i) => {
        const place = i - (text.length - 1) / 2
        return (
          <node name="Letter" x={136 * place} y={28 + 8 * place * place}>
            <Animation defaultClip="pop" clips={clipsOf(i)} />
            <node name="Lantern">
              <sprite y={-88} w={120} h={176} frame={`${SIGN}/lantern`} />
              <Heading y={-65} size={66} on="lacquer" color="#FFF1C4" text={letter} />
            </node>
          </node>
        )
      })}
    </node>
  </node>
)

interface BandLook {
  ground: 'violet' | 'jade' | 'red'
  sun: [x: number, y: number, r: number]
  halo?: string
  bright?: boolean // a full sun, not only its halo
  rays?: number // alpha
  unfolds?: boolean // sideways, whenever it is shown
}

const unfold = {
  length: 0.2,
  tracks: {
    '.scaleX': [
      [0, 0],
      [0.2, 1],
    ],
  },
}

/** A band of paper across the screen, with a sun behind whoever stands on it. */
export const Band = ({
  ground,
  sun: [x, y, r],
  halo = '#FFF3CE',
  bright,
  rays = 36,
  unfolds,
  h = 616,
  ...place
}: NodeAttrs & BandLook) => (
  <node h={h} {...place}>
    {unfolds && <Animation auto defaultClip="unfold" clips={{ unfold }} />}
    <node w={WIDEST} h={h}>
      <Mask />
      <sprite w={WIDEST} h={h} frame={`${SIGN}/band_${ground}`} />
      <sprite x={x} y={y} w={4200} h={4200} frame={`${SIGN}/sunburst`} color="#FFF3CE" alpha={rays} />
      <sprite x={x} y={y} w={2.5 * r} h={2.5 * r} frame="Textures/UI/shine/halo" color={halo} />
      {bright && <sprite x={x} y={y} w={2 * r} h={2 * r} frame={`${SIGN}/sun`} color={halo} />}
    </node>
    {[-1, 1].map(side => (
      <sprite y={(side * h) / 2} w={WIDEST} h={27} frame={`${SIGN}/band_edge`} />
    ))}
  </node>
)

const drop = {
  length: 0.15,
  tracks: {
    '.scale': [
      [0, 1.6],
      [0.15, 1],
    ],
  },
}
interface Stamp extends Words {
  letters?: number // of the text
  size?: number
  drops?: boolean // onto its place, whenever it is shown
}

/** A red seal, a little askew. */
export const Seal = ({
  text,
  id,
  letters = text?.length ?? 3,
  size = 30,
  angle = 8,
  drops,
  ...place
}: NodeAttrs & Stamp) => (
  <node angle={angle} {...place}>
    {drops && <Animation auto defaultClip="drop" clips={{ drop }} />}
    <sprite w={letters * size * 1.04 + size} h={size * 1.8} frame={`${SIGN}/seal`} slice={14} />
    <Heading on="bare" size={size} color="#FFF4DE" text={text} id={id} />
  </node>
)

interface Paint {
  color?: string
  top?: string // what light falls on
}
type Thing = [kind: string, paint?: Paint, size?: number]

/** These look alike from all sides: turned, no two are the same. */
const round = ['tree', 'pine', 'rock', 'ember']

const Standing = ({
  thing: [kind, paint, factor = 1],
  x,
  z,
  size,
  turn,
}: {
  thing: Thing
  x: number
  z: number
  size: number
  turn: number
}) => (
  <node x={x} z={z} scale={size * factor}>
    <mesh shape={{ make: 'shadow', radius: 0.62 }} material="flat" />
    <mesh rotY={round.includes(kind) ? turn : 0} shape={{ make: 'scenery', kind, ...paint }} material="thing" />
  </node>
)

const METRE = 1334 / 26 // units of the screen

// Places beside the road, as on a screen of 750 × 1334: tall, low, light or stone. Nothing reaches over the upper edge.
const tall =
  '22 225 1.35, 738 320 1.45, 8 800 1.35, 748 1010 1.3, 6 1260 1.4, 760 1290 1.3, -95 340 1.4, -215 540 1.5, -110 690 1.3, -230 890 1.45, -95 1040 1.35, -200 1210 1.5, 850 240 1.4, 960 430 1.5, 860 590 1.35, 975 780 1.4, 860 930 1.5, 985 1120 1.4'
const low = '30 590 1.2, 735 800 1.3, 26 1120 1.2, -160 230 1.3, 900 1240 1.2, 820 720 1.1'
const light = '22 420 1.25, 694 640 1.25, 690 1130 1.25, 690 190 1'
const stones = '712 505 1.1, 44 905 1, -60 560 1.2, 800 1080 1.2'

const places = (list: string) => list.split(', ').map(place => place.split(' ').map(Number) as [number, number, number])

/** What stands beside a battlefield's road: the same places everywhere, other things at each. */
export const Roadside = (p: { tall: Thing[]; low: Thing; light: Thing; stone: Thing }) => (
  <node name="Scenery">
    {(
      [
        [places(tall), p.tall],
        [places(low), [p.low]],
        [places(light), [p.light]],
        [places(stones), [p.stone]],
      ] as const
    ).flatMap(([spots, things]) =>
      spots.map(([x, y, size], i) => (
        <Standing
          thing={things[i % things.length]}
          x={(x - 375) / METRE}
          z={((y - 668) / METRE) * Math.SQRT2}
          size={size}
          turn={i * 57}
        />
      )),
    )}
  </node>
)

type Placed = [thing: Thing, x: number, z: number, size: number]

/** Things that stand together, as before a popup's sky. */
export const Things = ({ all }: { all: Placed[] }) => (
  <node name="Things">
    {all.map(([thing, x, z, size], i) => (
      <Standing thing={thing} x={x} z={z} size={size} turn={i * 57} />
    ))}
  </node>
)

/** A chapter's building with what stands around it. */
export const Landmark = ({ kind, around }: { kind: string; around: Placed[] }) => (
  <node name="Landmark">
    <mesh shape={{ make: 'scenery', kind }} material="thing" />
    <Things all={around} />
  </node>
)

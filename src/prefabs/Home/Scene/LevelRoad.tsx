const METRE = 1334 / 26 // units of the screen
const pink = { color: '#FF8FB0', top: '#FFC9D8' }

// from the picture's upper left corner; its middle is at 667 600
const things: [kind: string, x: number, y: number, size: number, paint?: object][] = [
  ['tree', 1030, 190, 1.25],
  ['bush', 1018, 330, 1.1],
  ['lamp', 318, 380, 1.1],
  ['tree', 292, 590, 1.3, pink],
  ['rock', 1024, 560, 1],
  ['tree', 1046, 790, 1.2, pink],
  ['bush', 300, 770, 1.1],
  ['lamp', 1014, 950, 1.1],
  ['tree', 286, 1000, 1.25],
  ['rock', 322, 1150, 0.9],
  // wide screens see more
  ['tree', 136, 300, 1.4, pink],
  ['tree', 90, 760, 1.35],
  ['bush', 190, 1120, 1.2],
  ['tree', 1198, 420, 1.4],
  ['tree', 1240, 980, 1.35, pink],
  ['bush', 1160, 700, 1.2],
]

/** What stands beside the way of the player's levels. */
export default (
  <node name="LevelRoad">
    {things.map(([kind, x, y, size, paint], i) => (
      <node x={(x - 667) / METRE} z={((y - 600) / METRE) * Math.SQRT2} scale={size}>
        <mesh shape={{ make: 'shadow', radius: 0.62 }} material="flat" />
        <mesh rotY={i * 57} shape={{ make: 'scenery', kind, ...paint }} material="thing" />
      </node>
    ))}
  </node>
)

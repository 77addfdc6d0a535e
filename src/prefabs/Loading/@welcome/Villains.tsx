import type { FigureRow } from '#render/clay/row'

// far away everything has the colour of the sky behind it
const dragonKing: FigureRow = {
  plan: 'person',
  skin: '#B9584A',
  muzzle: 'dragon',
  mask: '#C4654F',
  hands: '#B9584A',
  face: {
    eyes: 'glowing',
    eyeColor: '#E58A55',
    brows: 'fierce',
    browColor: '#DB7048',
    browWidth: 1.6,
    blush: false,
    eyeLift: 8,
  },
  clothes: { kind: 'robe', color: '#A94A45', trim: '#D1664A', belt: '#C2523F', width: 0.44 },
  wide: 1.4,
  headgear: [
    { kind: 'antlers', color: '#D9694A' },
    { kind: 'crown', color: '#DB7048' },
  ],
  back: [{ kind: 'cape', color: '#9E413D', trim: '#C95F48', collar: '#C4654F' }],
  weapon: { kind: 'sword', color: '#C7584A' },
  sizes: { Head: 0.86, Body: 1.2 },
}
const lavaLord: FigureRow = {
  plan: 'person',
  skin: '#A9443E',
  cracks: '#DE7A4C',
  hands: '#C4573F',
  face: {
    eyes: 'glowing',
    eyeColor: '#E58A55',
    eyeSize: 1.3,
    brows: 'fierce',
    browColor: '#93362F',
    browWidth: 1.8,
    blush: false,
  },
  clothes: { kind: 'armour', color: '#A3423D', skirt: '#C4573F', belt: '#D9694A' },
  sleeves: '#A9443E',
  headgear: [
    { kind: 'horns', color: '#D4603F', tip: '#E07B50', length: 1.15, width: 1.6 },
    { kind: 'flame', color: '#D4603F', tip: '#E07B50' },
  ],
  sizes: { Head: 0.78, Body: 1.22 },
}

const Giant = ({ look, x, yaw, scale }: { look: FigureRow; x: number; yaw: number; scale: number }) => (
  <node x={x} rotX={9} scale={scale}>
    <mesh rotY={yaw} shape={{ make: 'figure', ...look }} material="fighter" />
  </node>
)

/** Who waits beyond the hill. */
export default (
  <node name="Villains">
    <Giant look={dragonKing} x={-1.43} yaw={18} scale={1.62} />
    <Giant look={lavaLord} x={1.5} yaw={-18} scale={1.72} />
  </node>
)

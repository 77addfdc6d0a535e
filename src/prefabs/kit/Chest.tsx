import { Animation, type Clip } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'

const OPEN = -62 // degrees of the lid

interface Look {
  color?: string
  top?: string
  open?: boolean
  size?: number // units a metre
}

/** A treasure chest, two metres wide, full of gold and gems when it is open. */
export const Chest = ({ color, top, open, size = 112, children, ...place }: NodeAttrs & Look) => (
  <mesh scale={size} rotX={26} rotY={-20} {...place}>
    <mesh name="Case" shape={{ make: 'chest', piece: 'case', color, top }} material="thing" />
    <mesh name="Treasure" scale={open ? 1 : 0.6} shape={{ make: 'chest', piece: 'treasure' }} material="thing" />
    <mesh
      name="Lid"
      y={0.92}
      z={-0.62}
      rotX={open ? OPEN : 0}
      shape={{ make: 'chest', piece: 'lid', color, top }}
      material="thing"
    />
    {children}
  </mesh>
)

/** It drops in, shakes, moves to its place and springs open. */
const opening = (size: number, y: number): Clip => ({
  length: 1.55,
  tracks: {
    '.scale': [
      [0, 0.2 * size],
      [0.2, 1.7 * size],
      [0.32, 1.5 * size],
      [0.95, 1.5 * size],
      [1.2, size],
    ],
    '.y': [
      [0, 200],
      [0.2, -150],
      [0.95, -150],
      [1.2, y],
    ],
    '.rotZ': [
      [0.4, 0],
      [0.46, 6],
      [0.54, -6],
      [0.62, 6],
      [0.7, -6],
      [0.78, 4],
      [0.86, 0],
    ],
    'Treasure.scale': [
      [1.2, 0.6],
      [1.4, 1.1],
      [1.55, 1],
    ],
    'Lid.rotX': [
      [0, 0],
      [1.2, 0],
      [1.38, OPEN * 1.25],
      [1.55, OPEN],
    ],
  },
})

/** The same chest as it is opened. It ends as the open one stands. */
export const OpeningChest = ({ size = 112, y = 0, ...look }: NodeAttrs & Look) => (
  <Chest size={size} y={Number(y)} {...look}>
    <Animation clips={{ open: opening(size, Number(y)) }} defaultClip="open" />
  </Chest>
)

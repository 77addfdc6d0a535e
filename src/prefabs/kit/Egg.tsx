import { Animation, at, type Clip } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { EggEffect } from '#pets/EggEffect'

/** Shells by category: the ordinary one, then those of the four kinds. */
export const shells = [
  { color: '#F3D7A6', top: '#FFF8EA', spots: '#4FD3B4' },
  { color: '#E8503A', top: '#FF9A6A', spots: '#FFE27A' },
  { color: '#3F86E0', top: '#8FD0FF', spots: '#E6F4FF' },
  { color: '#4FAE4A', top: '#AEEB90', spots: '#FFF4DE' },
  { color: '#8E54DE', top: '#D2AEFF', spots: '#FFE27A' },
]

interface Look {
  category?: number
  size?: number // units a metre
  open?: number // metres by which its upper half has come off
  hatched?: boolean // only its lower half is left
}

/** An egg in its nest. "Egg" holds the whole one and both halves, of which only one shows, and the light inside. */
export const Egg = ({ category = 0, size = 200, open, hatched, children, ...place }: NodeAttrs & Look) => {
  const part = (name: string, scale: number, piece: string, place: NodeAttrs = {}) => (
    <mesh name={name} scale={scale} shape={{ make: 'egg', piece, ...shells[category] }} material="thing" {...place} />
  )
  const broken = open === undefined && !hatched ? 0 : 1
  return (
    <mesh scale={size} rotX={12} {...place}>
      <mesh name="Nest" shape={{ make: 'egg', piece: 'nest' }} material="thing" />
      <mesh name="Egg" y={0.14}>
        {part('Whole', 1 - broken, 'whole')}
        {part('Light', broken, 'light')}
        {part('Cup', broken, 'cup')}
        {part('Cap', hatched ? 0 : broken, 'cap', open ? { y: open, x: open * 0.3, rotZ: -open * 50 } : {})}
      </mesh>
      {children}
    </mesh>
  )
}

/** An egg of each category; the state of the `MultiStateNode` says which one shows. */
export const Eggs = ({ of: Of = Egg, size, hatched, ...place }: NodeAttrs & Look & { of?: typeof Egg }) => (
  <node name="Eggs" {...place}>
    <MultiStateNode isNode stateNodes={shells.map((_, i) => at(`${i}`))} state={0} />
    {shells.map((_, i) => (
      <Of name={`${i}`} active={!i} category={i} size={size} hatched={hatched} />
    ))}
  </node>
)

const CRACK = 1.1 // seconds
const BURST = 1.9

const turnsAt = (second: number, before: number, after: number) => [
  [0, before],
  [second, before],
  [second + 0.001, after],
]
/** To and fro, a little more each time. */
const rocks = (from: number, count: number, degrees: number) =>
  Array.from({ length: count + 1 }, (_, i) => [
    from + 0.07 * i,
    i === 0 || i === count ? 0 : (i % 2 ? 1 : -1) * (degrees + i),
  ])

/** It rocks, cracks and shines, and its upper half flies off. */
const hatching: Clip = {
  length: 2.3,
  tracks: {
    'Egg.rotZ': [[0, 0], ...rocks(0.2, 5, 4), ...rocks(0.8, 5, 7), ...rocks(1.35, 7, 8)],
    'Egg/Whole.scale': turnsAt(CRACK, 1, 0),
    'Egg/Cup.scale': turnsAt(CRACK, 0, 1),
    'Egg/Cap.scale': turnsAt(CRACK, 0, 1),
    'Egg/Light.scale': turnsAt(CRACK, 0, 1),
    'Egg/Cap.y': [
      [0, 0],
      [1.35, 0],
      [1.45, 0.1],
      [BURST, 0.16],
      [2.3, 3.6],
    ],
    'Egg/Cap.rotZ': [
      [0, 0],
      [BURST, 0],
      [2.3, -150],
    ],
  },
  events: [
    [CRACK, 'onCrack'],
    [1.35, 'onLight'],
  ],
}
export const HatchingEgg = (look: NodeAttrs & Look) => (
  <Egg {...look}>
    <Animation clips={{ hatching }} defaultClip="hatching" />
    <EggEffect />
  </Egg>
)

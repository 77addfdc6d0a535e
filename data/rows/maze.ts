import type { Source } from '../columns'

const icons = ['boss', 'energy', 'key', 'shop', 'relic', 'soul', 'spring', 'eddy']

// the face of a stone, 236 × 224 units, seen from its middle
const stone: [number, number][] = [
  [0, 112],
  [118, 56],
  [118, -56],
  [0, -112],
  [-118, -56],
  [-118, 56],
]

export default {
  maze_cell: icons.map((name, i) => ({
    id: i + 1,
    image: `Textures/Home/Maze/Icon/${name}`,
    x: 0,
    y: name === 'boss' ? 6 : 38,
  })),
  // one for each sky
  maze_tile: Object.entries({ 1: 'grass', 2: 'maple', 3: 'moon', 4: 'bamboo' }).map(([id, name]) => ({
    id,
    image: `Textures/Home/Maze/Tile/${name}`,
    event_polygon: stone,
    fence_polygon: stone,
  })),
  maze_shop: [
    { id: '1', free: 1, price: 0, discount: 0, reward: { type: 'gold', id: '', cnt: 500 } },
    { id: '2', free: 0, price: 25, discount: 1, reward: { type: 'item', id: '1301', cnt: 5 } },
    { id: '3', free: 0, price: 60, discount: 0, reward: { type: 'item', id: '1501', cnt: 5 } },
    { id: '4', free: 0, price: 40, discount: 0, reward: { type: 'jingshi', id: '', cnt: 100 } },
    { id: '5', free: 0, price: 80, discount: 1, reward: { type: 'item', id: '1002', cnt: 1 } },
  ],
} satisfies Source

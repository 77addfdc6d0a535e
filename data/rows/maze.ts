import type { Source } from '../columns'

const icons = ['boss', 'energy', 'key', 'shop', 'relic', 'soul', 'spring', 'eddy']

// a stone of the path, 236 × 222 units, seen from its middle
const stone: [number, number][] = [
  [-118, 0],
  [-59, 96],
  [59, 96],
  [118, 0],
  [59, -96],
  [-59, -96],
]

export default {
  maze_cell: icons.map((name, i) => ({ id: i + 1, image: `Textures/Home/Maze/Icon/${name}`, x: 0, y: 30 })),
  maze_tile: ['grass', 'grey'].map((name, i) => ({
    id: `${i + 1}`,
    image: `Textures/Home/Maze/Tile/${name}`,
    event_polygon: stone,
    fence_polygon: stone.map(([x, y]): [number, number] => [x * 0.9, y * 0.9]),
  })),
  maze_shop: [
    { id: '1', free: 1, price: 0, discount: 0, reward: { type: 'gold', id: '', cnt: 500 } },
    { id: '2', free: 0, price: 30, discount: 1, reward: { type: 'item', id: '1301', cnt: 5 } },
    { id: '3', free: 0, price: 60, discount: 0, reward: { type: 'item', id: '1501', cnt: 5 } },
    { id: '4', free: 0, price: 40, discount: 0, reward: { type: 'jingshi', id: '', cnt: 100 } },
    { id: '5', free: 0, price: 80, discount: 1, reward: { type: 'item', id: '1002', cnt: 1 } },
  ],
} satisfies Source

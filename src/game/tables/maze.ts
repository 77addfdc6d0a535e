/*
 * Binds three maze tables to their id column: tiles get getters that each read one cell of the row
 * asked for, and cells carry a fixed set of picture numbers.
 */
import { cell, defineTable } from './defineTable'

export class tb_maze_shop extends defineTable('maze_shop', 'id', {}) {}

export class tb_maze_tile extends defineTable('maze_tile', 'id', {
  getTileImage: cell('image'),
  getHighlightArea: cell('highlight'),
  getEventPolygon: cell('event_polygon'),
  getFencePolygon: cell('fence_polygon'),
}) {}

export class tb_maze_cell extends defineTable('maze_cell', 'id', {}) {
  readonly Image = {
    Monster: 1,
    Elite: 2,
    Boss: 3,
    Jingli: 4,
    Key: 5,
    Shop: 6,
    Relic: 7,
    SoulRuin: 8,
    Spring: 9,
    Eddy: 10,
    FinalBox: 11,
  } as const
}

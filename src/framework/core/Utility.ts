/*
 * Spreads the exports of all the tool modules into one object; of two exports with the same name,
 * only that of the module spread later would remain.
 */
import * as geometry from './utility/geometry'
import * as host from './utility/host'
import * as lists from './utility/lists'
import * as marks from './utility/marks'
import * as nodes from './utility/nodes'
import * as numbers from './utility/numbers'
import * as texts from './utility/texts'
import * as textures from './utility/textures'

/** Small tools for everyone, one module for each kind. */
export const Utility = { ...lists, ...texts, ...numbers, ...geometry, ...nodes, ...host, ...marks, ...textures }
export type Utility = typeof Utility

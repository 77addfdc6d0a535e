import type { NetSyncEntity } from '../entity/NetSyncEntity'
import type { StartAttribute } from '../types'

/** A fighter's strength in layers, its hit points, energy and stars. */
export class Attribute {
  owner: NetSyncEntity | null = null
  level = 0
  maxLevelHistory = 0
  hp = -1
  energy = 0
  constructor(start?: StartAttribute) {
    void start
  }
}

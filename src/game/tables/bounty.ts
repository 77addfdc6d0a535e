/*
 * Finds the row of a level and fetches waves from whichever table the caller names.
 */
import { kv } from '#framework/kv'
import type { BountyWave } from '../../../data/columns'
import { find } from './lookups'

export class tb_shangjin {
  readonly name = 'shangjin'
  getLevel(level: number) {
    return find('shangjin', { level })
  }
  getWaves(table: string): BountyWave[] | null {
    return kv.table.getTable<BountyWave>(table)
  }
}

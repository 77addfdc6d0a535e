/*
 * Reads shop goods, payments and offers. Goods are listed by kind through getRowsByType, with a
 * short getter for most kinds; the constants on tb_shop number those kinds and the ways to get
 * goods, and name some single ids.
 */
import { kv } from '#framework/kv'
import type { Row } from '../../../data/columns'
import { defineTable, local } from './defineTable'

export class tb_shop extends defineTable('shop', 'id', { getName: local('name'), getDesc: local('desc') }) {
  /** Kinds of goods; not those of items. */
  readonly ItemType = { Free: 1, Box: 2, Gold: 3, Diamond: 4, PetEgg: 5, Mgg: 6 } as const
  readonly GetWay = { Free: 1, Ad: 2, Diamond: 3, Purchase: 4 } as const
  readonly ItemID = {
    FreeDiamond: '1',
    FreeSkillPiece: '2',
    TiaozhanBaoxiang: '3',
    Gold8: '6',
    Gold24: '7',
    Gold72: '8',
  } as const

  getRowsByType(type: number) {
    return kv.table.getRows<Row<'shop'>>('shop', 'type', type)
  }
  getFreeRows() {
    return this.getRowsByType(this.ItemType.Free)
  }
  getBoxRows() {
    return this.getRowsByType(this.ItemType.Box)
  }
  getGoldRows() {
    return this.getRowsByType(this.ItemType.Gold)
  }
  getDiamondRows() {
    return this.getRowsByType(this.ItemType.Diamond)
  }
  getMggRows() {
    return this.getRowsByType(this.ItemType.Mgg)
  }
}

export class tb_payments extends defineTable('payments', 'id', {}) {}

export class tb_fuli extends defineTable('fuli', 'id', { getTitle: local('title') }) {
  /** Rewards of the offer. */
  getItemCnt(id: string) {
    const { reward_2, reward_3 } = this.need(id)
    // The first reward is counted without being looked at; each further one counts when its cell
    // is filled, so a row with reward_2 alone gives 2.
    return 1 + (reward_2 ? 1 : 0) + (reward_3 ? 1 : 0)
  }
}

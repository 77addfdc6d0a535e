// What can be had, bought and worn, and how it is shown.
import { kv } from '#framework/kv'
import { type ActivityID, ItemType } from '#game/constants'
import type { Row } from '../../../data/columns'
import { cell, defineTable, local, required } from './defineTable'
import { find } from './lookups'

export class tb_item extends defineTable('item', 'id', {
  getType: cell('type'),
  getIconPath: cell('icon'),
  getName: local('name'),
  getGrade: cell('grade'),
  getPetRarity: cell('rarity'),
  getPetGrade: cell('pet_grade'),
  getPetCategory: cell('category'),
}) {
  getPetFoodByCategory(category: number): string {
    return find('item', { type: ItemType.PET_FOOD, category: category as 1 })?.id ?? ''
  }
  getPetMaterial(category: number, rarity: number, petGrade: number): string {
    const like = { type: ItemType.PET_MAT, category: category as 1, rarity: rarity as 1, pet_grade: petGrade }
    return find('item', like)?.id ?? ''
  }
}

export class tb_icon extends defineTable('icon', 'path', {}) {
  /** How wide the icon is drawn in that kind of list. */
  getWidth(path: string, list: string): number | undefined {
    return kv.table.getCell('icon', 'path', path, list)
  }
}

export class tb_shop extends defineTable('shop', 'id', {}) {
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
export class tb_fuli extends defineTable('fuli', 'id', {}) {
  /** Rewards of the offer. */
  getItemCnt(id: string) {
    const { reward_2, reward_3 } = this.need(id)
    return 1 + (reward_2 ? 1 : 0) + (reward_3 ? 1 : 0)
  }
}
export class tb_box_reward extends defineTable('box_reward', 'id', {}) {}

export class tb_audio extends defineTable('audio', 'id', { getPath: cell('path') }) {}

export class tb_avatar extends defineTable('avatar', 'id', {
  getImagePath: cell('image'),
  getName: local('name'),
  getFrom: local('from'),
}) {
  /** Puts the table itself in order. */
  getSortedRows() {
    return this.getTable().sort((a, b) => a.sort - b.sort)
  }
}
export class tb_head_frame extends defineTable('head_frame', 'id', {
  getImagePath: cell('image'),
  getName: local('name'),
  isAD: cell('is_ad'),
  getFrom: local('from'),
}) {}

export class tb_share extends defineTable('share', 'id', {}) {
  getImageURL(id: string, ...args: unknown[]): string {
    const image = kv.table.getCell('share', 'id', id, 'image')
    return kv.table.getCell('common', 'key', 'share_url_base', 'value') + kv.util.format(image, ...args)
  }
}

export class tb_activity_all extends defineTable('activity_all', 'id', {
  getName: local('name'),
  getDesc: local('desc'),
  getUnlockChapter: cell('unlock_chapter'),
  getIcons: cell('icons'),
  getImagePath: cell('image'),
}) {
  hasEnterCnt(id: ActivityID | string) {
    return Boolean(this.getRow(id as ActivityID)?.has_enter_cnt)
  }
}
export class tb_activity_exchange extends defineTable('activity_exchange', 'id', {
  getNeedScore: cell('score'),
  getReward: cell('reward'),
  getMaxExchangeCnt: cell('max_cnt'),
}) {}
export class tb_checkin extends defineTable('checkin', 'day', {
  getRewards: required('rewards'),
  getIcon1: required('icon_1'),
  getIcon2: required('icon_2'),
  getIconScale: required('icon_scale'),
}) {}
export class tb_achievement extends defineTable('achievement', 'id', {}) {}
export class tb_newbie_achieve extends defineTable('newbie_achieve', 'id', {}) {}
export class tb_invite_reward extends defineTable('invite_reward', 'id', {}) {}
/** Nothing is read from it. */
export class tb_guaji {
  readonly TABLE_NAME = 'guaji'
}

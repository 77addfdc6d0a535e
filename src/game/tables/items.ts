/*
 * Gives typed access to the item, icon, box reward and audio tables, mostly one cell of the row
 * asked for. The two pet searches go the other way, from category, rarity and grade to an item id,
 * and give an empty text when nothing matches.
 */
import { kv } from '#framework/kv'
import { ItemType } from '#game/constants'
import { cell, defineTable, local } from './defineTable'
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
    // The list's name is itself the column that holds the width.
    return kv.table.getCell('icon', 'path', path, list)
  }
}

export class tb_box_reward extends defineTable('box_reward', 'id', {}) {}

export class tb_audio extends defineTable('audio', 'id', { getPath: cell('path') }) {}

/*
 * Reads single cells of avatars and head frames by id, and lists the avatars by rising sort
 * number.
 */
import { cell, defineTable, local } from './defineTable'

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

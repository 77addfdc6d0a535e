/*
 * Wraps small tables that are read by a single key. Most classes only name their columns and let
 * `defineTable` make the getters: those from `cell` give undefined for a missing row, those from
 * `local` and `required` throw. Two classes add a method of their own on top.
 */
import { kv } from '#framework/kv'
import type { ActivityID } from '#game/constants'
import { cell, defineTable, local, required } from './defineTable'

export class tb_share extends defineTable('share', 'id', {}) {
  getImageURL(id: string, ...args: unknown[]): string {
    const image = kv.table.getCell('share', 'id', id, 'image')
    // Only the image's own part is formatted; the shared base is put in front afterwards, so
    // placeholders in it would stay as they are.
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
    // A missing row reads as false, just like an unset or zero cell.
    return Boolean(this.getRow(id as ActivityID)?.has_enter_cnt)
  }
}

export class tb_activity_exchange extends defineTable('activity_exchange', 'id', {
  getNeedScore: cell('score'),
  getReward: cell('reward'),
  getMaxExchangeCnt: cell('max_cnt'),
}) {}

/**
 * Keyed by day, not by id. A day without a row throws, and the message names the column.
 */
export class tb_checkin extends defineTable('checkin', 'day', {
  getRewards: required('rewards'),
  getIcon1: required('icon_1'),
  getIcon2: required('icon_2'),
  getIconScale: required('icon_scale'),
}) {}

export class tb_achievement extends defineTable('achievement', 'id', {}) {}

export class tb_newbie_achieve extends defineTable('newbie_achieve', 'id', {}) {}

export class tb_invite_reward extends defineTable('invite_reward', 'id', {}) {}

/*
 * Gives named, typed getters to tables in which each setting is a row of its own. defineSettings
 * takes a table name and a map from method to setting, and makes a base class whose getters read
 * the matching cell on each call. The classes below extend it where a plain read isn't enough, as
 * for defaults, price ranges and picture paths. tb_channel_config stands apart: its settings are
 * rows too, but with a column per channel. No value is kept here; each call asks the table again.
 */
import { kv } from '#framework/kv'
import type { Common, FightConfig, MazeConfig } from '../../../data/columns'
import { tb_monster } from './fighters'

/**
 * Ties each table name to the type of its settings, so the compiler can check which settings a
 * getter may read and what it returns.
 */
interface Settings {
  common: Common
  fight_config: FightConfig
  maze_config: MazeConfig
}
/**
 * The column that names a setting and the one that holds its value differ by table, so a new table
 * needs an entry here as well as in Settings.
 */
const columns = { common: ['key', 'value'], fight_config: ['id', 'json'], maze_config: ['key', 'value'] } as const

/** A table of settings, each in a row of its own. The getters say which they read. */
function defineSettings<T extends keyof Settings, const G extends Record<string, keyof Settings[T] & string>>(
  name: T,
  getters: G,
) {
  const [key, value] = columns[name]
  class Table {
    readonly name: string = name
    /**
     * Known settings keep their declared type; the value of a name put together at run time is
     * any, so the caller has to state its type.
     */
    getValue<K extends string>(setting: K): K extends keyof Settings[T] ? Settings[T][K] : any {
      return kv.table.getCell(name, key, setting, value)
    }
  }
  // The getters go on the prototype, so subclasses inherit them, and like written methods they
  // aren't enumerable. They close over table and setting and don't use this, so they also work
  // when passed around on their own.
  for (const [method, setting] of Object.entries(getters))
    Object.defineProperty(Table.prototype, method, { value: () => kv.table.getCell(name, key, setting, value) })
  // The compiler can't see methods added in a loop, so the cast declares them from the same map.
  return Table as unknown as new () => Table & { [M in keyof G]: () => Settings[T][G[M]] }
}

export class tb_common extends defineSettings('common', {
  getDynamicHints: 'loading_tips',
  getDailyRefreshTime: 'daily_refresh_time',
  getWxSubTempIds: 'wx_sub_temp_ids',
  getRuneMaxLevels: 'rune_max_levels',
  getTzMedalRecover: 'tz_medal_recover',
  getNewbieSecondHeroTime: 'newbie_second_hero_time',
  getNewbieUpgradeHeroTime: 'newbie_upgrade_hero_time',
  getNewbieUseSkillTime: 'newbie_use_skill_time',
  getNewbieWater: 'newbie_water',
  getTreasureAddKeyCnt: 'ad_add_key_cnt',
  getWarpathSweepTo: 'warpath_sweep_to',
  getActivityEntryUnlock: 'unlock_activity',
  getCrlbTzCnt: 'crlb_tz_cnt',
  getForwardChapter: 'chapter_forward',
  getTiliPerChallenge: 'tili_per_challenge',
  getTujianDiamond: 'tujian_diamond',
  getTzMedalLimit: 'tz_medal_limit',
  getTzMedalPerWave: 'tz_medal_per_wave',
  getAddToDesktopDiamond: 'add_to_desktop_diamond',
  getAddToMiniDiamond: 'add_my_mini_diamond',
  getCrlbRewards: 'crlb_rewards',
  getFuliIconScale: 'fuli_icon_scale',
  getModifyNameDiamond: 'modify_name_diamond',
  getSubDiamond: 'sub_diamond',
  getTicketDlgAddCnt: 'ticket_add_cnt',
  getTicketDlgDiamond: 'ticket_diamond_price',
  getArenaRevengeTicket: 'arena_revenge_ticket',
  getMazeReviveCnt: 'maze_revive_cnt',
  getWarpathRefreshShopDiamond: 'warpath_refresh_shop_diamond',
  getSubRankDiamond: 'sub_rank_diamond',
  getArenaChallengeTicket: 'arena_challenge_ticket',
  getShareMiniID: 'share_mini_id',
}) {
  readonly TABLE_NAME = 'common'

  /** Jingshi for the next level. Beyond the list its last price goes on. */
  getRuneUpCost(level: number): number {
    // Entries are [from, to, price], both ends included. With [1, 10, 5] and [11, 20, 8], level 10
    // costs 5 and level 25 costs 8; level 0 fits no range either and costs 8 too.
    const steps = this.getValue('rune_upgrade_cost')
    return (steps.find(([from, to]) => from <= level && level <= to) ?? steps.at(-1)!)[2]
  }
  /** Chapter and wave. */
  getActivityUnlock(activity: string): [number, number] {
    // The setting's name is built from the activity: 'shop' reads unlock_shop.
    return this.getValue(`unlock_${activity}`)
  }
  /** Seconds. */
  getAdBlockDuration(): number {
    const seconds = this.getValue('ad_block_duration')
    // null >= 0 is true in JavaScript, so null needs its own test, while undefined already fails
    // the comparison. Zero is kept; -1 gives 3.
    return seconds >= 0 && seconds !== null ? seconds : 3
  }
  getAdMinSec(): number {
    // An unset value counts as 0.
    return this.getValue('ad_min_sec') || 0
  }
}

const monster = new tb_monster()
const background = (id: string) => `Textures/FightBg/${id}/spriteFrame`

/**
 * Settings have to be spelt as FightConfig spells them, 'six_ears_sacle' included; the getter's
 * name is free to differ from its setting.
 */
export class tb_fight_config extends defineSettings('fight_config', {
  getArenaLifeRatio: 'arena_life_ratio',
  getArenaAttackRatio: 'arena_attack_ratio',
  getArenaDefenseRatio: 'arena_defense_ratio',
  getArenaCritRatio: 'arena_crit_ratio',
  getDecisionHpReduce: 'decision_hp_reduce',
  getEnemyMaxCritical: 'enemy_max_critical',
  getEventSpeed: 'event_speed',
  getHpRecoverStarBonus: 'hp_recover_star_bonus',
  getIntroTime: 'intro_time',
  getJunShiMinReduction: 'junshi_min_reduction',
  getMinAtkSpeed: 'min_atk_speed',
  getOutroSpeed: 'outro_speed',
  getSixEarsBulletScale: 'six_ears_bullet_sacle',
  getStarBonus: 'star_bonus',
  getWaterInSecond: 'water_in_second',
  getPreload: 'preload',
  getPreloadHome: 'preload_home',
  getPreloadNewbie: 'preload_newbie',
  getPreloadShangJin: 'preload_shangjin',
  getPreloadArena: 'preload_arena',
  getPreloadWarpath: 'preload_warpath',
  getPreloadEntity: 'preload_entity',
  getPreloadAudio: 'preload_audio',
  getMonsterLimit: 'monster_limit',
  getShangJinMonsterLimit: 'shang_jin_monster_limit',
  getSpeedOrigin: 'speed_origin',
  getSpeedUp: 'speed_up',
  getStartGiftCondition: 'start_gift_condition',
  getAdRelicCondition: 'ad_relic_condition',
  getBoxCondition: 'box_condition',
  getPhantasmCreateTime: 'phantasm_create_time',
  getMaxEmptyTime: 'max_empty',
  getMaxReviveTimes: 'max_revive_times',
  getMoWangTime: 'mo_wang_time',
  getShangJinTime: 'shang_jin_time',
  getArenaTime: 'arena_time',
  getMigongEnergy: 'migong_energy',
  getDeadWaitTime: 'dead_wait_time',
  getShangjinGradeRatio: 'shangjin_grade_ratio',
  getSixEarsRate: 'six_ears_rate',
  getSixEarsLevels: 'six_ears_levels',
  getSixEarsTime: 'six_ears_time',
  getSixEarsRatio: 'six_ears_ratio',
  getSixEarsHpRatio: 'six_ears_hp_ratio',
  getSixEarsScale: 'six_ears_sacle',
  getSixEarsEnterTime: 'six_ears_enter_time_1',
  getSixEarsScaleTime: 'six_ears_enter_time_2',
  getSixEarsLightTime: 'six_ears_enter_time_3',
  getSixEarsAppearTime: 'six_ears_enter_time_4',
  getSixEarsExitSpeed: 'six_ears_exit_speed',
  getSixEarsItemTimes: 'six_ears_item_times',
  getSixEarsTutorialLevel1: 'six_ears_tutorial_level_1',
  getSixEarsTutorialLevel2: 'six_ears_tutorial_level_2',
  getSixEarsAttackTimes: 'six_ears_attack_times',
  getSixEarsSkillScale: 'six_ears_skill_sacle',
  getLongWangAppearTime: 'long_wang_appear_time',
  getLongWangSkill1: 'long_wang_skill_1',
  getLongWangSkill2: 'long_wang_skill_2',
  getBulletFlyTimeLimit: 'bullet_fly_time_limit',
  getHuangGaiEnergyInSecond: 'newbie_huanggai_water',
  getXuShuEnergyInSecond: 'newbie_xushu_water',
  getReviveDiamond: 'revive_diamond',
  getSpeedUpCondition: 'speed_up_condition',
  getMoWangWaterInSecond: 'mowang_water_in_second',
  getAdRelicLevelCondition: 'ad_relic_level_condition',
  getSettleVideoMul: 'settle_video_mul',
  getSettleVideoMulVip: 'settle_video_mul_vip',
  getSettleVideoVip: 'settle_video_vip',
  getWarpathAd: 'warpath_ad',
}) {
  getShangjinBg() {
    return background(this.getValue('shang_bg'))
  }
  getWarpathBg() {
    return background(this.getValue('warpath_bg'))
  }
  getArenaBg() {
    return background(this.getValue('arena_bg'))
  }
  getWarpathEnergy(monsterId: string, isBoss: boolean): number {
    // A boss is settled by the flag alone, before the monster's own kind is looked up.
    if (isBoss) return this.getValue('warpath_energy_boss')
    // Whatever isn't normal gets the elite amount.
    return this.getValue(monster.isNormal(monsterId) ? 'warpath_energy_normal' : 'warpath_energy_elite')
  }
}

/**
 * Rotations are stored as lists of three numbers and handed out by axis, as a new object each
 * time. An unset value can't be taken apart and throws.
 */
const vector = ([x, y, z]: [number, number, number]) => ({ x, y, z })

export class tb_maze_config extends defineSettings('maze_config', {
  getCellJingliCnt: 'cell_jingli_cnt',
  getReviveDiamond: 'revive_diamond',
  getBuyJingAddCnt: 'buy_add_jingli',
  getBuyJingliDiamond: 'buy_jingli_diamond',
  getRecoverJingliCnt: 'recover_jingli_cnt',
  getUIModelScale: 'ui_model_scale',
}) {
  getUIHeroRotation() {
    return vector(this.getValue('ui_hero_rotation')!)
  }
  get3DHeroRotation() {
    return vector(this.getValue('3d_hero_rotation')!)
  }
  getUIMonsterRotation() {
    return vector(this.getValue('ui_monster_roration')!)
  }
  get3DMonsterRotation() {
    return vector(this.getValue('3d_monster_rotation')!)
  }
}

export class tb_channel_config {
  readonly TABLE_NAME = 'channel_config'
  getTable() {
    return kv.table.getTable<Record<string, string>>('channel_config')!
  }
  getValue(id: string): string | undefined {
    // The channel is read at each call, so a change of it takes effect at the next one.
    return this.getSpecifyValue(id, kv.config.channel)
  }
  getSpecifyValue(id: string, channel: string): string | undefined {
    const row = kv.table.getRow<Record<string, string>>('channel_config', 'id', id)
    // Only null or undefined falls through to the default column, so a channel's cell with an
    // empty text still wins. Without a row the result is undefined.
    return row?.[channel] ?? row?.['default']
  }
}

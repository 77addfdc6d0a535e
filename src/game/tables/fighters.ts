/*
 * Wraps the tables behind whatever takes part in a fight: heroes, models, monsters, their skills,
 * props and relics. Most getters are declared by column and made by `defineTable`, so each call
 * looks up the row by id and reads one cell. Written-out methods cover what needs an index, a
 * fallback or several cells. Hero levels take all their arithmetic from `LevelCurve`, and props
 * use a two-part key.
 */
import { kv } from '#framework/kv'
import { cell, cellOr, defineTable, flag, local } from './defineTable'
import { LevelCurve } from './LevelCurve'
import { find, remembered } from './lookups'

/**
 * Grades index these three lists from 0, so their order is fixed and they have to grow together.
 */
const gradeNames = ['blue', 'purple', 'orange', 'red']
const gradeColors = ['#0b74ce', '#9d4eff', '#ff8019', '#d30617']
/**
 * Differs from `gradeColors` in the last entry only.
 */
const litColors = ['#0b74ce', '#9d4eff', '#ff8019', '#FF4D5C']

/**
 * Getters made with `cell` give undefined for an unknown hero, while those made with `local`
 * throw. The methods below that go through `need` throw as well.
 */
export class tb_hero extends defineTable('hero', 'id', {
  getAvatars: cell('avatar'),
  getScale: cell('scale'),
  getAttackRange: cell('attack_range'),
  getDetectRange: cell('detect_range'),
  getSpeed: cell('speed'),
  getPos: cell('pos'),
  getGrade: cell('grade'),
  getCost: cell('cost'),
  getActEnergy: cell('act_energy'),
  getMowangActEnergy: cell('mowang_act_energy'),
  getWarpathActEnergy: cell('warpath_act_energy'),
  getArenaActEnergy: cell('arena_act_energy'),
  getEntity: cell('entity'),
  getSoul: cell('soul'),
  getAudio: cell('audio'),
  getBaseHp: cell('base_life'),
  getBaseAtk: cell('base_attack'),
  getBaseDef: cell('base_defense'),
  getBaseCritical: cell('base_crit'),
  getBaseAttackSpeed: cell('attack_speed'),
  getName: local('name'),
  getDesc: local('desc'),
  getFrom: local('from'),
}) {
  getAvatar(id: string, skin = 0) {
    // The avatar cell is a list with one entry for each skin; 0 is the first and the default.
    return this.need(id).avatar[skin]!
  }
  getHeight(id: string, skin = 0) {
    // Heights may be left out of a row, which gives undefined; an unknown hero still throws.
    return this.need(id).height?.[skin]
  }
  getModel(id: string, skin = 0) {
    return this.need(id).models[skin]!
  }
  getSkinNeedAdCnt(id: string, skin = 0) {
    return this.need(id).skin_ad_cnt[skin]!
  }
  getGradeName(id: string) {
    // An unknown hero has no grade, finds no name and so ends up as blue, without an error.
    return gradeNames[this.getGrade(id)] ?? 'blue'
  }
  getGradeColor(id: string) {
    return gradeColors[this.getGrade(id)] ?? gradeColors[0]!
  }
  /** As letters on a dark ground. */
  getGradeColorLit(id: string) {
    return litColors[this.getGrade(id)] ?? litColors[0]!
  }
  /** The lord is no part of the collection. */
  getTotalCnt(withLord = false) {
    // Takes the table to hold exactly one row for the lord: 40 rows count as 39 heroes, or 40 with
    // him.
    return this.getTable().length - (withLord ? 0 : 1)
  }
}

/**
 * A level costs gold and pieces. `piece` has to be the column's exact name, since the curve reads
 * the price through it.
 */
export class tb_hero_level extends LevelCurve<'piece'> {
  constructor() {
    super('hero_level', 'piece')
  }
}

/**
 * Plain cells stay undefined when unset. Only the height in the air falls back to 0, and the
 * weapon reads as true or false.
 */
export class tb_model extends defineTable('model', 'id', {
  getPrefab: cell('prefab'),
  getSkills: cell('skills'),
  getAttackExecTime: cell('attack_exec_time'),
  getAttackTotalTime: cell('attack_total_time'),
  getPreload: cell('preload'),
  getPreloadHome: cell('preload_home'),
  getPreloadShangJin: cell('preload_shangjin'),
  getPreloadWarpath: cell('preload_warpath'),
  getPreloadEntities: cell('preload_entity'),
  getAttackType: cell('attack_type'),
  getTargetType: cell('target_type'),
  getAttackAoe: cell('attack_aoe'),
  getBulletSpeed: cell('bullet_speed'),
  getAttackRange: cell('attack_range'),
  getDetectRange: cell('detect_range'),
  getColliders: cell('colliders'),
  getRadius: cell('radius'),
  getScale: cell('scale'),
  getUIRelativeScale: cell('ui_scale'),
  getUIAnimation: cell('ui_animation'),
  getUIOffset: cell('ui_offset'),
  getHeight: cell('height'),
  getAirHeight: cellOr('air_height', 0),
  getWeapon: flag('weapon'),
  getAudio: cell('audio'),
}) {}

/**
 * Scales and boss factors fall back to 1, so multiplying by them changes nothing; a cell of 0
 * falls back as well, because `cellOr` tests for truth. Type 1 is normal and 2 elite, and any
 * other type makes both checks false. Immunities come in two separate sets, the plain ones and
 * those starting with `mowang`, and a monster without a row has none of them.
 */
export class tb_monster extends defineTable('monster', 'id', {
  getEntity: cell('entity'),
  getModel: cell('model'),
  getSpeed: cell('speed'),
  getHp: cell('hp'),
  getAtk: cell('atk'),
  getDef: cell('def'),
  getCritical: cell('critical'),
  getAttackSpeed: cell('attack_speed'),
  getWater: cell('water'),
  getCoin: cell('coin'),
  getEnergy: cell('energy'),
  getDissolveColor: cell('dissolve_color'),
  getExecOrder: cell('exe_order'),
  getHitsToDie: cell('hits_to_die'),
  getPosType: cell('pos_type'),
  getMiGongHp: cell('migong_hp'),
  getMiGongAtk: cell('migong_atk'),
  getMiGongDef: cell('migong_def'),
  getMiGongCritical: cell('migong_critical'),
  getAudio: cell('audio'),
  getName: local('name'),
  getDesc: local('desc'),
  getNormalScale: cellOr('normal_scale', 1),
  getBossScale: cellOr('boss_scale', 1),
  getBossHpCoefficient: cellOr('boss_hp', 1),
  getBossAtkCoefficient: cellOr('boss_atk', 1),
  isNormal: flag('type', 1),
  isElite: flag('type', 2),
  getTargetLord: flag('target_lord'),
  getImmuneForce: flag('immune_force'),
  getImmuneDrag: flag('immune_drag'),
  getImmuneSlow: flag('immune_slow'),
  getImmuneFreeze: flag('immune_freeze'),
  getImmuneStun: flag('immune_stun'),
  getMoWangImmuneForce: flag('mowang_immune_force'),
  getMoWangImmuneDrag: flag('mowang_immune_drag'),
  getMoWangImmuneSlow: flag('mowang_immune_slow'),
  getMoWangImmuneFreeze: flag('mowang_immune_freeze'),
  getMoWangImmuneStun: flag('mowang_immune_stun'),
}) {
  /** The same for all. */
  getCriticalDmg(_id: string) {
    // The id is accepted but not read, so that this can be called like the getters of the other
    // values.
    return 2
  }
  isMowangImmune(id: string) {
    // One immunity of the `mowang` set is enough. The plain set is not looked at, so a monster
    // immune to stun only there gives false.
    return (
      this.getMoWangImmuneForce(id) ||
      this.getMoWangImmuneDrag(id) ||
      this.getMoWangImmuneSlow(id) ||
      this.getMoWangImmuneFreeze(id) ||
      this.getMoWangImmuneStun(id)
    )
  }
}

/**
 * Has its own `getDesc` in place of one made with `local`, which would throw for a skill without a
 * row.
 */
export class tb_entity_skill extends defineTable('entity_skill', 'id', {
  getAttr: cell('attr'),
  getIcon: cell('icon'),
  getTargetType: cell('target_type'),
}) {
  getDesc(id: string): string {
    const row = this.getRow(id)
    if (row) return kv.localization.chooseCell(row, 'desc')
    // A missing skill is reported and then shown with an empty text, so the caller can go on.
    kv.error('no skill desc', id)
    return ''
  }
}

/**
 * A prop is known by type and id together, so the same id may occur under several types.
 */
export class tb_props {
  readonly name = 'props'
  getRow = remembered((type: string, id: string) => find('props', { type, id }))
  getPath(type: string, id: string) {
    // Null stands both for a prop without a row and for one whose path is not set.
    return this.getRow(type, id)?.path ?? null
  }
  getComponent(type: string, id: string) {
    return this.getRow(type, id)?.comp ?? null
  }
}

/**
 * These getters differ on an unknown id: `cell` gives undefined, `local` throws and `isHealType`
 * gives false.
 */
export class tb_relic extends defineTable('relic', 'id', {
  getName: local('name'),
  getDesc: local('desc'),
  getType: cell('type'),
  getHeroId: cell('hero_id'),
  getEffect: cell('effect'),
  getAttr: cell('attr'),
  getPreload: cell('preload'),
  isHealType: flag('type', 3),
}) {
  // the relics that the fight knows by themselves
  readonly huanggai = '01'
  /**
   * Ids are text and have to match the table's exactly; as a number, an id such as '01' would lose
   * its zero.
   */
  readonly healPackage = '34'
  readonly lightingExtra = '51'
  readonly god = '101'
  readonly lordForwardBullet = '102'
  readonly lordSideBullet = '103'
  readonly lordContinueShoot = '104'
  readonly instantKill = '105'
  readonly reduceEnergy = '106'
  readonly reduceWaterForLordSkill = '107'
  readonly addWater = '108'
  readonly extraWater = '109'
  readonly extraGold = '110'
  readonly extraExp = '111'
  readonly iceBurst = '112'
  readonly extraLevelUp = '113'
  readonly levelUp = '114'
  readonly guanyinping = '999'

  /**
   * Hands on the table's own list, so sorting or changing the result would change it for other
   * readers too.
   */
  getAll() {
    return this.getTable()
  }
  getIcon(id: string) {
    return `Fight/UI/Relic/${this.getRow(id)?.icon}`
  }
}

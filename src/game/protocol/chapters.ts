// Chapter fights with their offers, idle rewards and the monster book.
import { gb } from '#game/gb'
import { command } from './command'

/** Sent once: from here on the saved fight is not offered again, whatever the service answers. */
const forgetSavedFight = () => void (gb.memory.backInfo = null)

export const stageBegin = command('fight_stage_begin', ['chapter'], { reply: 'wholeUnlessRefused' }) // code 100: ignore
export const stageSave = command('fight_stage_save', ['fight_data'])
export const stageEnd = command('fight_stage_end', ['fight_data', 'is_win'], {
  missing: { is_win: false },
  before: forgetSavedFight,
})
export const stageBack = command('fight_stage_back', ['is_continue'], {
  missing: { is_continue: false },
  before: forgetSavedFight,
})
export const stageSweep = command('fight_stage_sweep', ['chapter'])
export const stageAdGetMulti = command('fight_stage_ad_get_multi')
export const fightDiamondRevive = command('fight_diamond_revive')
export const brightTujian = command('fight_bright_tujian', ['monster_id'], {
  after: ({ tujian }) => gb.memory.updateTujianData(tujian),
})
export const getStageRanks = command('get_stage_ranks')
export const getSpinInfo = command('fight_get_spin_info', ['is_ad'], { missing: { is_ad: false } })
export const openSpin = command('fight_open_spin', ['is_ad'], { missing: { is_ad: false } })
export const selelctSpinHero = command('fight_select_spin_hero', ['hero_id']) // spelt so everywhere
export const getTreasureInfo = command('fight_get_treasure_info')
export const openTreasure = command('fight_open_treasure', ['pos'])
export const adAddTreasureKey = command('fight_ad_add_box_key')

export const guajiCalcRewards = command('guaji_calc_rewards')
export const guajiGetRewards = command('guaji_get_rewards', ['is_double'])
export const queryFastGuaji = command('guaji_query_fast')
export const getFastGuajiRewards = command('guaji_get_fast_rewards', ['is_diamond'])
export const getTujianData = command('tujian_get_data')
export const getTujianRewards = command('tujian_get_rewards', ['id'])

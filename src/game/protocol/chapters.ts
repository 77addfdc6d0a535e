import { gb } from '#game/gb'
import { command, deed, query } from './command'

/** Sent once: from here on the saved fight is not offered again, whatever the service answers. */
const forgetSavedFight = () => void (gb.memory.backInfo = null)
export const stageBegin = deed.brief('fight_stage_begin', ['chapter'], {
  reply: 'wholeUnlessRefused', // code 100: ignore
})
export const stageSave = command('fight_stage_save', ['fight_data'])
export const stageEnd = deed.endless('fight_stage_end', ['fight_data', 'is_win'], {
  missing: { is_win: false },
  before: forgetSavedFight,
})
export const stageBack = deed.brief('fight_stage_back', ['is_continue'], {
  missing: { is_continue: false },
  before: forgetSavedFight,
})
/** Of a fight that never stood: nobody waits for the answer, but its stamina must come back. */
export const stageCancel = deed.endless('fight_stage_back', () => ({ is_continue: false }), {
  before: forgetSavedFight,
})
export const stageSweep = deed('fight_stage_sweep', ['chapter'])
export const stageAdGetMulti = deed('fight_stage_ad_get_multi')
export const fightDiamondRevive = deed.endless('fight_diamond_revive') // who doesn't wait for it gets his diamonds back with the fight's end
export const getStageRanks = query('get_stage_ranks')

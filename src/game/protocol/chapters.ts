import { gb } from '#game/gb'
import { command } from './command'

/** Sent once: from here on the saved fight is not offered again, whatever the service answers. */
const forgetSavedFight = () => void (gb.memory.backInfo = null)
export const stageBegin = command('fight_stage_begin', ['chapter'], {
  reply: 'wholeUnlessRefused', // code 100: ignore
  tellsLoss: true,
})
export const stageSave = command('fight_stage_save', ['fight_data'])
export const stageEnd = command('fight_stage_end', ['fight_data', 'is_win'], {
  missing: { is_win: false },
  before: forgetSavedFight,
})
export const stageBack = command('fight_stage_back', ['is_continue'], {
  missing: { is_continue: false },
  before: forgetSavedFight,
})
export const stageSweep = command('fight_stage_sweep', ['chapter'], { tellsLoss: true, once: true })
export const stageAdGetMulti = command('fight_stage_ad_get_multi', [], { tellsLoss: true })
export const fightDiamondRevive = command('fight_diamond_revive')
export const getStageRanks = command('get_stage_ranks', [], { tellsLoss: true })

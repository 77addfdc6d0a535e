import { command } from './command'

export const arenaEnterMain = command('arena_enter_main', ['unfought'], { tellsLoss: true })
export const arenaGetOpponents = command('arena_get_opponents', [], { tellsLoss: true })
export const arenaLookOther = command('arena_look_other', ['opponent_id', 'with_rank'], {
  missing: { with_rank: false },
  tellsLoss: true,
})
export const arenaGetMyRank = command('arena_get_my_rank')
export const arenaGetLookRank = command('arena_get_look_rank')
export const arenaGetRecords = command('arena_get_records', ['clear_red'], {
  missing: { clear_red: true },
  tellsLoss: true,
})
export const arenaGetRecordShareURL = command('arena_get_share_record_url', ['id'], { tellsLoss: true })
export const arenaRevenge = command('arena_revenge', ['id'], { tellsLoss: true })
export const arenaBeginFight = command('arena_begin_fight', ['opponent_id'], { tellsLoss: true })
export const arenaEndFight = command('arena_end_fight', ['fight_id', 'win', 'payload'])
export const arenaSetAttackForm = command('arena_set_attack_form', ['id', 'index'], { tellsLoss: true })
export const arenaSetDefendForm = command('arena_set_defend_form', ['id', 'index'], { tellsLoss: true })
export const arenaGetRewardInfo = command('arena_get_reward_info', [], { tellsLoss: true })
export const arenaGetRewards = command('arena_get_rewards', ['is_season'], { tellsLoss: true })

import { command, deed, query } from './command'

export const arenaEnterMain = query('arena_enter_main', ['unfought'])
export const arenaGetOpponents = query('arena_get_opponents')
export const arenaLookOther = query('arena_look_other', ['opponent_id', 'with_rank'], {
  missing: { with_rank: false },
})
export const arenaGetMyRank = command('arena_get_my_rank')
export const arenaGetLookRank = command('arena_get_look_rank')
export const arenaGetRecords = query('arena_get_records', ['clear_red'], {
  missing: { clear_red: true },
})
export const arenaGetRecordShareURL = query('arena_get_share_record_url', ['id'])
export const arenaRevenge = deed('arena_revenge', ['id'])
export const arenaBeginFight = deed('arena_begin_fight', ['opponent_id'])
export const arenaEndFight = deed('arena_end_fight', ['fight_id', 'win', 'payload'])
export const arenaSetAttackForm = deed('arena_set_attack_form', ['id', 'index'])
export const arenaSetDefendForm = deed('arena_set_defend_form', ['id', 'index'])
export const arenaGetRewardInfo = query('arena_get_reward_info')
export const arenaGetRewards = deed('arena_get_rewards', ['is_season'])

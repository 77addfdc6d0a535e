// The arena's screens.
export default {
  arena_title: '竞技场',
  arena_area: '第{0}赛区',
  arena_season: '赛季剩余 <color=#FFE14A>{0}</color>',
  arena_defend: '防守',
  arena_reward: '奖励',
  arena_challenge: '挑战',
  arena_records: '战报',
  arena_unranked: '--',

  arena_opponents_title: '选择对手',
  arena_opponents_empty: '暂时没有对手',
  arena_opponents_refresh: '换一批',
  arena_free: '免费',

  arena_records_title: '战报',
  arena_records_empty: '还没有人来挑战',
  arena_records_ago: '{0}前',
  arena_records_share: '炫耀',
  arena_records_revenge: '复仇',

  arena_rewards_title: '排名奖励',
  arena_rewards_daily: '每日',
  arena_rewards_season: '赛季',
  arena_rewards_time: '{0}后结算',
  arena_rewards_me: '我的名次',
}

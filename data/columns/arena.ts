import { list, whole } from './kinds'
import { reward } from './things'

export const arena_rewards_daily = { begin_rank: whole, end_rank: whole, rewards: list(reward) }

export const arena_rewards_season = arena_rewards_daily

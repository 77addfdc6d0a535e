import { gb } from '#game/gb'
import { deed, query } from './command'

export const brightTujian = deed('fight_bright_tujian', ['monster_id'], {
  after: ({ tujian }) => gb.memory.updateTujianData(tujian),
})
export const getTujianData = query('tujian_get_data')
export const getTujianRewards = deed('tujian_get_rewards', ['id'])

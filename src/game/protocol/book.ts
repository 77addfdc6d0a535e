import { gb } from '#game/gb'
import { command } from './command'

export const brightTujian = command('fight_bright_tujian', ['monster_id'], {
  after: ({ tujian }) => gb.memory.updateTujianData(tujian),
})
export const getTujianData = command('tujian_get_data', [], { tellsLoss: true })
export const getTujianRewards = command('tujian_get_rewards', ['id'], { tellsLoss: true, once: true })

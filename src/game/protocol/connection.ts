import { gb } from '#game/gb'
import type { Ask } from '#shared/commands'
import type { NewbieState } from '#shared/player'
import { command, merge } from './command'

export const login = command('login', (request: Ask<'login'>) => request, { reply: 'whole' })
export const heartbeat = command('heartbeat', [], { reply: 'whole', quiet: true, timeout: 5000 })
export const reconnect = command('reconnect', ['player_id', 'seq', 'token'], {
  reply: 'whole',
  quiet: true,
  timeout: 15000,
})
/** For development: the service does it for the player himself only, and only when it is set to. */
export const test = command('test', (api: string, args?: unknown) => ({ api, player_id: gb.memory.playerId, args }))
export const getMyInfo = command('get_my_info')
export const updateChannelData = command('up_channel_data', ['channel_data'])
export const setNewbieData = command(
  'set_newbie_data',
  (step: number, subStep: number, data: NewbieState['data'] | null = null) => ({ step, sub_step: subStep, data }),
  { after: merge },
)
export const setSystemUnlocked = command('set_sys_unlocked', ['type'], { after: merge })

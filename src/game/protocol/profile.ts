import { kv } from '#framework/kv'
import type { Ask } from '#shared/commands'
import { command } from './command'

export const updateUserInfo = command('update_user_info', (info: Ask<'update_user_info'>) => info, {
  timeout: 30000,
  tellsLoss: true,
})
export const updateAudioSetting = command('update_audio_setting', () => ({
  effect_on: kv.audio.isEffectOn(),
  music_on: kv.audio.isMusicOn(),
}))
export const setNickname = command('set_nickname', ['nick'], { tellsLoss: true })
export const setAvatarAndFrame = command('set_avatar_and_frame', ['avatar_id', 'frame_id'], { tellsLoss: true })
export const getHeadsAndFrames = command('get_heads_and_frames', [], { tellsLoss: true })
export const unlockHeadFrame = command('unlock_head_frame', ['id'], { tellsLoss: true })
export const removeHeadOrFrameId = command('remove_head_or_frame_red', ['head_id', 'frame_id'])
export const getNavgateInfo = command('get_navigate_info') // spelt so everywhere
export const setAddMiniOpen = command('set_add_mini_open')
export const doSubscribe = command('do_subscribe', ['tmpl_ids'], { tellsLoss: true })
export const doSubscribeRank = command('do_subscribe_rank', [], { tellsLoss: true })
export const updateSubscribe = command('up_subscribe', ['tmpl_ids'])
export const mailGetReward = command('mail_get_reward', ['uid', 'hero_id', 'pet_id'], {
  missing: { pet_id: '' },
  tellsLoss: true,
  once: true,
})
export const mailOpenOne = command('mail_open_one', [], { tellsLoss: true })
export const cdkExchange = command('cdk_exchange', ['code', 'hero_id', 'pet_id'], {
  missing: { hero_id: '', pet_id: '' },
  tellsLoss: true,
})
export const jfdhExchange = command('jfdh_exchange', ['id'])
export const jfdhRefresh = command('jfdh_refresh')

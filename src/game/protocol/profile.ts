import { kv } from '#framework/kv'
import type { Ask } from '#shared/commands'
import { command, deed, query } from './command'

export const updateUserInfo = deed('update_user_info', (info: Ask<'update_user_info'>) => info, { timeout: 30000 })
export const updateAudioSetting = deed.endless.each('update_audio_setting', () => ({
  effect_on: kv.audio.isEffectOn(),
  music_on: kv.audio.isMusicOn(),
}))
export const setNickname = deed('set_nickname', ['nick'])
export const setAvatarAndFrame = deed('set_avatar_and_frame', ['avatar_id', 'frame_id'])
export const getHeadsAndFrames = query('get_heads_and_frames')
export const unlockHeadFrame = deed('unlock_head_frame', ['id'])
export const removeHeadOrFrameId = command('remove_head_or_frame_red', ['head_id', 'frame_id'])
export const getNavgateInfo = command('get_navigate_info') // spelt so everywhere
export const setAddMiniOpen = command('set_add_mini_open')
export const doSubscribe = deed('do_subscribe', ['tmpl_ids'])
export const doSubscribeRank = deed('do_subscribe_rank')
export const updateSubscribe = command('up_subscribe', ['tmpl_ids'])
export const mailGetReward = deed('mail_get_reward', ['uid', 'hero_id', 'pet_id'], { missing: { pet_id: '' } })
export const mailOpenOne = deed('mail_open_one')
export const cdkExchange = deed('cdk_exchange', ['code', 'hero_id', 'pet_id'], { missing: { hero_id: '', pet_id: '' } })
export const jfdhExchange = command('jfdh_exchange', ['id'])
export const jfdhRefresh = command('jfdh_refresh')

import { above0, asset, flag, list, maybe, oneOf, text, whole } from './kinds'
import { reward } from './things'

export const checkin = {
  day: whole,
  rewards: list(reward),
  icon_1: asset('frame'),
  icon_2: maybe(asset('frame')),
  icon_scale: above0,
}

export const activity_all = {
  id: oneOf('mgtx', 'sjsl', 'mwtz', 'arena', 'warpath'),
  name_cn: text,
  desc_cn: text,
  image: asset('frame'),
  // 1 gold, 2 jingshi, 3 xinghun, 4 purple, 5 orange, 6 red card, 7 score, 8 blood, 9 choice card, 10 diamond,
  // 11 rare pet, 12 food
  icons: list(whole),
  has_enter_cnt: flag,
  unlock_chapter: whole,
}

/** No screen offers this exchange yet. */
export const activity_exchange = { id: text, score: whole, reward, max_cnt: whole }

export const achievement = {
  id: text,
  name_cn: text,
  reward,
  unlock_chapter: whole,
  unlock_wave: whole,
  type: text, // "1" to "21": where its button leads
  require: whole,
}

export const newbie_achieve = { id: text, desc_cn: text, reward, require: whole, type: whole }

export const invite_reward = { id: text, need_friend: whole, reward }

export const share = { id: text, image: text } // what follows common's share_url_base; {0} is filled in

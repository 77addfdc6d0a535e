import type { Commands } from '../commands'
import { adSettings } from '../config'
import { countVideo, spend } from '../player/purse'
import { multiply } from '../player/rewards'
import { asks, free, oneOf, text } from '../schema'

const ACHIEVEMENT = 42 // reasons of the video
const SWEEP = 43

export const commands: Commands = {
  // a video was watched for something that the fight itself gives
  inc_ad_cnt: asks(
    { reason: (value, tables) => (typeof value === 'number' ? value : text()(value, tables)), param: free() },
    (call, { reason }) => {
      const { fight } = call.srv
      countVideo(call)
      if (reason === 'ad_revive' && fight) fight.videoRevives = (fight.videoRevives ?? 0) + 1
      // for the whole fight, also when the page is closed before the next save
      if (reason === 'fight_speed_up' && fight?.saved)
        fight.saved.speedUp = { active: true, speed: call.tables.fight('speed_up') }
    },
  ),
  // a pass in place of a video
  use_ignore_ad: call => spend(call, 'mgg', 1),
  update_ad_config: asks({ uid: text() }, () => ({ ad: adSettings })),
  // the client names rewards and a factor; what counts is what was granted
  get_ad_double_rewards: asks(
    { rewards: free(), times: free(), reason: oneOf(ACHIEVEMENT, SWEEP), param: free() },
    (call, { reason, param }) => {
      if (reason === SWEEP) multiply(call, 'sweep', 'stage_ad_reward_times')
      else multiply(call, call.srv.achieved.find(id => id === param?.id) ?? '')
    },
  ),
}

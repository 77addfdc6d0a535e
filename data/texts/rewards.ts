// What the player has just got.
export default {
  reward_title: '获得奖励',
  reward_multi: '{0}倍领取',
  reward_vip: 'VIP {0}可得{1}倍',
  common_click_continue: '点击屏幕继续',
}

// What the player has just got.
export default {
  reward_title: '获得奖励',
  reward_multi: '{0}倍领取',
  reward_vip: 'VIP {0}可得{1}倍',
  open_box_left: '还剩 <color=#FFE14A>{0}</color> 件',
  open_box_skip: '跳过',
  open_box_take: '收下',
  open_box_share: '告诉朋友',
  common_click_continue: '点击屏幕继续',
}

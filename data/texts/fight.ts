// The fight, its offers and its result.
export default {
  fight_result_waits_title: '战果还没送到',
  fight_result_waits_desc: '连不上服务器。战果先替你留着，<br/>一连上就送去。现在离开，<br/>什么也不会丢。',
  fight_result_leave: '先离开',
  fight_result_wait: '继续等',
  fight_error: '战场没有搭好，请再试一次',
  fight_level_title: '第{0}波',
  fight_water_hint: '水攒够了，就能给英雄升星！',
  click_box_tips: '集齐 3 把钥匙，就能打开宝藏',
  fight_new_monster_close: '点击屏幕继续',

  start_all_relic: '全都要',
  bonus_all_relic: '全都要',
  fight_decision_text: '代价：全体英雄生命 -{0}',
  fight_box_vip: '开完这次，今天还有 {0} 次{1}',
  fight_box_vip_extra: '，VIP {0} 每日 {1} 次',

  fight_revive_view_close: '放弃',
  fight_revive_video: '免费复活',
  fight_revive_diamond: '复活',
  fight_revive_view_desc: '复活后全体英雄升<color=#D9541E> 1 </color>星',

  fight_speedup_desc: '战斗速度提高到 {0} 倍',
  fight_speedup_vip_desc: 'VIP {0} 可以一直加速',
  dlg_desc_exit_fight: '现在离开，这一场就结束了。<br/>要走吗？',

  fight_settle_title_finish: '大获全胜',
  fight_settle_title_new: '虽败犹荣',
  fight_settle_title_normal: '再接再厉',
  fight_settle_chapter_text: '第{0}章',
  fight_settle_video_button: '{0}倍领取',
  fight_settle_vip: 'VIP {0} 可得{1}倍',
}

import type { Source } from '../columns'

const music = ['main_bgm', 'fight_bgm', 'maze_bgm']

const menus = [
  ...['click', 'click_card', 'click_card_btn', 'click_challenge', 'replace_card', 'switch_swipe', 'coin_change'],
  ...['medal_fly', 'box_icon', 'get_reward_prompt', 'get_guaji_reward', 'turnplate', 'loading_success'],
  ...['talent_unlock', 'junshi_skill_upgrade', 'rune_roll', 'rune_upgrade', 'rune_up_star', 'egg_crack', 'egg_light'],
  ...['pet_evo_single', 'pet_evo_multi', 'upgrade_card_bar', 'upgrade_card_success', 'upgrade_card_appear'],
  ...['upgrade_card_number', 'maze_get_jingli', 'mwtz_settle_bar', 'mwtz_new_record', 'sjsl_card_fly'],
  ...['sjsl_card_appear', 'sjsl_settle_bar'],
]

const fight = [
  ...['battle_begin', 'fight_warn', 'fight_npc', 'fight_counter', 'fight_hero_up', 'fight_revive', 'fight_tsxf'],
  ...['fight_boss_die', 'fight_collect_coin', 'fight_get_key', 'fight_open_box', 'fight_choose_box'],
  ...['fight_pop_relic', 'fight_select_relic', 'fight_settle_ui', 'fight_settle_bar', 'fight_settle_icon'],
  ...['fight_settle_failed'],
]

const within = (folder: string) => (id: string) => ({ id, path: `Audio/${folder}/${id}` })

export default {
  audio: [...music.map(within('Music')), ...menus.map(within('UI')), ...fight.map(within('Fight'))],
} satisfies Source

import type { RuneBanner } from '#advisor/RuneGift'
import type { Touch } from '#engine'
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import type { Blow } from '#fight/fighters/pets/_PetBase'
import type { PetEvent } from '#fight/fighters/pets/status'
import type { CloseNoticeText } from '#game/parts/CloseNoticeText'
import type { Card } from '#home/heroes/Card'
import type { InfoChange, PassState, PassTask } from '#shared/player'
import type { TabIndex } from './home'

/** Names of the game's events on the event bus. Some are heard by their text, so the texts stay as they are. */
export enum EventId {
  ANY_TOUCH_START = 'any_touch_start',
  ANY_TOUCH_MOVE = 'any_touch_move',
  ANY_TOUCH_CANCELLED = 'any_touch_cancel',
  ANY_TOUCH_END = 'any_touch_end',
  SLOW_UPDATE = 'slow_up',
  BEFORE_PLAYER_DATA_CHANGE = 'before_data_change',
  AFTER_PLAYER_DATA_CHANGE = 'after_data_change',
  UPDATE_TILI_CD = 'update_tili_cd',
  CLOSE_CARD_UPGRADE = 'close_card_upgrade',
  CHANGE_HERO_SKIN = 'change_hero_skin',
  CARD_CLICK_CARD = 'card_click_card',
  CARD_CLICK_INFO = 'card_click_info',
  CARD_CLICK_USE = 'card_click_use',
  CARD_CLICK_UPGRADE = 'card_click_upgrade',
  MODIFY_ONE_HERO = 'modify_one_hero',
  UPDATE_ACTIVITY = 'update_activity',
  RUNE_UP_STAR = 'rune_up_star',
  RUNE_BUY_BANNER = 'rune_buy_banner',
  TUJIAN_GET_REWARD = 'tujian_get_reward',
  BUY_VIP_BUY_FULL = 'buy_vip_buy_full',
  CLOSE_UNLOCK_CHAPTER = 'close_unlock_chapter',
  CLOSE_JUNSHI_UP_LEVEL = 'close_junshi_up_level',
  UPDATE_TZ_MEDAL = 'up_tz_medal',
  GOTO_BATTLE = 'goto_battle',
  BACK_HOME = 'back_home',
  HOME_SHOWED = 'home_showed',
  SHOW_HOME_BG = 'show_home_bg',
  CLOSE_TUJIAN_MONSTER = 'close_tj_monster',
  CLICK_MAZE_MAP = 'click_maze_map',
  MAZE_CLOSE_FORM = 'maze_close_form',
  HOME_FIGHT_COMPLETED = 'home_fight_completed',
  SELECT_CHAPTER = 'select_chapter',
  CLOSE_MAZE_REVIVE = 'close_maze_revive',
  POPUP_SHOW = 'popup_show',
  POPUP_HIDE = 'popup_hide',
  SNAP_MEDAL = 'snap_medal',
  SET_MEDAL_LOCK = 'set_medal_lock',
  SNAP_JQ_TASK = 'snap_jq_task',
  SET_JQ_TASK_LOCK = 'set_jq_task_lock',
  TRY_JQ_TASK_ANIM = 'try_jq_task_qnim',
  TILI_DLG_CLOSE = 'tili_dlg_close',
  LACK_GOTO_SHOP = 'lack_goto_shop',
  GAME_STARTED = 'game_started',
  JQ_TASK_UNLOCKED = 'jq_task_unlocked',
  SWEEP_TILI_TIDY = 'sw_tl_tidy',
  EFFECT_ENDED = 'effect_ended',
  CLOSE_MAZE_PANEL = 'close_maze_panel',
  HOME_TAB_SHOWED = 'home_tab_showed',
  UPDATE_LAUNCH = 'up_launch',
  UNLOCK_TALENT = 'unlock_talent',
  UNLOCK_ACTIVITY = 'unlock_activity',
  UNLOCK_PET = 'unlock_pet',
  TICKET_DLG_CLOSE = 'ticket_dlg_close',
  TICKET_DLG_GOTO_SHOP = 'ticket_dlg_goto_shop',
  CLOSE_PET_UPGRADE = 'close_pet_upgrade',
  CLOSE_PET_EVOLUTION = 'close_pet_evolution',
  WARPATH_SHOP_REFRESH = 'zzzl_sd_sx',
  PET_CD_UPDATED = 'pet_cd_updated',
  PET_COUNT_UPDATED = 'pet_count_updated',
  PET_ATTR_UPDATED = 'pet_attr_updated',
  PET_DISABLED_UPDATED = 'pet_disabled_updated',
  PET_ATTR_RESET = 'pet_attr_reset',
  PET_SKILL = 'pet_skill',
  PET_SKILL_END = 'pet_skill_end',
  ON_ENTITY_BURN_TO_DEAD = 'on_entity_burn_to_dead',
  ON_ENTITY_POISON_TO_DEAD = 'on_entity_poison_to_dead',
  ON_ENTITY_UNDER_NORMAL_ATTACK = 'on_entity_under_normal_attack',
  ON_BLEED_BUFF_CHANGED = 'on_bleed_buff_changed',
  ON_ENTITY_DIE_WITH_BLEED = 'on_entity_die_with_bleed',
  ON_DEADLY_DAMAGE = 'on_deadly_damage',
  ON_KILL_ENEMY = 'on_kill_enemy',
  ON_ENTITY_UNFREEZE = 'on_entity_unfreeze',
  ON_ENTITY_OVER_HEAL = 'on_entity_over_heal',
  ON_ENTITY_DEAD_CAN_REVIVE = 'on_entity_dead_can_revive',
  ON_ARENA_FIGHT_BEGAN = 'arena_ft_began',
  PET_UNUSE = 'pet_unuse',
  EXIT_ARENA_MAIN = 'exit_arena_main',
  UP_JS_TAB_RED = 'up_js_tab_red',
  UP_ACT_ARENA_RANK = 'up_act_arena_rank',
  CLOSE_VIP_LEVEL_UP = 'close_vip_up',
}

declare module '#framework/core/Event' {
  interface Carried {
    [EventId.ANY_TOUCH_START]: Touch
    [EventId.ANY_TOUCH_MOVE]: Touch
    [EventId.ANY_TOUCH_CANCELLED]: Touch
    [EventId.ANY_TOUCH_END]: Touch
    [EventId.BEFORE_PLAYER_DATA_CHANGE]: InfoChange
    [EventId.AFTER_PLAYER_DATA_CHANGE]: InfoChange
    [EventId.POPUP_SHOW]: CloseNoticeText
    [EventId.POPUP_HIDE]: CloseNoticeText

    [EventId.HOME_SHOWED]: { isFirst: boolean }
    [EventId.HOME_TAB_SHOWED]: TabIndex
    [EventId.SHOW_HOME_BG]: boolean
    [EventId.SET_MEDAL_LOCK]: boolean
    [EventId.SET_JQ_TASK_LOCK]: boolean
    [EventId.TRY_JQ_TASK_ANIM]: { place: string; onClose?(): void; tzjq?: PassState | null }
    [EventId.JQ_TASK_UNLOCKED]: PassTask
    [EventId.SELECT_CHAPTER]: number

    [EventId.CARD_CLICK_CARD]: Card
    [EventId.CARD_CLICK_INFO]: Card
    [EventId.CARD_CLICK_USE]: Card
    [EventId.CARD_CLICK_UPGRADE]: Card
    [EventId.MODIFY_ONE_HERO]: string // its id
    [EventId.CHANGE_HERO_SKIN]: string
    [EventId.CLOSE_CARD_UPGRADE]: object // what the result was given
    [EventId.CLOSE_PET_UPGRADE]: object
    [EventId.RUNE_UP_STAR]: string
    [EventId.RUNE_BUY_BANNER]: RuneBanner
    [EventId.TUJIAN_GET_REWARD]: string // a monster's id

    [EventId.LACK_GOTO_SHOP]: { isGoTo: boolean }
    [EventId.ON_ARENA_FIGHT_BEGAN]: boolean // a revenge

    [EventId.PET_CD_UPDATED]: PetEvent
    [EventId.PET_COUNT_UPDATED]: PetEvent
    [EventId.PET_ATTR_UPDATED]: PetEvent
    [EventId.PET_DISABLED_UPDATED]: PetEvent
    [EventId.PET_ATTR_RESET]: PetEvent
    [EventId.PET_SKILL]: PetEvent
    [EventId.PET_SKILL_END]: PetEvent
    [EventId.ON_ENTITY_BURN_TO_DEAD]: _FighterBase
    [EventId.ON_ENTITY_POISON_TO_DEAD]: _FighterBase
    [EventId.ON_ENTITY_UNDER_NORMAL_ATTACK]: Blow
    [EventId.ON_BLEED_BUFF_CHANGED]: _FighterBase
    [EventId.ON_ENTITY_DIE_WITH_BLEED]: Blow
    [EventId.ON_DEADLY_DAMAGE]: Pick<Blow, 'target'>
    [EventId.ON_KILL_ENEMY]: Blow
    [EventId.ON_ENTITY_UNFREEZE]: _FighterBase
    [EventId.ON_ENTITY_OVER_HEAL]: _FighterBase
    [EventId.ON_ENTITY_DEAD_CAN_REVIVE]: _FighterBase
  }
}

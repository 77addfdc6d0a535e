/** The home tabs in the order of their bar. */
export enum TabIndex {
  ACTIVITY = 0,
  HERO = 1,
  CHALLENGE = 2,
  JUNSHI = 3,
  PET = 4,
  SHOP = 5,
}

/** What may happen by itself at home. */
export enum EventManagerType {
  UPDATE_LAUNCH = 1,
  CONTINUE_FIGHT = 2,
  CHAPTER_NOTICE = 3,
  CHECKIN = 4,
  CIRILIBAO = 5,
  UNLOCK_SYSTEM = 6,
  GIVE_PASS_HERO = 7,
  GUAJI_SPEED = 8,
  JUNSHI_LEVEL_UP = 9,
  VIP_LEVEL_UP = 10,
  TZJQ_TASK = 11,
  TZJQ_MEDAL = 12,
  LATE_RESULT = 13,
}

export enum ActivityID {
  MGTX = 'mgtx', // maze
  SJSL = 'sjsl', // bounty
  MWTZ = 'mwtz', // demon king
  ARENA = 'arena',
  WARPATH = 'warpath',
}

/** Systems whose unlocking is announced once. */
export enum UnlockSystemType {
  NONE = 0,
  TZJQ = 1,
  TALENT_1 = 2,
  TALENT_2 = 3,
  NEWBIE_ACHIEVE = 4,
  SHANGJIN = 5,
  MAZE = 6,
  MOWANG = 7,
  LIUER = 8,
  LIUERDEAD = 9,
  ARENA = 10,
  WARPATH = 11,
  PET = 12,
  SHOP_EGG = 13,
  PET_TAB = 14,
  PET_SHOP_TAB = 15,
}

/** Features that the service switches on. */
export enum FlagKey {
  PAY = '1',
  BIND_ACCOUNT = '2',
  CLEAR_CACHE = '3',
  SHOW_RANK = '4',
  REVIVE_IN_BATTLE_DIAMOND = '5',
  MAZE_JINGLI_DIAMOND = '6',
  MAZE_REVIVE_DIAMOND = '7',
  SHARE = '8',
  GAME_CLUB = '9',
  CDK = '10',
  AUTH = '11',
  LANGUAGE = '12',
  SETTING_QQ = '13',
  SETTING_GZH = '14',
}

/** Places in the list of reminder templates. */
export enum SubIDIndex {
  GUAJI_LIMIT = 0,
  TILI_LIMIT = 1,
  CRLB = 2,
  CHECKIN = 3,
}

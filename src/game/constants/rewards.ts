export enum RewardType {
  Gold = 'gold',
  Diamond = 'diamond',
  Tili = 'tili',
  Exp = 'exp',
  Hero = 'hero',
  HeroCard = 'hero_card',
  Item = 'item',
  Jingshi = 'jingshi',
  Xinghun = 'xinghun',
  Rune = 'rune',
  Medal = 'medal',
  Skill = 'skill',
  Score = 'score',
  Frame = 'frame',
  Pet = 'pet',
  WarpathCoin = 'warpath_coin',
}

/** The kind of an item in the item table. */
export enum ItemType {
  BOX = 1,
  RAND_GRADE_HERO = 2,
  GUAJI_GOLD = 3,
  MG_TOP4_HERO = 4,
  RAND_SKILL_PIECE = 5,
  MG_MAX_GRADE_HERO = 6,
  SKILL = 7,
  SELECTION_CARD = 8,
  OWN_HERO_CARD = 9,
  GUAJI_EXP = 10,
  FRAME = 11,
  PET_FOOD = 12,
  PET_MAT = 13,
  RANDOM_PET = 14,
  SELECT_PET = 15,
  HAMMER = 16,
  MW_BLOOD = 17,
}

export enum ItemID {
  BOX_1 = '1001',
  BOX_2 = '1002',
  BOX_3 = '1003',
  GJ_GOLD_8 = '1201',
  GJ_GOLD_24 = '1202',
  GJ_GOLD_72 = '1203',
  SELECTION_CARD = '1701',
  EGG_HAMMER = '2901',
}

export enum RewardState {
  CAN_NOT_GET = 0,
  CAN_GET = 1,
  GOT = 2,
}

export enum CommonState {
  LOCKED = 0,
  CAN_NOT_GET = 1,
  CAN_GET = 2,
  GOT = 3,
}

/** A reward of the challenge pass. */
export enum JinquanRewardState {
  CAN_NOT_GET = 0,
  CAN_AD_GET = 1,
  CAN_GET = 2,
  GOT = 3,
}

/** What flies to the top bar when it is gained. */
export enum FlyCoinType {
  Gold = 0,
  Diamond = 1,
  Tili = 2,
  Medal = 3,
  MowangCoin = 4,
  Jingli = 5,
  Ticket = 6,
}

/** Which dialog opens when something runs short. */
export enum LackType {
  TiliPlus = 0,
  TiliLack = 1,
  Gold = 2,
  Diamond = 3,
  Xinghun = 4,
  Medal = 5,
  Jingshi = 6,
  TicketPlus = 7,
  TicketLack = 8,
}

/** Goods with a purchase of their own: the challenge pass, the full VIP ladder. */
export enum PayID {
  JhTzjq = '201',
  VipBuyFull = '401',
}

/** Steps of the tutorial. The gaps belong to the values. */
export enum NewbieStep {
  FIGHT = 1,
  FIGHTEND = 2,
  ENTER_JSDJ = 10,
  ENTER_CARD = 12,
}

/** What the player has been shown; kept by the service. */
export enum NewbieFlag {
  USE_SKILL = 'use_skill',
  NEWBIE_HERO = 'nb_hero',
  SEND_HYY = 'send_hyy',
  UP_HUANGGAI = 'up_hg',
  CHALLENGE_2 = 'chg_2',
  MG_ENTER = 'mg_enter',
  MG_DIE = 'mg_die',
}

/** The same within the first fight. */
export enum NewbieFightFlag {
  FIRST_HERO = 'first_hero',
  SECOND_HERO = 'second_hero',
  UPGRADE_HERO = 'upgrade_hero',
  MEET_LORD = 'meet_lord',
  SHOW_WATER = 'show_water',
  ENERGY_FULL = 'energy_full',
}

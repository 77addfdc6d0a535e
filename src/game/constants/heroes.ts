/**
 * Fixed values for heroes and their runes. A grade's number is also its index in
 * HERO_GRADE_COLORS, so PURPLE, 1, finds '#D98EFC'; a new grade needs a colour at the same index.
 */
export enum Grade {
  BLUE = 0,
  PURPLE = 1,
  ORANGE = 2,
  RED = 3,
}

/** Text colour of each grade. */
export const HERO_GRADE_COLORS = ['#76C7FF', '#D98EFC', '#FBB194', '#FBB194'] as const

export enum Attribute {
  LIFE = 'life',
  ATTACK = 'attack',
  DEFENSE = 'defense',
  CRIT = 'crit',
  ATTACK_SPEED = 'attack_speed',
  POSITION = 'position',
}

/** What runes raise. */
export enum RuneAttr {
  JunshiAttack = '1',
  JunshiDefense = '2',
  JunshiLife = '3',
  /**
   * Values don't follow the order of the lines: this is '25', the next '4'. The highest so far is
   * '25', not the last one's '24'.
   */
  JunshiCrit = '25',
  JunshiSkillEffect = '4',
  InitWater = '5',
  FrontHeroAttack = '6',
  FrontHeroDefense = '7',
  FrontHeroLife = '8',
  FrontHeroCrit = '9',
  BackHeroAttack = '10',
  BackHeroDefense = '11',
  BackHeroLife = '12',
  BackHeroCrit = '13',
  BossDamage = '14',
  AirDamage = '15',
  MustKillEnergyReduce = '16',
  FightJunshiExp = '17',
  FightGold = '18',
  AttackSpeed = '19',
  CritDamage = '20',
  CritRate = '21',
  HeroSkillEffect = '22',
  MazeJingshi = '23',
  MazeGold = '24',
}

/** The advisor, who leads every fight as its lord. */
export const JUNSHI_HERO_ID = '01'
export const HuanggaiID = '02'
export const HuangYueyingID = '05'
export const MAX_RUNE_STAR = 5

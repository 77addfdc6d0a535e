// The records that set-up, rules, fighters and the fight's screen hand to each other. Types only.

import type { Node, Vec3 } from '#engine'
import type { FightHero } from '#game/state/Memory'
import type { PetEntry } from '#shared/player'
import type { RewardEntry } from '#shared/reward'
import type { NetSyncEntity } from './entity/NetSyncEntity'
import type { EntityKey } from './entityKeys'
import type { AttackType, EntityType, FightType, PosType, TargetType } from './enums'

/** One collider of a model, at scale 1. */
export interface ColliderEntry {
  name?: string
  type: 'Sphere' | 'Cylinder' | 'Box'
  raidus: number // spelt so in the tables
  height?: number
  pos: Vec3
}

/** What an entity starts with. `hp` −1 or 0: full. */
export interface StartAttribute {
  hp?: number
  maxHp?: number
  atk?: number
  def?: number
  critical?: number
  criticalDmg?: number
  attackSpeed?: number // ms between two attacks
  energy?: number
  level?: number // stars, 0 to 5
}

/**
 * How an entity is spawned. It keeps this record for life, and a hero's record is the one in the set-up:
 * what the fight changes here, the next level and the saved fight see. What a class reads besides, it says beside itself.
 */
export interface EntityArgs {
  entityName?: EntityKey // set by `spawnEntity`
  type?: EntityType
  posType?: PosType
  id?: string // hero, monster or pet
  uid?: string // one of several with the same id
  x?: number // m
  y?: number
  z?: number
  angle?: number // heading in degrees: 0 along +z, 90 along +x
  speed?: number // grid units a second
  radius?: number // m at scale 1
  scale?: number
  colliders?: ColliderEntry[]
  attackRange?: number // grid units, as the next two
  detectRange?: number
  attackAoe?: number
  bulletSpeed?: number
  attackType?: TargetType[] // layers that it can hit
  targetType?: TargetType // layer that it stands in
  attribute?: StartAttribute
  alive?: boolean
  prefab?: string
  hitsToDie?: number // home idle fight
  heroType?: boolean // an enemy that is a hero
  isSixEar?: boolean
  soul?: string
  soulStatus?: Record<string, unknown>
  petStatus?: Record<string, unknown>
  immuneForce?: boolean
  immuneDrag?: boolean
  immuneSlow?: boolean
  immuneFreeze?: boolean
  immuneStun?: boolean
  owner?: NetSyncEntity
  notIntro?: boolean // no walk-in
  levelDelta?: number // a phantom's levels on their way

  // fighters
  entity?: EntityKey
  skin?: number
  grade?: string
  cost?: number[] // water by star
  skills?: string[] // own skill, ultimate
  normalExecTime?: number[] // ms, moments of the hits
  normalDoneTime?: number // ms, whole attack
  boss?: boolean
  targetLord?: boolean
  water?: number // what its death yields, as the next five
  energy?: number
  coin?: number
  exp?: number
  key?: boolean
  items?: RewardEntry[]
  mowang?: boolean // the demon king
  info?: Record<string, any> // the maze's record of this unit
}

/** One asset to have in the pool before the fight. */
export interface PreloadEntry {
  name: string
  count: number
  nonExpand?: boolean // the count is absolute and the pool never grows
}

/** A hero of a side. Once interpreted, this is the hero's `EntityArgs`. */
export interface SetupHero extends EntityArgs {
  id: string
  alive: boolean
  attribute: StartAttribute
  preload?: PreloadEntry[]
}

export interface SetupSide {
  front: SetupHero[]
  back: SetupHero[]
  lord: SetupHero[]
  models: PreloadEntry[]
  audios: string[]
}

export interface WavePlan {
  time: number // ms after the level begins
  amount: number
  burst: number // shows the alarm
  xCoordinate: [number, number] // grid units across
  zCoordinate: [number, number] // grid units beyond the top edge
  key: boolean
  items: RewardEntry[]
  monster: EntityArgs
  level?: number // bounty
}

/** One level: the row of the chapter's table, and what was worked out from it. */
export interface LevelPlan {
  level: number
  type: number // a `LevelType`, else a fight
  boss: number
  key: number
  relic: number
  ad_relic: number
  turnplate: number
  barrier_item: [type: string, id: string, cnt: number, chance: number, tries: number][]
  coefficient: number
  bg?: string
  waves: WavePlan[]
  models: PreloadEntry[]
  audios: string[]
  monsterToClear: string[] // prefabs that no later level needs
  totalMonsters: number
  hasDragon: boolean
}

export interface RelicEntry {
  id: string
  owner: string // hero id, "" for none
}

/** Everything about one fight, built before it starts and kept as `Fight.config`. */
export interface FightSetup {
  type: FightType
  heroes: SetupSide
  opponentHeroes?: SetupSide
  water: number
  coin: number
  exp: number
  chapter: { chapter: number | string; level: number; levels: LevelPlan[]; calculatedLevel?: LevelPlan }
  relics: RelicEntry[]
  levelUpTimes: number
  speedUp: { active: boolean; speed: number }
  treasure: { remain: number; keys: number; closed: boolean }
  items: RewardEntry[]
  decision: number
  revive: number
  task_data?: {
    max_stars: Record<string, number>
    kill_monster: number
    use_hero_skill: number
    use_junshi_skill: number
  }
  six_ears: { times: number; heroId: string }
  player: Advised & Partial<ArenaOpponentConfig>
  opponent?: ArenaOpponentConfig
  fightId?: string | undefined
  payload?: string
  monsters?: string[]
  calculatedMonsters?: EntityArgs[]
  monster?: string
  monsterCalculated?: EntityArgs
  monsterModels?: PreloadEntry[]
  monsterAudios?: string[]
  skills?: string[]
}

/** What makes a whole side stronger. In the arena the record brings runes and souls, elsewhere the player has them. */
interface Advised {
  pets: PetInFight[]
  rune?: Record<string, number> // sums by `RuneAttr`
  souls?: { id: string; level: number }[]
}

/** A player of the arena, as the fight knows him. */
export interface ArenaOpponentConfig extends Advised {
  name: string
  avatar: string
  avatarFrame: string
  score: number
  heroes: Pick<FightHero, 'id' | 'skin' | 'attrs'>[]
}

export type PetInFight = PetEntry & { petStatus?: Record<string, unknown> }

/** How an attack runs, in fight milliseconds from its start. */
export interface AttackTimeline {
  execTimes: number[]
  doneTime: number
  ratio: number // speed of the clip
}

export interface AttackStep {
  time: number
  executed: boolean
  callback: (index: number) => void
  type: AttackType.Normal | AttackType.Skill1 | AttackType.Skill2
}

/** A timer on the clock of the running level. */
export interface FightTimeEvent {
  time: number // s
  action: () => void
  executed: boolean
}

/** What a fight asks of the screen that shows it. Tests give it one that has only the anchors. */
export interface FightView {
  getReady(resetPositions?: boolean): void
  initActions(): void
  begin(withGrids?: boolean): void
  intro(): void
  outro(): void
  hide(): unknown
  onUpdate(): void
  onLevelFinished(): void
  onLordDead(): void
  clearDrag(): void
  onSpeedChanged(): void
  onCoinChanged(): void
  onWaterChanged(): void
  updateWaterInstantly(): void
  setProgress(share: number): void
  updateRemainTime(ms: number): void
  onEnemyDamage(amount: number): void
  gotKey(pos: Vec3): void
  showFlyingRelic?(relicId: string, iconPos: Vec3): void
  // the warpath prepares and fights its levels on one screen
  onWarpathFight?(): void
  onWarpathFightLoadFailed?(): void
  onNextWarpath?(isFurther: boolean): void
  moveBg(): void
  refreshAllGrids(): void
  getActionGrid(index: number): Node | null
  getSkillActionGrid(): Node | null
  /** The lord joins the first fight, and his card flies into the row. */
  flySkillToPos?(pos: Vec3): Promise<void>
  /** The layer of bars and numbers, and what is placed in it. */
  hud: Node
  addHud(node: Node): void
  addDamageText(node: Node, pos: Vec3): void
  // points on the screen
  getBottomAnchorPos(): Vec3
  getTopAnchorPos(): Vec3
  getTopAnchorPosRevert(): Vec3
  getEventAnchorPos(): Vec3
  getLeftAnchorPos(): Vec3
  getRightAnchorPos(): Vec3
  getEventAnchorLocalPos(): Vec3
  getPetAnchorPos(uid: string, side: EntityType): Vec3
}

// The words of every fight. Tables, saved fights and per-type lists hold the numbers: none may change.
import type { _FighterBase } from '../fighters/_FighterBase'
import type { NetSyncEntity } from './entity/NetSyncEntity'

/** What kind of fight runs. Pool clean-up, settlement and many rules go by it. */
export enum FightType {
  home = 0, // behind the home screen
  barrier = 1, // a chapter
  mowang = 2, // demon king
  shangjin = 3, // bounty
  migong = 4, // maze
  arena = 5,
  warpath = 6,
}

/** Levels of a chapter without a fight. */
export enum LevelType {
  Decision = 2,
  Bonus = 3,
}

/** Side and role of a fight entity. */
export enum EntityType {
  None = -1,
  Obstacle = 0,
  Trigger = 1,
  Enemy = 2, // monster, boss, or hero of an opponent
  EnemyBullet = 3,
  Player = 4,
  PlayerBullet = 5, // areas and skill objects too
  EnemyClone = 6,
  PlayerClone = 7,
  Phantasm = 8, // a card on its way to the field
  EnemyPet = 9,
  PlayerPet = 10,
}

/** The layer that an entity occupies. */
export enum TargetType {
  Ground = 1,
  Air = 2,
}

/** A hero's row in the formation. */
export enum PosType {
  None = -1,
  Front = 0,
  Back = 1,
  Lord = 2,
}

/** Which end of a row a search picks. */
export enum CompareType {
  Cloest = 0, // spelt so everywhere
  Furthest = 1,
}

/** What a queued turn does. Only the heartbeat is used. */
export enum Command {
  Heartbeat = 0,
  Spawn = 1,
  Move = 2,
}

/** Look of a floating text. */
export enum DamageTextType {
  Normal = 0,
  Critical = 1,
  Heal = 2,
  Buff = 3,
  Miss = 4,
  Boom = 5,
  Kill = 6,
  Energy = 7,
  Star = 8,
  DownStar = 9,
  Relic = 10,
  Water = 11,
  Decision = 12,
  Extra = 13,
}

/** Kind of a buff. 13 names nothing. */
export enum BuffType {
  None = 0,
  Slow = 1,
  Burn = 2,
  ShieldBreak = 3,
  AttackSpeedUp = 4,
  AttackUp = 5,
  Poison = 6,
  Freeze = 7,
  Bleed = 8,
  AttackAndSpeedUp = 9,
  Stun = 10,
  AttackAndCriticalUp = 11,
  Lightning = 12,
  Heal = 14,
  AttackSpeedDown = 15,
  Curse = 16,
}

/** How a buff acts over time. */
export enum BuffCategory {
  Duration = 0, // changes attributes while it lasts; −1 never ends
  ConstantDamage = 1, // ticks for ever
  ConstantDamageWithDuration = 2, // ticks until its time is up
  ConstantDamageLayer = 3, // ticks until no layer is left
}

/** Icon of a relic's floating text. */
export enum RelicPropertyType {
  None = 0,
  Attack = 1,
  Life = 2,
  Critical = 3,
  AttackSpeed = 4,
  Defend = 5,
}

/** The part of the field that a fighter searches. */
export enum SearchType {
  Center = 0,
  Top = 1,
  Bottom = 2,
  Left = 3,
  Right = 4,
}

/** Where an attack comes from. */
export enum AttackType {
  None = -1, // value-made damage, ticks without a type
  Normal = 0,
  Skill1 = 1,
  Skill2 = 2,
  Relic = 3,
  Soul = 4,
  Pet = 5,
}

/** How a hit arrives. */
export enum DamageType {
  Melee = 0, // the only one that is reflected
  Ranged = 1,
  Constant = 2,
  Reflect = 3, // never reflected again
  Other = 4,
  SoulExtra = 5,
  LightingExtra = 6,
}

/** Side as seen from whoever asks. */
export enum SearchTargetType {
  Ally = 0,
  Enemy = 1,
}

/** Which rosters a search covers. */
export enum SearchEntityType {
  All = 0,
  Entity = 1,
  Clone = 2,
}

/** What the whole fight announces. */
export enum Events {
  onPause = 'onPause',
  onResume = 'onResume',
  onSpeedChanged = 'onSpeedChanged',
  onFightEnd = 'onFightEnd',
}

/** What fighters and the fight's screen tell each other. */
export const FightEvents = {
  ON_HP_CHANGED: 'on_hp_changed',
  ON_ENERGY_CHANGED: 'on_energy_changed',
  ON_DEAD: 'on_dead',
  ON_ULTIMATE: 'on_ultimate',
  ON_LEVEL_UP: 'on_level_up',
  ON_LEVEL_DOWN: 'on_level_down',
  ON_JUNSHISKILL_RELIC: 'on_junshiskill_relic',
  ON_CREATE_PHANTASM: 'on_create_phantasm',
} as const

declare module '#framework/core/Event' {
  interface Carried {
    [Events.onSpeedChanged]: { origin: number; target: number }
    [FightEvents.ON_HP_CHANGED]: NetSyncEntity
    [FightEvents.ON_ENERGY_CHANGED]: NetSyncEntity
    [FightEvents.ON_DEAD]: _FighterBase
    [FightEvents.ON_ULTIMATE]: string // hero id
    [FightEvents.ON_LEVEL_UP]: { owner: _FighterBase; level: number } // stars newly gained
    [FightEvents.ON_LEVEL_DOWN]: _FighterBase
    [FightEvents.ON_CREATE_PHANTASM]: { owner: _FighterBase; level: number } // levels on their way to that hero
  }
}

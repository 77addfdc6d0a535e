import { fight } from '#fight/runtime/current'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { FightPayload, SavedFight, SavedHero } from '#shared/fight'
import type { FightLogic } from '../FightLogic'
import { sealPayload } from '../payload'

const rows = ['front', 'back', 'lord'] as const // by the hero's place

/** The state between two levels; a fight that goes on begins with the next one. */
export function saveCurrentConfig(rules: FightLogic, keepSixEars: boolean): SavedFight {
  const { config } = fight
  const { coin, exp, water, chapter, speedUp, treasure, items, decision, revive, player } = config
  const heroes: SavedFight['heroes'] = { front: [], back: [], lord: [] }
  for (const { arguments: args, soulStatus, attribute, ...hero } of fight.players) {
    const { hp, energy, level } = attribute
    const saved: SavedHero = {
      id: args.id!,
      alive: !hero.destroyed || hero.waitingAutoRevive, // he has paid a star for it
      skin: args.skin ?? 0,
      soulStatus,
      attribute: { hp, energy, level },
    }
    const row = rows[gb.Database.hero.getPos(saved.id)]
    if (row) heroes[row].push(saved) // else the fight would stop here for somebody who is no hero
  }
  const record: SavedFight = {
    fight_id: config.fightId,
    heroes,
    coin,
    exp,
    water,
    chapter: { chapter: Number(chapter.chapter), level: chapter.level + 1 },
    speedUp: { ...speedUp },
    treasure: { ...treasure, keys: treasure.keys + Number(rules.keyToCome) },
    items,
    decision,
    revive,
    task_data: config.task_data!,
    six_ears: keepSixEars ? config.six_ears : rules.calculateSixEars(),
    player: { pets: player.pets },
  }
  kv.log('保存战斗', record)
  return record
}

export function saveAtServer(rules: FightLogic, record: SavedFight): void {
  record.payload = rules.generatePayload()
  void gb.Protocol.stageSave(record)
}

/**
 * What the service compares a result with. At the end nobody stands on the field any more: then the heroes are those of
 * the last save.
 */
export function generatePayload(_rules: FightLogic, fromSaved: boolean): string {
  const { config, dynamic1: coin, dynamic2: exp } = fight
  const saved = fromSaved && config.payload ? (openPayload(config.payload)?.heroes ?? []) : null
  const payload: FightPayload = { coin, exp, relics: config.relics, heroes: saved ?? heroes(), enemies: enemies() }
  config.payload = sealPayload(payload)
  return config.payload
}

const heroes = () =>
  fight.players.map(({ arguments: { id }, attribute }) => {
    const { maxHp, atk, def, critical, criticalDmg, level } = attribute
    return { id, maxHp, atk, def, critical, criticalDmg, level }
  })

/** One of each kind that comes in this level. */
function enemies() {
  const { level, levels } = fight.config.chapter
  const kinds = new Map<string, FightPayload['enemies'][number]>()
  for (const { monster } of levels[level]!.waves) {
    const { id = '', boss = false, attribute = {} } = monster
    const { maxHp, atk, def, critical, criticalDmg } = attribute
    if (!kinds.has(id)) kinds.set(id, { id, monster: true, boss, maxHp, atk, def, critical, criticalDmg })
  }
  return [...kinds.values()]
}

/** With every log-in comes another key, so an old one may not open. */
export function openPayload(sealed?: string): FightPayload | null {
  if (!sealed) return null
  try {
    return JSON.parse(kv.encypt.decrypt(sealed))
  } catch (error) {
    kv.error('无法读取保存的战斗', error)
    return null
  }
}

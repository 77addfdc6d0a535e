import { Attribute } from '#fight/runtime/combat/Attribute'
import { setFight } from '#fight/runtime/current'
import { emptyBuffs } from '#fight/runtime/entity/birth'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { EntityType, FightType, PosType } from '#fight/runtime/enums'
import { Fight } from '#fight/runtime/Fight'
import { gb } from '#game/gb'
import type { PlayerInfo } from '#shared/player'
import * as data from '../../data/tables'
import { Tables } from '../../service/Tables'

const tables = new Tables(data.tables, data.hash)
/** Strength over that of a chapter's monsters with which ordinary players win every second fight. */
export const ENOUGH = 0.5

/** How strong the group is: 1 for four common heroes and a lord of level 1. All that lasts counts, as in a fight. */
export function strengthOf(info: PlayerInfo): number {
  gb.memory.refresh(structuredClone(info), true)
  const pets = info.pet.pets.filter(({ pos }) => pos >= 0).map(pet => ({ ...pet, petStatus: {} }))
  const config = { relics: [], decision: 0 }
  setFight({ type: FightType.barrier, mode: {}, config, logic: { getPets: () => pets }, speed: 1 } as unknown as Fight)
  const group = info.hero.groups[info.hero.cur_group]!.filter(Boolean)
  const all = ['01', ...group].map(id => {
    const { life, attack, defense, crit } =
      id === '01'
        ? gb.memory.getJunshiAttrs()
        : gb.DBHelper.getHeroAttrs(id, info.hero.list.find(each => each.id === id)!.level)
    const { pos, soul, attack_speed } = tables.row('hero', id)!
    const posType = [PosType.Front, PosType.Back, PosType.Lord][pos]!
    const attribute = new Attribute({
      maxHp: life,
      atk: attack,
      def: defense,
      critical: crit,
      attackSpeed: attack_speed,
    })
    const owner = {
      type: EntityType.Player,
      posType,
      soul,
      arguments: { id },
      buffs: emptyBuffs(),
      isEntity: () => true,
    }
    attribute.setOwner(owner as unknown as NetSyncEntity)
    attribute.calculate()
    const common = [1200 * 60, 700 * 70, 1500 * 60][pos]!
    return Math.sqrt((attribute.maxHp * attribute.atk) / common)
  })
  setFight(Fight.inst)
  return Math.exp(all.reduce((sum, each) => sum + Math.log(each), 0) / all.length)
}

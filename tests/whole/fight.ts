import { clock, Node, scene } from '#engine'
import '#fight/effects/FightCamera'
import '#fight/effects/Weapon'
import { fightMode, modeOf } from '#fight/modes/FightMode'
import { Entity } from '#fight/runtime/Entity'
import { FightType } from '#fight/runtime/enums'
import { Fight } from '#fight/runtime/Fight'
import * as Results from '#fight/runtime/flow/results'
import { NetSync } from '#fight/runtime/NetSync'
import { testView } from '#fight/runtime/testView'
import type { FightSetup, SetupSide } from '#fight/runtime/types'
import { FightLoading } from '#fight/setup/FightLoading'
import { FightLogic } from '#fight/setup/FightLogic'
import { blankSetup } from '#fight/setup/plan/blankSetup'
import { SoulHelper } from '#fight/souls/SoulHelper'
import { kv } from '#framework/kv'
import { NewbieStep } from '#game/constants'
import { fillGb } from '#game/Globals'
import { gb } from '#game/gb'
import { EventHub } from '#home/events/EventHub'
import { HomeNewbie } from '#home/tutorial/HomeNewbie'
import { MazeLogic } from '#modes/maze/MazeLogic'
import type { InfoChange } from '#shared/player'
import { tables } from '../../data/tables'
import { playFramework } from './framework'

import.meta.glob('../../src/fight/modes/*/mode.ts', { eager: true })
// bars, numbers, stopwatches and effects get their components by name
import.meta.glob(['../../src/fight/{ui/marks,ui/parts,effects,effects/status,runtime/field}/*.ts', '!**/*.test.ts'], {
  eager: true,
})

/** Let everybody act, and decide nothing. */
export class QuietRules extends FightLogic {
  override levelStarted = true
  override begin(): void {}
  override end(): void {}
  override update(): void {}
  override levelIntro(): void {}
  override levelBegin(_level: number): void {}
  override onEnemyDead(_counted?: boolean): void {}
  override onAllEnemyDead(): void {}
  override onLordDead(): void {}
  override addWater(): void {}
  override isLogicPause(): boolean {
    return false
  }
  override isHeroDisable(): boolean {
    return false
  }
  override getRelicByHero(): null {
    return null
  }
  override getGodRelicByHero(_heroId: string): boolean {
    return false
  }
  override getRelicCount(_id: string): number {
    return 0
  }
  override getPets(): [] {
    return []
  }
  override hasHolyShield(): null {
    return null
  }
}

const nobody = (): SetupSide => ({ front: [], back: [], lord: [], models: [], audios: [] })

export const emptySetup = (): FightSetup => ({
  type: FightType.barrier,
  heroes: nobody(),
  ...blankSetup(),
})

/** What a fight reads of the player: past the tutorial, without runes, souls and pets. */
const player = {
  tz_cnt: 5,
  newbie: { step: NewbieStep.FIGHTEND, sub_step: 0, data: {} },
  junshi: { exp: 0, runes: [], skills: [], talents: [], soul: { list: [] } },
  pet: { pets: [] },
  misc: { unlock_sys: [], vip: { level: 0 } },
} as unknown as InfoChange

/**
 * A bare battlefield with all tables, on which a fight has begun.
 *
 *   const { game, fight } = await playFight()
 *   fight.spawnEntity('xiaoKuLou', { … })
 *   await game.run(1)                          // moves the fight too
 */
export async function playFight(setup: Partial<FightSetup> = {}, Rules: new () => FightLogic = QuietRules) {
  const game = await playFramework()
  new Node('PrewarmArea').parent = scene
  kv.table.setAllTables(structuredClone(tables))
  kv.config.languages = ['cn']
  fillGb({ Entity, EventHub, Fight, FightLoading, HomeNewbie, MazeLogic, NetSync, Results, SoulHelper } as never)
  gb.memory.refresh(player)
  kv.audio.setMusicOn(false)
  kv.audio.setEffectOn(false)

  const fight = Fight.inst
  const config = { ...emptySetup(), ...setup }
  fightMode(config.type, { ...modeOf(config.type), rules: Rules })
  fight.init(config, config.type === FightType.home ? null : testView())
  fight.begin()
  kv.main.schedule(() => fight.update(clock.dt), 0)
  return { game, fight, sync: NetSync.inst }
}

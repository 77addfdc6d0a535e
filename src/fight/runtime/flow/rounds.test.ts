import { expect, test, vi } from 'vitest'
import { FightLogic } from '#fight/setup/FightLogic'
import { planChapter, startRecord } from '#fight/setup/plan/chapter'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { playFight } from '../../../../tests/whole/fight'
import { seeded, setDice } from '../../../engine/random'
import '#fight/fighters/heroes/HuangGai'
import '#fight/fighters/heroes/ZhuGeliang'
import '#fight/fighters/monsters/melee'
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { entities } from '../Entity'
import { NetSyncEntity } from '../entity/NetSyncEntity'
import { DamageType } from '../enums'
import { testView } from '../testView'

/** A shot that is there at once. */
class Bolt extends NetSyncEntity {
  override onPostEntityCreate(): void {
    const owner = this.arguments.owner as _FighterBase
    if (owner.target) owner.doAttackByTarget(owner.attribute.snapshot(), owner.target, DamageType.Ranged, 0)
    void this.kill()
  }
}
entities({ zhuGeliangBullet: Bolt })

test('the same draws give the same chapter, and nothing of it stays for the next', async () => {
  const { game, fight, sync } = await playFight({}, FightLogic)
  vi.spyOn(kv, 'error').mockReturnValue() // of effects and views, which this stage lacks
  vi.spyOn(kv.network, 'wsCall').mockResolvedValue(null)
  gb.MiscHelper = { ...gb.MiscHelper, warm: (_path, _count, done) => done?.(true) }
  const hero = { list: [{ id: '02', cnt: 1, level: 10, skin: 0, skins: [] }], groups: [['02']], cur_group: 0 }
  gb.memory.refresh({ hero, tujian: { list: [], gj_ids: [] } } as never)

  const play = async () => {
    await fight.end(false, true, false)
    await game.run(3) // coins fly, visuals return
    const left = [sync.getEntities(), fight.players, fight.presentation.fightArea.children].flat()
    setDice(seeded(7))
    const setup = planChapter(startRecord({ chapter: 1, treasure_remain: 0, six_ears: { times: 0 } })!)!
    fight.init(setup, testView())
    fight.begin()
    await game.run(20)
    const standing = fight.players.concat(fight.enemies).map(f => [f.arguments.id, f.attribute.hp, f.x, f.z])
    return { left, listeners: kv.event.getAllHandlers().size, level: setup.chapter.level, coin: setup.coin, standing }
  }
  await play() // loads what the others find
  const first = await play()
  expect([first.left, first.level > 0, first.coin > 0]).toEqual([[], true, true])
  expect(await play()).toEqual(first)
})

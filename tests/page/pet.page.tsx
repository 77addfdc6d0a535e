// How battle pets help:
//   node tests/page/shot.mjs --page pet --acts 1:0.9,1.5/16:0.5,1.4 --out /tmp/x.png
//   --acts  one pet after the other, or some together as 9+6+1: their species, and moments in seconds since their time came
//   --grade 6    --speed 2    --side 1 the opponent has it    --foes 0,-4;1,-5 metres from the lord

import { Buff } from '#fight/runtime/combat/Buff'
import { Damage, HitParam } from '#fight/runtime/combat/hits'
import { AttackType, BuffType, DamageType, PosType } from '#fight/runtime/enums'
import { Fight } from '#fight/runtime/Fight'
import type { PetInFight } from '#fight/runtime/types'
import type { FightView } from '#fight/ui/view/FightView'
import { setDice } from '../../src/engine/random'
import type { Stage } from '../../src/render/stage'
import fightPage, { play } from './fight.page'
import { CROWD, clear, Frames, now, SHOWN, stand, until } from './skill.page'

const soon = 0.4 // s

/** What calls each of them; all others come by themselves. */
const causes: Record<string, (fight: Fight) => void> = {
  2: bleed,
  3: fight => friend(fight).hit(new Damage(-1e9), DamageType.Melee, null, new HitParam()),
  4: strike,
  6: fight => fall(fight, 25),
  7: fight => friend(fight).slow(new Buff({ type: BuffType.Slow, value: 0.3, duration: 9000 })),
  9: fight => fall(fight, 10),
  11: strike,
  12: fight => foes(fight)[0]!.attribute.updateHp(1, false),
  13: strike,
  14: fight => friend(fight).attribute.updateHp(1, false),
  16: fight => friend(fight).onDead(null, new HitParam()),
}

const foes = (fight: Fight) => fight.enemies.filter(enemy => enemy.isAlive())
const friend = (fight: Fight) => fight.players.find(({ posType }) => posType !== PosType.Lord)!

function strike(fight: Fight): void {
  const blow = Object.assign(new Damage(-1), { attackType: AttackType.Normal })
  foes(fight)[0]!.hit(blow, DamageType.Melee, friend(fight), new HitParam())
}
/** They come and are gone, one after the other. */
function fall(fight: Fight, count: number): void {
  for (let i = 0; i < count; i++) {
    stand(fight, friend(fight), [0, -14])
    foes(fight).at(-1)!.onDead(friend(fight), new HitParam())
  }
}
function bleed(fight: Fight): void {
  strike(fight)
  foes(fight)[0]!.onDead(friend(fight), new HitParam())
}

export default async (asked: URLSearchParams, stage: Stage): Promise<null> => {
  const given = { team: '02,05,03', fights: '1', at: '2.5', speed: asked.get('speed') ?? '1' }
  await fightPage(new URLSearchParams(given), stage)
  const fight = Fight.inst
  const frames = new Frames()
  const grade = Number(asked.get('grade') ?? 6)
  const places = (asked.get('foes') ?? CROWD).split(';').map(place => place.split(',').map(Number))
  setDice(() => 0.1)

  const call = async (id: string) => {
    await play(() => !fight.playerPets.some(pet => pet.visual))
    clear(fight)
    for (const pet of fight.playerPets) void pet.kill()
    fight.playerPets = []
    for (const player of fight.players) {
      if (!player.isAlive()) player.doAngleRevive(1)
      player.removeAllShields()
      player.removeBuffs()
      player.attribute.updateHp(player.attribute.maxHp, false)
    }
    for (const place of places) stand(fight, friend(fight), place)
    const ids = id.split('+')
    const more = { level: 20, grade, subGrade: 0, pos: 0, red: 0 } as const
    fight.config.player.pets = ids.map((id): PetInFight => ({ id, uid: id, ...more }))
    ;(fight.view as FightView).playerPets!.refresh(ids.length)
    await play(until(soon))
    await play(() => foes(fight).every(({ visual }) => visual))
    fight.logic.triggerAttack()
    fight.logic.createPets()
    for (const id of ids) causes[id]?.(fight)
  }
  const shots = asked
    .get('acts')!
    .split('/')
    .flatMap(act => {
      const [id = '', at = ''] = act.split(':')
      let began = 0
      return at.split(',').map(moment => async () => {
        if (!began) {
          await call(id)
          began = now()
        }
        await play(() => now() >= began + Number(moment) - SHOWN)
        await frames.draw(() => now() >= began + Number(moment))
      })
    })
  await shots[0]!()
  window.later = shots.slice(1)
  return null
}

import { PosType } from '#fight/runtime/enums'
import { Fight } from '#fight/runtime/Fight'
import { kv } from '#framework/kv'
import type { playChapters } from '../whole/chapter'

/** Fights the chapter that was begun to its end, and tells how it went. */
export async function measureFight(game: Awaited<ReturnType<typeof playChapters>>, savesWater = false) {
  const from = kv.main.getClientTime()
  let lord = 1 // least share of his life
  let most = 0 // monsters at a time
  await game.fight(
    () => {
      const { hp, maxHp } = Fight.inst.players.find(({ posType }) => posType === PosType.Lord)?.attribute ?? {}
      if (maxHp) lord = Math.min(lord, hp! / maxHp)
      most = Math.max(most, Fight.inst.enemies.length)
      return game.seen.settled
    },
    900,
    savesWater,
  )
  const minutes = (kv.main.getClientTime() - from) / 60_000
  return { wave: game.seen.settled!.wave, minutes: minutes.toFixed(1), lord: lord.toFixed(2), most }
}

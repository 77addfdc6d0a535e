/*
 * Checks how `NetSync` cuts screen time into steps of 22 ms and in which order entities hear of
 * them. `Drummer` writes its hooks into `heard` and may carry a function under a hook's name,
 * which lets a test act in the middle of a turn. Time comes in through `Fight.update`, which plays
 * the turn hooks before the step that calls `onLogicFrame`.
 */
import { beforeEach, describe, expect, test } from 'vitest'
import { playFight } from '../../../tests/whole/fight'
import { entities } from './Entity'
import { NetSyncEntity } from './entity/NetSyncEntity'
import type { EntityArgs } from './types'

let heard: string[] = []

/** Notes every hook that the beat calls. */
class Drummer extends NetSyncEntity {
  override onEntityCreate(args: EntityArgs): void {
    this.arguments = args
  }
  override onPreTurnFrame(): void {
    this.note('early')
  }
  override onTurnFrame(): void {
    this.note('turn')
  }
  override onLateTurnFrame(): void {
    this.note('late')
  }
  override onLogicFrame(): void {
    this.note('frame')
  }
  override onRenderFrame(): void {}
  private note(hook: string): void {
    heard.push(`${this.arguments.id} ${hook}`)
    // Looked up after the note is made, so the hook shows in `heard` even when its action throws
    // or removes an entity.
    const act = (this.arguments as Record<string, unknown>)[hook] as ((me: Drummer) => void) | undefined
    act?.(this)
  }
}
// Stands outside `beforeEach` because `entities` throws when a key is already taken.
entities({ dan: Drummer })

let stage: Awaited<ReturnType<typeof playFight>>
beforeEach(async () => {
  heard = []
  stage = await playFight()
})
const drummer = (id: string, more: object = {}) => stage.fight.spawnEntity('dan', { id, ...more })

describe('frames of the screen become steps', () => {
  const steps = (dt: number, frames: number) => {
    const { fight, sync } = stage
    const at: number[] = []
    for (let i = 1; i <= frames; i++) {
      const before = sync.getCurrentFrame()
      fight.update(dt)
      if (sync.getCurrentFrame() > before) at.push(i)
    }
    return at
  }

  test('at 16 ms they keep pace', () => {
    // 16 ms are too short for a step; 32 give one and leave 10, 26 leave 4, and 20 give none.
    // After 13 frames, 208 ms have made 9 steps.
    expect(steps(0.016, 13)).toEqual([2, 3, 5, 6, 7, 9, 10, 11, 13])
    // All 60 frames make 960 ms, which hold 43 whole steps: 9 + 34, or 946 ms.
    expect([steps(0.016, 47).length, stage.sync.getCurrentTimeInMS()]).toEqual([34, 946])
  })
  test('at 40 ms the fight is slower than the clock', () => {
    // A frame takes one step at most, so 4000 ms on the screen move the fight by 100 × 22.
    expect(steps(0.04, 100)).toHaveLength(100)
    expect(stage.sync.getCurrentTimeInMS()).toBe(2200)
  })
  test('a long frame is caught up one step a frame', () => {
    steps(0.5, 1)
    // 60 steps need 1320 ms but these frames bring 960; the other 360 come from what the long
    // frame left over.
    expect(steps(0.016, 60)).toHaveLength(60)
  })
})

describe('a turn', () => {
  const oneTurn = () => {
    stage.fight.update(0.022)
  }

  test('everybody prepares, then acts, then concludes; newcomers join in the next frame', () => {
    drummer('a', { turn: () => drummer('c') })
    drummer('b')
    oneTurn()
    // `c` arrives during the turn: too late for `late`, in time for the `frame` that follows in
    // the same update.
    expect(heard.join()).toBe('a early,b early,a turn,b turn,a late,b late,a frame,b frame,c frame')
  })

  test('who is removed on the way takes no further part', () => {
    // `b` has to be spawned first, so that it hears `early` before `a` removes it.
    const b = drummer('b')
    drummer('a', { early: () => stage.sync.removeEntity(b) })
    oneTurn()
    expect(heard.join()).toBe('b early,a early,a turn,a late,a frame')
  })

  test('a failing entity stops nobody else, and is reported once', async () => {
    const { game, fight } = stage
    drummer('a', {
      frame: () => {
        throw new Error('a fails')
      },
    })
    drummer('b')
    for (let i = 0; i < 3; i++) fight.update(0.022)
    expect(heard.filter(h => h === 'b frame')).toHaveLength(3)
    expect(game.errors()).toEqual([new Error('a fails')])
  })

  test('a fight that ends in it and is followed by the next one leaves that one whole', () => {
    const { sync, fight } = stage
    drummer('a', {
      turn: () => {
        sync.end()
        sync.begin(fight)
        drummer('next')
      },
    })
    drummer('b')
    oneTurn()
    // Neither `b` nor `next` hears the rest of the old turn, and the new count stays at 0.
    expect([heard.join(), sync.getCurrentFrame()]).toEqual(['a early,b early,a turn', 0])
  })
})

test('ids are never used twice, and a second removal does nothing', () => {
  const { sync } = stage
  const a = drummer('a')
  sync.removeEntity(a)
  sync.removeEntity(a)
  sync.end()
  sync.begin(stage.fight)
  // The difference of 1 shows that neither the second removal nor the new beginning touches the
  // counter.
  expect([Number(drummer('b').entityId) - Number(a.entityId), sync.getEntities().length]).toEqual([1, 1])
  expect([sync.isValid(a.entityId), sync.getEntitiy(a.entityId)]).toEqual([false, null])
})

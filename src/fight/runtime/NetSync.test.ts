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
    const act = this.arguments[hook] as ((me: Drummer) => void) | undefined
    act?.(this)
  }
}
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
    expect(steps(0.016, 13)).toEqual([2, 3, 5, 6, 7, 9, 10, 11, 13])
    expect([steps(0.016, 47).length, stage.sync.getCurrentTimeInMS()]).toEqual([34, 946])
  })
  test('at 40 ms the fight is slower than the clock', () => {
    expect(steps(0.04, 100)).toHaveLength(100)
    expect(stage.sync.getCurrentTimeInMS()).toBe(2200)
  })
  test('a long frame is caught up one step a frame', () => {
    steps(0.5, 1)
    expect(steps(0.016, 60)).toHaveLength(60)
  })
})

import { turnMs } from '#fight/runtime/clocks'
import { entities } from '#fight/runtime/Entity'
import { _Whirl } from './_Whirl'

declare module '#fight/runtime/types' {
  interface EntityArgs {
    endRadius?: number // m
  }
}

/** A whirl of flame that winds outwards around a place, then circles there. */
class ZhouYuSkill02 extends _Whirl {
  protected act(): void {
    const [, , , opens, speed, , multiple] = this.skill as [number, number, number, number, number, number, number]
    const step = (speed * turnMs()) / 1000
    this.circle(this.preferPos, step, Math.min(1, this.elapse / opens) * this.arguments.endRadius!)
    if (this.elapse >= opens) this.hurt(step, multiple)
    this.endInTime()
  }
}
entities({ zhouYuSkill02: ZhouYuSkill02 })

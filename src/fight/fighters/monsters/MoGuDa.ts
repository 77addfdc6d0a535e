import { tween } from '#engine'
import { burst } from '#fight/effects/play'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { below, between, random } from '#fight/runtime/random'
import { kv } from '#framework/kv'
import { Melee } from './melee'
import { bear, giveWay } from './offspring'

const DIES = 0.5 // s
const RADIANS = Math.PI / 180

/** Falls apart into small ones, who share what it carried. */
export class MoGuDa extends Melee {
  override onDead(): void {
    if (!this.isAlive()) return
    this.destroyed = true
    this.spawnMoGuXiao()
    giveWay(this, true)
  }

  spawnMoGuXiao(): void {
    const { coin = 0, exp = 0, items, key } = this.arguments
    const [count, share] = this.skillAttr(0) as [number, number]
    const heir = key ? below(count) : -1
    const loot = items?.length ? kv.util.equalAssignList(items, count) : []
    const life = this.attribute.maxHp * share
    for (let i = 0; i < count; i++) {
      // a bearing: they jump out one beside the other, towards the lord first
      const angle = kv.util.clampAngle0To360(225 + 45 * i + between(-10, 10))
      const way = hGridToMeter((fight.mode.walked ? 0 : 5) + 3 * random())
      const to = { x: this.x + way * Math.cos(angle * RADIANS), y: this.y, z: this.z + way * Math.sin(angle * RADIANS) }
      const shares = { key: i === heir, coin: coin / count, exp: exp / count, items: loot[i] }
      bear(this, 'moGuXiao', ['monster_11_1', 'Fight/Entity/MoGuXiao'], life, {
        isSummoned: true,
        angle,
        to,
        ...shares,
      })
    }
    this.audioByKey('ult', 2)
  }

  /** It swells, and is gone in a cloud; not when the field is cleared. */
  override async visualCleanup(): Promise<void> {
    if (!fight.fighting || (fight.mode.walked && fight.logic.isLogicPause(false, this))) return
    const seconds = DIES / fight.speed
    const look = { power: 0 }
    this.switchAnim('Dying')
    tween(look)
      .to(seconds, { power: 1 }, 'linear', () => this.onTintUpdate(look.power))
      .start()
    await kv.util.delay(seconds + 0.1)
    if (this.visual) burst('Fight/Effects/Monster/MoGu/MoGuExp', this.getCenter(), 2.5 * this.radius)
  }
  /** When the fight ends meanwhile, its body goes to others. */
  onTintUpdate(power: number): void {
    if (this.visual) this.setUniform('tintPower', power)
  }
}
entities({ moGuDa: MoGuDa })

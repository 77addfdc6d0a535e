import { entities } from '#fight/runtime/Entity'
import type { EntityKey } from '#fight/runtime/entityKeys'
import type { EntityArgs } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { _FighterBase } from '../_FighterBase'
import { launch } from '../shared/shots'

/** A straight shot at where the target stood when the attack began. False without a fire point to shoot from. */
export function shootAtTarget(monster: _FighterBase, key: EntityKey, radius: number, more: EntityArgs): boolean {
  if (!monster.firePoint.length) return false
  const from = monster.getWorldFirePoint(0)
  const duration = gb.Database.fight_config.getBulletFlyTimeLimit()
  const flight = { ...from, dir: kv.util.lookAtPos(from, monster.targetPos), speed: monster.bulletSpeed, duration }
  launch(monster, key, radius, { ...flight, ...more })
  return true
}

/**
 * A monster that shoots from afar. Its bullet is `thinner` times thinner than itself and has a class of its own, which
 * `effects/bullets/` registers under the monster's key + "Bullet". `falls`: seconds of its fall when it dies as a boss.
 */
const shooter = (name: string, thinner: number, falls = 0.667) =>
  class extends _FighterBase {
    override deadShadowShowTime = falls
    override doNormalAttack(): void {
      const key = `${name.charAt(0).toLowerCase()}${name.slice(1)}Bullet` as EntityKey
      const prefab = `Fight/Effects/Monster/${name}/${name}Bullet`
      const effects = { skill: this.skillAttr(0), expRadius: this.attackAoe } // some poison, some burst
      if (shootAtTarget(this, key, this.getOriginRadius() / thinner, { prefab, ...effects })) this.audioByKey('atk', 2)
    }
  }

entities({
  duZhiZhu: shooter('DuZhiZhu', 2),
  huoFu: shooter('HuoFu', 2),
  kuangShu: shooter('KuangShu', 2.5, 0.633),
  kuLouFaShi: shooter('KuLouFaShi', 1.5),
  shaYu: shooter('ShaYu', 3),
  shiGuai: shooter('ShiGuai', 2),
  shiGuangJingLing: shooter('ShiGuangJingLing', 2, 0.633),
  shuZhuang: shooter('ShuZhuang', 2, 1.28),
  youLingWang: shooter('YouLingWang', 2.5, 0.633),
})

import { scene } from '#engine'
import type { _Effect } from '#fight/effects/_Effect'
import { _Projectile } from '#fight/effects/bullets/_Projectile'
import { burst } from '#fight/effects/play'
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { launch } from '#fight/fighters/shared/shots'
import type { BossKey, MonsterKey } from '#fight/runtime/entityKeys'
import type { Fight } from '#fight/runtime/Fight'
import { NetSync } from '#fight/runtime/NetSync'
import { between } from '#fight/runtime/random'
import { send } from '../whole/fighter'

const FIGHTERS = 60
const SHOTS = 100
const EFFECTS = 240 // half of them are just over, or about to begin
const ULTIMATE = 45 // turns from one to the next: three seconds

const kinds: MonsterKey[] = ['xiaoKuLou', 'kuangShu', 'xiaBing', 'shiGuai', 'huoLang', 'shaYu', 'bianFu', 'huoFu']
const bosses: BossKey[] = ['naJia', 'dongZhuo'] // a flood of drops, and a fire
const shots = [
  ['kuangShuBullet', 'KuangShu/KuangShuBullet'],
  ['shiGuaiBullet', 'ShiGuai/ShiGuaiBullet'],
  ['shaYuBullet', 'ShaYu/ShaYuBullet'],
  ['huoFuBullet', 'HuoFu/HuoFuBullet'],
] as const
const effects = ['Common/CommonHit', 'Common/CommonHeal', 'Common/DeadSmoke', 'Common/LevelUp', 'Monster/MoGu/MoGuExp']

const ENDLESS = 1e9 // hit points
const PACE = 2800 // ms between two attacks: some thirty numbers show at a time
const SLOW = 0.002 // m/ms: a shot crosses the field in some seconds

/**
 * As much as a fight may ever show at the same time. Nobody dies, what has ended begins anew, and one ultimate follows
 * the other.
 */
export class Crowd {
  private readonly running: (_Effect | null)[] = Array(EFFECTS).fill(null)

  constructor(private readonly fight: Fight) {
    const { logic } = fight
    logic.plan.waves = []
    const { update } = logic
    logic.update = () => {
      update.call(logic)
      this.fill()
    }
    this.fill() // a field without monsters would end the level
  }

  /** How much there is of everything. */
  count() {
    const { players, enemies } = this.fight
    const marks = (name: string) => scene.all(name).filter(({ node }) => node.activeInTree).length
    const shots = this.shots()
    return {
      fighters: players.length + enemies.length,
      shots,
      effects: marks('_Effect') - shots, // what flies is shown by one, too
      HUDs: marks('Hud'),
      numbers: marks('DamageText'),
    }
  }

  private get front(): number {
    return Math.min(...this.fight.players.map(({ z }) => z))
  }
  private shots(): number {
    let count = 0
    for (const entity of NetSync.inst.getEntities()) if (entity instanceof _Projectile && entity.isAlive()) count++
    return count
  }

  /** Once a turn. */
  private fill(): void {
    const { players, enemies } = this.fight
    for (let i = players.length + enemies.length; i < FIGHTERS; i++) {
      const place = { x: between(-3, 3), z: this.front - between(1, 18) }
      const boss = bosses[enemies.length]
      send(boss ?? kinds[i % kinds.length]!, {
        ...place,
        boss: !!boss,
        attribute: { maxHp: ENDLESS, hp: ENDLESS, atk: 1, attackSpeed: PACE },
      })
    }
    for (const { attribute } of players) attribute.updateHp(attribute.maxHp, false)
    if (this.turn++ % ULTIMATE === 0) players[Math.floor(this.turn / ULTIMATE) % players.length]!.autoUltimate()
    for (const fighter of enemies) if (!fighter.hud) fighter.createHud()
    for (let i = this.shots(); i < SHOTS; i++) this.shoot(enemies[i % enemies.length]!, i)
    this.running.forEach((effect, i) => {
      if (!effect || effect.recycled) this.show(i)
    })
  }
  private turn = 0

  private shoot(owner: _FighterBase, i: number): void {
    const [key, prefab] = shots[i % shots.length]!
    const flight = { x: between(-3, 3), y: 0.75, z: this.front - between(1, 18), speed: SLOW, duration: 3000 }
    const dir = { x: 0, y: between(0, 360), z: 0 }
    launch(owner, key, 0.2, { ...flight, dir, prefab: `Fight/Effects/Monster/${prefab}` })
  }

  private show(i: number): void {
    const place = { x: between(-3, 3), y: 0.5, z: this.front - between(0, 18) }
    burst(`Fight/Effects/${effects[i % effects.length]}`, place, 1.2, {
      playOnEnd: true, // the level has yet to begin
      callback: effect => {
        this.running[i] = effect
      },
    })
  }
}

import { type Node, register, type Vec3 } from '#engine'
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { fight } from '#fight/runtime/current'
import { EntityType, FightEvents } from '#fight/runtime/enums'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { FightActionBar } from './FightActionBar'
import { putOver } from './outlook'

const PITCH = 35 // units between two status icons
const LORD = 1.4 // times as large as the others' bars: with him all fall
const ORIGIN: Vec3 = { x: 0, y: 0, z: 0 }
const head: Vec3 = { x: 0, y: 0, z: 0 }

const isOurs = (type: EntityType) => type === EntityType.Player || type === EntityType.PlayerClone

/** Hangs over a fighter: hit points, and what has befallen him. */
export class Hud extends UIBase {
  target: _FighterBase | null = null
  followTarget: Node | null = null // his head
  hpBar: FightActionBar | null = null

  private hp!: Node
  buff!: Node

  override async show(fighter: _FighterBase, follow: Node): Promise<void> {
    this.hp ??= this.findChild('Hp')!
    this.buff ??= this.findChild('Buff')!
    this.target = fighter
    this.followTarget = follow
    this.node.active = true
  }
  override async hide(): Promise<void> {
    this.node.active = false
  }

  // ── hit points ──

  /** The cards hear of it too. */
  updateHp(): void {
    const { target, hpBar } = this
    if (!target) return
    const { hp, maxHp } = target.attribute
    if (hpBar) hpBar.updateHp(hp, maxHp, false, target)
    else this.createHp()
    kv.event.emit(FightEvents.ON_HP_CHANGED, target)
  }
  /** Full at first, so that one sees what is gone. */
  createHp(): void {
    const { target, followTarget } = this
    if (this.hpBar || !target) return
    kv.pool.get(`Fight/UI/Parts/${isOurs(target.type) ? 'PlayerHp' : 'EnemyHp'}`, node => {
      if (!node) return
      const isLate = this.target !== target || !target.isAlive()
      if (isLate || this.hpBar) kv.pool.put(node)
      if (isLate) return
      const { hp, maxHp } = target.attribute
      if (!this.hpBar) {
        this.hpBar = node.need(FightActionBar)
        node.parent = this.hp
        node.setPos(0, 0)
        node.scale = target === fight.lord ? LORD : 1
        void this.hpBar.show(maxHp, maxHp, followTarget, true)
      }
      this.hpBar.updateHp(hp, maxHp, false, target)
    })
  }
  hideHp(): void {
    void this.hpBar?.hide()
  }
  /** The fighter goes, and may leave his node to another. */
  recycleHpBar(): void {
    kv.pool.put(this.hpBar?.node)
    this.hpBar = null
    this.target = null
    this.followTarget = null
  }

  // ── status ──

  updateBuffs(): void {
    const icons = this.buff.children
    icons.forEach((icon, i) => icon.setPos((i - (icons.length - 1) / 2) * PITCH, 0))
  }

  // ── its place, after all have moved ──

  override lateUpdate(): void {
    const { followTarget, hp, buff, node } = this
    if (!followTarget?.isValid || !node.parent) return
    const hasBar = hp.children[0]?.active ?? false
    hp.active = hasBar
    if (hasBar || buff.children.length) putOver(node, node.parent, followTarget.toWorld(ORIGIN, head))
  }
}
register({ Hud })

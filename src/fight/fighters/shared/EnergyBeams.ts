import type { Node } from '#engine'
import { fight } from '#fight/runtime/current'
import type { RunningEffect } from '#fight/runtime/entity/NetSyncEntity'
import { kv } from '#framework/kv'
import { EffectCycleType } from '#game/constants'
import type { _FighterBase } from '../_FighterBase'
import { showAround } from '../base/around'

const GLOW = 'CommonHealEnergy'
const HEIGHT = 0.75 // m

interface Link {
  beam: Node | null // null until its prefab is loaded
  isOver: boolean
}

/** Light that runs from one fighter to others, and glows around them. */
export class EnergyBeams {
  private readonly links = new Map<_FighterBase, Link>()

  constructor(
    private readonly giver: _FighterBase,
    private readonly prefab: string,
  ) {}

  /** Call it each turn with all who receive energy. The beams to everybody else end. */
  update(receivers: readonly _FighterBase[]): void {
    for (const fighter of this.links.keys()) if (!receivers.includes(fighter)) this.cut(fighter)
    for (const fighter of receivers) {
      const { beam } = this.links.get(fighter) ?? this.join(fighter)
      if (beam) this.span(beam, fighter)
    }
  }
  end(): void {
    this.update([])
  }

  private join(fighter: _FighterBase): Link {
    const link: Link = { beam: null, isOver: false }
    this.links.set(fighter, link)
    showAround(fighter, `Fight/Effects/Common/${GLOW}`, {
      cycle: EffectCycleType.Loop,
      callback: (effect: RunningEffect) => {
        if (link.isOver) effect.recycle()
        else fighter.addEffect(GLOW, effect)
      },
    })
    kv.pool.get(this.prefab, node => {
      if (link.isOver) {
        kv.pool.put(node)
        return
      }
      link.beam = node
      if (node) node.parent = fight.presentation.fightArea
    })
    return link
  }
  private cut(fighter: _FighterBase): void {
    const link = this.links.get(fighter)!
    this.links.delete(fighter)
    link.isOver = true
    fighter.recycleOneEffect(GLOW)
    kv.pool.put(link.beam)
  }

  /** Stretches the beam, whose prefab is one metre long, from the giver to the fighter. */
  private span(beam: Node, fighter: _FighterBase): void {
    const from = { x: this.giver.x, y: HEIGHT, z: this.giver.z }
    const to = { x: fighter.x, y: HEIGHT, z: fighter.z }
    beam.pos = from
    beam.rot = kv.util.lookAtPos(to, from)
    beam.scaleZ = kv.util.distance3D(from, to)
  }
}

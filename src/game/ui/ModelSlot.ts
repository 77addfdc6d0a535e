import { Component, type Node, register } from '#engine'
import { latest } from '#framework/core/Latest'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { UIModelArgs } from '#game/helpers/ui/models'

/**
 * Holds one figure in the interface, that which was asked for last.
 *
 *   await this.getChildComponent('Stage/Model', ModelSlot).show({ modelId, scale: 1 })
 */
export class ModelSlot extends Component {
  model: Node | null = null
  private shown = ''

  /** Null when the figure can't be loaded, or when another was asked for meanwhile. The same one just stays. */
  async show(args: Omit<UIModelArgs, 'parent'>): Promise<Node | null> {
    const mine = latest(this)
    const asked = JSON.stringify(args)
    if (asked === this.shown && this.model?.isValid) return this.model
    const model = await gb.UIHelper.loadUIModel({ ...args, parent: this.node })
    if (!mine()) {
      giveBack(model)
      return null
    }
    this.drop()
    this.model = model
    this.shown = asked
    return model
  }

  /** Gives the figure back to its pool. Call it before you destroy the slot: else the figure is destroyed, too. */
  clear(): void {
    latest(this)
    this.drop()
  }

  private drop(): void {
    giveBack(this.model)
    this.model = null
  }
}
register({ ModelSlot })

/** Fights take figures from the same pools and expect them to have a shadow and their own colours. */
function giveBack(model: Node | null): void {
  if (!model?.isValid) return
  gb.UIHelper.showPart(model, 'Shadow', true)
  gb.MiscHelper.setModelBlue(model, false)
  gb.MiscHelper.setModelFiltered(model, false)
  kv.pool.put(model)
}

import { Label, make, type Node, ProgressBar, scene, tween } from '#engine'
import { latest } from '#framework/core/Latest'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { kv } from '#framework/kv'
import { FlyCoinType, UnlockSystemType } from '#game/constants'
import { gb } from '#game/gb'
import { RedPoint } from '#game/parts/RedPoint'
import type { PassState } from '#shared/player'
import { UNSEEN } from './sideButtons'

const FILL = 0.35 // seconds for the part of a level
const GAINED = 'Home/Part/TextAddMedal'

/** The challenge pass beside the stage: its level and medals, and how they grow after a fight. */
export class PassBar {
  _tempTzjqData: PassState | null = null // shown while medals come in
  _animatingJqTask = false

  constructor(
    private readonly node: Node,
    private readonly medals: Node, // where they come from
  ) {}

  /** After a change of the player's data. What is moving draws itself. */
  refresh(): void {
    if (!this._animatingJqTask) this.draw()
  }

  private draw(): void {
    const { node } = this
    const own = gb.memory.tiaozhanJinquan
    node.active = !!own?.entry
    if (!own?.entry) return
    const { level, medal, task_new, reward_red } = this._tempTzjqData ?? own
    const { tzjq_reward } = gb.Database
    const bar = node.find('ProgressBar')!
    const needed = tzjq_reward.getNeedMedal(level)
    bar.get(ProgressBar)!.value = needed > 0 ? medal / needed : 1
    bar.find('Label')!.get(LocalizeLabel)!.setFormatString(medal, needed)

    const isMax = level >= tzjq_reward.getFinalLevel() - 1
    const circle = bar.find('Circle/Label')!
    circle.active = !isMax
    bar.find('max')!.active = isMax
    if (!isMax) circle.get(LocalizeLabel)!.setFormatString(level + 1)

    node.find('New')!.active = task_new > 0
    node
      .find('RedPoint')!
      .get(RedPoint)!
      .setNumber(task_new > 0 ? 0 : reward_red)
    const state = reward_red > 0 ? 1 : 0
    for (const path of ['Bg', 'ProgressBar', 'ProgressBar/Circle'])
      node.find(path)!.get(MultiStateNode)!.setState(state)
    node.opacity = gb.memory.isSysUnlockPoped(UnlockSystemType.TZJQ) ? 255 : UNSEEN
  }

  /** The medals of a fight fly in, and the bar fills level by level. A newer gain takes over from an older one. */
  async gain(before: PassState | null, after: PassState | null): Promise<void> {
    const mine = latest(this)
    this._animatingJqTask = true
    this._tempTzjqData = before
    try {
      if (!before || !after || before.season_end !== after.season_end) return // a new pass has no older medals
      this.draw()
      const gained = after.total_medal - before.total_medal
      if (gained <= 0) return
      void this.tell(gained)
      await gb.UIHelper.flyCoins({
        type: FlyCoinType.Medal,
        fromWorldPos: this.medals.worldPos,
        toWorldPos: this.node.find('ProgressBar/Medal')!.worldPos,
      })
      for (let level = before.level; mine() && level <= after.level; level++)
        await this.fill(before, after, level, mine)
    } finally {
      if (mine()) {
        this._animatingJqTask = false
        this._tempTzjqData = null
        if (this.node.isValid) this.draw()
      }
    }
  }

  private async fill(before: PassState, after: PassState, level: number, mine: () => boolean): Promise<void> {
    const from = level === before.level ? before.medal : 0
    const to = level === after.level ? after.medal : gb.Database.tzjq_reward.getNeedMedal(level)
    const step = (k: number) => {
      if (!mine()) return
      this._tempTzjqData = { ...before, level, medal: from + Math.ceil((to - from) * k) }
      this.draw()
    }
    step(0)
    await tween(this.node).to(FILL, {}, 'linear', step).start().done
  }

  /** "+12" rises from the medals. */
  private async tell(gained: number): Promise<void> {
    const prefab = await kv.res.aLoad(GAINED, 'prefab')
    if (!prefab || !this.medals.isValid) return
    const text = make(prefab)
    text.parent = scene.find('Canvas/Effect')
    const at = text.parent!.toLocal(this.medals.worldPos)
    text.setPos(at.x, at.y)
    text.first(Label)!.text = `+${gained}`
    text.opacity = 192
    tween(text).to(0.5, { opacity: 255 }).to(1, { opacity: 192 }).start()
    await tween(text)
      .wait(0.2)
      .to(0.7, { y: at.y + 60 })
      .start().done
    kv.util.safeDestroy(text)
  }
}

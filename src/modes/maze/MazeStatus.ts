import { clock, type Node, register, tween, type Vec3 } from '#engine'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'
import { onTap } from '#game/ui/onTap'
import { openPopup } from '#game/ui/openPopup'
import type { MazePanel } from './MazePanel'

const TICK = 200 // ms
const REFETCH = 5000 // ms between two questions for energy that is due
const SLOTS = 3
const HEAD = 91 // units from the middle of a cell to what flies off it
const FLIGHT = 0.5 // s
const UNITS = ['common_day', 'common_hour', 'common_minute', 'common_second']

/** Above the map: the floor, the time until the maze changes, energy and keys. */
export class MazeStatus extends UIBase {
  private panel!: MazePanel
  private isReady = false // the floor stands
  private lastCdTime = 0
  private _updateJingliTime = 0
  private lastEnd = 0 // when the service was last asked for the next maze
  private _animatingJingli = false // the counter waits for what flies to it
  private showingReset = false

  private get keys(): Layouter {
    return this.getChildComponent('Box/Keys', Layouter)
  }

  setUp(panel: MazePanel): void {
    this.panel = panel
    this.keys.init({ onRender: (slot, i) => this.drawSlot(slot, i) })
    onTap(this.part('Jingli'), () => panel.open('MazeAddJingli'))
    onTap(this.part('Box'), () => gb.UIHelper.showToast(kv.localization.getText('click_box_tips')))
  }

  /** The floor has been loaded. */
  draw(): void {
    this.isReady = true
    this.write('Title/Label', gb.mazeLogic.getLevel())
    this.drawTime()
    this.drawJingli()
    this.drawKey()
  }

  override update(): void {
    const now = clock.now()
    if (!this.isReady || now - this.lastCdTime < TICK) return
    this.lastCdTime = now
    if (gb.mazeLogic.shouldPopBox()) return // the next maze has none of these boxes
    if (this.checkShowReset()) return
    this.drawTime()
    this.drawJingli()
  }

  // ── the period ──

  private get isOver(): boolean {
    return this.panel.mazeSeq !== gb.memory.getCurMigongSeq()
  }
  /** A new maze has begun: there is nothing left to do in this one. */
  private checkShowReset(): boolean {
    if (this.showingReset || gb.mazeApi.isFighting() || !this.isOver) return this.showingReset
    this.showingReset = true
    this.panel.tellAndLeave('mg_reset_title', 'mg_reset_desc', 'mg_reset_confirm')
    return true
  }
  private drawTime(): void {
    const end = this.isOver ? 0 : (gb.memory.findActMigong()?.t ?? 0)
    const left = Math.max(0, end - kv.main.getServerTimeS())
    this.write('Time/Layout/Label', gb.TimeHelper.formatHMS(left))
    if (!left && !this.isOver) void this.checkEnd()
  }
  /** The player should hear of it before he pays for anything in this one. */
  private async checkEnd(): Promise<void> {
    const now = clock.now()
    if (now - this.lastEnd < REFETCH) return
    this.lastEnd = now
    gb.memory.refresh(await gb.Protocol.getMyInfo())
  }

  // ── energy ──

  drawJingli(): void {
    if (this._animatingJingli) return
    const { jingli, jl_up_t, jl_full } = gb.mazeLogic.detailData!
    const { maze_config } = gb.Database
    const isGrowing = jl_up_t > 0
    this.write('Jingli/Label', jingli)
    this.part('Jingli/Note').active = isGrowing || jl_full
    this.part('Jingli/CountDown').active = isGrowing
    this.part('Jingli/RecoverFull').active = !isGrowing && jl_full
    if (isGrowing) {
      const left = jl_up_t - kv.main.getServerTimeS()
      const time = gb.TimeHelper.formatCountDown(left, UNITS)
      this.write('Jingli/CountDown', time, maze_config.getRecoverJingliCnt())
      if (left <= 0) void this.checkUpJingli()
    } else if (jl_full) this.write('Jingli/RecoverFull', maze_config.getValue('recover_jingli_limit'))
  }

  private async checkUpJingli(): Promise<void> {
    const now = clock.now()
    if (gb.mazeLogic.shouldPopBox() || now - this._updateJingliTime < REFETCH) return
    this._updateJingliTime = now
    if (!(await gb.mazeLogic.fetchEnergy()) || !this.isValid) return
    this.drawJingli()
    await this.animIncJingli(gb.Database.maze_config.getRecoverJingliCnt())
  }

  getJingliFlyToTarget(): Node {
    return this.part('Jingli/Icon')
  }
  /** "+n" rises over the counter. */
  async animIncJingli(amount: number, delay = 0.5): Promise<void> {
    const template = this.part('Jingli/Delta')
    this.write('Jingli/Delta', `+${amount}`)
    const delta = template.clone()
    delta.parent = template.parent
    delta.active = true
    this.burst(this.getJingliFlyToTarget())
    tween(delta)
      .wait(delay)
      .to(0.3, { y: delta.y + 40, opacity: 1 })
      .start()
    await kv.util.delay(0.9)
    delta.destroy()
    if (this.isValid) this.drawJingli()
  }

  /** Until it has arrived, the counter shows what was there before. */
  async animGetCellJingli(row: number, col: number): Promise<void> {
    this._animatingJingli = true
    await this.fly('Energy', row, col, this.getJingliFlyToTarget())
    this._animatingJingli = false
    if (!this.isValid) return
    this.drawJingli()
    await tween(this.part('Jingli/Label')).to(0.3, { scale: 2 }).to(0.3, { scale: 1 }).start().done
  }
  holdJingli(): void {
    this._animatingJingli = true
  }

  // ── keys ──

  private drawSlot(slot: Node, index: number): void {
    const isBright = index < gb.mazeLogic.detailData!.key
    slot.find('Bright')!.active = isBright
    slot.find('Gray')!.active = !isBright
  }
  drawKey(): void {
    this.keys.refresh(SLOTS)
  }
  onCloseKeyBox(): void {
    this.drawKey()
  }

  async animGetKey(row: number, col: number): Promise<void> {
    const { key } = gb.mazeLogic.detailData!
    const slot = this.keys.getItemNode(Math.min(key, SLOTS) - 1)
    if (!slot) return
    await this.fly('Key', row, col, slot)
    if (!this.isValid) return
    this.drawKey()
    await tween(slot).to(0.25, { scale: 2 }).to(0.25, { scale: 1 }).wait(0.1).start().done
    await this.checkPopKeyBox()
  }

  /** The third key opens nine boxes. */
  async checkPopKeyBox(): Promise<void> {
    if (!this.isValid || !gb.mazeLogic.shouldPopBox()) return
    const { panel } = this
    const release = panel.blockTouch()
    const { popup } = kv.ui
    const box = this.copy('Box', this.part('Box/Icon').worldPos)
    box.scale = 0.33
    const { x, y } = popup.toLocal(popup.worldPos)
    const steps = tween(box).to(0.3, { x, y, scale: 1 }).wait(0.2).to(0.3, { scale: 1.25 }).to(0.3, { scale: 1 })
    await steps.wait(0.1).start().done
    box.destroy()
    if (this.isValid) await openPopup('MazeKeyBox')
    release()
  }

  // ── what flies ──

  private copy(name: string, from: Vec3): Node {
    const node = this.panel.floor.copy(name, kv.ui.popup)
    const { x, y } = kv.ui.popup.toLocal(from)
    node.setPos(x, y)
    return node
  }
  /** Off a cell to its place up here. */
  private async fly(name: string, row: number, col: number, target: Node): Promise<void> {
    const { x, y, z } = this.panel.getCellPos(row, col)
    const node = this.copy(name, this.panel.contentToWorld({ x, y: y + HEAD, z }))
    const to = kv.ui.popup.toLocal(target.worldPos)
    await tween(node).to(FLIGHT, { x: to.x, y: to.y, scale: 0.2 }).start().done
    node.destroy()
    if (target.isValid) this.burst(target)
  }
  private burst(parent: Node): void {
    gb.Fight.inst.presentation.showCommonUIEffect('Fight/UI/Effect/StarBurst', 'StarBurst', { parent })
  }
}
register({ MazeStatus })

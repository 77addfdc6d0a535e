import { AdReason } from '#app/telemetry/AdReason'
import { Behavior } from '#app/telemetry/Behavior'
import { register, stopTweens, tween } from '#engine'
import type { BoxSelectionItem } from '#fight/ui/treasure/BoxSelectionItem'
import { Layouter } from '#framework/lists/Layouter'
import { gb } from '#game/gb'
import { RewardCell } from '#game/parts/RewardCell'
import { Busy } from '#game/ui/Busy'
import { claimByVideo } from '#game/ui/claimByVideo'
import { Offer } from '#game/ui/Offer'
import { onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'
import { openBoxes } from '#game/ui/rewards'
import type { MazeDetail } from '#shared/commands/maze'
import { currentPanel } from './currentPanel'
import { MazeLogic } from './MazeLogic'

declare module '#game/ui/openPopup' {
  interface Popups {
    MazeKeyBox: []
  }
}

const BOXES = 9

/** Three keys of the maze open three of nine boxes. Which one holds what, only the service knows. */
export class MazeKeyBox extends PopupBase {
  protected override popsIn = false
  protected override popsOut = false
  private readonly opening = new Set<number>() // several at a time, but each only once
  private offer: Offer | null = null

  private get detail(): MazeDetail {
    return MazeLogic.instance.detailData!
  }
  private get boxes(): Layouter {
    return this.getChildComponent('Center/Layout', Layouter)
  }
  private get keys(): Layouter {
    return this.getChildComponent('Bottom/Keys/Keys', Layouter)
  }

  override async init(): Promise<void> {
    this.boxes.init({ onRender: (_, i) => this.drawBox(i) })
    this.keys.init({ onRender() {} })
    const busy = new Busy()
    onTap(this.part('Bottom/Video'), () => this.watch(), { busy })
    onTap(this.part('Bottom/Refuse'), () => this.refuse(), { busy })
    onTap(this.part('Close'), () => this.reset(), { busy, zoom: 0 })
  }

  protected override draw(): void {
    const { rewards, final } = this.detail.box
    void this.getChildComponent('Top/RewardCell', RewardCell).show(rewards[final]!, true, 'key_box_final')
    this.part('Bottom/UsedKey').active = false
    this.boxes.refresh(BOXES)
    this.drawBottom()
  }
  private item(index: number): BoxSelectionItem {
    return this.boxes.getItemNode(index)!.get<BoxSelectionItem>('BoxSelectionItem')!
  }
  private drawBox(index: number): void {
    const { rewards, open } = this.detail.box
    const opened = open.includes(index)
    this.item(index).apply(index, { opened, reward: opened ? rewards[index]! : null }, () => this.unlock(index))
  }

  private drawBottom(): void {
    const { key, box } = this.detail
    const left = key - box.open.length
    const isEmpty = box.open.length >= BOXES
    const lacksKeys = left <= 0 && !isEmpty
    this.part('Bottom/Keys').active = left > 0 && !isEmpty
    this.part('Bottom/Video').active = lacksKeys
    this.part('Bottom/Refuse').active = lacksKeys
    this.part('Close').active = isEmpty
    this.keys.refresh(Math.max(0, left))
    if (lacksKeys) this.offer = new Offer(Behavior.MAZE_KEYBOX_AD, Behavior.MAZE_KEYBOX_QUIT)
  }

  private async unlock(index: number): Promise<void> {
    if (this.opening.has(index)) return
    this.opening.add(index)
    gb.AudioHelper.playTap()
    const answer = await gb.Protocol.mazeOpenBox(index)
    this.opening.delete(index)
    if (!answer) return currentPanel()?.checkLine()
    MazeLogic.instance.setDetailData(answer.mgtx)
    gb.memory.refresh(answer.info)
    if (this.isValid) {
      await this.item(index).doOpen(answer.reward)
      this.drawBottom()
      this.floatKey()
    }
    await openBoxes(answer.boxes)
  }
  private floatKey(): void {
    const used = this.part('Bottom/UsedKey')
    stopTweens(used)
    Object.assign(used, { active: true, y: 0, opacity: 255 })
    tween(used).to(1, { y: 75, opacity: 1 }).set({ active: false }).start()
  }

  private async watch(): Promise<void> {
    this.offer?.take(Behavior.MAZE_KEYBOX_AD)
    const answer = await claimByVideo(AdReason.MAZE_KEYBOX, Behavior.MAZE_KEYBOX_AD, gb.Protocol.mazeAdGetBoxKey)
    if (!answer) return currentPanel()?.checkLine()
    MazeLogic.instance.setDetailData(answer.mgtx)
    gb.memory.refresh(answer.info)
    if (this.isValid) this.drawBottom()
  }

  private refuse(): Promise<void> {
    this.offer?.take(Behavior.MAZE_KEYBOX_QUIT)
    return this.reset()
  }
  /** New boxes for the next three keys. */
  private async reset(): Promise<void> {
    const answer = await gb.Protocol.mazeResetBox()
    if (!answer) return currentPanel()?.checkLine()
    MazeLogic.instance.setDetailData(answer.mgtx)
    gb.memory.refresh(answer.info)
    await this.hide()
  }
  protected override closed(): void {
    currentPanel()?.status.onCloseKeyBox()
  }
}
register({ MazeKeyBox })

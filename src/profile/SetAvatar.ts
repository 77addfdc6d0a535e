import { AdReason } from '#app/telemetry/AdReason'
import { type Node, register, tween } from '#engine'
import { kv } from '#framework/kv'
import { VirtualList } from '#framework/lists/VirtualList'
import { gb } from '#game/gb'
import { AvatarCell } from '#game/parts/AvatarCell'
import { RedPoint } from '#game/parts/RedPoint'
import { claimByVideo } from '#game/ui/claimByVideo'
import { onTap } from '#game/ui/onTap'
import { openPopup } from '#game/ui/openPopup'
import { PopupBase } from '#game/ui/PopupBase'
import { TabRow } from '#game/ui/TabRow'
import type { HeadsAndFrames } from '#shared/commands/profile'

type Avatar = HeadsAndFrames['avatars'][0]
type Frame = HeadsAndFrames['frames'][0]

const AVATARS = 0

/** The player's picture and its frame. It leads back to the settings. */
export class SetAvatar extends PopupBase {
  protected override popsOut = false
  private lists!: HeadsAndFrames
  private avatar: Avatar | null = null // none: the picture that the host knows
  private frame!: Frame
  private tabs!: TabRow
  private grid!: VirtualList

  override async init(): Promise<void> {
    this.grid = this.getChildComponent('Content/List', VirtualList)
    this.grid.init({ onRender: (node, i) => this.drawCell(node, i) })
    this.tabs = new TabRow([this.part('Content/Tabs/Avatar'), this.part('Content/Tabs/Frame')], () => this.openPage())
    onTap(this.part('Content/Confirm'), () => this.confirm())
  }

  protected override async draw(): Promise<void> {
    this.part('Content').active = false // until there is something to choose
    const lists = await gb.Protocol.getHeadsAndFrames()
    if (!this.isValid || this.dying) return
    if (!lists) {
      this.kill()
      return
    }
    this.part('Content').active = true
    this.lists = lists
    this.avatar = this.wornAvatar
    this.frame = this.wornFrame
    this.tabs.choose(AVATARS)
  }
  protected override closed(): void {
    void openPopup('Setting', { noAnimation: true })
  }

  private get isAvatars(): boolean {
    return this.tabs.current === AVATARS
  }
  private get wornAvatar(): Avatar | null {
    const { avatars } = this.lists
    return gb.memory.isHeadRemote() ? null : (avatars.find(({ id }) => id === gb.memory.avatar) ?? avatars[0]!)
  }
  private get wornFrame(): Frame {
    const { frames } = this.lists
    return frames.find(({ id }) => id === gb.memory.getHeadFrame()) ?? frames[0]!
  }

  /** Who only read on the other page how to get something keeps what he wears: both are confirmed together. */
  private openPage(): void {
    if (this.avatar?.lock) this.avatar = this.wornAvatar
    if (this.frame.lock) this.frame = this.wornFrame
    this.drawPage()
  }
  private drawPage(): void {
    this.drawMarks()
    this.drawPreview()
    this.grid.refresh((this.isAvatars ? this.lists.avatars : this.lists.frames).length)
  }
  private drawMarks(): void {
    const news = (list: { red: boolean }[]) => list.filter(({ red }) => red).length
    this.getChildComponent('Content/Tabs/Avatar/RedPoint', RedPoint).setNumber(news(this.lists.avatars))
    this.getChildComponent('Content/Tabs/Frame/RedPoint', RedPoint).setNumber(news(this.lists.frames))
  }

  /** Locked things tell where they come from. */
  private drawPreview(): void {
    const { avatar, frame, isAvatars } = this
    const { avatar: avatars, head_frame: frames } = gb.Database
    const cell = this.part('Content/Scene/Preview').get(AvatarCell)!
    void cell.setAvatar(avatar?.id ?? gb.memory.getHeadOrAvatar())
    void cell.setFrame(isAvatars ? gb.memory.getHeadFrame() : frame.id)
    const words = (table: typeof avatars | typeof frames, { id, lock }: Avatar | Frame) =>
      lock ? table.getFrom(id as '1') : table.getName(id as '1')
    const ownPicture = kv.localization.getText('net_avatar')
    this.write(
      'Content/Scene/Desc/Label',
      isAvatars ? (avatar ? words(avatars, avatar) : ownPicture) : words(frames, frame),
    )
  }

  private drawCell(node: Node, index: number): void {
    const cell = node.find('AvatarCell')!.get(AvatarCell)!
    const { isAvatars, lists } = this
    const entry = isAvatars ? lists.avatars[index]! : lists.frames[index]!
    void cell.setAvatar(isAvatars ? entry.id : '')
    void cell.setFrame(isAvatars ? '' : entry.id)
    cell.setBgShow(isAvatars)
    cell.setAdActive('ad' in entry && !!entry.ad)
    cell.setLock(entry.lock)
    cell.setRedPoint(entry.red ? 1 : 0)
    node.find('Chosen')!.active = entry.id === (isAvatars ? this.avatar?.id : this.frame.id)
    onTap(node, () => this.choose(entry))
  }

  private choose(entry: Avatar | Frame): unknown {
    if ('ad' in entry && entry.ad) return this.unlock(entry)
    if (this.isAvatars) this.avatar = entry
    else this.frame = entry as Frame
    this.drawPreview()
    this.grid.renderAll()
    const preview = this.part('Content/Scene/Preview')
    tween(preview)
      .to(0.15, { scale: SIZE }, 'backInOut')
      .to(0.1, { scale: 0.9 * SIZE })
      .start()
    if (entry.red) return this.clearMark(entry.id)
  }

  private async clearMark(id: string): Promise<void> {
    const answer = await (this.isAvatars
      ? gb.Protocol.removeHeadOrFrameId(id, '')
      : gb.Protocol.removeHeadOrFrameId('', id))
    gb.memory.refresh(answer?.info)
    if (!answer || !this.isValid) return
    this.lists = answer.res
    this.drawPage()
  }

  private async unlock(entry: Frame): Promise<void> {
    const answer = await claimByVideo(AdReason.HEAD_FRAME_UNLOCK, '', () => gb.Protocol.unlockHeadFrame(entry.id))
    if (!answer) return
    gb.memory.refresh(answer.info)
    if (!this.isValid) return
    this.lists = answer.res
    this.frame = this.lists.frames.find(({ id }) => id === entry.id) ?? entry
    this.drawPage()
  }

  private async confirm(): Promise<void> {
    const answer = await gb.Protocol.setAvatarAndFrame(this.avatar?.id ?? gb.memory.getHeadOrAvatar(), this.frame.id)
    if (!answer) return
    gb.memory.refresh(answer.info, true)
    await this.hide()
  }
}
register({ SetAvatar })

const SIZE = 2.1 // of the preview, in the layout

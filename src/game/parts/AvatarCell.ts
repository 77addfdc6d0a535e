import { assets, Component, type Node, register, Sprite } from '#engine'
import { latest } from '#framework/core/Latest'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { RedPoint } from './RedPoint'

/** A player's picture in its frame. */
export class AvatarCell extends Component {
  private isSetUp = false

  override onLoad(): void {
    this.setUp()
  }
  /** Runs before the first use, as some cells are filled before `onLoad`. */
  private setUp(): void {
    if (this.isSetUp) return
    this.isSetUp = true
    this.setAdActive(false)
    this.setRedPoint(0)
    this.setLock(false)
  }

  /** An avatar's id, or the address of the player's own picture. */
  async setAvatar(avatar: string): Promise<void> {
    const { getAvatarPath } = gb.UIHelper
    const mine = latest(this)
    const picture = avatar && getAvatarPath(avatar)
    // a player's own picture may take long or never come, and the cell may still show somebody else's
    const isOnItsWay = picture && kv.util.isURL(picture) && !assets.get('frame', picture)
    if (isOnItsWay) await this.draw('Mask/Image', getAvatarPath('1'))
    if (mine()) await this.draw('Mask/Image', picture)
  }
  async setFrame(id: string): Promise<void> {
    await this.draw('Frame', id && gb.Database.head_frame.getImagePath(id as '1'))
  }
  private async draw(path: string, picture: string): Promise<void> {
    this.setUp()
    const sprite = this.node.find(path)!.get(Sprite)!
    if (picture) await gb.UIHelper.setSpriteFrame(sprite, picture)
    else gb.UIHelper.clearSprite(sprite)
  }

  setAdActive(on: boolean): void {
    this.activate('AD', on)
  }
  setRedPoint(count: number): void {
    this.setUp()
    this.node.find('RedPoint')?.get(RedPoint)?.setNumber(count)
  }
  setLock(on: boolean): void {
    this.activate('Lock', on)
  }
  setBgShow(on: boolean): void {
    this.activate('Mask/Bg', on)
  }
  /** The caller binds what a tap does. */
  getEventNode(): Node {
    return this.activate('Event', true)!
  }

  private activate(path: string, on: boolean): Node | null {
    this.setUp()
    const part = this.node.find(path)
    if (part) part.active = on
    return part
  }
}
register({ AvatarCell })

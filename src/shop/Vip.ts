import { Label, type Node, ProgressBar, register, Sprite } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { kv } from '#framework/kv'
import { VirtualList } from '#framework/lists/VirtualList'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import { RedPoint } from '#game/parts/RedPoint'
import { onTap } from '#game/ui/onTap'
import { openPopup } from '#game/ui/openPopup'
import { Pages } from '#game/ui/Pages'
import { PopupBase } from '#game/ui/PopupBase'
import type { Row } from '../../data/columns'
import { shownValue } from './privilege'

declare module '#game/ui/openPopup' {
  interface Popups {
    Vip: []
  }
}

type Privilege = Row<'vip_privilege'>

const LARGEST = 1.38 // scale of the level in the middle; the next ones, 160 units away, have their own size
const PITCH = 160

/** The VIP ladder: what each level asks for, and what it allows. */
export class Vip extends PopupBase {
  protected override popsIn = false
  protected override popsOut = false

  curLevel = 0 // the player's
  private pages!: Pages
  private privileges: Privilege[] = []

  private get focusLevel(): number {
    return this.pages.current
  }
  private get levels(): VirtualList {
    return this.getChildComponent('Header/Levels', VirtualList)
  }

  override async init(): Promise<void> {
    const { levels } = this
    levels.init({ onRender: (node, level) => this.drawLevel(node, level) })
    this.pages = new Pages(levels, () => this.drawPage())
    this.pages.bind(this.part('Header/Prev'), this.part('Header/Next'))
    levels.node.on('scroll', () => this.scaleLevels())
    levels.node.on('scrollend', () => {
      if (!levels.snapping) gb.AudioHelper.playEffect('switch_swipe')
    })
    this.privileges = gb.Database.vip_privilege.getSortedRows()
    this.getChildComponent('Privileges', VirtualList).init({
      onRender: (node, i) => this.drawPrivilege(node, this.privileges[i]!),
    })
    onTap(this.part('Foot/Back'), () => this.hide())
    onTap(this.part('Foot/Buy'), () => openPopup('VipBuy'))
  }

  override onEnable(): void {
    kv.event.on(EventId.BUY_VIP_BUY_FULL, this.draw, this)
  }
  override onDisable(): void {
    kv.event.targetOff(this)
  }

  protected override draw(): void {
    this.curLevel = gb.memory.vipLevel
    this.pages.open(gb.Database.vip.getMaxLevel() + 1, this.curLevel)
    this.scaleLevels()
  }
  /** The levels stand where they belong only now. */
  protected override opened(): void {
    this.scaleLevels()
  }

  // ── levels ──

  private drawLevel(node: Node, level: number): void {
    node
      .find('Bg')!
      .get(MultiStateNode)!
      .setState(level > this.curLevel ? 0 : 1)
    node.find('Label')!.get(Label)!.text = `${level}`
    onTap(node, () => this.pages.turn(level - this.focusLevel), { zoom: 0 })
  }

  private scaleLevels(): void {
    const { levels } = this
    const middle = levels.snapTarget!.worldPos.x
    for (const node of levels.getAllItemNodes()) {
      const away = Math.abs(node.worldPos.x - middle) / PITCH
      node.scale = Math.max(1, LARGEST - away * (LARGEST - 1))
    }
  }

  // ── the level in focus ──

  private drawPage(): void {
    const { focusLevel, curLevel } = this
    const { vip } = gb.Database
    const { login_days, ad_cnt } = vip.need(focusLevel)
    this.write('Header/Title/Label', focusLevel)
    this.drawNeed('Header/Login', gb.memory.loginDays, login_days)
    this.drawNeed('Header/Ad', gb.memory.adCnt, ad_cnt)
    this.getChildComponent('Privileges', VirtualList).refresh(this.privileges.length)

    const isTop = curLevel >= vip.getMaxLevel()
    this.part('Header/Prev').active = focusLevel > 0
    this.part('Header/Next').active = focusLevel < vip.getMaxLevel()
    this.part('Foot/Buy').active = !isTop && gb.memory.canPay()
    this.write('Foot/Buy/Label', vip.getMaxLevel())
    this.getChildComponent('Foot/Buy/RedPoint', RedPoint).setNumber(isTop ? 0 : 1)
  }

  private drawNeed(path: string, has: number, needs: number): void {
    const isFull = has >= needs
    this.write(`${path}/Bar/Label`, needs ? `${has}/${needs}` : kv.localization.getText('vip_reached'))
    this.getChildComponent(`${path}/Bar`, ProgressBar).value = isFull ? 1 : has / needs
    this.getChildComponent(`${path}/Bar/Bar`, MultiStateNode).setState(isFull ? 1 : 0)
  }

  private drawPrivilege(node: Node, row: Privilege): void {
    const { vip } = gb.Database
    const { focusLevel } = this
    const shown = shownValue(row.type, vip.need(focusLevel)[row.key]!, vip.getRow(focusLevel - 1)?.[row.key])
    void gb.UIHelper.setSpriteFrame(node.find('Icon')!.get(Sprite), `Textures/Home/Vip/${row.key}`)
    node.find('Desc')!.get(Label)!.text = kv.localization.chooseCell(row, 'desc')
    const count = node.find('Cnt')!
    count.active = typeof shown === 'string'
    if (typeof shown === 'string') count.get(Label)!.text = shown
    node.find('Gou')!.active = shown === true
    node.find('Cha')!.active = shown === false
  }
}
register({ Vip })

import { type Node, register, tween } from '#engine'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { UIBase } from '#framework/ui/UIBase'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import { RedPoint } from '#game/parts/RedPoint'
import { once } from '#game/ui/once'
import { onTap } from '#game/ui/onTap'
import { openPopup } from '#game/ui/openPopup'
import { drawStock } from './drawStock'
import type { PageJunshi } from './PageJunshi'
import { pulse } from './pulse'
import type {} from './RuneDetail'
import { type Rune, RuneFace } from './RuneFace'
import type { RuneBanner } from './RuneGift'
import { redraw } from './redraw'
import { roulettePath, rouletteWaits } from './roulette'

const MAX_STAR = 5
const BLINK = 0.1 // seconds, as the next
const FLIGHT = 0.25
const LIFT = 2 // units of the marker above a rune's middle

type GoesOn = () => boolean

/** All runes, and a roulette that raises one of them. Which one, the service has decided by then. */
export class RuneTab extends UIBase {
  page!: PageJunshi
  private list: Layouter | null = null
  private land = () => {} // the player's data takes over the pack whose runes fly

  override onEnable(): void {
    kv.event.on(EventId.RUNE_UP_STAR, this.onRuneUpStar, this)
    kv.event.on(EventId.RUNE_BUY_BANNER, this.onBuyRuneBanner, this)
  }
  override onDisable(): void {
    kv.event.targetOff(this)
  }

  // ── drawing ──

  draw(): void {
    this.list ??= this.fill()
    redraw(this.list, gb.memory.getJunshiRunes().length)
    this.drawRuneButtons()
    for (const marker of this.part('Focus').children.slice(1)) marker.destroy()
  }
  private fill(): Layouter {
    const list = this.getChildComponent('List', Layouter)
    list.init({ onRender: (cell, i) => this.onRenderRune(cell, gb.memory.getJunshiRunes()[i]!) })
    onTap(this.part('Buttons/Buy'), () => openPopup('RuneGift'))
    onTap(this.part('Buttons/Upgrade'), () => this.onClickUpgradeRune())
    return list
  }

  private onRenderRune(cell: Node, rune: Rune): void {
    const { id, level, star } = rune
    cell.get(RuneFace)!.show(rune)
    cell
      .find('Red')!
      .get(RedPoint)!
      .setNumber(gb.memory.junshiData.fwhd.includes(id) ? 1 : 0)
    const price = gb.Database.rune.getRow(id, star)!.up_star_xinghun
    cell.find('Arrow')!.active = level > 0 && star < MAX_STAR && gb.memory.xinghun >= price
    onTap(cell, () => this.onClickRuneItem(id))
  }

  private drawRuneButtons(): void {
    const { gift, rune_full, rune_up_cnt, fwsjhd } = gb.memory.junshiData
    this.part('Buttons/Buy').active = gift
    this.part('Buttons/Upgrade').active = !rune_full
    drawStock(this.part('Buttons/Upgrade/Layout'), gb.memory.jingshi, gb.Database.common.getRuneUpCost(rune_up_cnt))
    this.getChildComponent('Buttons/Upgrade/Red', RedPoint).setNumber(fwsjhd)
    this.drawXinghun()
  }
  private drawXinghun(): void {
    this.write('Buttons/Xinghun/Label', gb.MiscHelper.formatNumberSize(gb.memory.xinghun))
  }

  private onClickRuneItem(runeId: string): Promise<unknown> {
    const popup = openPopup('RuneDetail', { runeId })
    void gb.Protocol.junshiRemoveRuneRed(runeId).then(answer => gb.memory.refresh(answer?.info))
    return popup
  }

  private onRuneUpStar(id: string): void {
    const index = this.indexOf(id)
    if (index >= 0) this.list?.updateItem(index)
    this.drawXinghun()
    gb.AudioHelper.playEffect('rune_up_star')
  }
  private indexOf(id: string): number {
    return gb.memory.getJunshiRunes().findIndex(rune => rune.id === id)
  }

  // ── the roulette ──

  /** Screens hear of the new level only when the roulette has stopped. */
  private async onClickUpgradeRune(): Promise<void> {
    const { page } = this
    if (page.animating) return
    const answer = await gb.Protocol.upgradeRune()
    if (!answer) return
    const { info, rune_id, to_level } = answer
    const canRoll = this.isValid && this.node.activeInTree && !page.animating
    gb.memory.refresh(info, canRoll)
    if (!canRoll) return
    await page.animate(goesOn => this.animateFocus(Math.max(0, this.indexOf(rune_id)), to_level, goesOn))
    gb.memory.refresh({})
  }

  private async animateFocus(target: number, level: number, goesOn: GoesOn): Promise<void> {
    const path = roulettePath(this.list!.getItemAmount(), target)
    const marker = this.addMarker()
    this.place(marker, path[0]!)
    for (const [step, seconds] of rouletteWaits(path.length).entries()) {
      gb.AudioHelper.playEffect('rune_roll')
      if (!(await wait(seconds, goesOn))) return
      this.place(marker, path[step + 1]!)
    }
    gb.AudioHelper.playEffect('rune_upgrade')
    if (!(await blink(marker, 3, goesOn))) return
    this.drawRuneButtons()
    if (await this.showLevel(target, level, goesOn)) marker.destroy()
  }

  /** The first child is the template. */
  private addMarker(): Node {
    const marker = this.part('Focus').children[0]!.clone()
    marker.parent = this.part('Focus')
    marker.active = true
    return marker
  }
  private placeOf(node: Node): { x: number; y: number } {
    const { x, y } = this.part('Focus').toLocal(node.worldPos)
    return { x, y: y + LIFT }
  }
  private place(marker: Node, index: number): void {
    const { x, y } = this.placeOf(this.list!.getItemNode(index)!)
    marker.setPos(x, y)
  }

  /** A rune's first level brings its colours; later ones jump. */
  private async showLevel(index: number, level: number, goesOn: GoesOn): Promise<boolean> {
    const cell = this.list!.getItemNode(index)!
    const show = () => this.onRenderRune(cell, { ...gb.memory.getJunshiRunes()[index]!, level })
    if (level <= 1) show()
    else pulse(cell.find('Level')!, 2, { half: 0.2, hold: 0, atTop: show })
    return wait(level <= 1 ? 0.2 : 0.5, goesOn)
  }

  // ── a pack of levels ──

  /** One marker after the other flies to its rune. The player's data changes when all have landed. */
  private async onBuyRuneBanner({ rewards, info }: RuneBanner): Promise<void> {
    this.land() // another animation ends with its runes shown as they are
    this.draw()
    const land = once(gb.memory.refreshLater(info))
    this.land = land
    const levels = new Map(gb.memory.getJunshiRunes().map(({ id, level }) => [id, level]))
    const markers = new Map<string, Node>()
    try {
      await this.page.animate(async goesOn => {
        for (const { id } of rewards) {
          const index = this.indexOf(id)
          if (index < 0) continue
          levels.set(id, levels.get(id)! + 1)
          const marker = this.addMarker()
          if (!(await this.fly(marker, index, goesOn))) return
          markers.get(id)?.destroy()
          markers.set(id, marker)
          void kv.util.delay(BLINK).then(() => gb.AudioHelper.playEffect('rune_upgrade'))
          if (!(await blink(marker, 2, goesOn))) return
          if (!(await this.showLevel(index, levels.get(id)!, goesOn))) return
        }
        await wait(0.2, goesOn)
      })
    } finally {
      land()
    }
  }
  private async fly(marker: Node, index: number, goesOn: GoesOn): Promise<boolean> {
    const { x, y } = this.placeOf(this.part('Buttons/Buy'))
    marker.setPos(x, y)
    marker.scale = 0.3
    tween(marker)
      .to(FLIGHT, { ...this.placeOf(this.list!.getItemNode(index)!), scale: 1 }, 'circOut')
      .start()
    if (!(await wait(FLIGHT, goesOn))) return false
    gb.AudioHelper.playEffect('rune_upgrade')
    return true
  }
}
register({ RuneTab })

/** False when the player has left meanwhile. */
async function wait(seconds: number, goesOn: GoesOn): Promise<boolean> {
  await kv.util.delay(seconds)
  return goesOn()
}

async function blink(marker: Node, times: number, goesOn: GoesOn): Promise<boolean> {
  for (let i = 0; i < times; i++) {
    for (const on of [false, true]) {
      if (!(await wait(BLINK, goesOn))) return false
      marker.active = on
    }
  }
  return true
}

import { type Node, random, register, Sprite, stopTweens, tween, type Vec3 } from '#engine'
import { fight } from '#fight/runtime/current'
import type { FightSetup } from '#fight/runtime/types'
import { openView } from '#fight/setup/views'
import { latest } from '#framework/core/Latest'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'
import type { Answer } from '#shared/commands'
import { drawElement } from '../elements'
import { selectionOf } from './BoxSelectionData'

const OPENS = 3 // keys
const TRIES = 2 // for a treasure that doesn't come at once

/** Trembles about a place. */
const near = () => 10 * random() - 5

/** At the edge of a fight: the keys that were found. The third opens a treasure. */
export class BoxView extends UIBase {
  current = 0 // keys shown

  private get panel(): Node {
    return this.findChild('BoxBg')!
  }
  private get chest(): Node {
    return this.findChild('Box')!
  }
  private get key(): Node {
    return this.findChild('Key')!
  }

  override async show({ remain, keys, closed }: FightSetup['treasure']): Promise<void> {
    latest(this)
    for (const node of [this.key, this.chest, this.panel]) stopTweens(node)
    const isDue = gb.memory.getChallengingCnt() >= gb.Database.fight_config.getBoxCondition()
    this.current = Math.min(keys, OPENS - 1) // the last key of a treasure that was put off is on its way
    this.node.active = isDue && remain > 0 && !(closed && keys === 0)
    this.panel.opacity = 255
    this.chest.active = false
    this.key.active = false
    this.drawSlots()
  }
  private drawSlots(): void {
    for (const [i, { node }] of this.findChild('BoxBg/Keys')!.all(Sprite).entries())
      drawElement(node.get(Sprite), `Fight/UI/Elements/${i < this.current ? 'box_key' : 'box_key_gray'}`)
  }

  /** One flies from who carried it, seen in the fight, to its slot. */
  async gotKey(from: Vec3): Promise<void> {
    const { key } = this
    const mine = latest(this)
    this.current = fight.config.treasure.keys
    const slot = this.findChild('BoxBg/Keys')!.children[this.current - 1]
    await this.fly(key, this.node.toLocal(fight.camera.camera.toScreen(from)), slot)
    if (!mine()) return
    key.active = false
    if (this.current === OPENS) await this.open(mine)
  }

  private fly(key: Node, from: Vec3, slot: Node | undefined): Promise<boolean> {
    const { x, y } = slot ? this.node.toLocal(slot.worldPos) : { x: 0, y: 0 }
    const glow = key.find('Bg')!
    for (const node of [key, glow]) stopTweens(node)
    key.active = true
    key.setPos(from.x, from.y)
    key.scale = 0
    key.opacity = 0
    glow.opacity = 255
    tween(key).to(0.3, { opacity: 255 }).start()
    tween(glow).wait(1.5).to(0.5, { opacity: 0 }).start()
    return tween(key)
      .to(0.5, { x: 0, y: 0, scale: 2 }, 'backInOut')
      .call(() => this.shine(key))
      .to(0.75, { x: near(), y: 50 + near(), scale: 4 })
      .to(0.75, { x: near(), y: near() })
      .to(0.75, { x, y, scale: 0.75 }, 'circOut')
      .to(0.5, { scale: 0.674 }, 'backInOut')
      .call(() => this.drawSlots())
      .wait(0.1)
      .start().done
  }
  private shine(key: Node): void {
    fight.presentation.showCommonUIEffect('Fight/UI/Effect/StarBurst', 'StarBurst', { parent: key, scale: 2 })
    gb.AudioHelper.playEffect('fight_get_key')
  }

  /** The chest comes to the middle and swallows the screen. */
  private async open(mine: () => boolean): Promise<void> {
    const { panel, chest } = this
    gb.AudioHelper.playEffect('fight_open_box')
    const { x, y } = this.node.toLocal(this.findChild('BoxBg/Box')!.worldPos)
    chest.active = true
    chest.setPos(x, y)
    chest.scale = 0.37
    chest.opacity = 255
    tween(panel).to(0.3, { opacity: 1 }).start()
    tween(chest).wait(1.25).to(0.3, { opacity: 1 }).start()
    await tween(chest)
      .to(0.75, { x: 0, y: 0, scale: 1 }, 'quadOut')
      .to(0.5, { x: near(), y: near(), scale: 1.25 })
      .to(0.3, { scale: 10 })
      .start().done
    if (!mine()) return
    chest.active = false
    await openTreasure()
  }
}
register({ BoxView })

/** The fight stands still while it is open, and waits no longer when it can't be. */
async function openTreasure(): Promise<void> {
  const { scope, logic } = fight
  const isAwaited = () => !scope.over && logic.waitingForTreasureOpen
  const treasure = await find(isAwaited)
  if (fight.pausing) await scope.until(() => !fight.pausing) // whoever stopped the fight would let it go on below
  if (scope.over) return
  if (treasure && isAwaited()) {
    fight.pause()
    logic.addKeys(treasure.keys) // fewer when it was open already as the player left the page
    if (await openView(logic, 'BoxSelectionView', selectionOf(treasure))) return
  }
  logic.putOffTreasure()
  if (isAwaited()) logic.onTreasureClose()
}

async function find(isAwaited: () => boolean): Promise<Answer<'fight_get_treasure_info'> | null> {
  const { scope } = fight
  for (let i = 0; i < TRIES && isAwaited(); i++) {
    const treasure = await gb.Protocol.getTreasureInfo()
    if (treasure) return treasure
    kv.error('获取钥匙宝箱信息失败 - 0')
    await scope.wait(1)
  }
  return null
}

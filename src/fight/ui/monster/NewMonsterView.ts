import { Animation, Label, type Node, register, stopTweens, tween } from '#engine'
import { fight } from '#fight/runtime/current'
import { gb } from '#game/gb'
import { ModelSlot } from '#game/ui/ModelSlot'
import { OfferView } from '../offers/OfferView'

const LOCK = 2.2 // s before it can be closed
const HEIGHT = 685 // units that it falls from
const GROUND = -124
const SCALE = 315 // units a metre
const ROOM = 440 // units below the title

/** A monster that the player meets for the first time. The fight stands still until he has seen enough. */
export class NewMonsterView extends OfferView<[]> {
  protected override readonly declined: [] = []
  private readonly next: string[] = [] // met while another was shown

  override async init(): Promise<void> {
    this.onChoice(this.findChild('Mask'), () => this.close())
  }

  override async show(monsterId: string): Promise<this> {
    await this.checkInit()
    if (this.isShowing()) {
      this.next.push(monsterId)
      return this
    }
    const { scope } = fight
    this.next.length = 0
    this.begin(() => scope.over || fight.resume())
    this.reveal(monsterId)
    return this
  }

  private reveal(monsterId: string): void {
    const { monster } = gb.Database
    this.lock(LOCK)
    const hint = this.findChild('Close')!
    hint.active = false
    this.scheduleOnce(() => void (hint.active = true), LOCK)
    gb.AudioHelper.playEffect('fight_npc')

    for (const name of ['Bg', 'Title']) {
      const part = this.findChild(`Center/${name}`)!
      part.scaleX = 0
      tween(part).to(0.2, { scaleX: 1 }, 'circIn').start()
    }
    const shadow = this.findChild('Center/Shadow')!
    stopTweens(shadow)
    shadow.scale = 0
    tween(shadow).to(0.5, { scale: 1 }, 'quadIn').start()
    this.getChildComponent('Center/Name', Label).text = monster.getName(monsterId)
    this.getChildComponent('Center/DescContainer/Desc', Label).text = monster.getDesc(monsterId)
    popIn(this.findChild('Center/Name')!, 0.5)
    popIn(this.findChild('Center/DescContainer')!, 1)
    void this.drop(monster.getModel(monsterId))
  }

  /** It falls into the picture, strikes once and stands there. Without a figure the rest is shown all the same. */
  private async drop(modelId: string): Promise<void> {
    const slot = this.getChildComponent('Center/Model', ModelSlot)
    const holder = slot.node
    slot.clear()
    stopTweens(holder)
    holder.y = HEIGHT
    const model = await slot.show({ modelId, scale: SCALE, eulerAngles: { x: 0, y: -16, z: 0 } })
    if (!model) return
    const height = (model.find('Hp')?.y ?? 0) * model.scaleY // it carries its health above its head
    holder.scale = Math.min(1, ROOM / (height || ROOM))
    const animation = model.first(Animation)
    const idle = animation?.state('Idle') ? 'Idle' : 'Walk'
    animation?.play(idle)
    tween(holder)
      .to(0.5, { y: GROUND }, 'quadIn')
      .wait(0.2)
      .call(() => {
        if (!animation?.play('Attack')) return
        this.scheduleOnce(() => void animation.play(idle), animation.state('Attack')!.length)
      })
      .start()
    this.scheduleOnce(() => this.raiseDust(), 0.45)
  }
  private raiseDust(): void {
    const { parent, pos } = this.findChild('Center/Shadow')!
    fight.presentation.showCommonUIEffect('Fight/UI/Effect/DustAirDown', 'DustAirDown', { parent, position: pos })
  }

  private close(): [] | null {
    gb.AudioHelper.playTap()
    const next = this.next.shift()
    if (next === undefined) return []
    this.unschedule()
    this.reveal(next)
    return null
  }

  override async hide(): Promise<void> {
    this.getChildComponent('Center/Model', ModelSlot).clear()
    await super.hide()
  }
}
register({ NewMonsterView })

function popIn(node: Node, delay: number): void {
  stopTweens(node)
  node.scale = 1.5
  node.opacity = 0
  tween(node).wait(delay).to(0.3, { scale: 1 }, 'backIn').start()
  tween(node).wait(delay).to(0.3, { opacity: 255 }).start()
}

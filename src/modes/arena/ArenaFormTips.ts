import { type Node, register } from '#engine'
import { latest } from '#framework/core/Latest'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { UIBase } from '#framework/ui/UIBase'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import type { AvatarCell } from '#game/parts/AvatarCell'
import { HeroFace } from '#game/parts/HeroFace'
import { RewardCell } from '#game/parts/RewardCell'
import type { Defence } from '#shared/commands/arena'

export interface FormTipsArgs {
  targetId: string
  ignoreTouchNodes: Node[] // a touch on them leaves it open
  heroInfos: Defence['heroes']
  pets: Defence['pets']
}

const PETS = 86 // height of their row
const HEROES = 72 // from the upper edge to the middle of theirs

/** Who defends another player: a panel over his face, until the next touch elsewhere. */
export class ArenaFormTips extends UIBase {
  args!: FormTipsArgs
  private height = 0 // with pets

  override onEnable(): void {
    kv.event.on(EventId.ANY_TOUCH_START, touch => this.touched(touch.target), this)
  }
  override onDisable(): void {
    kv.event.targetOff(this)
  }
  private touched(target: Node): void {
    for (let node: Node | null = target; node; node = node.parent) if (this.args.ignoreTouchNodes.includes(node)) return
    void this.hide()
  }

  override async show(args: FormTipsArgs): Promise<void> {
    this.args = args
    const { pets } = args
    const heroes = args.heroInfos.filter(hero => hero !== null)
    this.node.active = true
    const panel = this.part('Panel')
    this.height ||= panel.h
    panel.h = this.height - (pets.length ? 0 : PETS)
    this.part('Panel/Ground').h = panel.h
    this.part('Panel/Heroes').y = panel.h - HEROES
    this.fill('Panel/Heroes', heroes.length, (node, i) => {
      const { id, level, skin } = heroes[i]!
      node.first(HeroFace)!.show(id, skin)
      node.first(LocalizeLabel)!.setFormatString(level)
    })
    this.part('Panel/Pets').active = pets.length > 0
    this.fill('Panel/Pets', pets.length, (node, i) => {
      const { id, grade, subGrade, level } = pets[i]!
      void node.get(RewardCell)!.show({ type: 'pet', id, cnt: 1, grade, sub_grade: subGrade, level })
    })
  }
  private fill(path: string, count: number, onRender: (node: Node, i: number) => void): void {
    const list = this.getChildComponent(path, Layouter)
    list.init({ onRender })
    list.refresh(count)
  }

  override async hide(): Promise<void> {
    this.node.active = false
  }

  /** A tap on that player's face opens it there. */
  bind(avatar: AvatarCell, playerId: string): void {
    const face = avatar.getEventNode()
    kv.ui.setButtonHandlerByNode(face, () => void this.lookAt(playerId, face), null, 0)
  }
  private async lookAt(targetId: string, face: Node): Promise<void> {
    gb.AudioHelper.playTap()
    const mine = latest(this)
    const answer = await gb.Protocol.arenaLookOther(targetId, false)
    if (!answer || !mine() || !face.activeInTree) return
    const { x, y } = this.node.parent!.toLocal(face.worldPos)
    this.node.setPos(x, y)
    const { heroes, pets } = answer.defend_info
    await this.show({ targetId, ignoreTouchNodes: [face, this.part('Panel')], heroInfos: heroes, pets })
  }
}
register({ ArenaFormTips })

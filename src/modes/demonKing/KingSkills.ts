import { Label, type Node, register, Sprite } from '#engine'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { UIBase } from '#framework/ui/UIBase'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import { onTap } from '#game/ui/onTap'

const OWN = 2 // skills that are shown
const IMMUNE = 'Textures/Home/Skill/YuanShu_skill'

/** What a demon king can do. A tap on a sign opens its words, and a touch anywhere else closes them. */
export class KingSkills extends UIBase {
  centersTips = false // in the middle of the row, else beside their sign
  private tipsShowing = -1

  override onEnable(): void {
    kv.event.on(EventId.ANY_TOUCH_START, ({ target }) => this.touched(target), this)
  }
  override onDisable(): void {
    kv.event.targetOff(this)
  }
  /** The tap itself comes later, and opens the words of another sign. */
  private touched(target: Node): void {
    const sign = this.signs.indexOf(target)
    if (sign < 0 || sign !== this.tipsShowing) this.hideTips()
  }

  private get signs(): Node[] {
    return this.node.get(Layouter)!.getAllItemNodes()
  }
  private hideTips(): void {
    for (const sign of this.signs) sign.find('Tip')!.active = false
  }

  override async show(king: string): Promise<void> {
    const { mowang, monster, model } = gb.Database
    const skills = model.getSkills(mowang.getModel(king))!.slice(0, OWN)
    const isImmune = monster.isMowangImmune(mowang.getMonsterId(king)!)
    const list = this.node.get(Layouter)!
    list.init({ onRender: (sign, i) => this.drawSign(sign, i, skills[i]) })
    list.refresh(OWN + (isImmune ? 1 : 0))
  }
  /** Without a skill it says that the king shakes things off. */
  private drawSign(sign: Node, index: number, skill?: string): void {
    const { entity_skill } = gb.Database
    const picture = skill ? `Textures/Home/Skill/${entity_skill.getIcon(skill)}` : IMMUNE
    void gb.UIHelper.setSpriteFrame(sign.find('Icon')!.get(Sprite), picture)
    const tip = sign.find('Tip')!
    tip.active = false
    onTap(sign, () => {
      tip.find('Label')!.get(Label)!.text = skill
        ? entity_skill.getDesc(skill)
        : kv.localization.getText('mowang_immune')
      if (this.centersTips) tip.x = -sign.x
      tip.active = true
      this.tipsShowing = index
    })
  }
}
register({ KingSkills })

import { Label, type Node, RichText, register, Sprite } from '#engine'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'
import { RedPoint } from '#game/parts/RedPoint'
import { onTap } from '#game/ui/onTap'
import { drawStock } from './drawStock'
import { pulse, sparkle } from './pulse'
import { redraw } from './redraw'

const attributes = ['life', 'attack', 'defense', 'crit'] as const
const BUBBLE = 112 // units from the touched skill to the middle of what is told about it

const text = (id: string, ...values: unknown[]) => kv.localization.getText(id, null, ...values)
const percent = (share: number) => `${gb.MiscHelper.formatFloat(100 * share)}%`

/** Four souls. Each makes the heroes that have it stronger, and teaches them skills. */
export class SoulTab extends UIBase {
  curSoul = -1
  private tipsOf = '' // the skill that the bubble tells about
  private tipsAt = 0 // the soul's level for which it does
  private lists: { souls: Layouter; skills: Layouter } | null = null

  private get soul() {
    return gb.memory.getJunshiSouls()[this.curSoul]!
  }
  private get soulSkills(): string[] {
    return gb.Database.soul.getSkills(this.soul.id)
  }

  draw(): void {
    this.lists ??= this.fill()
    this.curSoul = Math.max(0, this.curSoul)
    redraw(this.lists.souls, gb.memory.getJunshiSouls().length)
    redraw(this.lists.skills, this.soulSkills.length)
    this.part('Attrs').children.forEach((row, i) => this.drawAttr(row, attributes[i]!))
    this.drawSoulButton()
    if (this.tipsAt !== this.soul.level) this.hideTips()
  }

  private fill() {
    const souls = this.getChildComponent('List', Layouter)
    const skills = this.getChildComponent('Skills', Layouter)
    souls.init({ onRender: (cell, i) => this.drawSoul(cell, i) })
    skills.init({ onRender: (cell, i) => this.drawSkill(cell, this.soulSkills[i]!) })
    onTap(this.part('Buttons/Upgrade'), () => this.upgrade(), { silent: true })
    return { souls, skills }
  }

  private drawSoul(cell: Node, index: number): void {
    const { id, level, red } = gb.memory.getJunshiSouls()[index]!
    cell.find('Icon')!.get(Sprite)!.frame = `Textures/Home/Soul/${gb.Database.soul.getIcon(id)}`
    cell.find('Level/Value')!.get(Label)!.text = `Lv.${level}`
    cell.find('Selected')!.active = index === this.curSoul
    cell.find('RedPoint')!.get(RedPoint)!.setNumber(red)
    onTap(cell, () => {
      this.curSoul = index
      this.hideTips()
      this.draw()
    })
  }

  private drawAttr(row: Node, attribute: (typeof attributes)[number]): void {
    const { soul } = gb.Database
    const { level } = this.soul
    const now = soul.getRow(level)![attribute]
    const next = soul.getRow(level + 1)?.[attribute] ?? now
    const value = row.find('Value')!.get(LocalizeRichText)!
    if (next > now) value.setFormatString(percent(now), `+${percent(next - now)}`)
    else value.setString(percent(now))
  }

  private drawSkill(cell: Node, id: string): void {
    const { soulSkill } = gb.Database
    const level = soulSkill.getLevel(id, this.soul.level)
    const icon = cell.find('Icon')!.get(Sprite)!
    icon.frame = `Textures/Home/Soul/${soulSkill.getIcon(id)}`
    icon.grey = !level
    cell.find('Level')!.active = level > 0
    cell.find('Lock')!.active = !level
    cell.find('Level/Value')!.get(Label)!.text = text('junshi_soul_skill_level', level)
    cell.find('Lock/Value')!.get(Label)!.text = `Lv.${soulSkill.getNextLevelRequirement(id, 1)}`
    onTap(cell, () => this.onClickSoulSkill(cell, id))
  }

  /** At the top there is nothing to pay for any more. */
  private drawSoulButton(): void {
    const { soul } = gb.Database
    const { mowangBlood } = gb.memory
    const { level, red } = this.soul
    const canRise = level < soul.getMaxLevel()
    this.part('Buttons/Upgrade').active = canRise
    this.part('Buttons/Owned').active = !canRise
    this.getChildComponent('Buttons/Upgrade/Red', RedPoint).setNumber(red)
    drawStock(this.part('Buttons/Upgrade/Layout'), mowangBlood, soul.getRow(level)!.exp)
    this.write('Buttons/Owned/Label', gb.MiscHelper.formatNumberSize(mowangBlood))
  }

  private async upgrade(): Promise<void> {
    const { id } = this.soul
    const answer = await gb.Protocol.upgradeSoul(id)
    if (!answer) return
    gb.memory.refresh(answer.info)
    if (this.isValid && this.node.activeInTree && this.soul.id === id) this.showUpgradeSoulEffect()
  }
  /** The soul's level jumps, and that of each skill that has grown with it. */
  private showUpgradeSoulEffect(): void {
    const { souls, skills } = this.lists!
    const jump = (cell: Node, size: number) => {
      sparkle(cell.find('Effect')!)
      pulse(cell.find('Level/Value')!, size)
    }
    jump(souls.getItemNode(this.curSoul)!, 1.5)
    this.soulSkills.forEach((skill, i) => {
      if (gb.Database.soulSkill.getRow(skill, this.soul.level)) jump(skills.getItemNode(i)!, 2)
    })
  }

  // ── what a skill does ──

  private onClickSoulSkill(cell: Node, id: string): void {
    if (this.tipsOf === id) {
      this.hideTips()
      return
    }
    const { soulSkill } = gb.Database
    const level = soulSkill.getLevel(id, this.soul.level)
    const isTop = level >= soulSkill.getMaxLevel(id)
    const tips = this.part('SoulTips')
    const show = (name: string, on: boolean, write: () => string) => {
      const label = tips.find(`Box/${name}`)!
      label.active = on
      if (on) label.get(RichText)!.text = write()
    }
    show('Label', level > 0, () => soulSkill.getDesc(id, level))
    show('NextLabel', !isTop, () => {
      const needed = soulSkill.getNextLevelRequirement(id, level + 1)
      const next = soulSkill.getDesc(id, level + 1) + text('junshi_tab_soul_unlock_level', needed)
      return level > 0 ? text('junshi_soul_next', next) : next
    })
    tips.find('Box/Space')!.active = level > 0 && !isTop
    this.tipsOf = id
    this.tipsAt = this.soul.level
    tips.active = true
    const { x, y } = tips.parent!.toLocal(cell.worldPos)
    tips.setPos(x, y)
    tips.find('Box')!.x = x > 0 ? -BUBBLE : BUBBLE
  }

  hideTips(): void {
    this.tipsOf = ''
    this.part('SoulTips').active = false
  }
}
register({ SoulTab })

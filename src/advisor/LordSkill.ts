import { Label, register, Sprite } from '#engine'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'
import { RedPoint } from '#game/parts/RedPoint'
import { onTap } from '#game/ui/onTap'
import type { AdvisorState } from '#shared/player'

type Skill = AdvisorState['skills'][number]

/** A skill never outgrows the lord. */
export function canUpgradeSkill({ id, level, cnt }: Skill): boolean {
  const need = gb.Database.junshi_skill.getUpgradeNeed(id, level)
  if (!need || level <= 0 || level >= gb.memory.level) return false
  return cnt >= need.upgrade_piece && gb.memory.gold >= need.upgrade_gold
}

/** One of the lord's skills on his page. */
export class LordSkill extends UIBase {
  draw(skill: Skill, onClick: (id: string) => unknown): void {
    const { id, level } = skill
    const { junshi_skill, common } = gb.Database
    const { cur_skill, jnhd } = gb.memory.junshiData
    const isOpen = level > 0
    const isChosen = isOpen && id === cur_skill
    const parts = {
      Chosen: isChosen,
      Check: isChosen,
      Arrow: canUpgradeSkill(skill),
      Cost: isOpen,
      Lock: !isOpen,
      'Content/Level': isOpen,
      'Content/Unlock': !isOpen,
    }
    for (const [path, on] of Object.entries(parts)) this.part(path).active = on
    this.getChildComponent('Content', Sprite).grey = !isOpen
    const icon = this.getChildComponent('Content/Icon', Sprite)
    icon.frame = `Textures/Fight/UI/Skill/${junshi_skill.getIcon(id)}`
    icon.grey = !isOpen
    this.getChildComponent('Red', RedPoint).setNumber(isOpen && jnhd.includes(id) ? 1 : 0)
    if (isOpen) {
      this.write('Content/Level', level)
      this.getChildComponent('Cost/Label', Label).text = `${junshi_skill.getCost(id)}`
      onTap(this.node, () => onClick(id))
    } else {
      this.write('Content/Unlock', ...common.getValue(`unlock_jsjn_${id}`))
      kv.ui.removeButtonHandlerByNode(this.node)
    }
  }
}
register({ LordSkill })

// What a hero's detail tells of him beside his level.
import { type Label, type Node, Sprite } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { kv } from '#framework/kv'
import { Attribute, HERO_GRADE_COLORS } from '#game/constants'
import { gb } from '#game/gb'
import { drawAttrRow } from '#game/parts/attrRow'
import type { HeroEntry } from '#shared/player'

const text = (id: string) => kv.localization.getText(id)

export function drawSoul(content: Node, id: string): void {
  const soul = gb.Database.hero.getSoul(id)
  const icon = content.find('Soul/Icon')!.get(Sprite)
  void gb.UIHelper.setSpriteFrame(icon, `Textures/Home/Soul/${gb.Database.soul.getIcon(soul)}`)
  content.find('SoulTips/Label')!.get<Label>('RichText')!.text = text(`soul_desc_${soul}`)
}

/** The ultimate stands first; models have it second. */
export function drawSkills(rows: Node, id: string): void {
  const { hero, model, entity_skill } = gb.Database
  const skills = model.getSkills(hero.getModel(id))
  rows.children.forEach((row, i) => {
    const skill = skills[1 - i]
    if (!skill) {
      kv.error('no skill of hero:', id, ';index:', i)
      return
    }
    row.find('Bg')!.get(MultiStateNode)!.setState(hero.getGrade(id))
    void gb.UIHelper.setSpriteFrame(row.find('Icon')!.get(Sprite), `Textures/Home/Skill/${entity_skill.getIcon(skill)}`)
    row.find('ScrollView/view/Desc')!.get<Label>('Label')!.text = entity_skill.getDesc(skill)
  })
}

const grown = [Attribute.LIFE, Attribute.ATTACK, Attribute.DEFENSE, Attribute.CRIT, Attribute.ATTACK_SPEED] as const
const targets: Record<number, string> = { 1: 'card_detail_atk_ground', 2: 'card_detail_atk_air' }

/** His values, what the next level adds, and whom he can hit. */
export function drawAttrs(rows: Node, { id, level }: HeroEntry, skin: number): void {
  const { hero, hero_level, model } = gb.Database
  const grade = hero.getGrade(id)
  const now = gb.DBHelper.getHeroAttrs(id, Math.max(1, level))
  const canRise = level > 0 && level < hero_level.getMaxLevel()
  const next = canRise ? gb.DBHelper.getHeroAttrs(id, level + 1) : now
  rows.children.forEach((row, i) => {
    const draw = (value: string, gain?: string) => drawAttrRow(row, grade, HERO_GRADE_COLORS[grade], value, gain)
    const key = grown[i]
    if (!key) {
      const kinds = model.getAttackType(hero.getModel(id, skin)).flatMap(type => targets[type] ?? [])
      draw(kinds.map(text).join('/'))
    } else draw(write(key, now[key]), next[key] > now[key] ? write(key, next[key] - now[key]) : '')
  })
}

function write(key: (typeof grown)[number], value: number): string {
  const { formatFloat, formatNumberSize } = gb.MiscHelper
  if (key !== Attribute.ATTACK_SPEED) return formatNumberSize(Math.ceil(value))
  return formatFloat(value / 1000) + text('card_detail_attr_second')
}

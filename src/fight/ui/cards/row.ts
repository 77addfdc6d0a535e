import type { Vec3 } from '#engine'
import { fight } from '#fight/runtime/current'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { FightViewBase } from '../view/FightViewBase'
import { type CardRecord, FightActionGrid } from './FightActionGrid'

/** Those who fight, in that order. */
export function cardsOf(heroes: readonly { id: string }[]): CardRecord[] {
  const { front, back } = fight.config.heroes
  const cards: CardRecord[] = []
  for (const { id } of heroes) {
    const hero = front.find(h => h.id === id) ?? back.find(h => h.id === id)
    if (hero) cards.push(Object.assign(hero, { gridType: 'hero' as const }))
  }
  return cards
}

/**
 * In the order of the formation, last the lord's skill if he has one. A fight that goes on may have heroes who are no
 * longer in the formation.
 */
export function heroCards(): CardRecord[] {
  const { front, back } = fight.config.heroes
  const formed = gb.memory.getFightHeroes()
  const others = [...front, ...back].filter(hero => !formed.some(({ id }) => id === hero.id))
  const cards = cardsOf([...formed, ...others])
  const skill = gb.memory.getCurJunshiSkill()
  if (skill && skill.level > 0) cards.push({ gridType: 'skill', ...skill })
  return cards
}

/** Cards are made once and used again; the row never gets shorter, those that are too many hide. */
export function deal(view: FightViewBase, records: readonly CardRecord[]): void {
  const { grids, gridTemplate } = view
  for (let i = grids.length; i < records.length; i++) {
    const node = gridTemplate!.clone()
    node.parent = gridTemplate!.parent
    grids.push(node.need(FightActionGrid))
  }
  grids.forEach((grid, i) => {
    const record = records[i]
    grid.inRow = !!record
    if (record) grid.apply(record, view)
    else grid.node.active = false
  })
}

/** From a place on the field into the row, where the others make room. */
export async function flySkillToPos({ grids, gridContainer: layout }: FightViewBase, pos: Vec3): Promise<void> {
  if (!layout) return
  const from = kv.util.pos3DTo2D(pos, fight.camera.camera, layout.node)
  layout.enabled = false
  for (const grid of grids) grid.refreshActive()
  const shown = grids.filter(({ node }) => node.active)
  for (const { node, data } of shown) {
    if (data.gridType === 'hero') continue
    node.setPos(from.x, from.y)
    node.scale = 0.5
  }
  await Promise.all(shown.map((grid, i) => grid.tweenPosition(i, shown.length, layout.gapX)))
  layout.enabled = true
}

import { FunnelStep, statFunnel } from '#app/telemetry/Stat'
import { fight } from '#fight/runtime/current'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { CompareType, EntityType, PosType } from '#fight/runtime/enums'
import { kv } from '#framework/kv'
import { NewbieFightFlag } from '#game/constants'
import { gb } from '#game/gb'
import type { CardKind } from '../cards/FightActionGrid'
import { drawElement } from '../elements'
import { hideGuide } from '../guide'
import type { FightViewBase } from './FightViewBase'

// A card on its way from the row to the field: one at a time, however many fingers there are.

const NEAR = 60 // units: so far from where it was taken a card is not on its way yet

const { FIRST_HERO, SECOND_HERO, UPGRADE_HERO } = NewbieFightFlag

export function isDragging({ draggingHero, draggingSkill }: FightViewBase, kind?: CardKind, id = ''): boolean {
  if (!kind) return !!(draggingHero || draggingSkill)
  return id === (kind === 'hero' ? draggingHero : draggingSkill)
}

/** Only a guide lets a card be taken while all stand still: below a popup that still loads, its drop would let them go on. */
export function begin(view: FightViewBase, kind: CardKind, id: string, skin: number, index: number): void {
  if (isDragging(view) || (fight.isStopped && !gb.memory.showingNewbieGuide)) return
  view.draggingIndex = index
  if (kind === 'hero') view.draggingHero = id
  else view.draggingSkill = id
  passGuide()
  if (kind === 'hero') {
    drawElement(view.draggingImage, `Fight/UI/Shadow/hero_shadow_${id}${skin === 1 ? '_red' : ''}`)
    calculateFollowTarget(view)
    return
  }
  fight.presentation.getSkillIndicator(circle => {
    circle.active = false
    if (view.draggingSkill === id && !view.skillIndicator) view.skillIndicator = circle
    else kv.pool.put(circle)
  }, id)
}

const learnt: Record<string, FunnelStep> = {
  newbie_hero2: FunnelStep.SECOND_HERO_DRAGGED,
  newbie_hero_upgrade: FunnelStep.LEVEL_UP_DRAGGED,
  newbie_use_skill: FunnelStep.SKILL_DRAGGED,
}
/** Whoever takes the card has understood. In the very first fight all stand still until he drops it. */
function passGuide(): void {
  const { showingNewbieGuide, showNewbieTag } = gb.memory
  if (showingNewbieGuide) {
    if (!gb.NewbieHelper.newbieFight()) fight.resume()
    const step = learnt[showNewbieTag]
    if (step) void statFunnel(step)
  }
  hideGuide()
}

export function move(view: FightViewBase, { x, y }: { x: number; y: number }, distance: number): void {
  if (!isDragging(view)) return
  view.dragginScreenCoor = { x, y, z: 0 }
  view.dragging = true
  view.draggingDistance = distance
}

/** Every frame: the field moves on below a finger that rests. */
export function update(view: FightViewBase): void {
  if (!view.dragging) return
  if (view.draggingHero) moveHero(view)
  else if (view.draggingSkill) moveSkill(view)
}

/** Within the lane, and not too far ahead of those who fight. */
function moveHero(view: FightViewBase): void {
  if (!view.dragFollowTarget) return
  if (!view.dragFollowTarget.isAlive()) calculateFollowTarget(view)
  const { draggingNode, draggingArea, fightBg, dragginScreenCoor, dragFollowTarget: target, dragFollowGap } = view
  if (!target || !draggingNode || !draggingArea || !fightBg) return
  const [left, right, bottom, top] = fightBg.showDraggbleArea(target.visual?.pos ?? target, dragFollowGap)
  const { x, y } = draggingArea.toLocal(dragginScreenCoor)
  draggingNode.active = view.draggingDistance >= NEAR
  draggingNode.setPos(kv.util.clampNumber(x, left, right), kv.util.clampNumber(y, bottom, top))
}

function moveSkill(view: FightViewBase): void {
  view.skillPos = kv.util.screenToWorld(view.dragginScreenCoor, fight.camera.camera)
  const { skillIndicator } = view
  if (!skillIndicator) return
  skillIndicator.active = view.draggingDistance >= NEAR
  skillIndicator.pos = view.skillPos
}

// ── the end ──

/** Where the shadow stands the hero will, also after a flick that no frame has seen. */
export function end(view: FightViewBase): void {
  update(view)
  hide(view)
  const { draggingHero, draggingSkill, draggingNode } = view
  view.draggingHero = view.draggingSkill = ''
  view.dragFollowTarget = null
  view.dragging = false
  if (draggingHero) {
    if (gb.NewbieHelper.newbieFight()) learn(draggingHero)
    const place = kv.util.screenToWorld(draggingNode!.worldPos, fight.camera.camera)
    fight.logic.createHeroPhantasm(draggingHero, place)
  } else if (draggingSkill) fight.logic.spawnLordSkill(draggingSkill, view.skillPos)
}

/** What the first fight has taught so far. */
function learn(heroId: string): void {
  const { withoutNewbieFightFlag: isDue, setNewbieFightFlag: set } = gb.NewbieHelper
  fight.resume()
  if (isDue(FIRST_HERO)) {
    set(FIRST_HERO)
    void statFunnel(FunnelStep.FIRST_HERO_IN)
    return
  }
  if (isDue(UPGRADE_HERO) && (heroId === '02' || (!isDue(SECOND_HERO) && heroId === '03'))) set(UPGRADE_HERO)
  if (isDue(SECOND_HERO) && heroId === '03') {
    set(SECOND_HERO)
    void statFunnel(FunnelStep.SECOND_HERO_IN)
  }
}

/** A beginner who lets go too early has meant it all the same. */
export function cancel(view: FightViewBase): void {
  if (gb.NewbieHelper.newbieFight()) end(view)
  else clear(view)
}

export function clear(view: FightViewBase): void {
  if (isDragging(view) && gb.NewbieHelper.newbieFight()) fight.resume() // it stood still for this card
  view.draggingHero = view.draggingSkill = ''
  view.dragFollowTarget = null
  view.dragging = false
  end(view)
}

export function hide(view: FightViewBase): void {
  view.fightBg?.hideDraggableArea()
  if (view.draggingNode) view.draggingNode.active = false
  kv.pool.put(view.skillIndicator)
  view.skillIndicator = null
}

// ── how far ahead a hero may be set down: so many rows before one who stands ──

export function calculateFollowTarget(view: FightViewBase): void {
  const id = view.draggingHero
  if (!id) return
  const isFront = gb.Database.hero.getPos(id) === PosType.Front
  if (fight.mode.dealt) {
    follow(view, fight.lord, isFront ? 16 : 8)
    return
  }
  const hero = fight.getPlayerByID(id)
  if (!hero) kv.error('no hero ? ', id)
  else if (hero.isAlive() || gb.NewbieHelper.withoutNewbieFightFlag(FIRST_HERO)) follow(view, hero, 4)
  else {
    const first = (row: PosType) => fight.getHeroByPosType(EntityType.Player, row, CompareType.Furthest)
    const front = first(PosType.Front)
    const back = first(PosType.Back)
    if (isFront) follow(view, front ?? back ?? fight.lord, front ? 4 : 9)
    else follow(view, back ?? front ?? fight.lord, back ? 4 : front ? -1 : 4)
  }
}

function follow(view: FightViewBase, target: NetSyncEntity | null, rows: number): void {
  view.dragFollowTarget = target
  view.dragFollowGap = rows
}

import { type Node, tween } from '#engine'
import type { EffectSettings } from '#fight/effects/_EffectParam'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { AttackType, CompareType, EntityType, PosType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import type { EntityArgs } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { _FighterBase } from '../_FighterBase'
import { showAround } from '../base/around'
import { converse, type Line } from '../base/talk'
import { Channel } from '../shared/Channel'
import { cast } from '../shared/shots'
import { strike } from '../shared/strike'

const EFFECTS = 'Fight/Effects/Monster/LongWang/LongWang'
const OMEN = 'Fight/Effects/Common/BossOmen'

/** How near a row may come before he wakes, in metres. */
const rows: [row: PosType, near: number][] = [
  [PosType.Front, 5],
  [PosType.Back, 10],
  [PosType.Lord, 12],
]

const says = (number: number, model: string, side: 0 | 1 = 0): Line => ({
  text: `longwang_text_0${number}`,
  model,
  side,
})
const dragon = 'monster_38'
const REST = 2 // s after the last waterspout
const HEIGHT = 160 // of the speech boxes, above and below the middle of the screen

/**
 * The dragon who ends a newcomer's first chapter. Nobody can beat him. He waits until the heroes are near, roars, talks,
 * strikes with one skill after the other until the lord has fallen, and leaves. He goes by seconds of the screen: neither
 * the speed nor a pause of the fight changes them.
 */
export class LongWang extends _FighterBase {
  roared = false
  finished = false // his last words have begun
  private raorAnchor: Node | null = null // spelt so in the figure
  private readonly omen = new Channel(this)

  override onEntityCreate(args: EntityArgs): void {
    super.onEntityCreate(args)
    this.invincible = true
  }
  override onVisualCreated(): void {
    super.onVisualCreated()
    this.setUniform('tintColor', '#ffffff')
    this.raorAnchor = kv.util.getChildByName(this.visual!, 'RaorAnchor')
    this.visual!.opacity = 255
  }
  override shouldShowDamage(): boolean {
    return false
  }

  /** Not after the fight, nor when he was taken off the field. */
  private later(seconds: number, step: () => void): void {
    fight.scope.after(seconds, () => this.isAlive() && step())
  }
  /** Answers how long the clip takes. */
  private play(clip: string): number {
    this.switchAnim(clip)
    return this.animation?.state(clip)?.length ?? 0
  }
  private say(lines: Line[], height: number, end: () => void): void {
    const { model, side } = lines[0]!
    const open = (text: string, next: () => void) =>
      gb.NewbieHelper.showNewbieText(text, next, model, side, false, height)
    void converse(lines, open, end)
  }

  // ── he wakes ──

  override onTurnFrame(): void {
    if (this.roared || fight.logic.isLogicPause(true, this) || !this.isNear()) return
    this.roared = true
    fight.logic.meetDragon()
    this.later(0.1, () => this.doRoar())
  }
  private isNear(): boolean {
    for (const [row, near] of rows) {
      const hero = fight.getHeroByPosType(EntityType.Player, row, CompareType.Furthest)
      if (hero) return hero.z - this.z <= near
    }
    return true
  }

  doRoar(): void {
    const length = this.play('Attack')
    this.later(0.4 * length, () => this.roarBegin())
    this.later(0.75 * length, () => this.endRoarEffect())
    this.later(length, () => this.endRoar())
  }
  roarBegin(): void {
    fight.presentation.shakeCameraLong()
    this.omen.glow(`${EFFECTS}Roar`, { size: 1, target: this.raorAnchor }, 'raor')
    this.audioByKey('atk')
  }
  endRoarEffect(): void {
    this.omen.end()
  }
  /** Now he can be hit. */
  endRoar(): void {
    this.invincible = false
    this.idle()
    this.say([says(1, dragon)], HEIGHT, () =>
      this.say([says(2, 'hero_01'), says(3, 'hero_02', 1)], -HEIGHT, () => {
        fight.logic.meetDragonDone()
        this.startAction()
      }),
    )
  }

  // ── he strikes ──

  startAction(): void {
    const { fight_config } = gb.Database
    this.unlessOver(fight_config.getLongWangSkill1(), () => {
      const length = this.play('Skill01')
      this.warn(0.45 * length, this.tailPlace(), hGridToMeter(this.skillAttr(0)[0]!))
      this.unlessOver(0.45 * length, () => this.onSkill01())
      this.unlessOver(length, () => {
        this.idle()
        this.unlessOver(fight_config.getLongWangSkill2(), () => this.doSkill2())
      })
    })
  }
  /** His last words stop what he has not begun yet. */
  private unlessOver(seconds: number, step: () => void): void {
    this.later(seconds, () => !this.finished && step())
  }
  private warn(seconds: number, pos: EffectSettings['pos'], radius: number): void {
    this.omen.glow(OMEN, { pos, size: 2 * radius, follow: false, custom: { speedRatio: 1 / seconds } }, 'Omen')
  }
  private tailPlace() {
    const { x, z } = this.firePoint[0]?.worldPos ?? this
    return { x, y: 0, z }
  }

  onSkill01(): void {
    this.omen.end()
    const [grids, multiple] = this.skillAttr(0)
    const centre = this.tailPlace()
    const radius = hGridToMeter(grids!)
    strike(this, AttackType.Skill1, { centre, radius, param: { multiple } })
    const rot = { x: 0, y: this.angle, z: 0 }
    showAround(this, `${EFFECTS}Skill01`, { pos: centre, rot, size: 2 * radius, follow: false })
    this.audioByKey('atk1')
  }

  doSkill2(): void {
    const length = this.play('Skill02')
    this.unlessOver(0.435 * length, () => this.onSkill02())
    this.unlessOver(length, () => this.idle())
  }
  /** Three waterspouts gather before him. */
  onSkill02(): void {
    const [ring, orb, ahead, formDuration, stayDuration, , , duration] = this.skillAttr(1) as number[]
    const around = { centerX: this.x, centerZ: this.z + hGridToMeter(ahead!), endRadius: hGridToMeter(ring!) }
    for (let i = 0; i < 3; i++) {
      const { x, z } = this.getWorldFirePoint(i + 1)
      const orbit = { ...around, startAngle: 120 * i + 90, formDuration, stayDuration, duration }
      cast(this, 'longWangSkill02', 1, hGridToMeter(orb!), { prefab: `${EFFECTS}Skill02`, x, y: 0, z, ...orbit })
    }
    this.audioByKey('atk2')
    // whoever outlasts them all would fight for ever
    this.unlessOver(duration! / 1000 + REST, () => this.startAction())
  }

  // ── he leaves ──

  /** He hears twice of the lord's fall. */
  override onLevelFinished(): void {
    if (this.finished) return
    super.onLevelFinished()
    this.omen.end()
    this.finished = true
    this.later(0.75, () => this.say([says(4, dragon)], HEIGHT, () => this.longWangDisappear()))
  }
  longWangDisappear(): void {
    this.showVisual()
    if (this.shadow) this.shadow.active = false
    const look = { shown: 1 }
    tween(look)
      .to(1, { shown: 0 }, 'quadIn', () => this.longWangDisappearing(look.shown))
      .start()
    this.later(1, () => this.longWangDisappeared())
  }
  longWangDisappearing(shown: number): void {
    if (this.visual) this.visual.opacity = 255 * shown
  }
  longWangDisappeared(): void {
    this.later(0.75, () =>
      this.say([says(5, 'hero_02'), says(6, 'hero_01', 1)], -HEIGHT, () => fight.logic.onFail(true)),
    )
  }
  /** His figure goes to others, who want to see it. */
  override async visualCleanup(): Promise<void> {
    this.longWangDisappearing(1)
  }
}
entities({ longWang: LongWang })

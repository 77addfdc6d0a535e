import { Animation, type Node } from '#engine'
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { headingTo } from '#fight/runtime/angles'
import { showTime, turnMs } from '#fight/runtime/clocks'
import { CollisionHelper } from '#fight/runtime/combat/CollisionHelper'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { EntityType } from '#fight/runtime/enums'
import type { EntityArgs } from '#fight/runtime/types'
import type { StopWatch } from '#fight/ui/parts/StopWatch'
import { kv } from '#framework/kv'
import { NewbieFightFlag } from '#game/constants'
import { gb } from '#game/gb'

/** The hero's own record, and what his card adds. */
export interface PhantasmArgs extends EntityArgs {
  speedScale: number
  waitDuration: number // ms
}

const BELOW = 10 // units

/**
 * A card on the field. It shows the hero for a moment, then walks up to him and gives him its stars; a fallen one rises
 * where it stands. In the bounty there is nobody to walk to: it becomes a hero itself.
 */
export class Phantasm extends NetSyncEntity {
  declare arguments: PhantasmArgs
  declare target: _FighterBase | null
  private animation: Animation | null = null
  private elapse = 0 // ms of the fight
  private elapseInUpdate = 0 // s, for the stopwatch
  private canMove = false
  private stopWatch: Node | null = null

  override onEntityCreate(args: EntityArgs): void {
    super.onEntityCreate(args)
    this.createStopWatch()
    fight.addPhantasm(this)
  }
  override interpretArgs(): void {
    super.interpretArgs()
    const { target, speedScale } = this.arguments
    this.target = (target as _FighterBase) ?? null
    this.originSpeed *= speedScale
  }
  override onVisualCreated(): void {
    const visual = this.visual!
    gb.UIHelper.showPart(visual, 'Shadow', true) // hidden if a fallen hero had the figure last
    gb.UIHelper.showPart(visual, 'DeadShadow', false)
    visual.scale = 2 * (this.arguments.radius ?? 0.5)
    this.hpAnchor = visual.find('Hp')
    this.animation = visual.first(Animation)
    this.play(this.canMove ? 'Walk' : 'Idle')
    if (!fight.mode.dealt) this.showWater(`-${this.arguments.water}`)
  }
  override refreshMaterial(): void {
    this.normalMaterial()
  }

  private play(clip: string): void {
    this.animation?.play(clip)
    this.onSpeedChanged()
  }
  override onSpeedChanged(): void {
    const clip = this.animation?.state(this.animation.playing)
    if (clip) clip.speed = fight.speed * this.arguments.speedScale
  }

  // ── it waits ──

  private createStopWatch(): void {
    kv.pool.get('Fight/UI/Parts/StopWatch', node => {
      if (!node) return
      if (!this.isAlive() || this.canMove || !fight.view) {
        kv.pool.put(node)
        return
      }
      this.stopWatch = node
      fight.view.addHud(node)
      node.need<StopWatch>('StopWatch').show()
      this.updateStopWatch()
    })
  }
  private updateStopWatch(): void {
    const { stopWatch: node } = this
    if (!node) return
    const { x, y } = kv.util.pos3DTo2D(this.getCenter(), fight.camera.camera, fight.view!.hud)
    node.setPos(x, y - BELOW)
    node.get<StopWatch>('StopWatch')?.updateProgress((1000 * this.elapseInUpdate) / this.arguments.waitDuration)
  }
  private recycleStopWatch(): void {
    kv.pool.put(this.stopWatch)
    this.stopWatch = null
  }
  override onRenderFrame(dt: number): void {
    super.onRenderFrame(dt)
    if (this.canMove) return
    this.elapseInUpdate += showTime(dt)
    this.updateStopWatch()
  }

  /** Its time runs on while the rules hold the others. */
  override onTurnFrame(): void {
    if (!this.isAlive()) return
    const { dealt } = fight.mode
    if (!this.target && !dealt) {
      void this.kill()
      return
    }
    this.elapse += turnMs()
    // what was paid for has to be there when the level is saved
    if (!this.canMove && (this.elapse > this.arguments.waitDuration || fight.logic.levelFinishing)) {
      this.teach()
      if (dealt) {
        this.becomeHero()
        return
      }
      this.canMove = true
      this.recycleStopWatch()
      this.play('Walk')
    }
    if (this.canMove) this.approach(this.target!)
  }

  /** In the tutorial, the next card is pointed out some time after this one. */
  private teach(): void {
    const { id } = this.arguments
    const isDue = gb.NewbieHelper.withoutNewbieFightFlag
    if (id === '02' && isDue(NewbieFightFlag.SECOND_HERO)) fight.startSecondHeroCounter()
    if (id === '03' && isDue(NewbieFightFlag.UPGRADE_HERO)) fight.startUpgradeHeroCounter()
  }
  private becomeHero(): void {
    const { entity, ...args } = this.arguments
    fight.spawnEntity(entity!, { ...args, entity, type: EntityType.Player, notIntro: true })
    void this.kill()
  }

  // ── it goes to its hero ──

  private approach(hero: _FighterBase): void {
    const { levelStarted, levelFinished, levelFinishing } = fight.logic
    if (!hero.isAlive() && !hero.isWaitingAutoRevive()) {
      void this.kill()
      hero.doRevive({ x: this.x, y: this.y, z: this.z })
    } else if (!levelStarted || levelFinished || levelFinishing) this.doLevelUp()
    else {
      this.angle = headingTo(this, hero)
      this.speed = this.originSpeed
      super.onTurnFrame()
    }
  }
  override onLateTurnFrame(): void {
    const { target, collider } = this
    if (!this.isAlive() || !this.canMove || !target?.collider || !collider) return
    if (CollisionHelper.isColliderCollider(collider, target.collider)) this.doLevelUp()
  }
  private doLevelUp(): void {
    const { x, y, z } = this.target!
    void this.kill()
    this.target!.doLevelUp({ x, y, z }, this.arguments.levelDelta ?? 1)
  }

  override kill(force = false): Promise<void> {
    fight.removePhantasm(this)
    this.recycleStopWatch()
    return super.kill(force)
  }
}
entities({ phantasm: Phantasm })

/*
 * Gives the fight one object to ask for positions, passing effects, coins, camera shakes and debug
 * outlines. Much of the work is done by plain functions in the neighbouring modules, which take
 * this object as an argument when they need its nodes, gaps or coin lists. init() has to run
 * first, because it finds the nodes that other methods use as parents. The methods read the
 * current fight, its view and its scope at the time of the call and keep none of them.
 */
import { Mesh, type Node, scene, tween, type Vec3 } from '#engine'
import type { _EffectParam } from '#fight/effects/_EffectParam'
import type { FightBg } from '#fight/effects/FightBg'
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { Performance } from '#framework/config/Types'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { fight } from '../current'
import type { EntityType, PosType } from '../enums'
import type { Area, AreaOptions } from './Area'
import type { Coin, CoinOptions } from './Coin'
import * as coins from './coins'
import * as debugShapes from './debugShapes'
import * as effects from './effects'
import * as grid from './grid'
import * as places from './places'
import type { SixEar } from './SixEar'

/**
 * The battlefield as the player sees it: where everybody stands, what shows for a moment, what lies on the ground.
 * There is one for all fights.
 */
export class FightPresent {
  /**
   * Unset until init(), although the type doesn't say so; the same holds for uiEffect.
   */
  fightArea!: Node // visuals and effects of the fight
  uiEffect!: Node // effects on the interface

  readonly gridX = grid.gridX
  readonly gridZ = grid.gridZ
  readonly gridUI = grid.gridUI
  readonly hGridToMeter = grid.hGridToMeter
  readonly vGridToMeter = grid.vGridToMeter
  readonly hGridToSpeed = grid.hGridToSpeed

  // grid rows between the lower edge, the lord and the rows of heroes
  readonly lordAnchorGap = 4
  readonly frontBackGap = 5
  /**
   * Equal to frontBackGap plus backLordGap, 5 + 5, so a change to one of the three has to keep the
   * sum.
   */
  readonly frontLordGap = 10
  readonly backLordGap = 5
  readonly singleLordGap = 7

  // metres; `introZ` only ever grows
  introZ = 0 // behind their places the heroes walk in
  outroZ = 0
  outroDistance = 0
  eventZ = 0
  eventDistance = 0
  homeHeroAnchors: Vec3[] = []
  homeMonsterAnchors: Vec3[] = []

  maxCoin = 8 // that lie at the same time
  /**
   * Coins report here through markCoinForRecycle() when they stop bouncing; the functions in the
   * coins module get this object and with it both lists.
   */
  movingCoins: Coin[] = []
  staticCoins: Coin[] = []

  init(): void {
    this.fightArea = scene.find('FightArea')!
    this.uiEffect = scene.find('Canvas/Effect')!
    this.getReady()
    this.onPerformanceChanged()
  }
  getReady(): void {
    this.fightArea.active = true
  }
  /** Once a turn. */
  update(): void {
    coins.checkCoinBehindLord(this)
  }
  onLevelFinished(): void {
    this.collectAllCoins()
  }
  onPerformanceChanged(): void {
    const isLow = kv.config.performance === Performance.Low
    // init() comes through here too, so the value at the field's declaration holds just until
    // then.
    this.maxCoin = isLow ? 5 : 8
    // A static switch on Mesh, so it concerns meshes in general and not those of this field alone.
    Mesh.inked = !isLow
  }
  cameraMove(): void {}

  // ── points of the screen, on the ground ──

  getAnchorPos(): number {
    // A point of the interface is projected onto the ground and its z is taken. The view must
    // exist, as in all the anchor getters here; the left and right ones take x instead.
    return places.onGround(fight.view!.getBottomAnchorPos()).z
  }
  getAnchorPosTop(): number {
    return places.onGround(fight.view!.getTopAnchorPos()).z
  }
  getAnchorPosTopRevert(): number {
    return places.onGround(fight.view!.getTopAnchorPosRevert()).z
  }
  getAnchorPosEvent(): number {
    return places.onGround(fight.view!.getEventAnchorPos()).z
  }
  getLeftAnchorPos(): number {
    return places.onGround(fight.view!.getLeftAnchorPos()).x
  }
  getRightAnchorPos(): number {
    return places.onGround(fight.view!.getRightAnchorPos()).x
  }
  getPetAnchorPos(uid: string, side: EntityType): Vec3 {
    return places.onGround(fight.view!.getPetAnchorPos(uid, side))
  }

  // ── places ──

  getEnterPos(row: PosType, index: number, size: number, oneLine = false): Vec3 {
    return places.getEnterPos(this, row, index, size, oneLine)
  }
  getEnterPosForArena(row: PosType, index: number, size: number, oneLine = false, opponent = false): Vec3 {
    return places.getEnterPosForArena(this, row, index, size, oneLine, opponent)
  }
  getZGapToLord(row: PosType, oneLine = false): number {
    return places.getZGapToLord(this, row, oneLine)
  }
  getOutroZ(): void {
    places.getOutroZ(this)
  }
  getEventZ(): number {
    return places.getEventZ(this)
  }
  getSixEarZ(): number {
    // Five grid rows, turned into metres, towards smaller z from the event anchor.
    return this.getAnchorPosEvent() - this.hGridToMeter(5)
  }
  getLongWangZ(): number {
    return this.getAnchorPosTop() - this.hGridToMeter(5)
  }
  setHomeFightAnchors(): void {
    places.setHomeFightAnchors(this)
  }
  getBulletDir(heading: number, distance: number, origin: Vec3): Vec3 {
    return places.getBulletDir(heading, distance, origin)
  }

  // ── what shows for a moment ──

  showCommonEffect(
    prefab: string,
    component: string,
    options: effects.EffectOptions = {},
    callback?: effects.Shown | null,
  ): void {
    effects.showCommonEffect(this, prefab, component, options, callback)
  }
  showCommonEffectV2(param: _EffectParam): void {
    effects.showCommonEffectV2(this, param)
  }
  showCommonUIEffect(
    prefab: string,
    component: string,
    options: effects.EffectOptions = {},
    callback?: effects.Shown | null,
  ): void {
    effects.showCommonUIEffect(this, prefab, component, options, callback)
  }
  /** Mode 0: it arrives, 1: it flees. When it can't be shown, the fighter must not wait for it. */
  showSixEar(fighter: _FighterBase, mode: 0 | 1 = 0): void {
    const { scope } = fight
    gb.MiscHelper.get('Fight/Entity/LiuEr', (node: Node | null) => {
      // Either there is no figure to show or the fight ended while it was on its way.
      if (!node || scope.over) {
        kv.pool.put(node)
        // An arriving fighter waits for this call to take its place, so a missing figure must
        // still trigger it. A fleeing one (mode 1) has nobody waiting, and after the end of the
        // fight nothing should go on.
        if (!scope.over && mode === 0) fighter.onSixEarEnd()
        return
      }
      node.parent = this.fightArea
      // Placed before show(), which reads x and z from the node for the smoke and the run when the
      // figure flees.
      node.setPos(fighter.x, 0, fighter.z)
      node.need<SixEar>('SixEar').show(fighter, mode)
    })
  }
  /** The range of the lord's skill, for the finger that drags its card. */
  getSkillIndicator(callback: (node: Node) => void, skillId = ''): void {
    // In a dealt fight the skill is looked up by the id of the card; otherwise the current one is
    // taken and skillId has no effect. When no skill is found the callback is never called.
    const skill = fight.mode.dealt ? gb.memory.findSjslJunshiSkillInfo(skillId) : gb.memory.getCurJunshiSkill()
    if (!skill) return
    // The table holds grid units; a skill without a radius gives a circle of size 0.
    const radius = this.hGridToMeter(gb.Database.junshi_skill.getRaidus(skill.id, skill.level) ?? 0)
    kv.pool.get('Fight/Indicator/Circle', node => {
      if (!node) return
      node.parent = this.fightArea
      // The scale is a diameter: a radius of 3 m gives 6.
      node.scale = 2 * radius
      callback(node)
    })
  }
  /** How results and rewards pop up. */
  commonShow(node: Node, delay = 0): void {
    const show = () => {
      node.active = true
      // Starts 10 units low and almost invisible, as opacity runs up to 255, and rises into place
      // in 0.3 s.
      node.setPos(0, -10, 0)
      node.opacity = 1
      tween(node).to(0.3, { x: 0, y: 0, z: 0, opacity: 255 }).start()
    }
    // Timed by kv.main and not by the fight's scope. Without a delay the node is active before
    // commonShow() returns, which callers may build on.
    if (delay) kv.main.scheduleOnce(show, delay)
    else show()
  }

  // ── coins ──

  showCoin(
    options: CoinOptions,
    prefab = 'Fight/Props/Coin',
    component = 'Coin',
    callback?: ((coin: Coin) => void) | null,
  ): void {
    coins.showCoin(this, options, prefab, component, callback)
  }
  markCoinForRecycle(coin: Coin): void {
    coins.markCoinForRecycle(this, coin)
  }
  collectAllCoins(): void {
    coins.collectAllCoins(this)
  }
  meetLord(): void {
    // Coins that land within this half second are collected too, because the lists are read when
    // the time is up.
    fight.scope.after(0.5, () => this.collectAllCoins())
  }

  // ── the earth shakes ──

  shakeCamera(seconds?: number): void {
    // The idle fight behind the home screen must not shake the picture.
    if (fight.mode.idle) return
    fight.camera.shake(seconds)
    // The background hangs on a canvas of its own and isn't moved by the fight's camera, so it is
    // shaken separately for the same time.
    scene.find('CanvasBg')?.get<FightBg>('FightBg')?.shake(seconds)
  }
  shakeCameraLong(): void {
    this.shakeCamera(2)
  }

  // ── outlines for debugging ──

  showSphere(centre: Vec3, radius: number, kind = 0, seconds = 1, callback?: ((node: Node) => void) | null): void {
    debugShapes.showSphere(this, centre, radius, kind, seconds, callback)
  }
  showSector(centre: Vec3, heading: number, radius: number, spread: number, seconds = 1): void {
    debugShapes.showSector(this, centre, heading, radius, spread, seconds)
  }
  showArea(options: AreaOptions, callback?: ((area: Area) => void) | null): void {
    debugShapes.showArea(this, options, callback)
  }
  showPolygon(callback: (polygon: any) => void): void {
    debugShapes.showPolygon(this, callback)
  }
}

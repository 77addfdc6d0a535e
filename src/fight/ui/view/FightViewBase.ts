import type { DebugArea } from '#debug/DebugArea'
import { type Animation, type Component, type Label, Layout, make, type Node, Sprite, scene, type Vec3 } from '#engine'
import type { FightBg } from '#fight/effects/FightBg'
import { fight } from '#fight/runtime/current'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { EntityType, FightType } from '#fight/runtime/enums'
import { gridUI, vGridToMeter } from '#fight/runtime/field/grid'
import type { FightSetup, FightView } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { UIBase } from '#framework/ui/UIBase'
import { NewbieFightFlag } from '#game/constants'
import { gb } from '#game/gb'
import { onTap } from '#game/ui/onTap'
import type { CardKind, FightActionGrid } from '../cards/FightActionGrid'
import * as row from '../cards/row'
import { openOver } from '../pause/openOver'
import type { FightPetIcon } from '../pets/FightPetIcon'
import * as counters from './counters'
import * as drag from './drag'
import { putAway, type SlidePanel, slideIn, slideOut } from './panels'

/** The keys and their chest. */
export interface BoxView extends Component {
  show(treasure: FightSetup['treasure']): void
  gotKey(pos: Vec3): void
}

/**
 * The screen over a fight: bars, cards, water, and the layer for all that hangs over fighters. Each kind of fight has
 * one, made once; whoever lacks an element leaves its field empty.
 */
export class FightViewBase extends UIBase implements FightView {
  fightBg: FightBg | null = null
  hud!: Node
  private numbers!: Node // they come and go all the time, and leave the bars alone

  // cards
  actionBg: Node | null = null
  actionContainer: Node | null = null
  gridContainer: Layout | null = null
  gridTemplate: Node | null = null
  grids: FightActionGrid[] = []

  // water
  water: Node | null = null
  bottle: Animation | null = null
  bottleWater: Sprite | null = null
  waterLabel: Label | null = null
  waterHint: Node | null = null

  playerPetContainer: Node | null = null
  playerPets: Layouter | null = null
  enemyPetContainer: Node | null = null
  enemyPets: Layouter | null = null

  // top bar, speed, keys
  topContainer: Node | null = null
  pauseBtn: Node | null = null
  coinLbl: Label | null = null
  progressNormalLbl: Label | null = null
  progressBoss: Node | null = null
  progressBossLbl: Label | null = null
  progreesSpr: Sprite | null = null // spelt so everywhere
  remain: Label | null = null
  rightButtons: Node | null = null
  speedUp: Node | null = null
  speedUped: Node | null = null
  boxView: BoxView | null = null
  boxBg: Node | null = null

  // points from which the field is measured
  anchor!: Node
  anchorTop!: Node
  anchorEvent!: Node
  anchorLeft!: Node
  private anchorY = 0 // when the heroes came in

  toProgress = 0
  coinValue = 0
  waterValue = 0
  coinSpeed = 50 // a second
  waterSpeed = 50
  coinAnimating = false
  waterAnimating = false
  lastSec = -1

  // the card that a finger holds
  draggingArea: Node | null = null
  draggingNode: Node | null = null
  draggingImage: Sprite | null = null
  draggingHero = ''
  draggingSkill = ''
  draggingIndex = 0
  dragging = false // it has been moved
  draggingDistance = 0
  dragginScreenCoor: Vec3 = { x: 0, y: 0, z: 0 } // spelt so everywhere
  dragFollowTarget: NetSyncEntity | null = null
  dragFollowGap = 0 // rows
  skillIndicator: Node | null = null
  skillPos: Vec3 = { x: 0, y: 0, z: 0 }

  protected panels: SlidePanel[] = []

  override async show(): Promise<this> {
    await this.checkInit()
    return this
  }
  override async hide(): Promise<void> {
    this.clearDrag()
    this.node.active = false
    this.fightBg?.hide()
    this.tellAfterHide()
  }

  // ── its elements, found once ──

  override async init(): Promise<void> {
    this.initContainer()
    this.initActionArea()
    this.initWater()
    this.initPlayerPets()
    this.initDraggingArea()
    this.initAnchors()
    this.initElements()
    this.initPanels()
    void this.initDebug()
  }
  protected initContainer(): void {
    this.fightBg = scene.find('CanvasBg')?.get<FightBg>('FightBg') ?? null
    this.hud = this.findChild('Hud')!
    this.numbers = this.findChild('Numbers')!
  }
  protected initActionArea(): void {
    this.actionBg = this.findChild('UI/Action/Bg/Container')
    this.actionContainer = this.findChild('UI/Action/Container')
    this.gridContainer = this.getChildComponent('UI/Action/Container/Container', Layout)
    this.gridTemplate = this.findChild('UI/Action/Container/Container/Grid')
    this.gridTemplate!.active = false
  }
  protected initPlayerPets(): void {
    this.playerPetContainer = this.findChild('UI/PlayerPets/Container')
    this.playerPets = this.getChildComponent('UI/PlayerPets/Container', Layouter)
    this.playerPets.init({ onRender: (node, i) => this.renderPet(node, EntityType.Player, i) })
  }
  protected renderPet(node: Node, side: EntityType, index: number): void {
    const pet = fight.logic.getPets(side)[index]
    node.get<FightPetIcon>('FightPetIcon')?.show({ ...kv.util.deepCopy(pet), type: side === EntityType.Player ? 0 : 1 })
  }
  protected initDraggingArea(): void {
    this.draggingArea = this.findChild('Drag')
    this.draggingNode = this.findChild('Drag/Dragging')
    this.draggingImage = this.getChildComponent('Drag/Dragging/Image', Sprite)
  }
  protected initAnchors(): void {
    this.anchor = this.findChild('Anchor')!
    this.anchorTop = this.findChild('AnchorTop')!
    this.anchorEvent = this.findChild('AnchorEvent')!
    this.anchorLeft = this.findChild('AnchorLeft')!
  }
  // what each kind of fight has of its own
  protected initWater(): void {}
  protected initElements(): void {}
  protected initSpeedup(): void {
    this.rightButtons = this.findChild('UI/WaterArea/Right/Buttons')
    this.speedUp = this.findChild('UI/WaterArea/Right/Buttons/SpeedUp')
    this.speedUped = this.findChild('UI/WaterArea/Right/Buttons/SpeedUped')
    onTap(this.speedUp, () => this.onSpeedUp())
    onTap(this.speedUped, () => this.onSpeedDown())
  }
  /** What slides in and out around a level. */
  protected initPanels(): void {
    const { actionContainer, actionBg, water, playerPetContainer, rightButtons, topContainer, boxBg } = this
    const safe = kv.util.getSafeBorder() // they hang as much farther in
    this.panels = [
      { node: topContainer, away: [0, 250 + safe.top] },
      { node: actionContainer, away: [0, -200 - safe.bottom] },
      { node: actionBg, away: [0, -200 - safe.bottom], in: [0.2, 'quadOut'], out: [0.2, 'quadOut'] },
      { node: water, away: [-200, 0] },
      { node: rightButtons, away: [200, 0] },
      { node: playerPetContainer, away: [-200, 0] },
      { node: boxBg, away: [-470, 480], rest: [-270, 480] },
    ]
  }

  // ── for testers: a button, and its panel of switches ──

  private async initDebug(): Promise<void> {
    if (import.meta.env.MODE === 'production' || kv.main.isProduction() || this.findChild('UI/Debug')) return
    const paths = ['Fight/UI/Parts/Debug', 'Fight/UI/Parts/DebugArea']
    const prefabs = await Promise.all(paths.map(path => kv.res.aLoad(path, 'prefab')))
    if (this.isValid && prefabs.every(prefab => prefab))
      for (const prefab of prefabs) make(prefab!).parent = this.part('UI')
  }
  private createDebug(): void {
    if (import.meta.env.MODE === 'production') return
    const refresh = () => this.findChild('UI/DebugArea')?.get<DebugArea>('DebugArea')?.refresh()
    this.scheduleOnce(refresh, fight.type === FightType.barrier ? 1 : 0)
  }

  // ── a fight and its levels ──

  getReady(slide = true): void {
    this.node.active = true
    if (this.pauseBtn) this.pauseBtn.active = true
    this.fightBg?.getReady(fight.loadedBg)
    this.showTitle()
    counters.resetCounters(this)
    if (this.gridContainer) this.gridContainer.enabled = true
    this.onSpeedChanged()
    this.clearDrag()
    this.boxView?.show(fight.config.treasure)
    this.playerPets?.refresh(fight.logic.getPets(EntityType.Player).length)
    if (slide) putAway(this.panels)
    this.lastSec = -1
    this.hidePause()
    this.createDebug()
  }
  private showTitle(): void {
    const { progressNormalLbl, progressBossLbl, progressBoss } = this
    const title = `关卡${fight.config.chapter.level + 1}`
    if (progressNormalLbl) {
      progressNormalLbl.text = title
      progressNormalLbl.node.active = !fight.isBoss
    }
    if (progressBossLbl) progressBossLbl.text = title
    if (progressBoss) progressBoss.active = fight.isBoss
  }
  /** Nobody leaves his first fights. */
  private hidePause(): void {
    const { memory, NewbieHelper } = gb
    const isFirst = memory.getChallengingCnt() === 1 && memory.dragon
    if (this.pauseBtn && (NewbieHelper.newbieFight() || isFirst)) this.pauseBtn.active = false
  }

  begin(withGrids = true): void {
    this.toggleHint(false)
    if (!withGrids) return
    this.anchorY = this.anchor.y
    for (const grid of this.grids) grid.begin()
  }
  end(): void {}

  intro(): void {
    slideIn(this.panels)
    this.scheduleOnce(() => this.teachWater(), 0.35)
  }
  private teachWater(): void {
    const { NewbieHelper } = gb
    if (fight.config.chapter.level !== 1 || !NewbieHelper.withoutNewbieFightFlag(NewbieFightFlag.SHOW_WATER)) return
    this.toggleHint(true)
    NewbieHelper.setNewbieFightFlag(NewbieFightFlag.SHOW_WATER)
  }
  outro(): void {
    this.toggleHint(false)
    slideOut(this.panels)
  }

  onLevelFinished(): void {
    this.clearDrag()
    this.toggleHint(false)
  }
  onLordDead(): void {
    this.clearDrag()
  }
  /** Each turn of the fight. */
  onUpdate(): void {}

  override update(dt: number): void {
    counters.runCounters(this, dt)
    this.keepPlaces()
    this.updateDrag()
  }
  /** In a window of another height the heroes still stand just above the cards. */
  private keepPlaces(): void {
    const { anchor, anchorY } = this
    if (anchor.y === anchorY || !fight.fighting) return
    this.anchorY = anchor.y
    fight.camera.moveStart(vGridToMeter((anchor.y - anchorY) / gridUI))
  }

  moveBg(): void {
    this.fightBg?.moveBg()
  }

  // ── what it counts ──

  setProgress(share: number): void {
    this.toProgress = Math.min(1, share)
  }
  onCoinChanged(): void {
    void counters.pulseCoin(this)
  }
  onWaterChanged(): void {
    void counters.pulseWater(this)
  }
  updateWaterInstantly(): void {
    counters.showWater(this, fight.config.water)
  }
  updateRemainTime(ms: number): void {
    counters.showRemain(this, ms)
  }
  onEnemyDamage(_amount: number): void {}

  toggleWaterHint(): void {
    this.toggleHint(!this.waterHint?.active)
  }
  toggleHint(visible: boolean): void {
    if (this.waterHint) this.waterHint.active = visible
  }

  // ── pause and speed ──

  onSpeedChanged(): void {
    const qualifies = gb.memory.getChallengingCnt() >= gb.Database.fight_config.getSpeedUpCondition()
    const isFast = fight.speed > 1
    if (this.speedUp) this.speedUp.active = qualifies && !isFast
    if (this.speedUped) this.speedUped.active = qualifies && isFast
  }
  /** Nothing opens over a popup that is on its way: the first to close would let the fight go on below the other. */
  protected isBusy(): boolean {
    return fight.isStopped || fight.logic.isLogicPause(true)
  }
  onPause(): unknown {
    if (this.isBusy()) return
    return openOver('PauseView', fight.config.relics)
  }
  onSpeedUp(): unknown {
    if (this.isBusy()) return
    const { fight_config, vip } = gb.Database
    const isFree = fight.config.speedUp.active || vip.isSpeedUpUnlocked(gb.memory.vipLevel)
    return isFree ? fight.changeSpeed(fight_config.getSpeedUp()) : openOver('SpeedUpView')
  }
  onSpeedDown(): void {
    if (!fight.logic.isLogicPause(true)) fight.changeSpeed(1)
  }

  // ── cards ──

  initActions(): void {
    row.deal(this, row.heroCards())
  }
  getActionGrid(index: number): Node | null {
    return this.grids[index]?.node ?? null
  }
  getSkillActionGrid(): Node | null {
    return this.grids.findLast(grid => grid.node.active)?.node ?? null
  }
  refreshAllGrids(): void {
    for (const grid of this.grids) grid.refreshActive()
  }
  /** The lord joins, and his card flies from him to the others. */
  flySkillToPos(pos: Vec3): Promise<void> {
    return row.flySkillToPos(this, pos)
  }

  isDragging(kind?: CardKind, id?: string): boolean {
    return drag.isDragging(this, kind, id)
  }
  onDragBegin(kind: CardKind, id: string, skin = 0, index = 0): void {
    drag.begin(this, kind, id, skin, index)
  }
  onDrag(place: { x: number; y: number }, distance: number): void {
    drag.move(this, place, distance)
  }
  updateDrag(): void {
    drag.update(this)
  }
  onDragEnd(): void {
    drag.end(this)
  }
  onDragCancel(): void {
    drag.cancel(this)
  }
  clearDrag(): void {
    drag.clear(this)
  }
  hideDragging(): void {
    drag.hide(this)
  }
  calculateDragFollowTarget(): void {
    drag.calculateFollowTarget(this)
  }

  // ── keys and relics ──

  onClickBoxEntry(): void {
    void gb.UIHelper.showToast(kv.localization.getText('click_box_tips'))
  }
  gotKey(pos: Vec3): void {
    this.boxView?.gotKey(pos)
  }
  showFlyingRelic(_relicId: string, _pos: Vec3): void {}

  // ── what hangs over fighters ──

  addHud(node: Node): void {
    node.parent = this.hud
  }
  addDamageText(node: Node, pos: Vec3): void {
    node.parent = this.numbers
    node.pos = pos
  }

  // ── points of the screen ──

  getBottomAnchorPos(): Vec3 {
    return this.anchor.worldPos
  }
  getBottomAnchorPosRevert(): Vec3 {
    return this.mirrored(this.anchor, 1, -1)
  }
  getTopAnchorPos(): Vec3 {
    return this.anchorTop.worldPos
  }
  getTopAnchorPosRevert(): Vec3 {
    return this.mirrored(this.anchorTop, 1, -1)
  }
  getEventAnchorLocalPos(): Vec3 {
    return this.anchorEvent.pos
  }
  getEventAnchorPos(): Vec3 {
    return this.anchorEvent.worldPos
  }
  getEventAnchorPosRevert(): Vec3 {
    return this.mirrored(this.anchorEvent, 1, -1)
  }
  getLeftAnchorPos(): Vec3 {
    return this.anchorLeft.worldPos
  }
  getRightAnchorPos(): Vec3 {
    return this.mirrored(this.anchorLeft, -1, 1)
  }
  private mirrored({ x, y, z }: Node, turnX: number, turnY: number): Vec3 {
    return this.node.toWorld({ x: x * turnX, y: y * turnY, z })
  }
  getPetAnchorPos(uid: string, type: EntityType): Vec3 {
    const icons = type === EntityType.PlayerPet ? this.playerPets : this.enemyPets
    const side = type === EntityType.PlayerPet ? EntityType.Player : EntityType.Enemy
    const icon = icons?.getItemNode(fight.logic.getPets(side).findIndex(pet => pet.uid === uid))
    return icon?.worldPos ?? { x: 0, y: 0, z: 0 }
  }
}

import { clock, type Node, register, stopTweens, tween, type Vec3 } from '#engine'
import type { FightLoadingView } from '#fight/ui/parts/FightLoadingView'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { EventId, NewbieFlag } from '#game/constants'
import { gb } from '#game/gb'
import { closeLate } from '#game/ui/closeLate'
import { gone } from '#game/ui/gone'
import { once } from '#game/ui/once'
import { onTap } from '#game/ui/onTap'
import { openPopup } from '#game/ui/openPopup'
import type { Answer } from '#shared/commands'
import type { MazeDetail } from '#shared/commands/maze'
import { MazeFloor } from './MazeFloor'
import { MazeStatus } from './MazeStatus'
import { MazeSteps } from './MazeSteps'

declare module '#framework/kv' {
  interface Custom {
    mazePanel?: MazePanel | null
  }
}

const AWAY = 200 // units by which the buttons make way for a fight
const BACK = 0.35 // s
const PATIENCE = 10 // s without a line

const popups = [
  'SetHeroForm',
  'MazeViewMonster',
  'MazeViewRelic',
  'MazeViewShop',
  'BuyConfirm', // of the shop
  'MazeViewSoul',
  'MazeViewSpring',
  'MazeKeyBox',
  'MazeAddJingli',
  'MazeRevive',
  'MazeSelectRelic',
  'MazeRelicBackpack',
  'MazeRelicInfo',
]

/** The maze: a floor to scroll over, with its fight below. Buttons and popups lead here. */
export class MazePanel extends UIBase {
  floor!: MazeFloor
  status!: MazeStatus
  readonly steps = new MazeSteps(this)
  mazeSeq: number | undefined // the period to which the floor belongs

  private readonly blocks = new Set<symbol>()
  private finish = once()
  private curtain: FightLoadingView | null = null
  private leaving: Promise<void> | null = null
  private isGuided = false
  private lastFree = clock.time // nothing waited for the line
  private fightEnds = once() // these two let the map take taps again
  private formCloses = once()

  override async init(): Promise<void> {
    kv.custom.mazePanel = this
    this.floor = this.getChildComponent('Middle/Map', MazeFloor)
    this.status = this.getChildComponent('Top', MazeStatus)
    this.floor.init(this)
    this.status.setUp(this)
    const { left, right } = this
    // nobody has to wait here for an answer: what he did counts all the same
    onTap(left.find('Back'), () => (this.isBlocked && !gb.StartGame.instance.isAwaited) || this.hide())
    onTap(left.find('Revive'), () => this.open('MazeRevive'))
    onTap(right.find('Backpack'), () => this.open('MazeRelicBackpack'))
    onTap(right.find('Hero'), () => this.onClickSelectHero())
  }
  private get left(): Node {
    return this.part('Bottom/Left/Container')
  }
  private get right(): Node {
    return this.part('Bottom/Right/Container')
  }

  override onEnable(): void {
    kv.event.on(EventId.MAZE_CLOSE_FORM, this.onCloseForm, this)
    kv.event.on(EventId.CLOSE_MAZE_REVIVE, this.drawButtons, this)
  }
  override onDisable(): void {
    kv.event.targetOff(this)
  }
  override onDestroy(): void {
    if (kv.custom.mazePanel === this) {
      kv.custom.mazePanel = null
      gb.mazeApi.forget() // the account may have been taken over in the middle of a fight
    }
    this.finish()
    if (!this.leaving) void this.curtain?.hide() // the player had to log in anew between two floors
  }

  // ── floors ──

  /** Home has a loading screen open: it shows the progress, and `finish` closes it, however this ends. */
  override async show(progress: (share: number) => void, finish: () => void): Promise<this> {
    this.finish = once(finish)
    gb.memory.isMazeNextLevel = false
    progress(0)
    await this.checkInit()
    const detail = await gb.Protocol.mazeEnter()
    if (!detail) await this.hide()
    if (!detail || !this.isValid) return this
    this.loadFloor(detail, progress, isLoaded => {
      this.finish()
      if (isLoaded) gb.HomeNewbie.instance.tryMazeFirstEnter(this)
    })
    return this
  }

  private loadFloor(
    detail: MazeDetail,
    progress: ((share: number) => void) | null,
    done: (isLoaded: boolean) => void,
  ): void {
    gb.mazeLogic.init(detail)
    this.mazeSeq = gb.memory.getCurMigongSeq()
    kv.custom.uiBg.setMazeBg()
    this.floor.draw()
    this.floor.focusCurRow(0)
    this.status.draw()
    void gb.mazeApi.initFight(progress, error => {
      if (error) this.tellAndLeave('load_res_fail_title', 'load_res_fail_desc_wx', 'dlg_btn_confirm')
      else this.onFightLoaded()
      done(!error)
    })
  }
  private onFightLoaded(): void {
    this.drawButtons()
    this.showBottom()
    void this.status.checkPopKeyBox()
  }

  /** Another floor, or the same one as the service has it now. Settles when it stands. */
  async changeFloor(detail: MazeDetail): Promise<void> {
    if (this.isLeft) return // the answer came late
    const release = this.blockTouch()
    const { memory } = gb
    this.closePopups()
    this.curtain = await kv.ui.show(kv.ui.loading, 'Fight/UI/Views/FightLoadingView', 'FightLoadingView', false)
    if (!this.isValid) return void this.curtain?.hide()
    memory.isMazeNextLevel = true // the map stays
    await gb.mazeApi.clearFight()
    memory.isMazeNextLevel = false
    if (!this.isValid || this.leaving) return
    await new Promise<unknown>(resolve => this.loadFloor(detail, null, resolve))
    void this.curtain?.hideInTime()
    release()
  }

  /** For a step without an answer. When the line stays away it may have been done: the player finds out when he comes back. */
  checkLine(): void {
    if (!gb.StartGame.instance.isOnline) void this.hide()
  }

  /** A won fight and some popups have no way out but an answer. */
  override update(): void {
    const { isAwaited, isOnline } = gb.StartGame.instance
    if (isOnline || !isAwaited) this.lastFree = clock.time
    else if (clock.time > this.lastFree + PATIENCE) void this.hide()
  }

  // ── leaving ──

  /** The player is on his way home, or there. */
  get isLeft(): boolean {
    return !this.isValid || !!this.leaving
  }

  /** Home comes back by itself. */
  override async hide(): Promise<void> {
    this.leaving ??= this.leave()
    await this.leaving
  }
  private async leave(): Promise<void> {
    this.blockTouch()
    this.closePopups()
    gb.memory.isMazeNextLevel = false
    await gb.mazeApi.clearFight()
    void this.curtain?.hide()
    if (this.isValid) this.kill()
  }
  private closePopups(): void {
    for (const name of popups) {
      kv.ui.kill(kv.ui.popup, name)
      void closeLate(name)
    }
  }
  /** The service has another maze for the player. */
  async enterAgain(detail: MazeDetail): Promise<void> {
    gb.mazeLogic.setDetailData(detail)
    await this.hide()
    await kv.custom.home!.enterMaze()
  }
  /** Something that ends this visit. Whatever takes the words away, the player leaves. */
  async tellAndLeave(titleId: string, descId: string, textId: string): Promise<void> {
    const buttons = [{ textId, style: 2 }]
    await gone(await gb.UIHelper.showDialog({ titleId, descId, buttons, disableBgClose: true }))
    await this.hide()
  }

  // ── taps ──

  get isBlocked(): boolean {
    return this.blocks.size > 0
  }
  /** Nothing on the map takes taps until the returned function is called. */
  blockTouch(): () => void {
    const block = Symbol('block')
    const draw = () => {
      if (this.isValid) this.part('Block').active = this.isBlocked
    }
    this.blocks.add(block)
    draw()
    return () => {
      this.blocks.delete(block)
      draw()
    }
  }

  /** No fight may begin below the popup while it still loads: who is revived in one gains nothing. */
  async open(name: 'MazeAddJingli' | 'MazeRelicBackpack' | 'MazeRevive'): Promise<void> {
    if (this.isBlocked) return
    const release = this.blockTouch()
    await openPopup(name)
    release()
  }

  // ── the map, for the fight below it ──

  /** Middle of a cell, whether its row shows or not. */
  getCellPos(row: number, col: number): Vec3 {
    return this.floor.getCellPos(row, col)
  }
  /** From the space of the scrolling rows, in which the service keeps places. */
  contentToWorld(point: Vec3): Vec3 {
    return this.floor.contentToWorld(point)
  }
  worldToContent(point: Vec3): Vec3 {
    return this.floor.worldToContent(point)
  }

  // ── the fight for a cell ──

  beginFight(): void {
    this.fightEnds = this.blockTouch()
    this.hideBottom()
  }
  /** A cell's fight is settled, or, with null, the service couldn't be reached. */
  async endFight(answer: Answer<'maze_end_fight'> | null): Promise<void> {
    this.showBottom()
    if (answer) await this.steps.endFight(answer)
    else void this.tellAndLeave('net_error_title', 'net_error_desc', 'net_error_confirm')
    this.fightEnds()
  }
  /** The player has left the fight. */
  endFightLocal(): void {
    this.showBottom()
    this.fightEnds()
  }

  // ── buttons ──

  drawButtons(): void {
    this.left.find('Revive')!.active = !this.isGuided && gb.mazeLogic.getLeftReviveCnt() > 0
  }
  private showBottom(): void {
    for (const side of [this.left, this.right]) {
      side.active = true
      tween(side).to(BACK, { x: 0 }, 'backOut').start()
    }
  }
  private hideBottom(): void {
    for (const side of [this.left, this.right]) {
      stopTweens(side)
      side.active = false // two buttons stand on each: the inner ones would still show
    }
    this.left.x = -AWAY
    this.right.x = AWAY
  }

  async onClickSelectHero(): Promise<void> {
    if (this.isBlocked) return // a second finger was down before the first one opened the editor
    const maze = gb.mazeLogic
    const release = this.blockTouch() // the fight takes the formation over when the editor has closed
    this.formCloses = release
    const editor = await openPopup('SetHeroForm', {
      titleID: 'mg_select_hero_title',
      onGetFormHeroes: () => maze.getFormHeroes(),
      onGetLibHeroes: () => maze.getLibHeroes(),
      aSetForm: (id, place) => this.onSetHeroToForm(id, place),
    })
    if (!editor) release()
    const guides = gb.HomeNewbie.instance
    if (!guides.mgHideDie) return
    guides.mgHideDie = false
    void gb.NewbieHelper.hideNewbie()
    gb.NewbieHelper.setNewbieFlag(NewbieFlag.MG_DIE)
  }
  private async onSetHeroToForm(id: string, place: number): Promise<boolean> {
    const detail = await gb.Protocol.mazeSetFormHero(id, place)
    if (detail) gb.mazeLogic.setDetailData(detail)
    else this.checkLine()
    return !!detail?.form.includes(id)
  }
  private onCloseForm(): void {
    if (gb.mazeApi.isReady()) gb.mazeApi.refreshHeroForm()
    this.formCloses()
  }

  // ── the guide of the first visit ──

  getMazeCell(row: number, col: number) {
    return this.floor.getMazeCell(row, col)
  }
  /** Leaves only the cells, until the player has tapped one. */
  setNewbieHide(isHidden: boolean): void {
    this.isGuided = isHidden
    this.status.part('Jingli').active = !isHidden
    for (const button of [...this.left.children, ...this.right.children]) button.active = !isHidden
    this.floor.lock(isHidden)
    this.drawButtons()
  }
}
register({ MazePanel })

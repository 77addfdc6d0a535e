import type { LoadingPanel } from '#app/LoadingPanel'
import { assets, clock, failed } from '#engine'
import { planArena } from '#fight/modes/arena/plan'
import { type BountyOption, planBounty } from '#fight/modes/bounty/plan'
import { nextLevel } from '#fight/modes/chapter/loaders'
import { planChapter, startRecord } from '#fight/modes/chapter/plan'
import { planDemonKing } from '#fight/modes/demonKing/plan'
import { modeOf } from '#fight/modes/FightMode'
import { planHome } from '#fight/modes/home/plan'
import { planMaze } from '#fight/modes/maze/plan'
import { nextWarpathLevel } from '#fight/modes/warpath/loaders'
import { planWarpath, planWarpathLevel } from '#fight/modes/warpath/plan'
import { fight } from '#fight/runtime/current'
import { FightType } from '#fight/runtime/enums'
import type { ArenaOpponentConfig, FightSetup, FightView, LevelPlan } from '#fight/runtime/types'
import type { FightLoadingView } from '#fight/ui/parts/FightLoadingView'
import { latest } from '#framework/core/Latest'
import { kv } from '#framework/kv'
import type { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'
import { single } from '#game/singles'
import { isBoxOpen } from '#game/ui/rewards'
import { unfought } from '#game/unfought'
import type { ModelInfo } from '#modes/maze/types'
import type { FightBegun } from '#shared/commands/chapters'
import type { SavedFight } from '#shared/fight'
import { Load } from './loading/Load'
import type { Loader } from './loading/Loader'
import { loadModels } from './loading/models'
import { clearPool } from './loading/pools'
import { attempt } from './views'

type Report = ((progress: number) => void) | null
/** Hears of the end of a load once: with what went wrong, or with nothing. */
type Loaded = ((error?: string) => void) | null

const REPLACED = '另一场战斗开始了'
const NO_HEROES = '英雄为空'
const LOOK = 0.1 // s
const COVERED = 0.1 // s until the cut scene is surely seen
const APART = 0.2 // s between two views that are loaded ahead

/** Makes fights ready and starts them, loads their next levels, and leads back home. */
export class FightLoading {
  static get inst(): FightLoading {
    return single(FightLoading)
  }

  config: FightSetup | null = null // of the newest load
  cutScene: FightLoadingView | null = null
  loadedBg = '' // path of the picture
  errorPrompt = true // the player hears of a failure
  private load: Load | null = null
  private panel: LoadingPanel | null = null // covers a first load
  private readonly views = new Map<string, FightView & UIBase>() // each is made once
  private readonly loadedAudios = new Set<string>()

  // ── the kinds of fight ──

  /** From the answer that began it. */
  startChapter(begun: FightBegun, progress: Report = null, done: Loaded = null, errorPrompt = true): void {
    const record = startRecord(begun)
    if (!record) {
      done?.(NO_HEROES)
      return
    }
    void gb.Protocol.stageSave(record)
    void this.continueChapter(record, progress, done, errorPrompt)
  }
  continueChapter(saved: SavedFight, progress: Report = null, done: Loaded = null, errorPrompt = true) {
    // a fight of an older game may name what there no longer is
    return this.start(() => planChapter(saved) ?? '关卡为空', progress, done, errorPrompt)
  }

  startMoWangFight(done: Loaded = null, errorPrompt = true) {
    return this.start(() => planDemonKing() ?? NO_HEROES, null, done, errorPrompt)
  }
  startArena(fightId: string, opponent: ArenaOpponentConfig, done: Loaded = null, errorPrompt = true) {
    return this.start(() => planArena(fightId, opponent) ?? NO_HEROES, null, done, errorPrompt)
  }

  /** With the cards that the player has chosen. */
  startShangJinFight(cards: readonly BountyOption[], done: Loaded = null, errorPrompt = true) {
    return this.start(() => planBounty(cards), null, done, errorPrompt)
  }
  startWarpath(level: number, done: Loaded = null, errorPrompt = true) {
    return this.start(() => planWarpath(level) ?? NO_HEROES, null, done, errorPrompt)
  }

  /** A whole floor. The answer says what went wrong, if anything; without, the fight has begun. */
  async loadMazeFight(
    heroes: readonly ModelInfo[],
    monsters: readonly ModelInfo[],
    relics: readonly { id: string; owner?: string }[],
    progress: Report = null,
    errorPrompt = true,
  ): Promise<string | undefined> {
    let failure: string | undefined
    const done = (error?: string) => void (failure = error)
    await this.start(() => planMaze(heroes, monsters, relics), progress, done, errorPrompt)
    return failure
  }

  /** The one behind the chapter tab, which begins it when told that it is there. */
  async startHomeFight(progress: Report = null, done: Loaded = null): Promise<void> {
    endRunning()
    const setup = planned(planHome)
    if (typeof setup === 'string') {
      done?.(setup)
      return
    }
    const error = await this.run(modeOf(setup.type).loader, setup, progress)
    if (error !== REPLACED) fight.initHomeFight(setup)
    if (done) done(error)
    else if (!error) fight.beginHomeFight()
  }

  /** The set-up, or why there is none, then the load, then the fight. */
  private async start(plan: () => FightSetup | string, progress: Report, done: Loaded, errorPrompt: boolean) {
    const mine = latest(this)
    // what he paid for comes just now. On the way through the maze a curtain covers it: nobody could close it
    while (!kv.custom.home?.atMaze && (isBoxOpen() || gb.StartGame.instance.isAnswering)) {
      await kv.util.delay(LOOK)
      if (!isBoxOpen()) await kv.util.delay(LOOK) // the next one opens when this one has gone
    }
    if (!mine()) {
      done?.(REPLACED)
      return
    }
    endRunning()
    this.errorPrompt = errorPrompt
    const setup = planned(plan)
    kv.debug(setup)
    const error = typeof setup === 'string' ? setup : await this.run(modeOf(setup.type).loader, setup, progress)
    const isOff = this.config !== setup // the player has left just as the last file came
    if (error || isOff || typeof setup === 'string') {
      done?.(error ?? REPLACED)
      return
    }
    fight.init(setup, this.viewOf(setup), this.loadedBg)
    done?.() // before the fight runs: whoever leaves home now ends the one that ran there
    if (this.panel && !this.panel.isFirst) await this.panel.hideInTime()
    if (this.config === setup) {
      fight.begin()
      const { activity } = fight.mode
      if (activity) unfought.set(activity, false)
    }
    void this.loadViews()
  }
  /** No button, offer or result has to wait for its file. All at once they would hold up the fight that has just begun. */
  private async loadViews(): Promise<void> {
    for (const path of assets.list('prefab', 'Fight/UI/Views')) {
      kv.res.preload(path)
      await kv.util.delay(APART)
    }
  }
  private viewOf({ type }: FightSetup): FightView | null {
    return this.views.get(modeOf(type).loader.view ?? '') ?? null
  }

  /** The answer says what went wrong, if anything; the fight is then where it was. */
  doLoadUpcomingLevel(index: number, errorPrompt = true): Promise<string | undefined> {
    this.errorPrompt = errorPrompt
    const { config } = fight
    if (config.chapter.levels[index + 1]?.hasDragon) kv.res.loadBundle('bd_longwang', () => {})
    return this.run(nextLevel, config, null, index)
  }

  /** The enemies that the service has sent for the level of the set-up. The answer is as above. */
  async loadUpcomingWarpathLevel(errorPrompt = true): Promise<string | undefined> {
    this.errorPrompt = errorPrompt
    const { config } = fight
    config.chapter.calculatedLevel = planWarpathLevel(config.chapter.level)
    return this.run(nextWarpathLevel, config, null)
  }

  /** The player leaves the game: nothing of a fight goes on loading, begins, or stays in sight. */
  callOff(): void {
    latest(this) // also one that waits for its beginning
    this.config = null
    this.load?.end(REPLACED)
    void this.cutScene?.hide()
    for (const view of this.views.values()) void view.hide()
  }

  // ── a load ──

  private async run(loader: Loader, setup: FightSetup, report: Report, index = setup.chapter.level) {
    const began = clock.now()
    this.load?.end(REPLACED)
    this.config = setup
    const load = new Load(loader.weights, progress => {
      report?.(progress)
      if (!this.panel?.isFirst) this.panel?.setProgress(progress)
      this.cutScene?.setProgress(progress)
    })
    this.load = load
    void this.bring(load, loader, setup, setup.chapter.levels[index])
    const error = await load.ended
    if (!error) {
      kv.log('加载成功')
      fight.loadedTime = clock.now() - began
    } else if (error !== REPLACED) this.onLoadFailed(error, loader)
    return error
  }

  private async bring(load: Load, loader: Loader, setup: FightSetup, level?: LevelPlan): Promise<void> {
    await this.cover(loader)
    if (load.over) return
    await loader.free?.(setup, level)
    if (load.over) return
    if (loader.view) void this.showView(load, loader.view, loader.layer)
    if (loader.background) void this.loadBackground(load, loader.background(setup))
    void loadModels(load, loader.models(setup, level))
    if (loader.audios) this.loadAudios(load, loader.audios(setup, level))
  }

  private async showView(load: Load, name: string, layer: 'view' | 'popup' = 'view'): Promise<void> {
    if (!this.views.get(name)?.isValid) {
      const view = await attempt(kv.ui.show(kv.ui[layer], `Fight/UI/Views/${name}`, name))
      if (load.over) void view?.hide()
      if (!view) load.end('加载战斗界面出错')
      if (load.over) return
      this.views.set(name, view)
    }
    load.finish('fightView')
  }

  private async loadBackground(load: Load, path: string): Promise<void> {
    const picture = await kv.res.aLoadSpriteFrame(path)
    if (load.over) return
    if (!picture) {
      load.end('加载战斗背景出错')
      return
    }
    this.loadedBg = picture
    load.finish('bg')
  }

  /** They come by themselves while the fight runs. */
  private loadAudios(load: Load, paths: readonly string[]): void {
    for (const path of paths) {
      if (this.loadedAudios.has(path)) continue
      this.loadedAudios.add(path)
      kv.res.preloadAudio(path)
    }
    load.finish('audio')
  }

  // ── what covers it ──

  private async cover({ cover }: Loader): Promise<void> {
    if (cover === 'panel') {
      const ready = this.showCutScene().then(() => this.cutScene?.hide()) // the way to the next level needs it at once
      const opened = gb.UIHelper.showLoading(gb.NewbieHelper.newbieFight(), false)
      const [panel] = await Promise.all([attempt(opened), ready])
      this.panel = panel
    } else this.panel = null
    if (cover === 'cutScene') {
      await this.showCutScene()
      await kv.util.delay(COVERED)
    }
  }

  private async showCutScene(withProgress = true): Promise<void> {
    const path = 'Fight/UI/Views/FightLoadingView'
    this.cutScene = await attempt(kv.ui.show(kv.ui.loading, path, 'FightLoadingView', withProgress))
  }

  async hideCutScene(): Promise<void> {
    await this.cutScene?.hideInTime()
  }

  private onLoadFailed(error: string, { name }: Loader): void {
    kv.error(`${error} ${name}`)
    if (this.errorPrompt) tellFailure()
    if (!this.panel?.isFirst) void this.panel?.hide()
    void this.cutScene?.hide()
    for (const view of this.views.values()) void view.hide()
  }

  // ── the way home ──

  async backToHome(goHome: () => Promise<void>): Promise<void> {
    await this.showCutScene(false)
    await kv.util.delay(COVERED)
    await attempt(Promise.all([goHome(), clearPool(FightType.home, this.config)]))
    await this.hideCutScene()
  }
}

/** A player of an older game may have what the tables no longer know: nobody waits for that fight. */
function planned(plan: () => FightSetup | string): FightSetup | string {
  try {
    return plan()
  } catch (error) {
    failed(error)
    return '战斗数据出错'
  }
}

/** The service still holds a chapter that runs, or has closed it already: settled now, the next one would be lost. */
function endRunning(): void {
  const fight = gb.Fight.inst // made now, if this is the first
  if (!fight.fighting) return
  if (fight.type === FightType.barrier) fight.endForDingHao()
  else void fight.endLocaly()
}

function tellFailure(): void {
  if (!kv.util.getMiniEnv()) {
    void gb.UIHelper.showToast(kv.localization.getText('fight_error'))
    return
  }
  void gb.UIHelper.showDialog({
    titleId: 'load_res_fail_title',
    descId: 'load_res_fail_desc_wx',
    buttons: [{ textId: 'dlg_btn_confirm', style: 2 }],
    disableBgClose: true,
  })
}

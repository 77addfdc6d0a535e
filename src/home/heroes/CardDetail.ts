import { FunnelStep, statFunnel } from '#app/telemetry/Stat'
import { type Node, ProgressBar, register } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { kv } from '#framework/kv'
import { EventId, HuanggaiID, NewbieFlag } from '#game/constants'
import { ShowType } from '#game/formation/FormationCard'
import { gb } from '#game/gb'
import { UpgradeButtons } from '#game/parts/UpgradeButtons'
import { ModelSlot } from '#game/ui/ModelSlot'
import { onTap } from '#game/ui/onTap'
import { openPopup } from '#game/ui/openPopup'
import { PopupBase } from '#game/ui/PopupBase'
import { closed } from '#game/ui/UpgradeResult'
import type { HeroEntry } from '#shared/player'
import { HomeNewbie } from '../tutorial/HomeNewbie'
import { drawAttrs, drawSkills, drawSoul } from './heroFacts'
import { SkinList } from './SkinList'

interface CardDetailArgs {
  showType: ShowType.FORM | ShowType.LIB
  info: HeroEntry
  list: string[] // the heroes that the arrows step through
  onClose(): void
  /** Instead of `onClose` when he is to join the formation. */
  onUse(info: HeroEntry): void
}
declare module '#game/ui/openPopup' {
  interface Popups {
    CardDetail: [args: CardDetailArgs]
  }
}

const POP_IN = 0.3 // seconds without touches: a guide may point at a button then
const MODEL = { scale: 184, eulerAngles: { x: 8, y: -16, z: 0 } }
const grades = ['blue', 'purple', 'orange', 'red']

/** All about one hero: skins, skills and values, and how he rises. */
export class CardDetail extends PopupBase<CardDetailArgs> {
  protected override coverSounds = false
  btnUpgrade!: Node
  private buttons!: UpgradeButtons
  private skins!: SkinList
  private isUsed = false

  override async init(): Promise<void> {
    this.btnUpgrade = this.part('Content/Buttons/Upgrade')
    this.buttons = this.getChildComponent('Content/Buttons', UpgradeButtons)
    this.buttons.bind(
      isMax => this.upgrade(isMax),
      () => this.hide(false),
    )
    this.skins = new SkinList(this.part('Content/SkinInfo'), () => {
      this.hideTips()
      this.drawModel()
    })
    onTap(this.part('Content/Buttons/Use'), () => this.use())
    onTap(this.part('Content/ArrowPrev'), () => this.step(-1))
    onTap(this.part('Content/ArrowNext'), () => this.step(1))
    const tips = this.part('Content/SoulTips')
    onTap(this.part('Content/Soul'), () => void (tips.active = !tips.active))
    onTap(this.part('Content/Panel'), () => this.hideTips(), { zoom: 0, silent: true })
  }

  override onEnable(): void {
    HomeNewbie.instance.cardDetailShowing = true
    kv.event.on(EventId.AFTER_PLAYER_DATA_CHANGE, this.catchUp, this)
  }
  override onDisable(): void {
    HomeNewbie.instance.cardDetailShowing = false
    kv.event.targetOff(this)
  }

  protected override draw(): void {
    kv.ui.setGlobalBlock(POP_IN)
    this.refresh(this.args.info)
  }
  protected override opened(): void {
    HomeNewbie.instance.tryHuanggaiDetailUp(this)
  }
  protected override closed(): void {
    if (this.isUsed) this.args.onUse(this.args.info)
    else this.args.onClose()
    HomeNewbie.instance.tryNextStep() // also for whoever opened it just before his guide came
    void statFunnel(FunnelStep.CLOSE_HG_DETAIL)
  }

  // ── drawing ──

  private hideTips(): void {
    this.part('Content/SoulTips').active = false
  }

  refresh(info: HeroEntry): void {
    this.hideTips()
    this.args.info = info
    this.skins.current = info.skin
    this.drawAll()
  }
  /** The answer to an upgrade may be lost with its connection: what it has done comes with a later one. */
  private catchUp(): void {
    if (!this.hasInited() || this.buttons.busy.now) return
    const { id, level } = this.args.info
    this.drawAll()
    if (this.args.info.level > level) this.endGuide(id)
  }

  private drawAll(): void {
    const { id } = this.args.info
    const info = gb.memory.ensureGetHeroInfo(id)
    this.args.info = info
    const { hero } = gb.Database
    const grade = hero.getGrade(id)
    for (const name of ['Bg', 'Fg', 'Grade']) this.getChildComponent(`Content/${name}`, MultiStateNode).setState(grade)
    this.write('Content/Title/Label', hero.getName(id))
    this.write('Content/Grade/Label', kv.localization.getText(`card_detail_grade_${grades[grade]}`))
    this.skins.draw(info)
    this.drawModel()
    this.drawLevel(info)
    this.drawButtons(info)
    drawSoul(this.content, id)
    drawSkills(this.part('Content/Skills'), id)
    drawAttrs(this.part('Content/Attrs'), info, this.skins.current)
  }

  private drawModel(): void {
    const modelId = gb.Database.hero.getModel(this.args.info.id, this.skins.current)
    void this.getChildComponent('Content/Model', ModelSlot).show({ modelId, ...MODEL })
  }

  private drawLevel(info: HeroEntry): void {
    const { id, level, cnt } = info
    const { hero, hero_level } = gb.Database
    this.getChildComponent('Content/Level/Icon', MultiStateNode).setState(hero.getPos(id))
    this.write('Content/Level/Label', Math.max(1, level))
    const bar = this.part('Content/ProgressBar')
    bar.active = level > 0
    const isMax = level >= hero_level.getMaxLevel()
    const piece = isMax ? 0 : hero_level.getCostInfo(Math.max(1, level))!.piece
    bar
      .find('Bar')!
      .get(MultiStateNode)!
      .setState(isMax ? 1 : 0)
    bar.get(ProgressBar)!.value = isMax ? 1 : Math.min(1, cnt / piece)
    bar.find('Arrow')!.active = gb.MiscHelper.canUpgradeHero(info)
    bar.find('Label')!.active = !isMax
    const short = gb.MiscHelper.formatNumberSize
    this.write('Content/ProgressBar/Label', short(cnt), short(piece))
  }

  private drawButtons({ level, cnt }: HeroEntry): void {
    const { hero_level } = gb.Database
    const isInLibrary = this.args.showType === ShowType.LIB
    this.buttons.show(hero_level, level, cnt)
    this.part('Content/Buttons/Use').active = isInLibrary && level > 0
    this.part('Content/MaxLevel').active = !isInLibrary && level >= hero_level.getMaxLevel()
  }

  // ── taps ──

  private step(by: number): void {
    const { list, info } = this.args
    const next = list.at((list.indexOf(info.id) + by) % list.length)
    if (next) this.refresh(gb.memory.ensureGetHeroInfo(next))
  }

  private async use(): Promise<void> {
    this.isUsed = true
    HomeNewbie.instance.uppingHuanggai = false
    await this.hide()
  }

  /** Ends when the player has closed its result: a second tap buys nothing. */
  private async upgrade(isMax: boolean): Promise<void> {
    this.hideTips()
    const { id } = this.args.info
    const answer = await gb.Protocol.upgradeHero(id, isMax)
    if (!answer) return
    gb.memory.refresh(answer.info)
    const result = openPopup('CardUpgrade', { heroId: id, fromLevel: answer.from, toLevel: answer.to })
    kv.event.emit(EventId.MODIFY_ONE_HERO, id)
    this.endGuide(id)
    await closed(result, EventId.CLOSE_CARD_UPGRADE)
    if (this.isValid) this.drawAll()
  }
  private endGuide(id: string): void {
    if (id === HuanggaiID) void statFunnel(FunnelStep.HG_DO_UPGRADE)
    if (!HomeNewbie.instance.uppingHuanggai) return
    gb.NewbieHelper.setNewbieFlag(NewbieFlag.UP_HUANGGAI)
    void gb.NewbieHelper.hideNewbie()
  }
}
register({ CardDetail })

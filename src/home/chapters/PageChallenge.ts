import { FunnelStep, statFunnel } from '#app/telemetry/Stat'
import { Label, register, screen, type Vec3 } from '#engine'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import { kv } from '#framework/kv'
import { EventId, LackType, NewbieFlag } from '#game/constants'
import { gb } from '#game/gb'
import { RedPoint } from '#game/parts/RedPoint'
import { onTap } from '#game/ui/onTap'
import { TabPageBase } from '#game/ui/TabPageBase'
import type { PassState } from '#shared/player'
import { HomeNewbie } from '../tutorial/HomeNewbie'
import { GameClub } from './GameClub'
import { HomeFight } from './HomeFight'
import { PassBar } from './PassBar'
import { bindSideButtons, drawSideButtons, openHere } from './sideButtons'

declare module '#framework/kv' {
  interface Custom {
    pageChallenge?: PageChallenge
  }
}

const UNITS = ['common_day', 'common_hour', 'common_minute', 'common_second']
const CHEST_WAIT = 60 // seconds until it holds something worth a look

/** The chapter tab: the next chapter before the idle fight, and the way to everything else. */
export class PageChallenge extends TabPageBase {
  readonly fight = new HomeFight(this)
  private passBar!: PassBar
  private gameClub!: GameClub
  private heroAnchors: Vec3[] = []
  private monsterAnchors: Vec3[] = []
  private second = 0 // of the service's clock, when countdowns were written

  get isShowing(): boolean {
    return this.isValid && this.node.activeInTree
  }

  override async init(): Promise<void> {
    kv.custom.pageChallenge = this
    this.passBar = new PassBar(this.part('Left/Jinquan'), this.part('Challenge/Medals/Medal'))
    this.gameClub = new GameClub(this.part('GameClub'))
    onTap(this.part('Vip'), () => openHere('Vip'))
    onTap(this.part('Guaji/Treasure'), () => openHere('Guaji'))
    onTap(this.part('FastGuaji'), () => openHere('FastGuaji'))
    onTap(this.part('Chapter/Image'), () => openHere('SelectChapter'))
    onTap(this.part('Left/Jinquan'), () => this.openPass())
    onTap(this.part('Challenge/Button'), () => this.challenge())
    onTap(this.part('Challenge/OpenTips'), () => this.openTips(), { zoom: 0 })
    bindSideButtons(this.node)
    this.hideTips()
    screen.onResize(() => this.onResize())
  }

  override onEnable(): void {
    kv.event.on(EventId.UPDATE_TZ_MEDAL, this.drawTzBtn, this)
    kv.event.on(EventId.ANY_TOUCH_START, this.hideTips, this)
    kv.event.on(EventId.CLOSE_TUJIAN_MONSTER, this.drawAll, this)
    kv.event.on(EventId.AFTER_PLAYER_DATA_CHANGE, this.drawAll, this)
    kv.event.on(EventId.SELECT_CHAPTER, this.drawChapter, this)
    this.drawAll()
    this.renewGameClub()
  }
  override onDisable(): void {
    kv.event.targetOff(this)
  }

  override async show(): Promise<this> {
    this.node.active = true
    await this.checkInit()
    this.drawAll()
    await this.checkShowFight()
    HomeNewbie.instance.tryChallengeButton()
    return this
  }
  override async hide(): Promise<void> {
    this.node.active = false
    this.fight.pause()
    this.tellAfterHide()
  }
  override kill(): void {
    this.delFight()
    super.kill()
  }

  // ── the fight behind it ──

  checkShowFight(): Promise<void> {
    return this.fight.check()
  }
  delFight(): void {
    this.fight.end()
  }

  /** Where the heroes stand. */
  getHeroAnchors(): Vec3[] {
    if (!this.heroAnchors.length) this.heroAnchors = this.anchors('Guaji/HeroAnchors')
    return this.heroAnchors
  }
  /** Corners of the two zones where monsters appear. */
  getMonsterAnchors(): Vec3[] {
    if (!this.monsterAnchors.length) this.monsterAnchors = this.anchors('Guaji/MonsterAnchors')
    return this.monsterAnchors
  }
  private anchors(path: string): Vec3[] {
    return this.part(path).children.map(anchor => anchor.worldPos)
  }
  private onResize(): void {
    if (!this.isValid) return
    this.heroAnchors = []
    this.monsterAnchors = []
    this.fight.renewPlaces()
  }

  // ── drawing ──

  drawAll(): void {
    if (!this.hasInited()) return
    this.drawVip()
    this.drawChapter()
    this.passBar.refresh()
    this.drawTzBtn()
    drawSideButtons(this.node)
    this.part('FastGuaji').active = !!gb.memory.guajiData?.ks
    this.second = 0
    this.update()
  }

  private drawVip(): void {
    const vip = gb.memory.misc?.vip
    this.part('Vip').active = !!vip?.entry
    if (!vip?.entry) return
    this.write('Vip/Level', vip.level)
    this.part('Vip/Red').get(RedPoint)!.setNumber(vip.red)
  }

  drawChapter(): void {
    const chapter = gb.memory.getChallengeChapter()
    const { chapter: table } = gb.Database
    const waves = table.getChapterWaveCnt(chapter)
    const { chapter: current, wave } = gb.memory
    void this.drawPicture(table.getChapterIcon(chapter))
    this.write('Chapter/Name', chapter, table.getChapterName(chapter))
    this.write('Chapter/Best', chapter === current ? wave : chapter > current ? 0 : waves, waves)
  }
  private async drawPicture(path: string): Promise<void> {
    const picture = await kv.custom.uiBg?.setChapterBg(path)
    if (!picture?.isValid || !this.isValid) return
    this.part('Chapter/Image').setSize(picture.node.w, picture.node.h)
  }

  /** The button that begins the chapter, and the medals that fights yield. */
  drawTzBtn(): void {
    if (!this.hasInited()) return
    const { common } = gb.Database
    const hasPass = !!gb.memory.tiaozhanJinquan?.entry
    for (const name of ['Bg', 'Medals', 'OpenTips']) this.part(`Challenge/${name}`).active = hasPass
    if (hasPass) this.write('Challenge/Medals/Cnt', gb.memory.tzMedal, common.getTzMedalLimit())
    this.part('Challenge/Button/Tili/Label').get(Label)!.text = String(common.getTiliPerChallenge())
    this.drawMedalCountdown()
  }

  /** What a clock moves on. */
  override update(): void {
    const now = kv.main.getServerTimeS()
    if (now === this.second || !this.hasInited()) return
    this.second = now
    this.drawMedalCountdown()
    const { bt = 0 } = gb.memory.guajiData ?? {}
    this.part('Guaji/Treasure/Red')
      .get(RedPoint)!
      .setNumber(bt > 0 && now - bt > CHEST_WAIT ? 1 : 0)
    this.drawGift(now)
  }

  private drawMedalCountdown(): void {
    const { tiaozhanJinquan, tzMedalBeginTime: begin } = gb.memory
    const label = this.part('Challenge/Medals/Cd')
    label.active = !!tiaozhanJinquan?.entry && begin > 0
    if (!label.active) return
    const [seconds, medals] = gb.Database.common.getTzMedalRecover()
    const left = Math.max(0, begin + seconds - kv.main.getServerTimeS())
    this.write('Challenge/Medals/Cd', gb.TimeHelper.formatCountDown(left, UNITS), medals)
  }

  private drawGift(now: number): void {
    const button = this.part('Right/Cirilibao')
    if (!button.active) return
    const { et } = gb.memory.misc!.crlb
    const isReady = now >= et
    for (const name of ['Label', 'Get']) button.find(name)!.active = isReady
    const time = button.find('Time')!
    time.active = !isReady
    if (!isReady) time.get(Label)!.text = gb.TimeHelper.formatHMS(et - now)
  }

  // ── taps ──

  private async challenge(): Promise<void> {
    if (gb.memory.tili < gb.Database.common.getTiliPerChallenge() && !kv.custom.home!.isPaid) {
      gb.UIHelper.popupLack(LackType.TiliLack)
      return
    }
    const begun = kv.custom.home!.beginChallenge(gb.memory.getChallengeChapter())
    if (!gb.NewbieHelper.withNewbieFlag(NewbieFlag.CHALLENGE_2)) {
      gb.NewbieHelper.setNewbieFlag(NewbieFlag.CHALLENGE_2)
      void statFunnel(FunnelStep.HOME_CHALLENGE_AGAIN)
    }
    await begun
  }

  /** It fills the screen and shows home again when it closes. */
  private async openPass(): Promise<void> {
    if (await openHere('TiaozhanJinquan')) void kv.custom.home!.hide()
  }

  private openTips(): void {
    this.part('Challenge/Tips').active = true
    const words = this.part('Challenge/Tips/RichText').get(LocalizeRichText)!
    words.setFormatString(gb.Database.common.getTzMedalPerWave())
  }
  private hideTips(): void {
    this.part('Challenge/Tips').active = false
  }

  // ── for others ──

  doAddMedalEffect(before: PassState | null, after: PassState | null): Promise<void> {
    return this.passBar.gain(before, after)
  }
  renewGameClub(): void {
    this.gameClub?.renew()
  }
}
register({ PageChallenge })

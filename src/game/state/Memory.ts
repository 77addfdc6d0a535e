import { kv } from '#framework/kv'
import { ActivityID, FlagKey, RewardState, type UnlockSystemType } from '#game/constants'
import { gb } from '#game/gb'
import { single } from '#game/singles'
import type { ActivityBrief, HeroEntry, MonsterBook, NewbieState } from '#shared/player'
import { PlayerData } from './PlayerData'

/** A hero as a fight takes him. */
export interface FightHero {
  id: string
  level: number
  skin: number
  attrs: ReturnType<typeof gb.DBHelper.getHeroAttrs>
}

interface Env {
  server_url: string
  table_hash: string
  table_url: string
}

const byId = <T extends { id: string }>(list: T[] | undefined, id: string): T | null =>
  list?.find(entry => entry.id === id) ?? null

/** What screens, fights and home events ask about the player. */
export class Memory extends PlayerData {
  static get Instance(): Memory {
    return single(Memory)
  }

  // the client's own; the service knows nothing of it
  env: Env | null = null
  token = '' // of this log-in: opens the way back after a lost connection
  channelData: Record<string, unknown> = {} // how the host launched the game
  lastSettle: unknown = null
  lastAdSettle: unknown = null
  selectedChapter = -1 // below 0: none is chosen
  showingNewbieGuide = false
  showNewbieTag = ''
  isMazeNextLevel = false
  menuShowing = false
  beenDinghao = false // another device has taken the account over
  canUseDialog = false // the texts are there

  // ── the advisor ──

  get exp(): number {
    return this.junshiData.exp
  }
  set exp(exp: number) {
    this.junshiData.exp = exp
  }
  get level(): number {
    return gb.Database.junshi_level.calcLevel(this.exp)
  }
  /** Experience since the level began. */
  get overExp(): number {
    return this.exp - gb.Database.junshi_level.getLevelExp(this.level)
  }
  /** Experience that the level takes; below 0 at the top. */
  get upExp(): number {
    return gb.Database.junshi_level.getUpgradeExp(this.level)
  }
  getJunshiAttrs() {
    return gb.Database.junshi_level.getAttributes(this.level)
  }

  findJunshiSkillInfo(id: string) {
    return byId(this.junshiData.skills, id)
  }
  isJunshiSkillUnlocked(id: string): boolean {
    return (this.findJunshiSkillInfo(id)?.level ?? 0) > 0
  }
  getAvailableJunshiSkills(): { id: string; level: number }[] {
    return this.junshiData.skills.filter(skill => skill.level > 0).map(({ id, level }) => ({ id, level }))
  }
  /** In the bounty every skill is as strong as the advisor. */
  findSjslJunshiSkillInfo(id: string): { id: string; level: number } {
    return { id, level: this.level }
  }
  getCurJunshiSkill(): { id: string; level: number } | null {
    const id = this.junshiData.cur_skill
    return id ? { id, level: this.findJunshiSkillInfo(id)!.level } : null
  }

  getJunshiTalents() {
    return this.junshiData.talents
  }
  findTalent(id: string) {
    return byId(this.junshiData.talents, id)
  }
  getJunshiRunes() {
    return this.junshiData.runes ?? []
  }
  findRuneInfo(id: string) {
    return byId(this.junshiData.runes, id)
  }
  /** What all runes give together, by `RuneAttr`. */
  getAllRuneAttrs(): Record<string, number> {
    return gb.Database.rune.sumAttrs(this.getJunshiRunes())
  }
  isSoulUnlock(): boolean {
    return this.junshiData.soul.unlock
  }
  getJunshiSouls() {
    return this.junshiData.soul.list
  }
  getSoulRed(): number {
    return this.junshiData.soul.red
  }

  // ── heroes ──

  findHeroInfo(id: string): HeroEntry | null {
    return byId(this.heroData.list, id)
  }
  isHeroUnlocked(id: string): boolean {
    return (this.findHeroInfo(id)?.level ?? 0) > 0
  }
  ensureGetHeroInfo(id: string): HeroEntry {
    return this.findHeroInfo(id) ?? { id, cnt: 0, skin: 0, level: 0, skins: [{ skin: 0, ad: 0, got: 1 }] }
  }
  /** Four ids; '' is a free place. */
  getFightFormation(): string[] {
    return this.heroData.groups[this.heroData.cur_group] ?? ['', '', '', '']
  }
  getFightHeroes(): FightHero[] {
    const heroes = this.getFightFormation().map(id => this.findHeroInfo(id))
    return heroes.filter(hero => hero !== null).map(hero => toFight(hero))
  }
  getAvailableHeroes(): FightHero[] {
    return this.ownedHeroes().map(hero => toFight(hero))
  }
  /** In the bounty every hero is as strong as the advisor's level makes him. */
  getShangjinHeroes(): FightHero[] {
    const { level } = this
    return this.ownedHeroes().map(hero => toFight(hero, level))
  }
  getUnlockedHeroGrades(): number[] {
    return [...new Set(this.ownedHeroes().map(({ id }) => gb.Database.hero.getGrade(id)))]
  }
  private ownedHeroes(): HeroEntry[] {
    return this.heroData.list.filter(hero => hero.level > 0)
  }

  // ── chapters ──

  /** Wave 0 asks for the whole chapter before. */
  hasPassed(chapter: number, wave: number): boolean {
    if (wave <= 0) {
      chapter--
      wave = gb.Database.chapter.getChapterWaveCnt(chapter)
    }
    return 1000 * this.chapter + this.wave >= 1000 * chapter + wave
  }
  /** The furthest chapter that may be fought. */
  getReachChapter(): number {
    const { chapter: table } = gb.Database
    const done = this.wave >= table.getChapterWaveCnt(this.chapter)
    return done && this.chapter < table.getTotalChapterCnt() ? this.chapter + 1 : this.chapter
  }
  getChallengeChapter(): number {
    if (this.selectedChapter < 0) this.selectedChapter = this.getReachChapter()
    return this.selectedChapter
  }
  getChallengedCnt(): number {
    return this.tzCnt
  }
  /** The number of the fight that is being played. */
  getChallengingCnt(): number {
    return this.tzCnt + 1
  }

  // ── monster book and idle fight ──

  updateTujianData(record: MonsterBook): void {
    this.tujianData = record
  }
  isTujianBright(id: string): boolean {
    return (this.tujianData.list ?? []).some(entry => entry.id === id && entry.state > 0)
  }
  /** Here only; the service is told by a command. */
  brightOneTujian(id: string): void {
    const entry = byId(this.tujianData.list, id)
    if (entry) entry.state = RewardState.CAN_GET
  }
  getTujianRedCnt(): number {
    return (this.tujianData.list ?? []).filter(({ state }) => state === RewardState.CAN_GET).length
  }
  getGuajiMonsterIds(): string[] {
    return this.tujianData.gj_ids
  }

  // ── activities ──

  findActivityById(id: string): ActivityBrief | null {
    return byId(this.activityData.list, id)
  }
  findActMigong() {
    return this.findActivityById(ActivityID.MGTX)
  }
  getCurMigongSeq() {
    return this.findActMigong()?.seq
  }
  getCurMowangId(): string | null {
    return this.findActivityById(ActivityID.MWTZ)?.mw ?? null
  }
  getArenaBrief() {
    return this.findActivityById(ActivityID.ARENA)
  }
  getWarpathBrief() {
    return this.findActivityById(ActivityID.WARPATH)
  }

  // ── flags and marks ──

  get vipLevel(): number {
    return this.misc?.vip.level ?? 0
  }
  getSpeedUp() {
    return this.misc?.speed_up ?? null
  }
  isMowangSpeedUp(): boolean {
    return !!this.misc?.mwjs
  }
  isWarpathSpeedUp(): boolean {
    return !!this.misc?.zzzljs
  }
  isArenaSpeedUp(): boolean {
    return !!this.misc?.jjcjs
  }

  getFlag(key: FlagKey): boolean {
    return !!this.misc?.flags[key]
  }
  canPay = () => this.getFlag(FlagKey.PAY)
  canBindAccount = () => this.getFlag(FlagKey.BIND_ACCOUNT)
  canClearCache = () => this.getFlag(FlagKey.CLEAR_CACHE)
  canShowRank = () => this.getFlag(FlagKey.SHOW_RANK)
  canReviveInBattleDiamond = () => this.getFlag(FlagKey.REVIVE_IN_BATTLE_DIAMOND)
  canMazeJingliDiamond = () => this.getFlag(FlagKey.MAZE_JINGLI_DIAMOND)
  canMazeReviveDiamond = () => this.getFlag(FlagKey.MAZE_REVIVE_DIAMOND)
  canShare = () => this.getFlag(FlagKey.SHARE)
  canShowGameClub = () => this.getFlag(FlagKey.GAME_CLUB)
  canShowCDK = () => this.getFlag(FlagKey.CDK)
  canShowAuth = () => this.getFlag(FlagKey.AUTH)
  canShowLanguage = () => this.getFlag(FlagKey.LANGUAGE)

  /** Whether the player has been told that this system is open. */
  isSysUnlockPoped(type: UnlockSystemType): boolean {
    return this.unlockedSystems().includes(type)
  }
  addLocalUnlockPoped(type: UnlockSystemType): void {
    if (!this.isSysUnlockPoped(type)) this.unlockedSystems().push(type)
  }
  private unlockedSystems(): number[] {
    this.misc!.unlock_sys ??= []
    return this.misc!.unlock_sys
  }
  /** Days count from 1. */
  getCheckinState(day: number) {
    return this.checkinData.states[day - 1]
  }
  getSubscribedIndexes(): number[] {
    return this.subscribe.list
  }

  // ── profile and tutorial ──

  getHeadOrAvatar(): string {
    return this.head || this.avatar || '1'
  }
  getHeadFrame(): string {
    return this.headFrame || '1'
  }
  isHeadRemote(): boolean {
    return !!this.head && kv.util.isURL(this.head)
  }
  getNewbieData(): NewbieState {
    this.newbie.data ??= {}
    return this.newbie
  }
  setNewbieData(step: number, subStep: number, data?: NewbieState['data'] | null): void {
    Object.assign(this.newbie, { step, sub_step: subStep })
    if (data) this.newbie.data = data
  }
}

const toFight = ({ id, level, skin }: HeroEntry, strength = level): FightHero => ({
  id,
  level,
  skin,
  attrs: gb.DBHelper.getHeroAttrs(id, strength),
})

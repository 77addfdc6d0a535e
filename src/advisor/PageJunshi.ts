import { register } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import { RedPoint } from '#game/parts/RedPoint'
import { onTap } from '#game/ui/onTap'
import { openPopup } from '#game/ui/openPopup'
import { TabPageBase } from '#game/ui/TabPageBase'
import type {} from './JunshiAttribute'
import type {} from './JunshiSkillDetail'
import { LordSkill } from './LordSkill'
import { RuneTab } from './RuneTab'
import { redraw } from './redraw'
import { SoulTab } from './SoulTab'
import { TalentTab } from './TalentTab'

enum SubTab {
  Talent = 0,
  Rune = 1,
  Soul = 2,
}
const subTabs = ['Talent', 'Rune', 'Soul']
const [NEW, SEEN] = [1, 2] // what `tab_reds` holds

/** The advisor tab: the lord and what he can cast, below it his talents, runes and souls. */
export class PageJunshi extends TabPageBase {
  curTab = -1
  private animation: (() => boolean) | null = null // whether it goes on
  private skills!: Layouter
  private talents!: TalentTab
  private runes!: RuneTab
  private souls!: SoulTab

  override async init(): Promise<void> {
    this.skills = this.getChildComponent('Content/Top/Content/Skills', Layouter)
    this.skills.init({
      onRender: (cell, i) => cell.get(LordSkill)!.draw(gb.memory.junshiData.skills[i]!, id => this.onClickSkill(id)),
    })
    this.talents = this.getChildComponent('Content/Talent', TalentTab)
    this.runes = this.getChildComponent('Content/Rune', RuneTab)
    this.souls = this.getChildComponent('Content/Soul', SoulTab)
    this.runes.page = this
    const opens = [() => this.onTabTalent(), () => this.onTabRune(), () => this.onTabSoul()]
    for (const [i, open] of opens.entries()) this.bind(`Content/TabBar/${subTabs[i]}`, open)
    this.bind('Content/Top/Content/DetailInfo', () => openPopup('JunshiAttribute'))
    onTap(this.part('Content'), () => this.souls.hideTips(), { zoom: 0, silent: true })
  }
  private bind(path: string, action: () => unknown): void {
    onTap(this.part(path), () => {
      this.souls.hideTips()
      return action()
    })
  }

  override onEnable(): void {
    kv.event.on(EventId.AFTER_PLAYER_DATA_CHANGE, this.onChangePlayerData, this)
  }
  override onDisable(): void {
    kv.event.targetOff(this)
  }

  override async show(): Promise<this> {
    this.node.active = true
    this.animation = null
    await this.checkInit()
    this.drawAll()
    this.talents.expose()
    return this
  }
  override async hide(): Promise<void> {
    if (this.hasInited()) this.souls.hideTips()
    this.node.active = false
    this.tellAfterHide()
  }

  // ── animations ──

  /**
   * Until its end no sub-tab opens or is drawn anew, so that the player's data may change under it. Another animation
   * ends it, and so does leaving the page.
   */
  async animate(play: (goesOn: () => boolean) => Promise<void>): Promise<void> {
    const goesOn = () => this.isValid && this.node.activeInTree && this.animation === goesOn
    this.animation = goesOn
    try {
      await play(goesOn)
    } finally {
      if (this.animation === goesOn) this.animation = null
    }
  }
  get animating(): boolean {
    return !!this.animation?.()
  }

  // ── drawing ──

  private onChangePlayerData(): void {
    if (this.hasInited()) this.drawAll()
  }

  drawAll(): void {
    redraw(this.skills, gb.memory.junshiData.skills.length)
    if (this.curTab === SubTab.Rune) this.onTabRune()
    else if (this.curTab === SubTab.Soul) this.onTabSoul()
    else this.onTabTalent()
  }

  private onClickSkill(id: string): Promise<unknown> {
    this.souls.hideTips()
    const popup = openPopup('JunshiSkillDetail', { id })
    void gb.Protocol.junshiRemoveSkillRed(id).then(answer => gb.memory.refresh(answer?.info))
    return popup
  }

  // ── sub-tabs ──

  onTabTalent(): void {
    this.openTab(SubTab.Talent)
  }
  onTabRune(): void {
    if (this.isRuneUnlocked()) this.openTab(SubTab.Rune)
    else this.tellLock('rune')
  }
  onTabSoul(): void {
    if (this.isSoulUnlocked()) this.openTab(SubTab.Soul)
    else this.tellLock('soul')
  }

  isRuneUnlocked(): boolean {
    return gb.memory.hasPassed(...gb.Database.common.getValue('unlock_rune'))
  }
  isSoulUnlocked(): boolean {
    return gb.memory.isSoulUnlock()
  }
  private tellLock(system: 'rune' | 'soul'): void {
    if (this.animating) return
    const progress = gb.Database.common.getValue(`unlock_${system}`)
    void gb.UIHelper.showToast(kv.localization.getText(`jsts_${system}`, null, ...progress))
  }

  private openTab(tab: SubTab): void {
    if (this.animating) return
    this.curTab = tab
    for (const [i, name] of subTabs.entries()) {
      this.part(`Content/${name}`).active = i === tab
      this.getChildComponent(`Content/TabBar/${name}`, MultiStateNode).setState(i === tab ? 1 : 0)
    }
    this.drawTab()
    const page = [this.talents, this.runes, this.souls][tab]!
    page.draw()
    this.clearRed(tab)
  }

  private drawTab(): void {
    const { fwsjhd, fwhd, soul, tab_reds } = gb.memory.junshiData
    const news = (tab: SubTab) => (tab_reds[tab] === NEW ? 1 : 0)
    const counts = {
      Rune: this.isRuneUnlocked() ? fwsjhd + fwhd.length + news(SubTab.Rune) : null,
      Soul: this.isSoulUnlocked() ? soul.red + news(SubTab.Soul) : null,
    }
    for (const [name, count] of Object.entries(counts)) {
      this.part(`Content/TabBar/${name}/Lock`).active = count === null
      this.getChildComponent(`Content/TabBar/${name}/Red`, RedPoint).setNumber(count)
    }
  }

  /** He has seen what was new there. */
  private clearRed(tab: SubTab): void {
    const { tab_reds } = gb.memory.junshiData
    if (tab === SubTab.Talent || tab_reds[tab] !== NEW) return
    tab_reds[tab] = SEEN
    void gb.Protocol.removeJunshiTabRed(tab)
    this.drawTab()
    kv.event.emit(EventId.UP_JS_TAB_RED)
  }
}
register({ PageJunshi })

import { Label, type Node, ProgressBar, register, tween } from '#engine'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import { Countdown } from '#game/ui/Countdown'
import { onTap } from '#game/ui/onTap'

interface TopAttrArgs {
  onClickLevel?(): unknown
  onClickTili?(): unknown
  onClickGold?(): unknown
  onClickDiamond?(): unknown
}

/** The bar across the top of home: level, stamina, gold and diamonds. */
export class TopAttr extends UIBase {
  args: TopAttrArgs = {}
  levelText!: Label
  levelProgress!: ProgressBar
  canRewardNode!: Node
  tiliAmount!: Label
  tiliCd!: Countdown
  // where flying coins arrive
  goldIcon!: Node
  tiliIcon!: Node
  diamondIcon!: Node

  // before the last change of the player's data; −1: not known yet
  private _cacheGold = -1
  private _cacheDiamond = -1

  override async init(): Promise<void> {
    this.levelText = this.getChildComponent('Level/Level', Label)
    this.levelProgress = this.getChildComponent('Level/Progress', ProgressBar)
    this.canRewardNode = this.findChild('Level/Reward')!
    this.tiliAmount = this.getChildComponent('Tili/Text/Amount', Label)
    this.tiliCd = this.getChildComponent('Tili/Text/CountDown', Countdown)
    this.goldIcon = this.findChild('Gold/Icon')!
    this.tiliIcon = this.findChild('Tili/Icon')!
    this.diamondIcon = this.findChild('Diamond/Icon')!
    for (const path of ['Level/Button', 'Level/Reward'])
      onTap(this.findChild(path), () => this.onClickLevel(), { silent: true })
    onTap(this.findChild('Tili/Button'), () => this.onClickTili(), { silent: true })
  }

  override onEnable(): void {
    kv.event.on(EventId.UPDATE_TILI_CD, this.upTiliCd, this)
    kv.event.on(EventId.BEFORE_PLAYER_DATA_CHANGE, this.beforeChange, this)
    kv.event.on(EventId.AFTER_PLAYER_DATA_CHANGE, this.afterChange, this)
  }
  override onDisable(): void {
    kv.event.targetOff(this)
  }

  override async show(args: TopAttrArgs): Promise<void> {
    this.args = args
    await this.checkInit()
    this.drawAll()
  }
  override async hide(): Promise<void> {
    this.node.active = false
    this.tellAfterHide()
  }

  private beforeChange(): void {
    const { gold, diamond } = gb.memory
    this._cacheGold = gold
    this._cacheDiamond = diamond
  }
  private afterChange(): void {
    const { gold, diamond } = gb.memory
    if (!this.hasInited()) return
    this.drawAll()
    const changed = [
      this._cacheGold >= 0 && this._cacheGold !== gold && this.goldIcon,
      this._cacheDiamond >= 0 && this._cacheDiamond !== diamond && this.diamondIcon,
    ].filter(icon => !!icon)
    if (changed.length) gb.AudioHelper.playEffect('coin_change')
    for (const icon of changed) tween(icon).set({ scale: 1.2 }).to(0.2, { scale: 1 }, 'backOut').start()
  }

  // ── drawing ──

  drawAll(): void {
    this.drawExp()
    this.drawTili()
    this.upTiliCd()
    this.drawGold()
    this.drawDiamond()
  }

  private drawExp(): void {
    const { level, overExp, upExp } = gb.memory
    this.levelText.text = String(level)
    const share = upExp < 0 ? 1 : overExp / upExp
    this.levelProgress.value = share
    this.levelProgress.node.find('Label')!.get(Label)!.text = `${Math.floor(100 * share)}%`
    this.canRewardNode.active = this.canGetLevelReward()
  }
  canGetLevelReward(): boolean {
    return !!gb.memory.junshiData.lv_reward
  }

  private drawTili(): void {
    const { tili, tiliMax } = gb.memory
    this.tiliAmount.text = `${tili}/${tiliMax}`
  }
  /** How long until the next point of stamina. */
  upTiliCd(): void {
    const { tiliBeginTime } = gb.memory
    const { tiliCd } = this
    tiliCd.node.active = tiliBeginTime > 0
    if (tiliBeginTime > 0) tiliCd.begin(tiliBeginTime + gb.Database.common.getValue('tili_recover_time'))
    else tiliCd.stop()
  }

  private drawGold(): void {
    this.drawCurrency('Gold', gb.memory.gold, () => this.onClickGold())
  }
  private drawDiamond(): void {
    this.drawCurrency('Diamond', gb.memory.diamond, () => this.onClickDiamond())
  }
  /** More can be had as soon as there is a shop. */
  private drawCurrency(name: string, amount: number, buy: () => unknown): void {
    const part = this.findChild(name)!
    const canBuy = !!gb.memory.shopData?.entry
    const button = part.find('Button')!
    if (!canBuy) kv.ui.removeButtonHandlerByNode(button)
    else if (!part.find('Add')!.active) onTap(button, buy, { silent: true })
    part.find('Add')!.active = canBuy
    for (const [path, on] of [
      ['Amount', canBuy],
      ['AmountLong', !canBuy],
    ] as const) {
      const label = part.find(path)!
      label.active = on
      if (on) label.get(Label)!.text = gb.MiscHelper.formatNumberSize(amount)
    }
  }

  // ── taps ──

  onClickLevel(): unknown {
    return this.tapped(this.args.onClickLevel)
  }
  onClickTili(): unknown {
    return this.tapped(this.args.onClickTili)
  }
  onClickGold(): unknown {
    return this.tapped(this.args.onClickGold)
  }
  onClickDiamond(): unknown {
    return this.tapped(this.args.onClickDiamond)
  }
  private tapped(answer?: () => unknown): unknown {
    gb.AudioHelper.playTap()
    return answer?.()
  }
}
register({ TopAttr })

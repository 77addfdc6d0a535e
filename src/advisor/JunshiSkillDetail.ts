import { Label, type Node, register, Sprite } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import { Price, showLacking } from '#game/parts/Price'
import { Busy } from '#game/ui/Busy'
import { onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'
import { pulse, sparkle } from './pulse'
import { redraw } from './redraw'

declare module '#game/ui/openPopup' {
  interface Popups {
    JunshiSkillDetail: [args: { id: string }]
  }
}

const LASTING = [3, 5] // attributes that are milliseconds
const SHOWN = 0.6 // seconds that a new level is celebrated

/** One of the lord's skills: what it does, and what its next level takes. */
export class JunshiSkillDetail extends PopupBase<{ id: string }> {
  private attrs!: Layouter
  private readonly busy = new Busy()

  override async init(): Promise<void> {
    this.attrs = this.getChildComponent('Content/Attrs', Layouter)
    this.attrs.init({ onRender: (row, i) => this.drawAttr(row, i) })
    const { busy } = this
    onTap(this.part('Content/Buttons/Use'), () => this.use(), { busy })
    onTap(this.part('Content/Buttons/Upgrade'), () => this.upgrade(), { busy })
  }

  override onEnable(): void {
    kv.event.on(EventId.AFTER_PLAYER_DATA_CHANGE, this.catchUp, this)
  }
  override onDisable(): void {
    kv.event.targetOff(this)
  }
  /** The answer to an upgrade may be lost with its connection: what it has done comes with a later one. */
  private catchUp(): void {
    if (this.hasInited() && !this.dying && !this.busy.now) this.draw()
  }

  private get skill() {
    return gb.memory.findJunshiSkillInfo(this.args.id)!
  }

  protected override draw(): void {
    const { id, level } = this.skill
    const table = gb.Database.junshi_skill
    this.getChildComponent('Content/Icon/State', Sprite).frame = `Textures/Fight/UI/Skill/${table.getIcon(id)}`
    this.write('Content/Icon/Level/Label', level)
    this.write('Content/Name', table.getName(id))
    this.write('Content/Desc', table.getDesc(id))
    redraw(this.attrs, table.getAttrTypes(id).length)
    this.drawButtons()
  }

  private drawAttr(row: Node, index: number): void {
    const { id, level } = this.skill
    const table = gb.Database.junshi_skill
    const type = table.getAttrTypes(id)[index]!
    const now = table.getAttrs(id, level)![index]!
    const gain = (table.getAttrs(id, level + 1)?.[index] ?? now) - now
    row
      .find('Icon')!
      .get(MultiStateNode)!
      .setState(type - 1)
    row.find('Name')!.get(Label)!.text = table.getAttrNames(id)[index]!
    row.find('Values/Basic')!.get(Label)!.text = formatAttr(type, now)
    row.find('Values/Addon')!.get(Label)!.text = gain > 0 ? `+${formatAttr(type, gain)}` : ''
  }

  private drawButtons(): void {
    const { id, level, cnt } = this.skill
    const need = gb.Database.junshi_skill.getUpgradeNeed(id, level)
    this.part('Content/Buttons/Use').active = id !== gb.memory.junshiData.cur_skill
    const button = this.part('Content/Buttons/Upgrade')
    button.active = !!need
    if (!need) return
    const { upgrade_piece, upgrade_gold } = need
    button.find('Pieces/Icon')!.get(Sprite)!.frame = `Textures/Home/Item/skill_piece_${id}`
    const pieces = button.find('Pieces/Label')!.get(Label)!
    pieces.text = `${cnt}/${upgrade_piece}`
    showLacking(pieces, cnt < upgrade_piece)
    button.find('Need')!.get(Price)!.show('gold', upgrade_gold)
  }

  private async use(): Promise<void> {
    const changes = await gb.Protocol.setJunshiSkill(this.args.id)
    if (!changes) return
    gb.memory.refresh(changes)
    if (this.isValid) await this.hide()
  }

  private async upgrade(): Promise<void> {
    if (!this.getChildComponent('Content/Buttons/Upgrade/Need', Price).canPay(() => this.hide(false))) return
    const answer = await gb.Protocol.upgradeJunshiSkill(this.args.id)
    if (!answer) return
    gb.memory.refresh(answer.info)
    if (!this.isValid || this.dying) return
    sparkle(this.part('Content/Icon/Effect'))
    gb.AudioHelper.playEffect('junshi_skill_upgrade')
    pulse(this.part('Content/Icon/Level/Label'), 2, { wait: 0.2, half: 0.3, hold: 0 })
    await kv.util.delay(SHOWN)
    if (this.isValid && !this.dying) this.draw()
  }
}
register({ JunshiSkillDetail })

function formatAttr(type: number, value: number): string {
  if (!LASTING.includes(type)) return gb.MiscHelper.formatNumberSize(value)
  return gb.MiscHelper.formatFloat(value / 1000) + kv.localization.getText('jsjn_attr_second')
}

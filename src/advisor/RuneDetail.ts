import { Label, type Node, register, Sprite } from '#engine'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { EventId, RuneAttr } from '#game/constants'
import { gb } from '#game/gb'
import { Price } from '#game/parts/Price'
import { Busy } from '#game/ui/Busy'
import { onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'
import { pulse, sparkle } from './pulse'
import { RuneFace } from './RuneFace'
import { redraw } from './redraw'

declare module '#game/ui/openPopup' {
  interface Popups {
    RuneDetail: [args: { runeId: string }]
  }
}

const MAX_STAR = 5
const GRADE_COLORS = ['#76C7FF', '#C927FB', '#FD1802']
const SHOWN = 0.35 // seconds from a new star until what it changes

interface Row {
  attribute: string
  value: number
  addon?: number // by the next level
  upStar?: number // by the next star
}

/** What a rune gives by its level and by its stars; another star can be bought. */
export class RuneDetail extends PopupBase<{ runeId: string }> {
  // what shows: the rune as it is, or at its best while a finger holds "View"
  private viewLevel = 0
  private viewStar = 0
  private isHeld = false // by that finger
  private rows: Row[] = []
  private attrs!: Layouter
  private readonly busy = new Busy()

  override async init(): Promise<void> {
    this.attrs = this.getChildComponent('Content/Attrs', Layouter)
    this.attrs.init({ onRender: (row, i) => drawRow(row, this.rows[i]!) })
    onTap(this.part('Content/Shengxing'), () => this.raiseStar(), { busy: this.busy })
  }

  override onEnable(): void {
    const view = this.part('Content/View')
    this.listen(view, 'touchstart', () => this.onShowHighest())
    for (const end of ['touchend', 'touchcancel']) this.listen(view, end, () => this.onHideHighest())
    kv.event.on(EventId.AFTER_PLAYER_DATA_CHANGE, this.catchUp, this)
  }
  override onDisable(): void {
    kv.event.targetOff(this)
  }
  /** The answer to a purchase may be lost with its connection: what it has done comes with a later one. */
  private catchUp(): void {
    if (this.hasInited() && !this.dying && !this.busy.now) this.drawReal()
  }

  private get rune() {
    return gb.memory.findRuneInfo(this.args.runeId)!
  }
  private get topLevel(): number {
    return gb.Database.common.getRuneMaxLevels()[gb.Database.rune.getGrade(this.args.runeId)]!
  }

  protected override draw(): void {
    this.drawReal()
  }
  private drawReal(): void {
    if (this.isHeld) return
    const { level, star } = this.rune
    this.drawAs(level, star)
  }
  private onShowHighest(): void {
    this.isHeld = true
    gb.AudioHelper.playTap()
    this.drawAs(this.topLevel, MAX_STAR)
  }
  private onHideHighest(): void {
    this.isHeld = false
    this.drawReal()
  }

  private drawAs(level: number, star: number): void {
    const { runeId: id } = this.args
    this.viewLevel = level
    this.viewStar = star
    this.getChildComponent('Content/Icon', RuneFace).show({ id, level, star })
    const grade = gb.Database.rune.getGrade(id)
    this.write('Content/Title/Label', kv.localization.chooseCell(gb.Database.rune.getConfigRow(id)!, 'name'))
    this.write('Content/Grade', kv.localization.getText(`fwxq_grade_${grade}`))
    this.getChildComponent('Content/Grade', Label).color = GRADE_COLORS[grade] ?? GRADE_COLORS.at(-1)!
    this.rows = this.findRows()
    redraw(this.attrs, this.rows.length)
    this.drawFooter()
  }

  private findRows(): Row[] {
    const { viewLevel: level, viewStar: star } = this
    const { runeId: id } = this.args
    const { rune } = gb.Database
    const byLevel = rune.getLevelAttrs(id).map(([attribute, formula]): Row => {
      const value = rune.calcLevelAttr(formula, Math.max(1, level))
      const canRise = level > 0 && level < this.topLevel
      return { attribute, value, addon: canRise ? rune.calcLevelAttr(formula, level + 1) - value : 0 }
    })
    const better = level > 0 && star < MAX_STAR ? rune.getStarAttrs(id, star + 1) : []
    const byStar = rune
      .getStarAttrs(id, star)
      .map(([attribute, value], i): Row => ({ attribute, value, upStar: (better[i]?.[1] ?? value) - value }))
    return [...byLevel, ...byStar]
  }

  private drawFooter(): void {
    const { viewLevel: level, viewStar: star } = this
    const canRise = level > 0 && star < MAX_STAR
    this.part('Content/Shengxing').active = canRise
    this.part('Content/Desc').active = !canRise
    if (canRise) {
      const price = gb.Database.rune.getRow(this.args.runeId, star)!.up_star_xinghun
      this.getChildComponent('Content/Shengxing/Cost', Price).show('xinghun', price, kv.util.numberWithCommas)
      return
    }
    const full = level < this.topLevel ? 'fwxq_full_star' : 'fwxq_full_level_star'
    this.write('Content/Desc', kv.localization.getText(level > 0 ? full : 'fwxq_init_attr'))
  }

  private async raiseStar(): Promise<void> {
    const { runeId: id } = this.args
    const answer = await gb.Protocol.upStarRune(id)
    if (!answer) return
    gb.memory.refresh(answer.info)
    kv.event.emit(EventId.RUNE_UP_STAR, id)
    if (!this.isValid || this.dying) return
    const face = this.part('Content/Icon')
    face.get(RuneFace)!.show(this.rune)
    sparkle(face.find('Effect')!)
    pulse(face.find('Stars')!.children[answer.to_star - 1]!, 2)
    await kv.util.delay(SHOWN)
    if (this.isValid && !this.dying) this.drawReal()
  }
}
register({ RuneDetail })

function drawRow(row: Node, { attribute, value, addon = 0, upStar }: Row): void {
  const { image, name } = describe(attribute)
  row.find('Key/Icon')!.get(Sprite)!.frame = `Textures/Home/Attr/${image}`
  row.find('Key/Label')!.get(Label)!.text = name
  row.find('Key/UpStar')!.active = upStar !== undefined
  const write = (path: string, gain: number) =>
    void (row.find(`Values/${path}`)!.get(Label)!.text = gain > 0 ? formatAttr(attribute, gain) : '')
  write('Basic', value)
  write('Addon', addon)
  write('UpStar', upStar ?? 0)
}

function describe(attribute: string): { image: string; name: string } {
  const row = gb.Database.rune_attr.need(attribute)
  return { image: row.image, name: kv.localization.chooseCell(row, 'name') }
}

/** Water is a number, all others are shares. */
function formatAttr(attribute: string, value: number): string {
  const { formatFloat } = gb.MiscHelper
  return attribute === RuneAttr.InitWater ? `+${formatFloat(value)}` : `+${formatFloat(100 * value)}%`
}

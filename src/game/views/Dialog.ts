import { type Node, register } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { gb } from '#game/gb'
import { AdReadyRender } from '#game/parts/AdReadyRender'
import { onCover } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'

export interface DialogButton {
  text?: string
  textId?: string
  ad?: boolean // opens a video first
  diamond?: boolean // the text is a price
  style?: number // 0 the lesser choice, 2 the main one
}

/** A text as it stands goes before one of the text table. */
export interface DialogArgs {
  title?: string
  titleId?: string
  desc?: string
  descId?: string
  descFormats?: unknown[] // for the text of `descId`
  buttons?: DialogButton[]
  onButton?(index: number, dialog: Dialog): void
  onClose?(dialog: Dialog): void // a tap beside the box
  onShowed?(dialog: Dialog): void
  dontClose?: boolean // the caller hides it
  disableBgClose?: boolean
}

const MARGINS = 60 // of the row of buttons, which shrinks to stay between them

/** A question with its answers. There is at most one. */
export class Dialog extends PopupBase<DialogArgs> {
  btnLayouter!: Layouter
  private titleLt!: LocalizeLabel
  private descLt!: LocalizeRichText
  protected override coverCloses = false

  override async init(): Promise<void> {
    this.titleLt = this.getChildComponent('Content/Title', LocalizeLabel)
    this.descLt = this.getChildComponent('Content/Desc', LocalizeRichText)
    this.btnLayouter = this.getChildComponent('Content/Buttons', Layouter)
    this.btnLayouter.init({ onRender: (node, i) => this.drawButton(node, i) })
  }

  protected override draw(): void {
    const { title, titleId, desc, descId, descFormats, buttons = [] } = this.args
    write(this.titleLt, title, titleId)
    this.findChild('Content/Plate')!.active = !!(title || titleId)
    write(this.descLt, desc, descId)
    if (!desc && descId && descFormats) this.descLt.setFormatString(...descFormats)
    this.btnLayouter.refresh(buttons.length)
    const row = this.btnLayouter.node
    row.scale = Math.min(1, (this.content.w - MARGINS) / Math.max(row.w, 1))
    onCover(this.part('Cover'), () => this.onClickCover(), { silent: true })
  }

  private drawButton(node: Node, index: number): void {
    const { text, textId, ad, diamond, style = 0 } = this.args.buttons![index]!
    const kind = ad ? 'Ad' : diamond ? 'Diamond' : 'Normal'
    for (const name of ['Normal', 'Ad', 'Diamond']) node.find(name)!.active = name === kind
    const face = node.find(kind)!
    face.get(MultiStateNode)?.setState(style)
    write(face.find(kind === 'Normal' ? 'Label' : 'Layout/Label')!.get(LocalizeLabel)!, text, textId)
    node.get(AdReadyRender)?.setRunnable(!!ad)
    kv.ui.setButtonHandlerByNode(node, () => this.onClickButton(index))
  }

  private onClickButton(index: number): void {
    gb.AudioHelper.playTap()
    this.args.onButton?.(index, this)
    if (!this.args.dontClose) void this.hide()
  }

  private onClickCover(): void {
    if (this.args.disableBgClose) return
    this.args.onClose?.(this)
    if (!this.args.dontClose) void this.hide()
  }

  protected override opened(): void {
    this.args.onShowed?.(this)
  }
}
register({ Dialog })

function write(label: LocalizeLabel | LocalizeRichText, text = '', id = ''): void {
  label.configId = text ? '' : id
  if (text || !id) label.setString(text)
}

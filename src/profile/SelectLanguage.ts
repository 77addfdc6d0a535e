import { type Node, register } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'

/** Each language by its own name. */
export class SelectLanguage extends PopupBase {
  protected override popsIn = false
  protected override popsOut = false

  protected override draw(): void {
    const { languages } = kv.config
    const list = this.getChildComponent('Content/List', Layouter)
    list.init({ onRender: (node, i) => this.drawRow(node, languages[i]!) })
    list.refresh(languages.length)
  }
  private drawRow(node: Node, code: string): void {
    node.name = code
    const label = node.find('Label')!.get(LocalizeLabel)!
    label.ignoreChange = true
    label.string = kv.localization.getText(label.configId, code)
    const isChosen = code === kv.localization.getLanguageCode()
    node.get(MultiStateNode)!.setState(isChosen ? 1 : 0)
    node.find('Tick')!.active = isChosen
    onTap(node, () => {
      kv.localization.setCacheLanguage(code)
      this.draw()
    })
  }
}
register({ SelectLanguage })

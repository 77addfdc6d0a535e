import { FunnelStep, statFunnel } from '#app/telemetry/Stat'
import { Label, type Node, register, ScrollView } from '#engine'
import { fight } from '#fight/runtime/current'
import type { RelicEntry } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { KeptView } from '#game/ui/KeptView'
import { onTap } from '#game/ui/onTap'
import { RelicButton } from '../relics/RelicButton'
import { PauseViewStarBonus } from './PauseViewStarBonus'

const STARS = 5
const CONFIRM = 1
const LIST = 'Content/Relics'

/** The fight stands still below it. It tells what the player has found so far, and lets him go on or give up. */
export class PauseView extends KeptView<RelicEntry[]> {
  private template!: Node
  private readonly buttons: RelicButton[] = []

  override async init(): Promise<void> {
    this.template = this.findChild(`${LIST}/view/content/Relic`)!
    this.template.active = false
    const star = this.findChild('Content/Stars/Star')!
    for (let i = 0; i < STARS; i++) copy(star).need(PauseViewStarBonus).apply(i)
    star.active = false
    onTap(this.findChild('Content/Continue'), () => this.continue())
    onTap(this.findChild('Content/Home'), () => this.home())
    onTap(this.findChild('Content/SoundOn'), () => this.setSound(false), { zoom: 0 })
    onTap(this.findChild('Content/SoundOff'), () => this.setSound(true), { zoom: 0 })
  }

  protected override draw(): void {
    const relics = this.args
    this.getChildComponent(LIST, ScrollView).scrollTo(0, 0, 0.25)
    this.getChildComponent('Content/Count', Label).text = String(relics.length)
    this.findChild('Content/Empty')!.active = !relics.length
    while (this.buttons.length < relics.length) this.buttons.push(copy(this.template).need(RelicButton))
    for (const [i, button] of this.buttons.entries()) {
      button.node.active = i < relics.length
      button.apply(relics[i] ?? null, i, index => this.showDetail(index))
    }
    this.drawSound()
  }
  private showDetail(index: number): void {
    gb.AudioHelper.playTap()
    const { id } = this.args[index]!
    void kv.ui.show(kv.ui.popup, 'Fight/UI/Views/RelicDetailView', 'RelicDetailView', id)
  }

  // ── on, or away ──

  continue(): void {
    void this.hide()
    fight.resume()
  }
  home(): void {
    void gb.UIHelper.showDialog({
      descId: 'dlg_desc_exit_fight',
      buttons: [
        { textId: 'dlg_btn_cancel', style: 0 },
        { textId: 'dlg_btn_confirm', style: 2 },
      ],
      disableBgClose: true,
      onButton: index => this.onDecideBackFight(index),
    })
  }
  onDecideBackFight(button: number): void {
    if (!gb.memory.getChallengedCnt()) void statFunnel(FunnelStep.QUIT_FIGHT)
    if (button !== CONFIRM) return
    this.continue()
    void fight.end(false, true)
  }

  // ── sounds and music have one switch ──

  private drawSound(): void {
    const isOn = kv.audio.isEffectOn() || kv.audio.isMusicOn()
    this.findChild('Content/SoundOn')!.active = isOn
    this.findChild('Content/SoundOff')!.active = !isOn
  }
  private setSound(on: boolean): void {
    kv.audio.setEffectOn(on)
    kv.audio.setMusicOn(on)
    this.drawSound()
    void gb.Protocol.updateAudioSetting()
    if (on) void kv.audio.playMusic(gb.Database.audio.getPath('fight_bgm'), true, 0.3)
    else gb.AudioHelper.stopMusic()
  }
}
register({ PauseView })

function copy(template: Node): Node {
  const node = template.clone()
  node.parent = template.parent
  node.active = true
  return node
}

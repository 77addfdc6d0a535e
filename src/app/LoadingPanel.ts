import { Label, type Node, ProgressBar, random, register, Sprite, stopTweens, tween } from '#engine'
import { Channel } from '#framework/config/Types'
import { latest } from '#framework/core/Latest'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'

interface LoadingArgs {
  showCopyright: boolean
  playMusic: boolean
}

declare module '#framework/kv' {
  interface Custom {
    loadingPanel: LoadingPanel
    showingLoading?: boolean
    showingComic?: boolean
  }
}

const MUSIC = 'Audio/UI/bg_intro_soul'
const FADE = 0.5 // seconds

/** They are drawn by the part that comes after this panel, so the panel can't wait for them. */
const FIGURES = {
  'Scene/Villains': 'Textures/Loading/villains',
  'Scene/Heroes': 'Textures/Loading/heroes',
  'FloatMiddle/ProgressBar/Runner': 'Textures/Loading/runner',
}

/** Where the notice on healthy playing has to stand. */
const NOTICED: readonly string[] = [
  Channel.Kavrel,
  Channel.WechatMini,
  Channel.QQMini,
  Channel.ByteDanceMini,
  Channel.BaiduMini,
  Channel.XiaomiMini,
  Channel.OppoMini,
  Channel.VivoMini,
  Channel.C4399,
]

/** Covers the game while it starts, on the way into a fight and back, and until a lost account is wanted again. */
export class LoadingPanel extends UIBase {
  args: LoadingArgs = { showCopyright: false, playMusic: false }
  isFirst = false // of the page: the start ends it, and no fight may
  _progress = 0

  private hint!: Node
  private tip!: Node
  private desc!: Node
  private badge!: Node
  private bar!: ProgressBar
  private percent!: Label
  private startButton!: Node
  private alert!: Node
  private runner!: Node

  override async init(): Promise<void> {
    const part = (path: string) => this.findChild(path)!
    this.hint = part('FloatMiddle/Hint')
    this.tip = part('FloatMiddle/DynamicHint')
    this.desc = part('FloatMiddle/Desc')
    this.badge = part('CADPA')
    this.bar = this.getChildComponent('FloatMiddle/ProgressBar', ProgressBar)
    this.percent = this.getChildComponent('FloatMiddle/ProgressBar/Label', Label)
    this.startButton = part('FloatMiddle/Start')
    this.alert = part('Alert')
    this.runner = part('FloatMiddle/ProgressBar/Runner')
    kv.custom.loadingPanel = this
    for (const [path, picture] of Object.entries(FIGURES)) this.showFigures(part(path), picture)
  }

  private showFigures(node: Node, picture: string): void {
    kv.res.load(picture, 'frame', loaded => {
      if (!loaded || !node.isValid) return
      node.get(Sprite)!.frame = picture
      node.scale = 0.9
      tween(node).to(0.3, { scale: 1 }, 'backOut').start()
    })
  }

  override async show(args: LoadingArgs): Promise<this> {
    latest(this) // a finish under way is called off
    kv.custom.showingLoading = true
    this.args = args
    await this.checkInit()
    this.hideAlert()
    stopTweens(this.node)
    this.node.opacity = 255
    this.startButton.active = false
    this.bar.node.active = true
    this.resetProgress()
    this.desc.active = this.canShowDesc()
    this.badge.active = args.showCopyright
    if (args.playMusic) this.playMusic()

    this.hint.active = this.isFirst
    this.tip.active = !this.isFirst
    if (this.isFirst) write(this.hint, kv.localization.getStaticText('_loading_tips'))
    else this.randomDynamicHint()
    this.getChildComponent('Logo/Sprite', Sprite).frame = 'Textures/Loading/logo_cn'
    this.getChildComponent('Version', Label).text = `V${kv.config.version}`
    return this
  }

  canShowDesc(): boolean {
    if (!this.args.showCopyright) return false
    return kv.util.isPreview() || NOTICED.includes(kv.config.channel)
  }

  playMusic(): void {
    if (kv.audio.getCurMusicPath() !== MUSIC) void kv.audio.playMusic(MUSIC)
  }

  stopMusic(): void {
    if (kv.audio.getCurMusicPath() === MUSIC) kv.audio.stopMusic()
  }

  getDynamicHints(): number[] {
    return gb.Database.common.getDynamicHints()
  }

  private randomDynamicHint(): void {
    const hints = this.getDynamicHints()
    const chosen = hints[Math.floor(random() * hints.length)]
    write(this.tip, kv.localization.getText(`loading_tip_${chosen}`))
  }

  // ── progress ──

  /** 0 to 1. It never goes back by itself. */
  setProgress(progress: number): void {
    const p = Math.min(Math.max(progress, 0), 1)
    if (p < this._progress) return
    this._progress = p
    this.bar.value = p
    this.runner.x = this.bar.node.w * (Math.max(p, 0.08) - 0.5)
    this.percent.text = `${Math.floor(100 * p)}%`
  }

  resetProgress(): void {
    this._progress = 0
    this.setProgress(0)
  }

  // ── its end ──

  async finish(): Promise<void> {
    const mine = latest(this)
    if (!kv.custom.showingComic) void kv.audio.playEffect('Audio/UI/claim_achievement_01')
    this.setProgress(1)
    await kv.util.delay(0.05)
    if (mine()) await this.hide()
  }

  override async hide(): Promise<void> {
    kv.custom.showingLoading = false
    this.resetProgress()
    this.percent.text = ''
    this.desc.active = false
    this.node.active = false
    this.tellAfterHide()
  }

  async hideInTime(): Promise<void> {
    const mine = latest(this)
    tween(this.node).to(FADE, { opacity: 1 }).start()
    await kv.util.delay(FADE)
    if (mine()) await this.hide()
  }

  // ── words to the player ──

  showAlert(text: string): void {
    this.hideAlert()
    write(this.alert, text)
    Object.assign(this.alert, { active: true, opacity: 255 })
    tween(this.alert)
      .wait(FADE)
      .to(FADE, { opacity: 1 })
      .call(() => this.hideAlert())
      .start()
  }

  hideAlert(): void {
    stopTweens(this.alert)
    this.alert.active = false
  }

  /** The game goes on when the player wants it to. */
  showStartButton(): void {
    this.startButton.active = true
    for (const node of [this.hint, this.tip, this.desc, this.bar.node]) node.active = false
    this.setButtonHandlerByPath('FloatMiddle/Start', () => this.onClickStart())
  }

  private onClickStart(): void {
    void gb.AudioHelper.playTap()
    this.startButton.active = false
    this.hint.active = true
    this.bar.node.active = true
    this.desc.active = this.canShowDesc()
    gb.memory.beenDinghao = false
    gb.StartGame.instance.reBegin()
  }
}
register({ LoadingPanel })

function write(node: Node, text: string): void {
  node.first(Label)!.text = text
}

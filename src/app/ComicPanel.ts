import { type Node, register, Sprite, tween } from '#engine'
import { CameraShake } from '#framework/display/CameraShake'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'

declare module '#framework/kv' {
  interface Custom {
    comicPanel: ComicPanel
  }
}

const SHOWED = '__comic_showed' // storage key

/** The opening comic: eight pictures on two pages, one after the other. A tap shows the next at once. */
export class ComicPanel extends UIBase {
  totalSteps = 8
  page = 4 // steps on each
  stepChangeTimes = [2.5, 2.5, 2.5, 2.5, 2.5, 2.5, 2.5, 2.5] // seconds
  fadeTime = 0.25
  skipShowTime = 3

  private pages: Node[] = []
  private masks: Node[] = [] // each covers one picture
  private texts: Node[] = []
  private step = 0 // the next one
  private elapsed = 0
  private stepElapsed = 0

  override async init(): Promise<void> {
    kv.custom.comicPanel = this
    this.pages = ['1', '2'].map(name => this.findChild(name)!)
    this.masks = this.pages.flatMap(page => [...page.find('Mask')!.children])
    this.texts = this.pages.flatMap(page => [...page.find('Text')!.children])
    this.pages[1]!.get(Sprite)!.frame = 'Textures/Comic/Bg/2'
    this.setButtonHandlerByPath('Skip', () => void this.hide())
    this.setButtonHandlerByPath('Button', () => this.onQuickNext(), this, 0)
  }

  override async show(): Promise<void> {
    await this.checkInit()
    for (const mask of this.masks) mask.opacity = 255
    for (const text of this.texts) text.opacity = 0
    Object.assign(this.node, { active: true, opacity: 255 })
    if (!kv.experiment.hasComic() || kv.storage.get(SHOWED)) return this.hide()
    kv.custom.showingComic = true
    this.findChild('Skip')!.active = false
    this.elapsed = 0
    this.step = 0
    kv.storage.set(SHOWED, 1)
    this.nextStep()
  }

  override update(dt: number): void {
    if (!kv.custom.showingComic) return
    this.elapsed += dt
    this.stepElapsed += dt
    if (this.elapsed >= this.skipShowTime) this.findChild('Skip')!.active = true
    if (this.stepElapsed >= this.stepChangeTimes[this.step - 1]!) this.nextStep()
  }

  private nextStep(): void {
    if (this.step >= this.totalSteps) return void this.hide()
    const step = this.step++
    this.stepElapsed = 0
    this.pages.forEach((page, i) => {
      page.active = i === Math.floor(step / this.page)
    })
    tween(this.masks[step]!).to(this.fadeTime, { opacity: 0 }).start()
    const caption = tween(this.texts[step]!).to(this.fadeTime, { opacity: 255 })
    if (step === 0) caption.call(() => this.pages[0]!.get(CameraShake)!.shake(1, 0.2))
    caption.start()
  }

  private onQuickNext(): void {
    if (kv.custom.showingComic && this.step < this.totalSteps) this.nextStep()
  }

  /** What the comic kept silent is heard from here on. */
  override async hide(): Promise<void> {
    const wasPlaying = !!kv.custom.showingComic
    kv.custom.showingComic = false
    await tween(this.node).to(0.3, { opacity: 1 }).start().done
    this.kill()
    if (kv.custom.showingLoading) kv.main.resetLoading(this.elapsed)
    else if (wasPlaying) this.playMusic()
  }

  private playMusic(): void {
    if (gb.NewbieHelper.newbieFight()) {
      void kv.audio.playMusic(gb.Database.audio.getPath('fight_bgm'), true, 0.3)
      void gb.AudioHelper.playEffect('battle_begin')
    } else {
      void gb.AudioHelper.playMusic('main_bgm')
      void kv.audio.playEffect('Audio/UI/claim_achievement_01')
    }
  }
}
register({ ComicPanel })

import { Component, type Node, register, Sprite, screen } from '#engine'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'

declare module '#framework/kv' {
  interface Custom {
    uiBg: UIBg
  }
}

const FLOORS = 4 // with a picture of their own; higher ones begin again

/** What lies behind home and behind the maze. */
export class UIBg extends Component {
  bgShowed = false // home has its picture: the loading screen may go

  override onLoad(): void {
    kv.custom.uiBg = this
    screen.onResize(() => this.cover())
  }
  override onEnable(): void {
    kv.event.on(EventId.GOTO_BATTLE, this.onGotoBattle, this)
    kv.event.on(EventId.BACK_HOME, this.onBackHome, this)
    kv.event.on(EventId.SHOW_HOME_BG, this.showHomeBg, this)
  }

  get home(): Node {
    return this.part('Home')
  }
  get underBg(): Sprite {
    return this.picture('Home/Under')
  }
  get homeBg(): Sprite {
    return this.picture('Home/Stage')
  }
  get chapterSprite(): Sprite {
    return this.picture('Home/Chapter')
  }
  get maze(): Node {
    return this.part('Maze')
  }
  get mazeBg(): Sprite {
    return this.picture('Maze/Bg')
  }
  get mazeTile(): Node {
    return this.part('Maze/Tile')
  }
  get mazeIcon(): Node {
    return this.part('Maze/Icon')
  }
  private part(path: string): Node {
    return this.node.find(path)!
  }
  private picture(path: string): Sprite {
    return this.part(path).get(Sprite)!
  }

  private onGotoBattle(): void {
    this.home.active = false
  }
  private onBackHome(): void {
    this.home.active = true
  }

  async showHomeBg(on: boolean): Promise<void> {
    const { homeBg } = this
    if (!homeBg.frame) await this.setGround(gb.Database.chapter.getChapterIcon(gb.memory.getChallengeChapter()))
    this.cover()
    homeBg.node.active = on
    this.bgShowed = true
  }
  /** In the colours of the chapter whose landmark that is. */
  private async setGround(landmark: string): Promise<void> {
    const { homeBg } = this
    const before = homeBg.frame
    const picture = landmark.replace('/Chapter/', '/Bg/home/')
    // also for the one that shows: it calls off another that is still loading
    if (!(await gb.UIHelper.setSpriteFrame(homeBg, picture)) || picture === before) return
    for (const sprite of homeBg.node.all(Sprite)) sprite.frame = picture // what runs on beyond its edges
    if (before) kv.res.release(before, 'frame') // it is big
  }

  async setChapterBg(path: string): Promise<Sprite> {
    if (this.homeBg.frame) void this.setGround(path)
    await gb.UIHelper.setSpriteFrame(this.chapterSprite, path)
    return this.chapterSprite
  }
  setChapterBgActive(on: boolean): void {
    this.chapterSprite.node.active = on
  }

  setMazeBg(): void {
    this.home.active = false
    this.maze.active = true
    const floor = gb.mazeLogic.getLevel()
    const picture = `Textures/Home/Maze/Bg/${((floor - 1) % FLOORS) + 1}`
    void gb.UIHelper.setSpriteFrame(this.mazeBg, picture).then(() => this.cover())
  }
  onLeaveMaze(): void {
    this.home.active = true
    this.maze.active = false
  }

  /** On screens larger than the picture it is drawn larger. Home's runs on sideways by itself. */
  private cover(): void {
    if (!this.isValid) return
    const { homeBg, mazeBg } = this
    if (homeBg.shown) this.home.scale = Math.max(1, screen.h / homeBg.shown.h)
    if (mazeBg.shown) mazeBg.node.scale = Math.max(1, screen.w / mazeBg.shown.w, screen.h / mazeBg.shown.h)
  }
}
register({ UIBg })

import { register } from '#engine'
import { fight } from '#fight/runtime/current'
import * as row from '#fight/ui/cards/row'
import { FormedFightView } from '#fight/ui/view/FormedFightView'
import { putAway, type SlidePanel, slideIn } from '#fight/ui/view/panels'
import { gb } from '#game/gb'
import { gone } from '#game/ui/gone'
import { onTap } from '#game/ui/onTap'

const EXIT = 0 // place of the button

/** Over the map of the maze: how the heroes are, and in the fight for a cell the way out of it. */
export class FightMazeView extends FormedFightView {
  private pause!: SlidePanel

  protected override initElements(): void {
    this.pauseBtn = this.part('UI/Buttons/Pause/Button')
    onTap(this.pauseBtn, () => this.onPause())
  }
  protected override initPanels(): void {
    super.initPanels()
    this.pause = { node: this.pauseBtn, away: [-200, 0] }
  }

  /** Cards and pets are in sight for as long as the player is in the maze. */
  override getReady(): void {
    super.getReady()
    this.hidePauseButton()
    slideIn(this.panels)
  }
  override initActions(): void {
    const owned = gb.mazeLogic.getFormHeroes().filter(({ id }) => gb.memory.isHeroUnlocked(id))
    row.deal(this, row.cardsOf(owned))
  }
  /** The heroes come from other cells, and their cards already tell how they are. */
  override begin(): void {
    super.begin(false)
    this.pauseBtn!.active = true
    slideIn([this.pause])
  }
  override end(): void {
    this.hidePauseButton()
  }
  /** In wide windows it could be seen where it waits. */
  private hidePauseButton(): void {
    putAway([this.pause])
    this.pauseBtn!.active = false
  }
  override update(): void {}

  override async onPause(): Promise<void> {
    if (this.isBusy()) return
    const { scope, logic } = fight
    fight.pause()
    let answer = -1
    const dialog = await gb.UIHelper.showDialog({
      descId: 'dlg_desc_exit_maze',
      buttons: [
        { textId: 'dlg_btn_exit', style: 0 },
        { textId: 'dlg_btn_cancel', style: 0 },
      ],
      disableBgClose: true,
      onButton: index => void (answer = index),
    })
    await gone(dialog)
    if (scope.over) return
    if (answer === EXIT) logic.resetMaze()
    else fight.resume()
  }
}
register({ FightMazeView })

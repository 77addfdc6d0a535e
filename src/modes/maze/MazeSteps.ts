import { tween } from '#engine'
import { kv } from '#framework/kv'
import { EventId, MazeAction, MazeCellType, MazeViewType, NewbieFlag } from '#game/constants'
import { gb } from '#game/gb'
import { openPopup } from '#game/ui/openPopup'
import { isBoxOpen, openBoxes, showRewards } from '#game/ui/rewards'
import type { Answer, ServerReply } from '#shared/commands'
import type { MazeDetail, MazeGoods } from '#shared/commands/maze'
import type { InfoChange } from '#shared/player'
import type { RewardEntry } from '#shared/reward'
import type { MazePanel } from './MazePanel'
import type { MazeSelectRelic } from './MazeSelectRelic'
import type { MazeViewShop } from './MazeViewShop'

const LACKS_ENERGY = 102 // code of a refusal
const RELIC_FLIGHT = 0.5 // s
const TASKS = 'MigongJiemian' // where tasks of the challenge pass show
const fights = [MazeCellType.Monster, MazeCellType.EliteMonster, MazeCellType.Boss]
const popups = {
  [MazeCellType.Relic]: 'MazeViewRelic',
  [MazeCellType.Spring]: 'MazeViewSpring',
  [MazeCellType.SoulRuins]: 'MazeViewSoul',
} as const

type Clicked = Answer<'maze_click_cell'>
type Seen = Pick<Clicked, 'type' | 'args'>
/** What most answers of the maze have in common. */
type Step = Partial<Pick<Clicked, 'changes' | 'move_to'>> & { mgtx: Clicked['mgtx']; info?: InfoChange }

const isShown = ({ session, level }: MazeDetail) =>
  session === gb.mazeLogic.getSessionId() && level === gb.mazeLogic.getLevel()

/** Every step of the player through the maze: what is asked of the service, and how its answer is carried out. */
export class MazeSteps {
  constructor(private readonly panel: MazePanel) {}

  // ── answers ──

  /** Null after a refusal, of which the player has been told, and when no answer came. */
  private async ask<T extends Partial<Clicked>>(command: Promise<ServerReply<T> | null>): Promise<T | null> {
    const reply = await command
    if (this.panel.isLeft) {
      gb.memory.refresh(reply?.data?.info) // the player has left, but it happened
      return null
    }
    if (!reply) this.panel.checkLine()
    else if (reply.code === LACKS_ENERGY) await openPopup('MazeAddJingli')
    else if (reply.code) void gb.UIHelper.showToast(reply.msg ?? '')
    const answer = reply?.code === 0 ? reply.data : null
    if (!answer?.mgtx || answer.action === MazeAction.Reset || isShown(answer.mgtx)) return answer ?? null
    gb.memory.refresh(answer.info)
    await this.panel.changeFloor(answer.mgtx) // the player has gone on elsewhere
    return null
  }

  /** Map and fight become what the answer says. `first` runs before anything changes there. */
  private show({ mgtx, changes = [] }: Step, first = () => {}): void {
    gb.mazeLogic.setDetailData(mgtx)
    first()
    for (const change of changes) {
      const [row, col, kind] = change
      gb.mazeApi.applyChange(change)
      this.panel.floor.getMazeCell(row, col)?.change(kind)
    }
    this.panel.status.drawJingli()
  }
  private async walk({ move_to }: Step): Promise<void> {
    if (!move_to) return
    await gb.mazeApi.moveHeroesTo(...move_to)
    if (this.panel.isValid) this.panel.floor.focusCurRow()
  }

  /** A command after which the heroes go on. Nothing else can be tapped meanwhile. */
  private async goOn<T extends Step>(
    command: Promise<ServerReply<T> | null>,
    first: (answer: T) => void = () => {},
    then: (answer: T) => unknown = () => {},
  ): Promise<void> {
    const release = this.panel.blockTouch()
    try {
      const answer = await this.ask(command)
      if (!answer) return
      this.show(answer, () => first(answer))
      await then(answer)
      await this.walk(answer)
      gb.memory.refresh(answer.info)
    } finally {
      release()
    }
  }

  // ── a tap on a cell ──

  async onClickCell(row: number, col: number): Promise<void> {
    const { panel } = this
    const maze = gb.mazeLogic
    panel.floor.stop()
    if (panel.isBlocked || isBoxOpen() || !gb.mazeApi.isReady()) return
    const release = panel.blockTouch()
    const isThere = !maze.isCurRow(row) && !maze.getCellData(row, col).hide
    const answer = isThere ? await this.ask(gb.Protocol.mazeClickCell(row, col)) : null
    if (answer) {
      this.endEnterGuide()
      gb.memory.refresh(answer.info)
      await this.act(answer, row, col) // its popup stands before another stone can be tapped
    }
    release()
  }
  private act(answer: Clicked, row: number, col: number): unknown {
    const { panel } = this
    switch (answer.action) {
      case MazeAction.Reset:
        return panel.enterAgain(answer.mgtx)
      case MazeAction.ViewInfo:
        return this.view(MazeViewType.Info, answer, row, col)
      case MazeAction.ViewGoTo:
        return this.view(MazeViewType.GoTo, answer, row, col)
      case MazeAction.ViewUse:
        return this.view(MazeViewType.Use, answer, row, col)
      case MazeAction.BeginFight:
        return this.beginFight(answer, row, col)
      case MazeAction.CellReward:
        return this.getCellReward(answer, row, col)
      case MazeAction.NextLevel:
        return panel.enterAgain(answer.mgtx)
      case MazeAction.Revive:
        return openPopup('MazeRevive')
    }
  }
  private endEnterGuide(): void {
    const guides = gb.HomeNewbie.instance
    if (!guides.mgHideEnter) return
    guides.mgHideEnter = false
    gb.NewbieHelper.setNewbieFlag(NewbieFlag.MG_ENTER)
    void gb.NewbieHelper.hideNewbie()
    this.panel.setNewbieHide(false)
  }

  /** What lies on a cell, on the popup of its kind. */
  private view(type: MazeViewType, { type: cell, args }: Seen, row: number, col: number): unknown {
    const at = { row, col, type }
    if (type === MazeViewType.Use && cell === MazeCellType.Relic)
      return openPopup('MazeSelectRelic', { row, col, relics: args as string[] })
    if (cell === MazeCellType.Relic || cell === MazeCellType.Spring || cell === MazeCellType.SoulRuins)
      return openPopup(popups[cell], at)
    if (cell === MazeCellType.Shop) return openPopup('MazeViewShop', { ...at, items: args as MazeGoods[] })
    if (type !== MazeViewType.Info) return undefined
    if (fights.includes(cell!)) return openPopup('MazeViewMonster', { row, col, rewards: args as RewardEntry[] })
    const text = (id: string, ...values: unknown[]) => kv.localization.getText(id, null, ...values)
    if (cell === MazeCellType.Key) void gb.UIHelper.showToast(text('mg_view_key_tips'))
    if (cell === MazeCellType.Jingli)
      void gb.UIHelper.showToast(text('mg_view_jingli_tips', gb.Database.maze_config.getCellJingliCnt()))
    return undefined
  }

  private async getCellReward(answer: Clicked, row: number, col: number): Promise<void> {
    const { status } = this.panel
    const release = this.panel.blockTouch()
    const isEnergy = answer.type === MazeCellType.Jingli
    if (isEnergy) status.holdJingli()
    this.show(answer)
    if (isEnergy) void status.animGetCellJingli(row, col)
    const key = answer.type === MazeCellType.Key && status.animGetKey(row, col)
    await this.walk(answer)
    if (gb.mazeLogic.shouldPopBox()) await key // no fight may begin below the boxes
    release()
  }

  // ── what popups ask for ──

  async doSelectCell(row: number, col: number): Promise<void> {
    const answer = await this.ask(gb.Protocol.mazeSelectCell(row, col))
    if (!answer) return
    this.show(answer)
    await this.view(MazeViewType.Use, answer, row, col)
    gb.memory.refresh(answer.info)
  }
  doUseSpring(row: number, col: number): Promise<void> {
    return this.goOn(gb.Protocol.mazeUseSpring(row, col), ({ heal_list }) => {
      gb.mazeApi.onSpringHeal(heal_list)
      void gb.UIHelper.showToast(kv.localization.getText('mg_use_spring_success'))
    })
  }
  doUseSoulRuins(row: number, col: number): Promise<void> {
    return this.goOn(gb.Protocol.mazeUseSoulRuins(row, col), ({ use_res }) => {
      gb.mazeApi.onSoulRuinsUsed(use_res)
      void gb.UIHelper.showToast(kv.localization.getText('mg_use_soul_success'))
    })
  }
  doDropShop(row: number, col: number): Promise<void> {
    return this.goOn(gb.Protocol.mazeDropShop(row, col))
  }
  doSelectRelic(popup: MazeSelectRelic, index: number): Promise<void> {
    const { row, col } = popup.args
    return this.goOn(
      gb.Protocol.mazeSelectRelic(row, col, index),
      () => void this.packRelic(popup, index),
      ({ relic_info }) => gb.mazeApi.onAddRelic(relic_info),
    )
  }
  /** The chosen card flies into the backpack. */
  private async packRelic(popup: MazeSelectRelic, index: number): Promise<void> {
    if (!popup.isValid) return
    const card = popup.getRelicNode(index)
    const layer = kv.ui.popup
    const from = layer.toLocal(card.worldPos)
    const to = layer.toLocal(this.panel.part('Bottom/Right/Container/Backpack').worldPos)
    card.parent = layer
    card.setPos(from.x, from.y)
    void popup.hide()
    await tween(card).to(RELIC_FLIGHT, { x: to.x, y: to.y, scale: 0.1 }).start().done
    card.destroy()
  }

  async doBuyShopItem(popup: MazeViewShop, index: number): Promise<boolean> {
    const { row, col } = popup.args
    const answer = await gb.Protocol.mazeBuyItem(row, col, index)
    if (!answer) {
      this.panel.checkLine()
      return false
    }
    gb.mazeLogic.setDetailData(answer.mgtx)
    gb.memory.refresh(answer.info)
    if (popup.isValid) popup.refreshItems(answer.items)
    if (answer.boxes?.length) await openBoxes(answer.boxes)
    else await showRewards({ rewards: answer.rewards })
    return true
  }

  // ── the fight for a cell ──

  private beginFight(answer: Clicked, row: number, col: number): void {
    this.show(answer)
    gb.mazeApi.removeFence(row, col)
    this.panel.beginFight()
    gb.mazeApi.beginFight(row, col)
  }

  async endFight(answer: Answer<'maze_end_fight'>): Promise<void> {
    this.show(answer)
    await this.walk(answer)
    kv.event.emit(EventId.SNAP_JQ_TASK)
    kv.event.emit(EventId.SET_JQ_TASK_LOCK, true)
    gb.memory.refresh(answer.info)
    gb.mazeApi.removeDeadMonsters(answer.dead_monsters)
    const { rewards, new_dead_heroes } = answer
    if (!rewards?.length) return
    const closeCallback = () => {
      kv.event.emit(EventId.SET_JQ_TASK_LOCK, false)
      gb.UIHelper.tryPopupTzjqTasks(TASKS, () => {})
      if (new_dead_heroes.length && this.panel.isValid) gb.HomeNewbie.instance.tryMazeFirstDie(this.panel)
    }
    await gb.UIHelper.showRewardResult({ rewards, closeCallback }) // the next fight may not begin below it
  }

  // ── floors ──

  async doNextLevel(): Promise<void> {
    if (this.panel.isBlocked) return
    const release = this.panel.blockTouch()
    const answer = await gb.Protocol.mazeNextLevel()
    if (answer) {
      gb.memory.refresh(answer.info)
      await this.panel.changeFloor(answer.mgtx)
    } else this.panel.checkLine()
    release()
  }
}

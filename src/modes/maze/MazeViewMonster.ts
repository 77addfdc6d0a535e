import { type Node, register } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { Layouter } from '#framework/lists/Layouter'
import { MazeCellType } from '#game/constants'
import { RewardCell } from '#game/parts/RewardCell'
import { onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'
import type { RewardEntry } from '#shared/reward'
import { MazeLogic } from './MazeLogic'

interface MazeViewMonsterArgs {
  row: number
  col: number
  rewards: RewardEntry[]
}
declare module '#game/ui/openPopup' {
  interface Popups {
    MazeViewMonster: [args: MazeViewMonsterArgs]
  }
}

const looks: Partial<Record<MazeCellType, [scene: number, titleId: string]>> = {
  [MazeCellType.Monster]: [0, 'mg_view_monster_title'],
  [MazeCellType.EliteMonster]: [1, 'mg_view_elite_title'],
}
const boss: [number, string] = [2, 'mg_view_boss_title']
const ROOM = 560 // units for the rewards

/** Who waits on a cell, and what beating them brings. */
export class MazeViewMonster extends PopupBase<MazeViewMonsterArgs> {
  protected override coverSounds = false

  override async init(): Promise<void> {
    onTap(this.part('Content/OK'), () => this.hide(), { silent: true })
    this.list.init({ onRender: (node, i) => this.drawReward(node, i) })
  }
  private get list(): Layouter {
    return this.getChildComponent('Content/List', Layouter)
  }

  protected override draw(): void {
    const { row, col, rewards } = this.args
    const [scene, titleId] = looks[MazeLogic.instance.getCellData(row, col).type] ?? boss
    this.getChildComponent('Content/Title/Label', LocalizeLabel).configId = titleId
    this.getChildComponent('Content/Scene', MultiStateNode).setState(scene)
    const { list } = this
    list.refresh(rewards.length)
    list.node.scale = Math.min(1, ROOM / Math.max(list.node.w, 1))
  }
  private drawReward(node: Node, index: number): void {
    void node.get(RewardCell)!.show(this.args.rewards[index]!)
  }
}
register({ MazeViewMonster })

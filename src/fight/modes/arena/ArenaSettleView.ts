import { type Node, register } from '#engine'
import { fight } from '#fight/runtime/current'
import { riseIn } from '#fight/ui/settle/riseIn'
import { SettleReward } from '#fight/ui/settle/SettleReward'
import { Layouter } from '#framework/lists/Layouter'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'
import type { RewardEntry } from '#game/parts/RewardEntry'
import { Busy } from '#game/ui/Busy'
import { onTap } from '#game/ui/onTap'
import { share } from '#game/ui/share'
import { ArenaSettlePlayer, type SettledPlayer } from './ArenaSettlePlayer'

export interface ArenaSettleArgs {
  rewards: RewardEntry[]
  vitory: boolean // spelt so everywhere
  player: SettledPlayer
  opponent: SettledPlayer
  fightId: string
}

/** What an arena fight has changed. It lies over the fighters, who stand until the player leaves. */
export class ArenaSettleView extends UIBase {
  data!: ArenaSettleArgs
  canClose = false

  override findChild(path: string, root = this.node.find('Content')!): Node | null {
    return root.find(path)
  }

  override async init(): Promise<void> {
    const busy = new Busy()
    onTap(this.part('Close/Body/Button'), () => this.canClose && fight.returnHome(this), { busy })
    onTap(this.part('Victory/Buttons/Share/Body'), () => this.share(), { busy })
    this.rewards.init({ onRender: (node, i) => void node.need(SettleReward).apply(this.data.rewards[i]!) })
  }
  private get rewards(): Layouter {
    return this.getChildComponent('Victory/Loot/RewardList/Content', Layouter)
  }

  override async show(args: ArenaSettleArgs): Promise<this> {
    await this.checkInit()
    const { vitory: won, player, opponent, rewards } = args
    this.unschedule()
    this.data = args
    this.canClose = false
    this.switchOff('Victory', 'Defeat', 'Close')
    this.node.active = true
    const block = won ? 'Victory' : 'Defeat'
    this.drawPlace(block, player)
    if (won) {
      this.drawPlayer('Victory/Left', player)
      this.drawPlayer('Victory/Right', opponent)
      this.rewards.refresh(rewards.length)
      this.revealVictory()
    } else {
      this.drawPlayer('Defeat/Player', player)
      this.revealDefeat()
    }
    return this
  }
  private drawPlace(block: string, { rank, rankChanged = 0 }: SettledPlayer): void {
    this.write(`${block}/Standing/Rank`, rank)
    this.write(`${block}/Standing/Change/RankChanged`, rankChanged)
    this.part(`${block}/Standing/Change`).active = rankChanged !== 0
  }
  private drawPlayer(path: string, player: SettledPlayer): void {
    this.part(path).need(ArenaSettlePlayer).show(player)
  }

  // ── one thing after another ──

  private revealVictory(): void {
    gb.AudioHelper.playEffect('fight_settle_ui', false, 5, 0.5)
    this.part('Victory').active = true
    this.switchOff('Victory/Loot/RewardList', 'Victory/Buttons')
    riseIn(this.part('Victory/Loot/RewardTitle'))
    this.scheduleOnce(() => {
      riseIn(this.part('Victory/Loot/RewardList'))
      gb.AudioHelper.playEffect('fight_settle_icon')
    }, 0.3)
    this.scheduleOnce(() => {
      const buttons = this.part('Victory/Buttons')
      buttons.active = gb.memory.canShare()
      for (const button of buttons.children) riseIn(button)
    }, 0.6)
    this.scheduleOnce(() => this.offerClose(), 1)
  }
  private revealDefeat(): void {
    gb.AudioHelper.playEffect('fight_settle_failed', false, 5, 0.5)
    this.part('Defeat').active = true
    this.offerClose()
  }
  private offerClose(): void {
    this.canClose = true
    riseIn(this.part('Close'))
  }
  private switchOff(...paths: string[]): void {
    for (const path of paths) this.part(path).active = false
  }

  // ── buttons ──

  private async share(): Promise<void> {
    const answer = await gb.Protocol.arenaGetRecordShareURL(this.data.fightId)
    if (answer) await share('share_arena', answer.url)
  }

  override async hide(): Promise<void> {
    this.unschedule()
    this.switchOff('Victory', 'Defeat')
    this.node.active = false
    this.tellAfterHide()
  }
}
register({ ArenaSettleView })

import { Behavior } from '#app/telemetry/Behavior'
import { type Node, register } from '#engine'
import { Channel } from '#framework/config/Types'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { kv } from '#framework/kv'
import { VirtualList } from '#framework/lists/VirtualList'
import { gb } from '#game/gb'
import { RewardCell } from '#game/parts/RewardCell'
import { AskingPopup } from '#game/ui/AskingPopup'
import { Busy } from '#game/ui/Busy'
import { chooseFor } from '#game/ui/chooseFor'
import { onTap } from '#game/ui/onTap'
import { share } from '#game/ui/share'
import type { Answer } from '#shared/commands'
import { gain } from './gain'

declare module '#game/ui/openPopup' {
  interface Popups {
    InviteReward: []
  }
}
type Invites = Answer<'friend_query_invites'>

const states = ['Invite', 'Get', 'Got'] // by the service's numbers

/** Rewards for friends who began to play. */
export class InviteReward extends AskingPopup<Invites> {
  private invites: Invites = { list: [], cnt: 0 }
  private readonly claiming = new Busy()

  override async init(): Promise<void> {
    const desc = kv.config.channel === Channel.QQMini ? 'yqhl_desc_qq' : 'yqhl_desc_wx'
    this.getChildComponent('Content/Desc', LocalizeLabel).configId = desc
    this.getChildComponent('Content/List', VirtualList).init({ onRender: (node, i) => this.drawTier(node, i) })
  }
  protected override ask() {
    return gb.Protocol.friendQueryInvites()
  }
  protected override fill(invites: Invites): void {
    this.invites = invites
    this.getChildComponent('Content/List', VirtualList).refresh(invites.list.length)
  }

  private drawTier(node: Node, i: number): void {
    const { list, cnt = 0 } = this.invites
    const { id, state } = list[i]!
    const { need_friend, reward } = gb.Database.invite_reward.need(id)
    node.find('Title')!.get(LocalizeLabel)!.setFormatString(need_friend, cnt, need_friend)
    void node.find('RewardCell')!.get(RewardCell)!.show(reward, true, 'friend')
    const shown = states[state] ?? 'Got'
    for (const name of states) node.find(name)!.active = name === shown
    if (shown === 'Invite') kv.sdk.behavior.expose(Behavior.INVITE_REWARD)
    onTap(node.find('Invite'), () => invite())
    onTap(node.find('Get'), () => this.claim(id), { busy: this.claiming })
  }

  private async claim(id: string): Promise<void> {
    const choice = await chooseFor([gb.Database.invite_reward.need(id).reward], true)
    const answer = choice && (await gb.Protocol.friendGetInviteReward(id, choice.heroId))
    if (!answer) return
    await gain(answer)
    const invites = await this.ask()
    if (invites && this.isOpen) this.fill(invites)
  }
}
register({ InviteReward })

/** How it ends, the service learns from the friend. */
function invite(): void {
  kv.sdk.behavior.click(Behavior.INVITE_REWARD)
  void share('share_invite_friend', gb.Database.share.getImageURL('invite'), Behavior.INVITE_REWARD)
}

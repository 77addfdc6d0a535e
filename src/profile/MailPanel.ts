import { Label, register } from '#engine'
import { Layouter } from '#framework/lists/Layouter'
import { gb } from '#game/gb'
import { RewardCell } from '#game/parts/RewardCell'
import { chooseFor } from '#game/ui/chooseFor'
import { onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'
import { receive } from '#game/ui/rewards'
import type { Answer } from '#shared/commands'
import type { RewardEntry } from '#shared/reward'

/** One letter, and what lies in it. */
export class MailPanel extends PopupBase<{ mail: Answer<'mail_open_one'>['mail'] }> {
  override async init(): Promise<void> {
    onTap(this.part('Content/Confirm'), () => this.hide())
    onTap(this.part('Content/Get'), () => this.claim(), { silent: true })
  }

  protected override draw(): void {
    const { desc, rewards = [] } = this.args.mail
    const hasGifts = rewards.length > 0
    this.getChildComponent('Content/Text/view/Desc', Label).text = desc // as it is: letters hold no markup
    for (const name of ['Rewards', 'Get']) this.part(`Content/${name}`).active = hasGifts
    this.part('Content/Confirm').active = !hasGifts
    const cells = this.getChildComponent('Content/Rewards/List', Layouter)
    cells.init({ onRender: (node, i) => void node.get(RewardCell)!.show(rewards[i]!, true, 'score_exchange') })
    cells.refresh(rewards.length)
  }

  private async claim(): Promise<void> {
    const { uid, rewards } = this.args.mail
    const choice = await chooseOne(rewards)
    const answer = choice && (await gb.Protocol.mailGetReward(uid, choice.heroId, choice.petId))
    if (!answer) return
    void this.hide()
    await receive(answer, { origin: 'mail' })
  }
}
register({ MailPanel })

/** Only for the first reward that asks: the service chooses for the others. */
async function chooseOne(rewards: RewardEntry[]) {
  for (const reward of rewards) {
    const choice = await chooseFor([reward], true)
    if (!choice || choice.heroId || choice.petId) return choice
  }
  return { heroId: '', petId: '' }
}

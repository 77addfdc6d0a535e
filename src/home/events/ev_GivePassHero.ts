import { EventManagerType, ItemID, RewardType } from '#game/constants'
import { gb } from '#game/gb'
import { openBoxes } from '#game/ui/rewards'
import { EventBase } from './EventBase'

/** Some chapters give a hero when they are passed. He steps out of a box. */
export class ev_GivePassHero extends EventBase {
  override getType(): EventManagerType {
    return EventManagerType.GIVE_PASS_HERO
  }
  override canExecute(): boolean {
    return this.isHomeInSight() && gb.memory.heroData.pass_give?.length > 0
  }

  override async execute(): Promise<boolean> {
    const answer = await gb.Protocol.heroGetPassGive()
    if (!answer) return false
    gb.memory.refresh(answer.info)
    const rewards = answer.hero_ids.map(id => ({ type: RewardType.Hero, id, cnt: 1 }))
    if (!rewards.length) return false
    await this.readyToOpen('OpenRewardBox')
    await openBoxes([{ id: ItemID.BOX_1, rewards }], { onlyOneHero: true })
    return true
  }
}

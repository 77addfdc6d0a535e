import { Label, register } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { UIBase } from '#framework/ui/UIBase'
import { RewardState } from '#game/constants'
import { gb } from '#game/gb'
import { RewardCell } from '#game/parts/RewardCell'
import { ModelSlot } from '#game/ui/ModelSlot'
import type { RewardEntry } from '#shared/reward'

const SIDE = 214 // units from the road's middle
const MODEL = { scale: 180, eulerAngles: { x: 10, y: 0, z: 0 }, withShadow: true }

/** One level's reward beside the road: left and right in turn. */
export class LevelSpot extends UIBase {
  draw(level: number, state: RewardState, reward: RewardEntry): void {
    const isReady = state === RewardState.CAN_GET
    const isHero = reward.type === 'hero'
    for (const name of ['Place', 'Newbie']) this.part(name).x = level % 2 ? -SIDE : SIDE
    this.write('Place/Level/Label', level)
    this.getChildComponent('Place/Level', MultiStateNode).setState(state === RewardState.CAN_NOT_GET ? 0 : 1)
    const parts = { Model: isHero, Item: !isHero, Check: state === RewardState.GOT, Event: isReady }
    for (const [name, on] of Object.entries(parts)) this.part(`Place/${name}`).active = on
    for (const name of ['Effect', 'Twinkle']) this.part(`Place/Item/${name}`).active = isReady

    const slot = this.getChildComponent('Place/Model/Slot', ModelSlot)
    if (isHero) {
      void slot.show({ modelId: gb.Database.hero.getModel(reward.id), ...MODEL })
      this.getChildComponent('Place/Model/Label', Label).text = gb.Database.hero.getName(reward.id)
    } else {
      slot.clear()
      void this.getChildComponent('Place/Item/RewardCell', RewardCell).show(reward, true, 'junshi_level')
    }
  }
}
register({ LevelSpot })

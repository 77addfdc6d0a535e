import { Button, Component, Label, register } from '#engine'
import { latest } from '#framework/core/Latest'
import { kv } from '#framework/kv'
import { RewardState } from '#game/constants'
import { gb } from '#game/gb'
import { RedPoint } from '#game/parts/RedPoint'
import { ModelSlot } from '#game/ui/ModelSlot'
import { onTap } from '#game/ui/onTap'
import { openPopup } from '#game/ui/openPopup'
import type { MonsterBook } from '#shared/player'

type Entry = MonsterBook['list'][number]

const TURN = 0.04 // seconds from card to card
const MODEL = { scale: 112, eulerAngles: { x: 8, y: -20, z: 0 } }
const UNMET = '#09426a'

/** One monster of the book: a dark shape until the player has met it. */
export class MonsterCard extends Component {
  async show({ id, state }: Entry, place: number): Promise<void> {
    const { node } = this
    const mine = latest(this)
    node.opacity = 0
    await kv.util.delay(TURN * place)
    if (!mine()) return
    node.opacity = 255
    const isMet = state !== RewardState.CAN_NOT_GET
    const isReady = state === RewardState.CAN_GET
    node.find('Diamond')!.active = isReady
    node
      .find('Red')!
      .get(RedPoint)!
      .setNumber(isReady ? 1 : 0)
    const name = node.find('Name')!.get(Label)!
    name.text = isMet ? gb.Database.monster.getName(id) : kv.localization.getText('tj_card_not_found')
    name.color = isMet ? '#fce80a' : '#ffffff'
    onTap(node, () => openPopup('TujianMonsterInfo', { monsterId: id, canGetDiamond: isReady }))
    node.get(Button)!.interactable = isMet
    const model = await node
      .find('Model')!
      .get(ModelSlot)!
      .show({ modelId: gb.Database.monster.getModel(id), ...MODEL })
    if (model && mine()) gb.MiscHelper.setModelBlue(model, !isMet, UNMET)
  }

  clear(): void {
    latest(this)
    this.node.find('Model')!.get(ModelSlot)!.clear()
  }
}
register({ MonsterCard })

import { Label, type Node, register } from '#engine'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { AvatarCell } from '#game/parts/AvatarCell'
import { onTap } from '#game/ui/onTap'
import { openPopup } from '#game/ui/openPopup'
import type { Answer } from '#shared/commands'
import { ArenaFormTips } from './ArenaFormTips'
import { ArenaList, canFight, drawCost } from './ArenaList'

declare module '#game/ui/openPopup' {
  interface Popups {
    ArenaOpponents: []
  }
}

type Opponent = Answer<'arena_get_opponents'>['list'][0]

/** Whom to challenge: some near the player's own place. */
export class ArenaOpponents extends ArenaList<Opponent> {
  override async init(): Promise<void> {
    await super.init()
    onTap(this.part('Content/Refresh'), () => this.refresh())
  }

  protected override async load(): Promise<Opponent[] | null> {
    return (await gb.Protocol.arenaGetOpponents())?.list ?? null
  }
  protected override drawItem(node: Node, opponent: Opponent): void {
    this.getChildComponent('Content/Tips', ArenaFormTips).bind(node.first(AvatarCell)!, opponent.id)
    node.find('Score')!.get(Label)!.text = kv.util.numberWithCommas(opponent.score)
    const button = node.find('Challenge')!
    drawCost(button, gb.Database.common.getValue('arena_challenge_ticket'))
    onTap(button, () => this.challenge(opponent))
  }

  private async challenge(opponent: Opponent): Promise<void> {
    if (!canFight()) return
    if (await openPopup('ArenaFightForm', { opponent, isRevenge: false })) void this.hide()
  }
}
register({ ArenaOpponents })

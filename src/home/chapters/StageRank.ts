import { Behavior } from '#app/telemetry/Behavior'
import { register } from '#engine'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { Ranked } from '#game/parts/RankRow'
import { RankPopup } from '#game/ui/RankPopup'
import { share } from '#game/ui/share'
import type { StageRank as Row } from '#shared/commands/chapters'

declare module '#game/ui/openPopup' {
  interface Popups {
    StageRank: []
  }
}

const ranked = ({ name, chapter, wave }: Row, place: number): Ranked => ({
  place,
  nick: name,
  score: kv.localization.getText('phb_stage', null, chapter, wave),
})

/** Who has come how far through the chapters. */
export class StageRank extends RankPopup {
  protected override async load() {
    const answer = await gb.Protocol.getStageRanks()
    return answer && { list: answer.list.map(ranked), me: ranked(answer.my_info, answer.my_rank) }
  }
  protected override share(): Promise<boolean> {
    kv.sdk.behavior.click(Behavior.STAGE_RANK)
    return share('share_battle_new', gb.Database.share.getImageURL('rank_world'), Behavior.STAGE_RANK)
  }
}
register({ StageRank })

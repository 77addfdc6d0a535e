import { register } from '#engine'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { Ranked } from '#game/parts/RankRow'
import { RankPopup } from '#game/ui/RankPopup'
import { share } from '#game/ui/share'
import type { WarpathRank as Entry } from '#shared/commands/warpath'

declare module '#game/ui/openPopup' {
  interface Popups {
    WarpathRank: []
  }
}

const ranked = ({ rank, nick, avatar, frame, score }: Entry): Ranked => {
  const levels = kv.localization.getText('warpath_rank_score')
  return { place: rank, nick, avatar, frame, score: kv.util.format(levels, kv.util.numberWithCommas(score)) }
}

/** Who has come farthest on the warpath. */
export class WarpathRank extends RankPopup {
  protected override async load() {
    const answer = await gb.Protocol.warpathGetRankList()
    return answer && { list: answer.list.map(ranked), me: ranked(answer.me) }
  }
  protected override share(): Promise<boolean> {
    return share('share_warpath', gb.Database.share.getImageURL('rank_warpath'))
  }
}
register({ WarpathRank })

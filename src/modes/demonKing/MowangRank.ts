import { Behavior } from '#app/telemetry/Behavior'
import { register } from '#engine'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { Ranked } from '#game/parts/RankRow'
import { onTap } from '#game/ui/onTap'
import { openPopup } from '#game/ui/openPopup'
import { RankPopup } from '#game/ui/RankPopup'
import { share } from '#game/ui/share'
import type { RankedPlayer } from '#shared/commands/demonKing'

declare module '#game/ui/openPopup' {
  interface Popups {
    MowangRank: []
  }
}

const ranked = ({ nick, head, frame, score }: RankedPlayer, place: number): Ranked => ({
  place,
  nick,
  avatar: head,
  frame,
  score: kv.util.numberWithCommas(score),
})

/** Who has done the most harm to the demon king. */
export class MowangRank extends RankPopup {
  override async init(): Promise<void> {
    await super.init()
    const text = (id: string) => kv.localization.getText(id)
    const rules = { title: text('mw_rank_info_title'), desc: text('mw_rank_info_desc') }
    onTap(this.part('Content/Stage/Info'), () => openPopup('ActivityDesc', rules))
  }

  protected override async load() {
    this.write('Content/Title/Label', gb.memory.findActivityById('mwtz')!.rid)
    const answer = await gb.Protocol.mowangGetRankList()
    if (!answer) return null
    kv.sdk.behavior.expose(Behavior.MOWANG_RANK)
    return { list: answer.list.map(ranked), me: ranked(answer.my_info, answer.my_rank) }
  }
  protected override share(): Promise<boolean> {
    kv.sdk.behavior.click(Behavior.MOWANG_RANK)
    return share('share_mowang_new', gb.Database.share.getImageURL('rank_mowang'), Behavior.MOWANG_RANK)
  }
}
register({ MowangRank })

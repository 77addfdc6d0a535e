import { StageRank } from '#home/chapters/StageRank'
import DaQiao from '#prefabs/Fight/Entity/@bd_daqiao/DaQiao'
import GuanYu from '#prefabs/Fight/Entity/@bd_guanyu/GuanYu'
import XuShu from '#prefabs/Fight/Entity/@bd_xushu/XuShu'
import { RankPopup } from '#prefabs/kit/RankPopup'

export default (
  <RankPopup
    name="StageRank"
    unrankedId="mw_rank_no"
    titleId="phb_title"
    view={<StageRank />}
    heroes={[GuanYu, DaQiao, XuShu]}
  />
)

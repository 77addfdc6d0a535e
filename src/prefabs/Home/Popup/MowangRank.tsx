import { MowangRank } from '#modes/demonKing/MowangRank'
import GuanYu from '#prefabs/Fight/Entity/@bd_guanyu/GuanYu'
import LvBu from '#prefabs/Fight/Entity/@bd_lvbu/LvBu'
import ZhangFei from '#prefabs/Fight/Entity/@bd_zhangfei/ZhangFei'
import { RankPopup } from '#prefabs/kit/RankPopup'

export default (
  <RankPopup
    name="MowangRank"
    titleId="mw_rank_title"
    view={<MowangRank />}
    faces
    help
    heroes={[LvBu, ZhangFei, GuanYu]}
  />
)

import { WarpathRank } from '#modes/warpath/WarpathRank'
import HuangZhong from '#prefabs/Fight/Entity/@bd_huangzhong/HuangZhong'
import ShaWuJing from '#prefabs/Fight/Entity/@bd_shawujing/ShaWuJing'
import ZhuBaJie from '#prefabs/Fight/Entity/@bd_zhubajie/ZhuBaJie'
import { RankPopup } from '#prefabs/kit/RankPopup'

export default (
  <RankPopup
    name="WarpathRank"
    titleId="warpath_rank_title"
    view={<WarpathRank />}
    faces
    unrankedId="warpath_rank_unrank"
    shareId="warpath_rank_share"
    confirmId="warpath_rank_confirm"
    heroes={[ZhuBaJie, HuangZhong, ShaWuJing]}
  />
)

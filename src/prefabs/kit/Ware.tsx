import { at } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { ADIcon } from '#game/parts/ADIcon'
import { IncomeTag } from '#game/parts/IncomeTag'
import RewardCell from '#prefabs/Home/Part/RewardCell'
import { IconText } from './IconText'
import { Seal } from './Offer'
import { Heading } from './Text'

const [W, H] = [180, 228]
const CELL = 115 // as it is drawn
const faces = ['goods', 'goods_free', 'goods_off'].map(name => `Textures/UI/panel/${name}`)

/** For the gold of so many idle hours. */
export const ribbons = [8, 24, 72].map(hours => `Textures/UI/title/ribbon_${hours}`)

const Corner = ({ name, w, id, children }: NodeAttrs & { w: number; id?: string }) => (
  <sprite name={name} x={w / 2 - 98} y={92} w={w} h={42} frame="Textures/UI/title/ribbon" slice={18}>
    <Heading name="Label" x={-6} y={3} w={w - 24} h={30} size={23} on="ink" id={id} overflow="shrink" />
    {children}
  </sprite>
)

/**
 * Something in a small shop, 180 × 228: it is tapped as a whole. Its class shows of the parts what holds: "Limit",
 * "GoldType", "Forever", "Price", "Cover", "Sold", "Lock". "Bg" has a second face for what is free, and a third for what
 * can't be had.
 */
export const Ware = ({ currency, soldId, ...place }: NodeAttrs & { currency: string; soldId: string }) => (
  <node name="Item" w={W} h={H} {...place}>
    <sprite name="Bg" w={W} h={H} frame={faces[0]} slice={28}>
      <MultiStateNode stateFrames={faces} state={0} />
    </sprite>
    <node name="Reward" y={42}>
      <node from={RewardCell} scale={112 / CELL} />
    </node>
    <Heading name="Limit" y={-32} on="bare" size={22} color="#A0715A" id="zzsd_limit_buy" />
    <Corner name="GoldType" w={148}>
      <MultiStateNode stateFrames={ribbons} />
      <IncomeTag />
    </Corner>
    <Corner name="Forever" w={102} id="zzsd_corner_forever" />
    <sprite name="Price" y={-72} w={152} h={58} frame="Textures/UI/button/gold_small" slice={22}>
      <node y={3}>
        <IconText icon={at('Icon')} label={at('Label')} room={132} />
        <sprite name="Icon" w={36} h={36} frame={currency} />
        <Heading name="Label" size={32} on="gold" />
      </node>
    </sprite>
    <sprite name="Cover" w={W} h={H} frame="Textures/UI/panel/shade" slice={22} color="#F1E6D2" alpha={140} />
    <Seal name="Sold" id={soldId} y={-4} size={34} />
    <node name="Lock">
      <sprite x={-46} y={-30} w={34} h={34} frame="Textures/UI/icon/lock" />
      <Heading x={16} y={-31} size={25} on="bare" color="#C0392B" id="zzsd_unlock_unlock" />
      <Heading name="Label" y={-71} size={24} on="bare" color="#7A4A3A" id="zzsd_unlock_level" />
    </node>
  </node>
)

/** In place of a price: a video. */
export const Free = () => (
  <sprite name="Free" y={-72} w={152} h={58} frame="Textures/UI/button/violet_small" slice={22}>
    <IconText icon={at('Icon')} label={at('Label')} room={132} />
    <sprite name="Icon" y={3} w={36} h={36} frame="Textures/UI/icon/film">
      <ADIcon customAdIcon="Textures/UI/icon/film" />
    </sprite>
    <Heading name="Label" y={3} size={32} on="violet" />
  </sprite>
)

import { at } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { Cell } from './Card'
import { IconText } from './IconText'
import { Seal } from './Offer'
import { Heading } from './Text'

interface Look {
  icon: string
  grade?: number
  cnt: string
  price?: string // else it is free for a video
  currency?: string
  lacking?: boolean // too little of it
  hours?: string // gold of so many idle hours
  half?: boolean
  forever?: boolean // its limit never ends
  limit?: string
  sold?: boolean
  locked?: string // what opens it
}

const [W, H] = [180, 228]

const Corner = ({ name, w, text }: { name: string; w: number; text: string }) => (
  <sprite name={name} x={w / 2 - 98} y={92} w={w} h={42} frame="Textures/UI/title/ribbon" slice={18}>
    <Heading name="Label" x={-6} y={3} size={21} on="lacquer" text={text} />
  </sprite>
)

/** Its price, or that it is free. */
const Price = ({ price, currency, lacking }: { price?: string; currency: string; lacking?: boolean }) => {
  const tone = price === undefined ? 'violet' : 'gold'
  const letters = lacking ? { color: '#E92541', outlineColor: '#FFF6E0', outline: 4, shadowY: 0 } : { on: tone }
  return (
    <sprite
      name={price === undefined ? 'Free' : 'Price'}
      y={-72}
      w={152}
      h={58}
      frame={`Textures/UI/button/${tone}_small`}
      slice={22}
    >
      <node y={3}>
        <IconText icon={at('Icon')} label={at('Label')} room={132} />
        <sprite name="Icon" w={36} h={36} frame={price === undefined ? 'Textures/UI/icon/film' : currency} />
        <Heading name="Label" size={32} {...(letters as object)} text={price ?? '免费'} />
      </node>
    </sprite>
  )
}

/** Something in a small shop, 180 × 228: it is tapped as a whole. */
export const Ware = ({
  icon,
  grade,
  cnt,
  price,
  currency = 'Textures/UI/price/gem',
  lacking,
  hours,
  half,
  forever,
  limit,
  sold,
  locked,
  ...place
}: NodeAttrs & Look) => (
  <node name="Item" w={W} h={H} {...place}>
    <sprite name="Bg" w={W} h={H} frame={`Textures/UI/panel/goods${price === undefined ? '_free' : ''}`} slice={28} />
    <Cell name="Reward" y={limit ? 42 : 34} w={limit ? 112 : 124} grade={grade} icon={icon} amount={cnt} />
    {limit && <Heading name="Limit" y={-32} on="bare" size={22} color="#A0715A" text={limit} />}
    {hours && <Corner name="GoldType" w={104} text={hours} />}
    {forever && <Corner name="Forever" w={88} text="永久" />}
    {!sold && !locked && <Price price={price} currency={currency} lacking={lacking} />}
    {(sold || locked) && (
      <sprite name="Cover" w={W} h={H} frame="Textures/UI/panel/shade" slice={22} color="#F1E6D2" alpha={140} />
    )}
    {sold && <Seal text="已售完" y={-4} size={34} />}
    {locked && (
      <node name="Lock">
        <sprite y={40} w={72} h={72} frame="Textures/UI/icon/lock" />
        <Heading y={-66} w={W - 24} h={64} size={24} lineHeight={30} on="bare" color="#7A4A3A" wrap text={locked} />
      </node>
    )}
    {half && !sold && (
      <sprite name="Half" x={66} y={82} angle={10} w={82} h={85} frame="Textures/Home/Offer/worth">
        <Heading y={3} size={24} on="red" text="半价" />
      </sprite>
    )}
  </node>
)

import { at, element, Layout, Mask, Widget } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import { Layouter } from '#framework/lists/Layouter'
import { ADIcon } from '#game/parts/ADIcon'
import { AdReadyRender, Type } from '#game/parts/AdReadyRender'
import { Countdown } from '#game/ui/Countdown'
import RedPoint from '#prefabs/Home/Part/RedPoint'
import { Button, CostButton, Heading, IconText, Pill, type Surface, TitlePlate, VideoButton } from '#prefabs/kit'
import { Amount } from '#prefabs/kit/Amount'
import { Backdrop } from '#prefabs/kit/Backdrop'
import { HelpButton } from '#prefabs/kit/Help'
import { ribbons } from '#prefabs/kit/Ware'
import { EggSlot } from '#shop/EggSlot'
import { GoodsCard } from '#shop/GoodsCard'
import type { SectionName } from '#shop/goods'
import { PageShop } from '#shop/PageShop'

const Rich = element(LocalizeRichText)
const GEM = 'Textures/UI/price/gem'
const FILM = 'Textures/UI/icon/film'
const GAP = 9
const SLATS = [
  [12, '#8E1D27'],
  [5, '#E4574A'],
] as const

interface Sign {
  name: SectionName | 'Pet'
  w: number // of the sign
  head?: number // how far the goods begin below the upper edge
}

/** Goods below a lacquered sign on its line. */
const Section = ({ name, w, head = 56, children, extra }: Sign & { children: unknown; extra?: unknown }) => (
  <node name={name} w={750}>
    <Layout type="column" bottomToTop padBottom={4} resize="node" />
    {children}
    <node name="Header" h={head}>
      <node y={head / 2 - 30}>
        {SLATS.map(([thick, color]) => (
          <sprite h={thick} frame="Textures/UI/panel/white" color={color}>
            <Widget left={0} right={0} target={at('../../../../..')} />
          </sprite>
        ))}
        <TitlePlate w={w} h={62} size={36} colour="dark" id={`shop_title_${name.toLowerCase()}`} />
      </node>
      {extra}
    </node>
  </node>
)

/** Copies of a card beside and below each other. */
const Cards = ({ columns, children }: { columns: number; children: unknown }) => (
  <node name="Cards">
    <Layout type="grid" limit="columns" count={columns} gapX={GAP} gapY={10} resize="node" />
    <Layouter />
    {children}
  </node>
)

const PRICE = { w: 208, h: 64 }

/** The whole card is the button. */
const Price = ({ icon, ...place }: NodeAttrs & { icon?: string }) => (
  <sprite name="Price" {...PRICE} frame="Textures/UI/button/gold_small" slice={22} {...place}>
    {icon && <IconText icon={at('Icon')} label={at('Label')} room={PRICE.w - 24} />}
    {icon && <sprite name="Icon" y={3} w={42} h={42} frame={icon} />}
    <Heading name="Label" y={3} on="gold" size={34} />
  </sprite>
)
const Free = (place: NodeAttrs) => (
  <sprite name="Free" {...PRICE} frame="Textures/UI/button/violet_small" slice={22} {...place}>
    <IconText icon={at('ad')} label={at('Label')} room={PRICE.w - 24} />
    <sprite name="ad" y={3} w={42} h={42} frame={FILM}>
      <ADIcon customAdIcon={FILM} />
    </sprite>
    <Heading name="Label" y={3} on="violet" size={34} id="shop_free" />
  </sprite>
)
/** How often it may still be had today, and with a higher VIP level. */
const Limit = (place: NodeAttrs) => (
  <node name="Limit" h={28} {...place}>
    <Layout type="row" gapX={12} resize="node" />
    <Heading name="Left" on="bare" size={20} color="#D9541E" id="shop_left">
      <AdReadyRender type={Type.LABEL} colorNormal="#D9541E" />
    </Heading>
    <Heading name="Vip" on="bare" size={20} color="#7C4FC0" id="shop_vip">
      <AdReadyRender type={Type.LABEL} colorNormal="#7C4FC0" />
    </Heading>
  </node>
)
const Icon = ({ size = 112, ...place }: NodeAttrs & { size?: number }) => (
  <node name="Picture" scale={size / 120} {...place}>
    <sprite name="Icon" w={120} h={120} />
  </node>
)
const Corner = ({ name, w, on = 'lacquer', children }: NodeAttrs & { w: number; on?: Surface }) => (
  <sprite name={name} x={w / 2 - THIRD / 2 - 9} y={84} w={w} h={46} frame="Textures/UI/title/ribbon" slice={20}>
    <Heading name="Label" x={-7} y={3} size={24} on={on} />
    {children}
  </sprite>
)
const Star = ({ name, children }: { name: string; children?: unknown }) => (
  <sprite name={name} x={76} y={66} angle={10} w={92} h={95} frame="Textures/Home/Offer/worth">
    {children}
    <Heading name="Label" y={children ? -10 : 3} w={78} h={34} size={25} on="red" overflow="shrink" />
  </sprite>
)

const HALF = 358
const THIRD = 234

/** A gift for a video. */
const Daily = () => (
  <sprite name="Goods" w={HALF} h={148} frame="Textures/UI/panel/goods_free" slice={28}>
    <GoodsCard section="Free" />
    <AdReadyRender />
    <sprite x={-110} y={4} w={112} h={112} frame="Textures/UI/cell/purple" slice={36} />
    <Icon x={-110} y={8} size={84} />
    <Heading name="Desc" x={-42} y={50} anchorX={0} on="bare" size={28} color="#5B2FA0" />
    <Free x={60} y={-2} scale={0.92} />
    <Limit x={60} y={-49} />
    <node from={RedPoint} x={168} y={66} />
  </sprite>
)

const Goods = ({ section, h = 216, children }: { section: SectionName; h?: number; children: unknown }) => (
  <sprite name="Goods" w={THIRD} h={h} frame="Textures/UI/panel/goods" slice={28}>
    <GoodsCard section={section} />
    {children}
  </sprite>
)

const TALL = 256 // a card with a line more
const boxInks: Surface[] = ['blue', 'violet', 'lacquer']
const Box = () => (
  <Goods section="Box" h={TALL}>
    <AdReadyRender />
    <MultiStateNode isNode stateNodes={boxInks.map((_, i) => at(`Name/${i}`))} />
    <sprite y={30} w={124} h={30} frame="Textures/UI/shine/shadow" />
    <Icon y={70} size={120} />
    <node name="Name" y={4}>
      {boxInks.map((on, i) => (
        <Heading name={`${i}`} active={!i} size={32} on={on} />
      ))}
    </node>
    <Heading name="Desc" y={-30} on="bare" size={20} color="#6B3F34" />
    <Limit y={-30} />
    <Price y={-84} icon={GEM} />
    <Free y={-84} />
    <node from={RedPoint} x={106} y={118} />
  </Goods>
)
const Gold = () => (
  <Goods section="Gold" h={TALL}>
    <AdReadyRender />
    <Icon x={14} y={68} />
    <Heading name="Cnt" size={36} on="gold" />
    <Limit y={-30} />
    <Price y={-84} icon={GEM} />
    <Free y={-84} />
    <Corner name="Encome" w={106} on="ink">
      <MultiStateNode stateFrames={ribbons} />
    </Corner>
    <Star name="Chaozhi" />
    <node from={RedPoint} x={106} y={118} />
  </Goods>
)
const Pack = ({ section, children }: { section: SectionName; children?: unknown }) => (
  <Goods section={section}>
    <Icon x={children ? -14 : 0} y={42} />
    <Heading name="Cnt" y={-18} size={36} on="gold" />
    <Price y={-66} />
    <Corner name="Chaozhi" w={88} />
    <Corner name="Changxiao" w={88} />
    {children}
  </Goods>
)

// ── eggs, by category ──

const grounds = ['blue', 'red', 'blue', 'green', 'purple'].map(colour => `Textures/UI/cell/${colour}`)
const inks: Surface[] = ['blue', 'lacquer', 'blue', 'jade', 'violet']
const BUTTON = { w: 160, h: 84, y: -128 }

const Until = ({ name, id }: { name: string; id: string }) => (
  <node name={name} active={false} x={-116} y={82}>
    <Heading y={16} size={24} id={id} />
    <Heading name="Label" y={-14} size={22} color="#FFF0A8">
      <Countdown />
    </Heading>
  </node>
)
const Egg = ({ slot }: { slot: 0 | 1 }) => {
  const single = { x: -84, ...BUTTON }
  const badge = <node from={RedPoint} x={74} y={38} />
  return (
    <sprite name="Egg" x={(HALF + 6) * (slot - 0.5)} w={HALF} h={366} frame={grounds[slot]} slice={36}>
      <EggSlot slot={slot} />
      <MultiStateNode stateFrames={grounds} />
      <sprite y={48} w={230} h={230} frame="Textures/UI/shine/halo" />
      <sprite name="Icon" y={52} w={280} h={220} />
      <node name="Name" y={146}>
        <MultiStateNode isNode stateNodes={inks.map((_, i) => at(`${i}`))} />
        {inks.map((on, i) => (
          <Heading name={`${i}`} active={i === slot} size={36} on={on} id={`shop_egg_name_${i}`} />
        ))}
      </node>
      <HelpButton name="Info" x={134} y={70} w={64} h={64} size={38} />
      <Until name="RemainTime" id="shop_egg_remain" />
      <Until name="FreeTime" id="shop_egg_free_time" />
      <node name="Must" y={-56}>
        <Pill w={264} h={48} />
        <Rich name="Label" font="title" size={25} color="#FFF4DE" configId="shop_egg_must" />
      </node>
      <Button name="Free" {...single} size={38} id="shop_free" />
      <Button name="Hammer" {...single} icon="Textures/UI/price/hammer" iconSize={50} size={38} id="shop_egg_hammer">
        {badge}
      </Button>
      <VideoButton name="AdOne" {...single} size={34} id="shop_free">
        {badge}
      </VideoButton>
      <CostButton name="One" {...single} id="shop_egg_one" cost="" currency={GEM} />
      <CostButton name="Ten" {...BUTTON} x={84} id="shop_egg_ten" cost="" currency={GEM} />
    </sprite>
  )
}

const AWNING = 1350
const Awning = (rest: NodeAttrs) => <sprite anchorY={1} w={AWNING} h={84} frame="Textures/Home/Shop/Awning" {...rest} />

export default (
  <node name="PageShop" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <PageShop />
    <Backdrop h={1668} strip={300} frame="Textures/Home/Bg/pages/shop" />
    <scroll name="List" w={750} h={1130} content={at('view/content')} vertical>
      <Widget left={0} right={0} top={84} bottom={112} />
      {/* both hang on their upper edge: the page stays scrolled when the window changes its height */}
      <node name="view" anchorY={1} w={750} h={1130}>
        <Widget left={0} right={0} top={0} bottom={0} />
        <Mask />
        <node name="content" anchorY={1} w={750} h={1130}>
          <Layout type="column" gapY={10} padTop={68} padBottom={26} resize="node" />
          <Section name="Pet" w={210} head={45}>
            <node h={366}>
              <Egg slot={0} />
              <Egg slot={1} />
            </node>
          </Section>
          <Section name="Free" w={248} head={70}>
            <Cards columns={2}>
              <Daily />
            </Cards>
          </Section>
          <Section name="Box" w={172} extra={<HelpButton name="Info" x={128} w={64} h={60} size={36} />}>
            <Cards columns={3}>
              <Box />
            </Cards>
          </Section>
          <Section name="Gold" w={172}>
            <Cards columns={3}>
              <Gold />
            </Cards>
          </Section>
          <Section
            name="IgnoreAd"
            w={210}
            extra={<Amount name="Held" x={183} w={128} h={48} icon="Textures/Home/Item/pass_ad" text="" />}
          >
            <Cards columns={3}>
              <Pack section="IgnoreAd" />
            </Cards>
          </Section>
          <Section name="Diamond" w={172}>
            <Cards columns={3}>
              <Pack section="Diamond">
                <Star name="First">
                  <Heading y={16} size={20} on="red" id="shop_first" />
                </Star>
              </Pack>
            </Cards>
          </Section>
        </node>
      </node>
    </scroll>
    <Awning name="Awning">
      <Widget top={78} />
      {/* for wide windows */}
      <Awning x={-AWNING} />
      <Awning x={AWNING} />
    </Awning>
  </node>
)

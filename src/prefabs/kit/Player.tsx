import type { NodeAttrs } from '#engine/jsx-runtime'
import { RankRow as RankFill } from '#game/parts/RankRow'
import AvatarCell from '#prefabs/Home/Part/AvatarCell'
import { Counter } from './Amount'
import { OwnRow, Row } from './Panel'
import { Place } from './Place'
import { Heading, type Surface, type TextPart } from './Text'

interface Look {
  avatar?: string
  frame?: string
}

/** A player's face in his frame. */
export const Face = ({ avatar, frame = 'plain', ...place }: NodeAttrs & Look) => (
  <node name="Avatar" {...place}>
    <node from={AvatarCell}>
      <node name="Mask">
        <sprite name="Image" frame={avatar && `Textures/Home/Avatar/${avatar}`} />
      </node>
      <sprite name="Frame" frame={`Textures/Home/HeadFrame/${frame}`} />
    </node>
  </node>
)

/** A player's name, from the edge by which it is held. The longest, of 14 letters, takes two lines. */
export const PlayerName = ({ size = 30, anchorX = 0, h = 52, ...rest }: TextPart & { on?: Surface }) => (
  <Heading
    name="Name"
    {...{ size, anchorX, h }}
    lineHeight={size * 1.08}
    alignX={anchorX ? 'right' : 'left'}
    wrap
    overflow="shrink"
    {...rest}
  />
)

/** One of two who meet, around his face: name and points lie towards the other. */
export const Rival = ({ side, children, ...place }: NodeAttrs & { side: 1 | -1 }) => {
  const words = { anchorX: side < 0 ? 0 : 1, size: 30, on: side < 0 ? 'jade' : 'lacquer' } as const
  return (
    <node {...place}>
      <Face scale={1.16} />
      <PlayerName x={-side * 58} y={17} w={178} h={46} {...words} />
      <sprite x={-side * 76} y={-25} w={36} h={36} frame="Textures/UI/icon/star" />
      <Heading name="Score" x={-side * 100} y={-25} {...words} color="#FFE98A" />
      {children}
    </node>
  )
}

interface RankLook {
  faces?: boolean
  star?: boolean // beside the score: arena points
  own?: boolean // the player's
  unrankedId?: string
}

const SCORE = 206 // room for what a player has reached

/** A row of a ranking, 92 high: place, face where there is one, name, and what the player has reached. */
export const RankRow = ({ faces, star, own, unrankedId = 'mw_rank_unrank', w = 632, ...at }: NodeAttrs & RankLook) => {
  const Ground = own ? OwnRow : Row
  const left = -w / 2
  const place = { x: left + 52, y: 4, on: 'bare', color: '#8A5A35' } as const
  const words = { y: 4, size: 30, on: 'bare' } as const
  const name = left + (faces ? 200 : 104)
  const score = w / 2 - 24
  return (
    <Ground name="Item" w={w} h={92} {...at}>
      <RankFill />
      <Place name="RankIcon" x={left + 52} y={4} size={70} place={1} />
      <Heading name="Rank" {...place} {...(own && { on: 'gold', color: '#FFFFFF' })} size={40} />
      <Heading name="Unranked" {...place} size={24} id={unrankedId} />
      {faces && <Face x={left + 144} y={4} />}
      <PlayerName x={name} {...words} w={score - SCORE - name} h={66} color={own ? '#7A2A1A' : '#3A2238'} />
      {star && <sprite x={w / 2 - 132} y={4} w={38} h={38} frame="Textures/UI/icon/star" />}
      <Heading
        name="Score"
        x={score}
        {...words}
        w={SCORE - (star ? 56 : 8)}
        h={40}
        anchorX={1}
        alignX="right"
        overflow="shrink"
        color={own ? '#8F3F10' : '#D9541E'}
      />
    </Ground>
  )
}

/** How many arena tickets there are; a tap buys more. */
export const Tickets = ({ text, ...place }: NodeAttrs & { text: string }) => (
  <node name="Ticket" w={168} h={64} {...place}>
    <Counter w={168} h={52} icon="Textures/UI/price/ticket" text={text} />
    <sprite name="Plus" x={58} w={42} h={42} frame="Textures/UI/home/plus" />
  </node>
)

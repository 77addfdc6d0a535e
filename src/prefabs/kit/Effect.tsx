// What shows for a moment in fights. An effect is drawn one metre wide and grows to whatever it marks.
import { Animation, at } from '#engine'
import { _Effect } from '#fight/effects/_Effect'
import { Grounded } from '#fight/effects/Grounded'
import { FaceCamara, Rotater } from '#fight/effects/parts'
import type { Piece, Track } from './effect/pieces'

export * from './effect/Blade'
export * from './effect/crack'
export * from './effect/Drop'
export * from './effect/Gust'
export * from './effect/pieces'
export * from './effect/Shot'
export * from './effect/Status'
export * from './effect/Strewn'

export const CLOSER = 1.5 // m towards the player, so that bodies don't hide it; its place on the screen stays the same

interface Props {
  name: string
  player?: new () => _Effect
  pieces?: Piece[]
  loop?: boolean // their clip, for what stays a while
  high?: boolean // it plays in the air: what lies on the ground is below
  turned?: boolean // whoever plays it turns it about; particles then need a node of their own that is `Still`
  moves?: Record<string, Track> // of children, by path and property
  children?: unknown // particles, and whatever has a name
}

/** The root of every effect in fights: flat pieces, and particles around them. */
export function Effect({
  name,
  player: Player = _Effect,
  pieces = [],
  loop,
  high,
  turned,
  moves = {},
  children,
}: Props) {
  const tracks = { ...moves }
  const parts: Record<string, any[]> = {}
  pieces.forEach((piece, i) => {
    const { name = `${i}`, shape, ground, size = 1, x = 0, y = 0, lift = 0, turn = 0 } = piece
    const where = piece.own ?? (ground ? 'Ground' : 'Front')
    for (const [key, track] of Object.entries(piece.moves ?? {}))
      tracks[`${where}/${name}.${key}`] = key.startsWith('scale') ? track.map(([t, k]) => [t!, k! * size]) : track
    const place = ground ? { x, y: 0.02 + lift, z: -y, rotY: turn } : { x, y, z: CLOSER, rotZ: -turn }
    const material = piece.material ?? (ground ? 'shadow' : 'flat')
    parts[where] ??= []
    parts[where].push(
      <mesh name={name} {...place} scale={size} shape={shape} material={material}>
        {piece.spins && <Rotater angularSpeed={piece.spins} />}
      </mesh>,
    )
  })
  const places = Object.keys(parts)
  const bodies = places.filter(where => where === 'Ground' || where === 'Front')
  const length = Math.max(0, ...Object.values(tracks).map(track => track.at(-1)![0]!))
  return (
    <node name={name}>
      <Player bodies={bodies.map(where => at(where))} lingers={loop ? 0.25 : 0} />
      {length > 0 && <Animation clips={{ In: { length, loop, tracks } }} defaultClip="In" />}
      {places.map(where => (
        <node name={where} rotX={where === 'Front' ? -45 : 0}>
          {turned && where === 'Front' && <FaceCamara />}
          {high && where === 'Ground' && <Grounded />}
          {parts[where]}
        </node>
      ))}
      {children}
    </node>
  )
}

import type { HeadsAndFrames } from '#shared/commands/profile'
import type { Call } from '../Call'
import { avatarHeroes } from '../presents'
import { ownHero } from './heroes'

/** Every head and frame, and which of them the player may wear. */
export function headsAndFrames(call: Call): HeadsAndFrames {
  const { srv, tables } = call
  const isNew = (kind: string, id: string) => !srv.looked.includes(`${kind} ${id}`)
  const avatars = tables.rows('avatar').map(({ id }) => {
    const hero = avatarHeroes[id]
    const lock = !!hero && !ownHero(call, hero)
    return { id, lock, red: !lock && isNew('avatar', id) }
  })
  const frames = tables.rows('head_frame').map(({ id, is_ad }) => {
    const lock = !srv.frames.includes(id)
    return { id, lock, red: !lock && isNew('frame', id), ad: lock && !!is_ad }
  })
  return { avatars, frames }
}

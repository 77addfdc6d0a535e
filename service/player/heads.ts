import type { HeadsAndFrames } from '#shared/commands/profile'
import type { Call } from '../Call'
import { avatarHeroes } from '../presents'

/** Every head and frame, and which of them the player may wear. */
export function headsAndFrames({ me, srv, tables }: Call): HeadsAndFrames {
  const isNew = (kind: string, id: string) => !srv.looked.includes(`${kind} ${id}`)
  const owns = (hero?: string) => !hero || me.hero.list.some(({ id, level }) => id === hero && level > 0)
  const avatars = tables.rows('avatar').map(({ id }) => {
    const lock = !owns(avatarHeroes[id])
    return { id, lock, red: !lock && isNew('avatar', id) }
  })
  const frames = tables.rows('head_frame').map(({ id, is_ad }) => {
    const lock = !srv.frames.includes(id)
    return { id, lock, red: !lock && isNew('frame', id), ad: lock && !!is_ad }
  })
  return { avatars, frames }
}

import type { Files } from './files'
import type { Player } from './Player'
import { type Attack, type Season, type Team, teamOf } from './player/arena'
import type { Reign } from './player/demonKing'
import type { Due } from './player/dues'

/** What other players may see of one. */
export interface Standing {
  id: string
  name: string
  avatar: string // or the address of a picture
  frame: string
  chapter: number
  wave: number
  inviter?: string
  arena?: { team: Team; attacks: Attack[] }
  seasons?: Season[] // of the arena, the newest first
  kings?: Pick<Reign, 'end' | 'dmg'>[] // the newest first, too
  warpath?: number // levels
  day?: number // the last one on which the player was here
  places?: Partial<Record<Due['of'], number>> // when something ended since, as `settlePlaces` has written them down
}

export const FILE = 'world.json'

/** Every player's standing, so that ladders need not open anybody else's file. */
export class Standings {
  private all = new Map<string, Standing>()
  /** Until all that was told is in the file. */
  writing: Promise<void> = Promise.resolve()
  private isWaiting = false // a write, for the one before it
  private reading?: Promise<void>

  constructor(private files: Files) {}

  get ready(): Promise<void> {
    return (this.reading ??= this.read())
  }

  /** The player's own is as he stands at this moment, also within a command. */
  seenBy(player: Player): readonly Standing[] {
    const own = standingOf(player)
    const { places } = this.all.get(own.id) ?? {}
    return [...new Map(this.all).set(own.id, { ...own, places }).values()]
  }

  /** Nobody waits for the file: should it get lost, each player's next command tells it anew. */
  tell(player: Player): void {
    const standing = standingOf(player)
    if (JSON.stringify(standing) === JSON.stringify(this.all.get(standing.id))) return
    this.all.set(standing.id, standing)
    if (this.isWaiting) return // the next write tells this, too
    this.isWaiting = true
    this.writing = this.writing
      .then(() => {
        this.isWaiting = false
        return this.files.write(FILE, JSON.stringify([...this.all.values()]))
      })
      .catch(() => {})
  }

  private async read(): Promise<void> {
    try {
      const text = await this.files.read(FILE)
      for (const standing of JSON.parse(text ?? '[]') as (Standing & { arena?: OldArena })[]) {
        const { arena } = standing
        if (arena?.season) standing.seasons = [{ ...arena, end: arena.season }, ...(arena.before ?? [])].map(asBegun)
        this.all.set(standing.id, standing)
      }
    } catch {
      // cut off: it fills again
    }
  }
}

/** An older game's score held already what the player had heard of others' fights. */
type OldSeason = Season & { heard?: Season['dealt'] }
type OldArena = OldSeason & { season?: Season['end']; before?: OldSeason[] }

const asBegun = ({ end, score, dealt, heard = {} }: OldSeason): Season => ({
  end,
  score: Object.values(heard).reduce((left, points) => left - points, score),
  dealt,
})

function standingOf({ info: me, srv }: Player): Standing {
  const { day, inviter, arena, reign, reigns = [], warpath } = srv
  const seasons = [arena?.season, ...(arena?.seasons ?? [])].filter(season => !!season).map(asBegun)
  const kings = [reign, ...reigns].filter(each => !!each)
  return {
    id: me.player_id,
    name: me.name,
    avatar: me.head || me.avatar,
    frame: me.head_frame,
    chapter: me.chapter,
    wave: me.wave,
    day,
    ...(inviter && { inviter }),
    ...(arena && seasons.length && { seasons, arena: { team: teamOf({ me, srv }), attacks: arena.attacks } }),
    ...(kings.length && { kings }),
    ...(warpath?.best && { warpath: warpath.best }),
  }
}

import type { PlayerInfo } from '#shared/player'
import type { Files } from './files'
import type { Player } from './Player'
import { type ArenaStanding, arenaStanding } from './player/arena'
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
  arena?: ArenaStanding
  kings?: Pick<Reign, 'end' | 'dmg'>[] // also the last ones: places are told when players come back
  warpath?: number // levels
  day?: number // the last one on which the player was here
  places?: Partial<Record<Due['of'], number>> // when something ended that he hasn't heard of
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

  get list(): readonly Standing[] {
    return [...this.all.values()]
  }

  /** Nobody waits for the file: should it get lost, each player's next command tells it anew. */
  tell(player: Player): void {
    const { info, srv } = player
    const { inviter, reign, reigns = [], warpath } = srv
    const arena = arenaStanding(player)
    const kings = [...(reign ? [reign] : []), ...reigns].map(({ end, dmg }) => ({ end, dmg }))
    const standing: Standing = {
      ...standingOf(info),
      day: srv.day,
      ...(inviter && { inviter }),
      ...(arena && { arena }),
      ...(kings.length && { kings }),
      ...(warpath?.best && { warpath: warpath.best }),
    }
    if (JSON.stringify(standing) === JSON.stringify(this.all.get(standing.id))) return
    this.all.set(standing.id, standing)
    if (this.isWaiting) return // the next write tells this, too
    this.isWaiting = true
    this.writing = this.writing
      .then(() => {
        this.isWaiting = false
        return this.files.write(FILE, JSON.stringify(this.list))
      })
      .catch(() => {})
  }

  private async read(): Promise<void> {
    try {
      const text = await this.files.read(FILE)
      for (const standing of JSON.parse(text ?? '[]') as Standing[]) this.all.set(standing.id, standing)
    } catch {
      // cut off: it fills again
    }
  }
}

export const standingOf = ({ player_id, name, head, avatar, head_frame, chapter, wave }: PlayerInfo): Standing => ({
  id: player_id,
  name,
  avatar: head || avatar,
  frame: head_frame,
  chapter,
  wave,
})

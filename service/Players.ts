import type { Files } from './files'
import type { Log } from './log'
import type { Player } from './Player'

/** All players, each a file. Whoever changes one works on a copy inside `take`, and hands it to `store`. */
export class Players {
  /** What was read, so that an unchanged player isn't written. */
  private texts = new WeakMap<Player, string>()
  private queues = new Map<string, Promise<unknown>>()

  constructor(
    private files: Files,
    private log: Log,
  ) {}

  /** One after the other for each key, whatever becomes of the one before. */
  async take<T>(key: string, job: () => Promise<T>): Promise<T> {
    const before = this.queues.get(key)
    const turn = (async () => {
      await before?.catch(() => {})
      return job()
    })()
    this.queues.set(key, turn)
    try {
      return await turn
    } finally {
      if (this.queues.get(key) === turn) this.queues.delete(key)
    }
  }

  /** The player as last stored, or null. The file is read anew each time: nothing here can be out of date. */
  async find(id: string): Promise<Player | null> {
    const text = await this.files.read(nameOf(id))
    if (text === null) return null
    try {
      const player = JSON.parse(text) as Player
      if (player.format !== 1) throw new Error(`format ${player.format}`)
      this.texts.set(player, text)
      return player
    } catch (error) {
      this.log.error('player file set aside', id, error)
      await this.files.setAside(nameOf(id))
      return null
    }
  }

  /** `note` adds to a record that has changed. */
  async store(player: Player, note = () => {}): Promise<void> {
    if (JSON.stringify(player) === this.texts.get(player)) return
    note()
    await this.files.write(nameOf(player.info.player_id), JSON.stringify(player))
  }

  /** The player that an account opens. */
  async ofAccount(hash: string): Promise<Player | null> {
    const id = await this.files.read(`accounts/${hash}.json`)
    return id && /^"\d{10}"$/.test(id) ? this.find(JSON.parse(id)) : null
  }

  /** A new player's file comes first, so that no account ever names one who isn't there. */
  async add(player: Player): Promise<void> {
    await this.store(player)
    await this.open(player.srv.account, player.info.player_id)
  }

  /** From now on the account opens that player. */
  open(account: string, id: string): Promise<void> {
    return this.files.write(`accounts/${account}.json`, JSON.stringify(id))
  }
}

const nameOf = (id: string) => `players/${id}.json`

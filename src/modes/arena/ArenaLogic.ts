import type { ArenaOpponentConfig } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import { ActivityID, SaveKey } from '#game/constants'
import { gb } from '#game/gb'
import { single } from '#game/singles'
import { unfought } from '#game/unfought'
import type { Answer } from '#shared/commands'
import type { ArenaEntry, Form } from '#shared/commands/arena'

type Begun = Answer<'arena_begin_fight'>
/** Hears whether the fight loaded. */
type Loaded = (success: boolean) => void

/** What the client knows of the arena. It begins the fights there, too. */
export class ArenaLogic {
  static get instance(): ArenaLogic {
    return single(ArenaLogic)
  }

  rankList: ArenaEntry[] = []
  myRankInfo: ArenaEntry | null = null
  defendInfo: Form | null = null // 4 places, "" is free
  attackInfo: Form | null = null // without gaps
  recordInfo: Answer<'arena_get_records'> | null = null
  isPaid = false // the last fight that was begun here never stood on the field: the next one costs nothing

  setEnterData({ list, me, defend, attack, is_paid }: Answer<'arena_enter_main'>): void {
    Object.assign(this, { rankList: list, myRankInfo: me, defendInfo: defend, attackInfo: attack })
    this.isPaid = is_paid
    unfought.set(ActivityID.ARENA, is_paid) // a begin that was refused, or never arrived, has left nothing
    kv.storage.set(SaveKey.LAST_ARENA_RANK, me)
  }

  async fetchMyRank(callback: () => void): Promise<void> {
    const me = await gb.Protocol.arenaGetMyRank()
    if (!me) return
    this.myRankInfo = me
    callback()
  }

  /** Ends when the fight stands or can't be had. Without an answer it calls nobody back. */
  beginFight(opponentId: string, callback?: Loaded): Promise<void> {
    return this.fight(() => gb.Protocol.arenaBeginFight(opponentId), callback)
  }
  revenge(recordId: string, callback?: Loaded): Promise<void> {
    return this.fight(() => gb.Protocol.arenaRevenge(recordId), callback)
  }

  private async fight(begin: () => Promise<Begun | null>, callback?: Loaded): Promise<void> {
    // the service would take the ticket, and nobody could fight
    if (!this.attackInfo?.forms.length) {
      void gb.UIHelper.showToast(kv.localization.getText('home_no_heroes'))
      return
    }
    unfought.set(ActivityID.ARENA, true)
    const begun = await begin()
    if (!begun) return
    this.isPaid = true
    gb.memory.refresh(begun.info)
    await gb.FightLoading.inst.startArena(begun.fight_id, rivalOf(begun), error => {
      if (!error) this.isPaid = false
      callback?.(!error)
    })
  }
}

function rivalOf({ nick, avatar, frame, score, opp_info }: Begun): ArenaOpponentConfig {
  const { heroes, runes, souls, pets } = opp_info
  return {
    name: nick,
    avatar,
    avatarFrame: frame,
    score,
    heroes: heroes.map(({ id, level, skin }) => ({ id, skin, attrs: gb.DBHelper.getHeroAttrs(id, level) })),
    rune: gb.Database.rune.sumAttrs(runes),
    souls,
    pets,
  }
}

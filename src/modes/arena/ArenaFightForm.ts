import { type Node, register } from '#engine'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { EventId } from '#game/constants'
import { FormationCard, ShowType } from '#game/formation/FormationCard'
import { FormationEditor, type FormEditorArgs } from '#game/formation/FormationEditor'
import { gb } from '#game/gb'
import { AvatarCell } from '#game/parts/AvatarCell'
import { onTap } from '#game/ui/onTap'
import type { ArenaEntry, Defence } from '#shared/commands/arena'
import { ArenaLogic } from './ArenaLogic'
import { type ArenaHero, heroesOf } from './heroesOf'

declare module '#game/ui/openPopup' {
  interface Popups {
    ArenaFightForm: [args: ArenaFightFormArgs]
  }
}

type Face = Pick<ArenaEntry, 'avatar' | 'frame' | 'nick' | 'score'>

export interface ArenaFightFormArgs {
  opponent: Face & { id: string; defend_info: Defence } // for a revenge, the id is the record's
  isRevenge: boolean
}

const PLACES = 4

/** Before a fight in the arena: both sides, and the player's own to be changed. */
export class ArenaFightForm extends FormationEditor<ArenaHero, ArenaFightFormArgs> {
  private readonly logic = ArenaLogic.instance

  protected override readonly source: FormEditorArgs<ArenaHero> = {
    titleID: '',
    onGetFormHeroes: () => heroesOf(this.logic.attackInfo!.forms),
    onGetLibHeroes: () => heroesOf(this.logic.attackInfo!.libs),
    aSetForm: async (id, place) => {
      const form = await gb.Protocol.arenaSetAttackForm(id, place)
      if (!form) return false
      this.logic.attackInfo = form
      gb.memory.refresh(form.info) // it is the one of the hero tab
      return true
    },
  }

  override async init(): Promise<void> {
    await super.init()
    onTap(this.part('Foot/Challenge'), () => this.challenge())
    this.theirs.init({ onRender: (node, i) => this.drawTheirs(node, i) })
  }
  private get theirs(): Layouter {
    return this.scroll.inside('Top/Theirs').get(Layouter)!
  }

  protected override drawAll(): void {
    super.drawAll()
    this.drawFace('Me', this.logic.myRankInfo!)
    this.drawFace('Opponent', this.args.opponent)
    this.theirs.refresh(PLACES)
  }
  private drawFace(name: string, { avatar, frame, nick, score }: Face): void {
    const path = `ScrollView/view/content/Top/${name}`
    const cell = this.part(path).first(AvatarCell)!
    void cell.setAvatar(avatar)
    void cell.setFrame(frame)
    this.write(`${path}/Name`, nick)
    this.write(`${path}/Score`, kv.util.numberWithCommas(score))
  }
  private drawTheirs(node: Node, place: number): void {
    const hero = this.args.opponent.defend_info.heroes[place]
    const card = hero ? { ...hero, type: ShowType.FORM } : { id: '', type: ShowType.EMPTY }
    void node.get(FormationCard)!.show(card)
    node.find('Empty/Add')!.active = false
  }

  /** Ends when the fight stands; until then no tap counts. */
  private challenge(): Promise<void> {
    const { opponent, isRevenge } = this.args
    const begun = (success: boolean) => success && this.leave(isRevenge)
    return kv.custom.home!.begin(() =>
      isRevenge ? this.logic.revenge(opponent.id, begun) : this.logic.beginFight(opponent.id, begun),
    )
  }
  private leave(isRevenge: boolean): void {
    this.kill()
    kv.event.emit(EventId.ON_ARENA_FIGHT_BEGAN, isRevenge)
    void kv.custom.home?.enterArena()
  }
}
register({ ArenaFightForm })

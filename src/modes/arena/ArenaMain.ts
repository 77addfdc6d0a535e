import { Button, type Node, register, tween } from '#engine'
import { kv } from '#framework/kv'
import { VirtualList } from '#framework/lists/VirtualList'
import { UIBase } from '#framework/ui/UIBase'
import { ActivityID, EventId } from '#game/constants'
import { gb } from '#game/gb'
import { AvatarCell } from '#game/parts/AvatarCell'
import { RankRow } from '#game/parts/RankRow'
import { RedPoint } from '#game/parts/RedPoint'
import { Countdown } from '#game/ui/Countdown'
import { explain } from '#game/ui/explain'
import { onTap } from '#game/ui/onTap'
import { openPopup } from '#game/ui/openPopup'
import { unfought } from '#game/unfought'
import type { ArenaEntry } from '#shared/commands/arena'
import { ArenaFormTips } from './ArenaFormTips'
import { ArenaLogic } from './ArenaLogic'
import { heroesOf, placesOf } from './heroesOf'

declare module '#game/ui/openPopup' {
  interface Popups {
    ArenaMain: []
  }
}

const FADE = 0.3 // s
const SLIP = 15 // units that the list may be scrolled under the tips
export const DAYS = ['common_day', 'common_hour', 'common_minute', 'common_second']

/** The arena: who stands where this season, and the ways to all of its other screens. */
export class ArenaMain extends UIBase {
  private list!: VirtualList
  private scrolledFrom = 0
  private entered = false // the service has told who fights for the player
  private readonly logic = ArenaLogic.instance

  private get tips(): ArenaFormTips {
    return this.getChildComponent('Tips', ArenaFormTips)
  }

  override async init(): Promise<void> {
    this.list = this.getChildComponent('List', VirtualList)
    this.list.init({ onRender: (node, i) => this.drawRow(node, this.logic.rankList[i]!) })
    onTap(this.part('Top/Defend'), () => this.openDefence())
    onTap(this.part('Top/Info'), () => explain('arena'))
    onTap(this.part('Top/Reward'), () => openPopup('ArenaRewards'))
    onTap(this.part('Bottom/Back'), () => this.hide())
    onTap(this.part('Bottom/Challenge'), () => this.entered && openPopup('ArenaOpponents'))
    onTap(this.part('Bottom/Records'), () => this.entered && openPopup('ArenaRecords'))
  }
  override onEnable(): void {
    const close = () => void this.hide()
    kv.event.on(EventId.TICKET_DLG_GOTO_SHOP, close, this)
    kv.event.on(EventId.ON_ARENA_FIGHT_BEGAN, close, this)
    kv.event.on(EventId.AFTER_PLAYER_DATA_CHANGE, this.drawEdges, this)
    const view = this.part('List')
    const offset = () => this.list.scrollView!.offset.y
    this.listen(view, 'scrollstart', () => {
      this.scrolledFrom = offset()
    })
    const scrolled = () => {
      if (Math.abs(offset() - this.scrolledFrom) >= SLIP) void this.tips.hide()
    }
    this.listen(view, 'scroll', scrolled)
    this.listen(view, 'scrollend', scrolled)
    void this.tips.hide()
  }
  override onDisable(): void {
    kv.event.targetOff(this)
  }

  override async show(): Promise<this> {
    await this.checkInit()
    this.node.opacity = 1
    tween(this.node).to(FADE, { opacity: 255 }).start()
    this.drawEdges()
    const answer = await gb.Protocol.arenaEnterMain(unfought.has(ActivityID.ARENA))
    if (!this.isValid || this.dying) return this
    if (!answer) {
      void this.hide()
      return this
    }
    this.logic.setEnterData(answer)
    this.entered = true
    gb.memory.refresh(answer.info)
    this.list.refresh(answer.list.length)
    this.drawEdges()
    return this
  }

  /** Above and below the list. */
  private drawEdges(): void {
    const arena = gb.memory.getArenaBrief()
    if (!arena || !this.isValid || this.dying) return
    const { area_id = '', season_t = 0, record_red } = arena
    this.write('Top/Area/Label', kv.util.prefixInteger(Number(area_id), 3))
    const format = (left: number) => gb.TimeHelper.formatCountDown(left, DAYS)
    this.getChildComponent('Top/Time/Label', Countdown).begin(season_t, { format })
    this.getChildComponent('Bottom/Records/Red', RedPoint).setNumber(record_red)
    const { myRankInfo } = this.logic
    this.part('Bottom/Me').active = !!myRankInfo
    if (myRankInfo) this.drawRow(this.part('Bottom/Me'), { ...myRankInfo, id: gb.memory.playerId })
  }
  private drawRow(node: Node, { id, rank, ...player }: ArenaEntry): void {
    node.get(RankRow)!.show({ ...player, place: rank, score: kv.util.numberWithCommas(player.score) })
    this.tips.bind(node.first(AvatarCell)!, id)
  }

  private openDefence(): unknown {
    const { logic } = this
    if (!logic.defendInfo) return undefined
    return openPopup('ArenaDefendForm', {
      titleID: 'set_form_arena_title',
      onGetFormHeroes: () => placesOf(logic.defendInfo!.forms),
      onGetLibHeroes: () => heroesOf(logic.defendInfo!.libs),
      aSetForm: async (id, place) => {
        const form = await gb.Protocol.arenaSetDefendForm(id, place)
        if (form) logic.defendInfo = form
        return !!form
      },
    })
  }

  /** It fades, and its buttons do nothing any more. */
  override async hide(): Promise<void> {
    if (this.dying) return
    this.markDying()
    for (const button of this.node.all(Button)) button.interactable = false
    kv.event.emit(EventId.EXIT_ARENA_MAIN)
    await tween(this.node).to(FADE, { opacity: 1 }).start().done
    this.kill()
  }
}
register({ ArenaMain })

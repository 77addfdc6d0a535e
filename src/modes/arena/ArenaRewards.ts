import { register } from '#engine'
import { gb } from '#game/gb'
import { Countdown } from '#game/ui/Countdown'
import { PopupBase } from '#game/ui/PopupBase'
import { TabRow } from '#game/ui/TabRow'
import { ArenaLogic } from './ArenaLogic'
import { ArenaRewardsItem } from './ArenaRewardsItem'

declare module '#game/ui/openPopup' {
  interface Popups {
    ArenaRewards: []
  }
}

const DAYS = ['common_day', 'common_hour', 'common_minute', 'common_second']
const [FOURTH, TENTH] = [3, 9]

/** What each place is worth when the day ends, and when the season does. */
export class ArenaRewards extends PopupBase {
  private tabs!: TabRow

  override async init(): Promise<void> {
    const tabs = ['Daily', 'Season'].map(name => this.part(`Content/${name}`))
    this.tabs = new TabRow(tabs, tab => this.drawTab(tab === 1))
  }
  protected override draw(): void {
    this.tabs.choose(0)
  }

  private drawTab(isSeason: boolean): void {
    const { day_t = 0, season_t = 0 } = gb.memory.getArenaBrief() ?? {}
    this.part('Content/DayTime').active = !isSeason
    this.part('Content/SeasonTime').active = isSeason
    const format = (left: number) => gb.TimeHelper.formatCountDown(left, DAYS)
    this.getChildComponent('Content/DayTime/Label', Countdown).begin(day_t, { format })
    this.getChildComponent('Content/SeasonTime/Label', Countdown).begin(season_t, { format })

    const table = isSeason ? gb.Database.arena_rewards_season : gb.Database.arena_rewards_daily
    const rows = this.part('Content/List').all(ArenaRewardsItem)
    rows.forEach((row, place) => {
      if (place < FOURTH) void row.show(place, place, table.getRewards(place))
      else void row.show(FOURTH, TENTH, [table.getRewards(FOURTH)[0]!, table.getRewards(TENTH)[0]!])
    })
    const place = ArenaLogic.instance.myRankInfo?.rank ?? -1
    void this.getChildComponent('Content/Me', ArenaRewardsItem).show(place, place, table.getRewards(place))
  }
}
register({ ArenaRewards })

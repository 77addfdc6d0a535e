import { Label, type Node, register, Sprite } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { UIBase } from '#framework/ui/UIBase'
import { ActivityID } from '#game/constants'
import { gb } from '#game/gb'
import { RedPoint } from '#game/parts/RedPoint'
import { Countdown } from '#game/ui/Countdown'
import { explain } from '#game/ui/explain'
import { onTap } from '#game/ui/onTap'
import { unfought } from '#game/unfought'
import type { ActivityBrief } from '#shared/player'

/** The player's place in the arena, and how far it has moved since he last looked: below 0 he climbed. */
export interface ArenaRank {
  place: number // from 0; below 0 none
  change: number
}

const UNITS = ['hd_cd_day', 'hd_cd_hour', 'hd_cd_minute', 'hd_cd_second']
const BESIDE = 44 // from the name's end to the middle of the question mark
const colours = { name: { open: '#8A1B26', locked: '#7B6C7E' }, image: { open: '#ffffff', locked: '#a8a8a8' } }
const climbed = '#3FA83A'
const fell = '#D92A2E'

const text = (id: string, ...values: unknown[]) => kv.localization.getText(id, null, ...values)

/** One of the challenge modes on the activity page. */
export class ActivityRow extends UIBase {
  private brief!: ActivityBrief
  private icons: number[] = []

  /** A locked row answers as a whole. */
  override onLoad(): void {
    const { common } = gb.Database
    const whyNot = () => text(`jsts_${this.brief.id}`, ...common.getActivityUnlock(this.brief.id))
    onTap(this.part('Locked'), () => void gb.UIHelper.showToast(whyNot()), { zoom: 0 })
    onTap(this.part('Right/Info'), () => explain(this.brief.id))
    this.prizes.init({
      onRender: (node, i) =>
        node
          .find('State')!
          .get(MultiStateNode)!
          .setState(this.icons.at(-1 - i)! - 1),
    })
  }
  private get prizes(): Layouter {
    return this.getChildComponent('Right/Icons', Layouter)
  }
  /** For guides. */
  get enterButton(): Node {
    return this.part('Enter')
  }

  draw(brief: ActivityBrief, rank: ArenaRank | null): void {
    this.brief = brief
    const { id, lock } = brief
    const { activity_all } = gb.Database
    const look = lock ? 'locked' : 'open'
    this.getChildComponent('Bg', MultiStateNode).setState(lock ? 0 : 1)
    this.write('Name', activity_all.getName(id))
    this.getChildComponent('Name', Label).color = colours.name[look]
    const image = this.getChildComponent('Picture/Image', Sprite)
    Object.assign(image, { frame: activity_all.getImagePath(id), grey: lock, color: colours.image[look] })
    this.part('Locked').active = lock
    for (const name of ['Right', 'Enter']) this.part(name).active = !lock
    if (lock) this.write('Locked/UnlockTips/Label', text('hd_unlock_tips', ...gb.Database.common.getActivityUnlock(id)))
    else this.drawRight()
    this.drawEnter()
    this.drawTime()
    this.drawRank(id === ActivityID.ARENA ? rank : null)
  }

  private drawRight(): void {
    this.part('Right/Info').x = this.part('Name').w + BESIDE
    const icons = gb.Database.activity_all.getIcons(this.brief.id)!
    if (icons === this.icons) return
    this.icons = icons
    this.prizes.refresh(icons.length)
  }

  private drawEnter(): void {
    const { id, lock, remain, max, red } = this.brief
    const isCounted = gb.Database.activity_all.hasEnterCnt(id)
    const more = isCounted && !lock ? gb.Database.vip.getActivityNextEnterInfo(id, gb.memory.vipLevel) : null
    const isUsed = isCounted && remain <= 0 && !unfought.has(id)
    this.part('Vip').active = !!more
    if (more) this.write('Vip', text('hd_vip', ...more))
    this.getChildComponent('Enter', MultiStateNode).setState(isUsed ? 1 : 0)
    const words = isCounted ? text('hd_btn_enter_multi', remain, max) : text('hd_btn_enter')
    for (const face of ['Open', 'Used']) this.write(`Enter/${face}/Label`, words)
    this.getChildComponent('Enter/Open/RedPoint', RedPoint).setNumber(red)
  }

  private drawTime(): void {
    const { id, lock, t, season_t = -1 } = this.brief
    const until = t ?? season_t
    const isTimed = !lock && until >= 0
    this.part('Time').active = isTimed
    const countdown = this.getChildComponent('Time/Label', Countdown)
    const words = id === ActivityID.ARENA ? 'hd_countdown_arena' : 'hd_countdown'
    const format = (left: number) => text(words, gb.TimeHelper.formatCountDown(left, UNITS))
    if (isTimed) countdown.begin(until, { format })
    else countdown.stop()
  }

  private drawRank(rank: ArenaRank | null): void {
    const { place = -1, change = 0 } = rank ?? {}
    const shown = {
      None: !!rank && place < 0 && !this.brief.lock,
      Current: place >= 0,
      Up: change < 0,
      Down: change > 0,
      Change: change !== 0,
    }
    for (const [name, on] of Object.entries(shown)) this.part(`Rank/${name}`).active = on
    if (shown.Current) this.write('Rank/Current', place + 1)
    if (!change) return
    this.write('Rank/Change', text(change < 0 ? 'hd_rank_up' : 'hd_rank_down', Math.abs(change)))
    this.getChildComponent('Rank/Change', Label).color = change < 0 ? climbed : fell
  }
}
register({ ActivityRow })

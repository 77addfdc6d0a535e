import { register } from '#engine'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'
import { RewardCell } from '#game/parts/RewardCell'
import { onTap } from '#game/ui/onTap'
import type { Achievement as Entry } from '#shared/commands/activities'
import type { Achievement } from './Achievement'
import { drawProgress } from './progress'

const states = ['Lock', 'GoTo', 'Get', 'Got'] // by the service's numbers

/** One achievement: how far the player is, and what he can do about it. */
export class AchievementRow extends UIBase {
  draw({ id, cur, require, state }: Entry, panel: Achievement): void {
    const row = gb.Database.achievement.need(id)
    void this.getChildComponent('RewardCell', RewardCell).show(row.reward, true, 'friend')
    this.write('Name', kv.localization.chooseCell(row, 'name'))
    drawProgress(this.part('ProgressBar'), cur, require)
    states.forEach((name, i) => {
      this.part(name).active = i === state
    })
    this.write('Lock', row.unlock_chapter, row.unlock_wave)
    onTap(this.part('GoTo'), () => panel.goThere(row.type))
    onTap(this.part('Get'), () => panel.claim(id))
  }
}
register({ AchievementRow })

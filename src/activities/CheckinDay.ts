import { Behavior } from '#app/telemetry/Behavior'
import { register, Sprite } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'

/** As the service tells them. */
export enum State {
  CAN_NOT_GET = 0,
  CAN_GET = 1,
  GOT = 2, // a video gives it once more
  WATCHED_AD = 3,
}

/** A leaf of the check-in's calendar, of the days 1 to 6. */
export class CheckinDay extends UIBase {
  draw(day: number): void {
    const { checkin, item } = gb.Database
    const [reward] = checkin.getRewards(day)
    const state = gb.memory.getCheckinState(day)
    const isToday = state === State.CAN_GET
    this.getChildComponent('Bg', MultiStateNode).setState(isToday ? 1 : 0)
    for (const [i, name] of ['Later', 'Today'].entries()) {
      this.part(name).active = isToday === !!i
      this.write(name, day)
    }
    void gb.UIHelper.loadRewardIcon(this.getChildComponent('Icon', Sprite), reward!, 'checkin')
    this.write('Cnt', gb.DBHelper.isRewardBox(reward!) ? item.getName(reward!.id) : reward!.cnt)
    for (const name of ['Glow', 'Focus', 'Sparks']) this.part(name).active = isToday
    if (isToday) this.node.index = -1 // its light falls on the others
    this.part('Mask').active = state === State.GOT || state === State.WATCHED_AD || day < gb.memory.checkinData.day
    this.part('Got').active = state === State.GOT || state === State.WATCHED_AD
    this.part('Ad').active = state === State.GOT
    if (state === State.GOT) kv.sdk.behavior.expose(Behavior.CHECKIN_AGAIN)
  }
}
register({ CheckinDay })

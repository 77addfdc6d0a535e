import { FightType } from '#fight/runtime/enums'
import { interpreJunshi, interpreJunshiSkill, interpreSoulModels } from '#fight/setup/plan/preloads'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { Answer, Ask } from '#shared/commands'
import type { SavedFight } from '#shared/fight'
import { fightMode, type Settlement } from '../FightMode'
import { ChapterLogic } from './ChapterLogic'
import { firstLevel } from './loaders'

const PAUSE = 2 // seconds until a home that didn't load is tried again

const settlement: Settlement<Ask<'fight_stage_end'> & { killedByDragon: boolean }, Answer<'fight_stage_end'>> = {
  failure: '战役结算失败',
  record({ logic }, is_win, killedByDragon) {
    const fight_data: SavedFight = { ...logic.saveCurrentConfig(true), payload: logic.generatePayload(true) }
    return { fight_data, is_win, killedByDragon }
  },
  send: ({ fight_data, is_win }) => gb.Protocol.stageEnd(fight_data, is_win),
  show(reply, { killedByDragon }) {
    if (reply.new) gb.MiscHelper.checkPostOpenData()
    // one that comes late: a video multiplies what the last one has brought
    const isOlder = (reply.info.tz_cnt ?? Infinity) < gb.memory.getChallengedCnt()
    return gb.MiscHelper.showSettled(reply, killedByDragon || isOlder)
  },
}

/** The very first fight begins before there is a home. Without one there would be no way on. */
async function goHome(...told: unknown[]): Promise<void> {
  while (!kv.custom.home && (await kv.ui.show(kv.ui.view, 'Home/View/Home', 'Home', true)) === null)
    await kv.util.delay(PAUSE)
  await kv.custom.home?.backToHome(...told)
}

fightMode(FightType.barrier, {
  rules: ChapterLogic,
  loader: firstLevel,
  keeps: () => [
    ...interpreJunshiSkill(),
    ...interpreJunshi(),
    ...gb.Database.fight_config.getPreload(),
    ...interpreSoulModels(gb.memory.getJunshiSouls()),
  ],
  music: 'fight_bgm',
  speedsUp: true,
  settlement,
  goHome,
})

import { FightType } from '#fight/runtime/enums'
import { type Loader, soundsWithPets, whole, withPets } from '#fight/setup/loading/Loader'
import { clearPool } from '#fight/setup/loading/pools'
import { kv } from '#framework/kv'
import { ActivityID } from '#game/constants'
import { gb } from '#game/gb'
import type { Answer, Ask } from '#shared/commands'
import { fightMode, type Settlement } from '../FightMode'
import type { BountySettleArgs } from './BountySettleView'
import { FightShangJinLogic } from './FightShangJinLogic'

const loader: Loader = {
  name: '赏金试炼',
  weights: whole,
  cover: 'panel',
  free: setup => clearPool(FightType.shangjin, setup, loader.models(setup)),
  view: 'FightBountyView',
  background: () => gb.Database.fight_config.getShangjinBg(),
  models: ({ heroes, chapter }) => withPets([], heroes.models, chapter.calculatedLevel?.models),
  audios: ({ heroes, chapter }) => soundsWithPets([], heroes.audios, chapter.calculatedLevel?.audios),
}

const settlement: Settlement<Ask<'sjsl_settle'>, Answer<'sjsl_settle'>> = {
  failure: '赏金结算失败',
  record: ({ config, logic }) => ({
    ...(logic as FightShangJinLogic).saveCurrentConfig(),
    fight_id: config.fightId,
  }),
  send: ({ progress, fight_id }) => gb.Protocol.sjslSettle(progress, fight_id),
  show(reply, { progress }) {
    const result: BountySettleArgs = { ...reply, progress }
    return kv.ui.show(kv.ui.view, 'Fight/UI/Views/BountySettleView', 'BountySettleView', result)
  },
}

fightMode(FightType.shangjin, {
  rules: FightShangJinLogic,
  loader,
  keeps: () => gb.Database.fight_config.getPreloadShangJin(),
  music: 'fight_bgm',
  activity: ActivityID.SJSL,
  dealt: true,
  runes: 'none',
  unaided: true,
  soulSkills: false,
  heroDies: 'vanishes',
  cards: 'never', // its screen deals them while the fight runs
  firstLevel: 0,
  settlement,
  goHome: async () => kv.custom.home?.sjslEnd(),
})

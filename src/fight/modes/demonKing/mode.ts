import { FightType } from '#fight/runtime/enums'
import type { FightSetup } from '#fight/runtime/types'
import { type Loader, soundsWithPets, whole, withPets } from '#fight/setup/loading/Loader'
import { clearPool } from '#fight/setup/loading/pools'
import { interpreJunshi, interpreJunshiSkill, interpreSoulModels } from '#fight/setup/plan/preloads'
import { kv } from '#framework/kv'
import { ActivityID } from '#game/constants'
import { gb } from '#game/gb'
import type { Answer, Ask } from '#shared/commands'
import { fightMode, type Settlement } from '../FightMode'
import { FightMoWangLogic } from './FightMoWangLogic'
import type { MowangSettleArgs } from './MoWangSettleView'

const souls = () => interpreSoulModels(gb.memory.getJunshiSouls())

const loader: Loader = {
  name: '魔王战斗',
  weights: whole,
  cover: 'panel',
  free: setup => clearPool(FightType.mowang, setup, loader.models(setup)),
  view: 'FightMoWangView',
  background: () => gb.Database.mowang.getFightBg(gb.memory.getCurMowangId()!),
  models: ({ player, heroes, monsterModels }) => withPets(player.pets, heroes.models, monsterModels, souls()),
  audios: ({ player, heroes, monsterAudios }) => soundsWithPets(player.pets, heroes.audios, monsterAudios),
}

const settlement: Settlement<Ask<'mowang_settle'> & Pick<FightSetup, 'monster'>, Answer<'mowang_settle'>> = {
  failure: '魔王结算失败',
  record({ config: { fightId, monster }, logic }) {
    const damage = (logic as FightMoWangLogic).saveCurrentConfig()
    return { damage, payload: logic.getPayload(), fight_id: fightId, monster }
  },
  send: ({ damage, payload, fight_id }) => gb.Protocol.mowangSettle(damage, payload, fight_id),
  show(reply, { monster }) {
    const result: MowangSettleArgs = { ...reply, monster }
    return kv.ui.show(kv.ui.view, 'Fight/UI/Views/MoWangSettleView', 'MoWangSettleView', result)
  },
}

fightMode(FightType.mowang, {
  rules: FightMoWangLogic,
  loader,
  keeps: () => [
    ...interpreJunshiSkill(),
    ...interpreJunshi(),
    ...gb.Database.fight_config.getPreloadHome(),
    ...souls(),
  ],
  music: 'fight_bgm',
  activity: ActivityID.MWTZ,
  speedsUp: true,
  actEnergy: hero => gb.Database.hero.getMowangActEnergy(hero),
  reportSpeed: fast => void gb.Protocol.setMowangSpeedUp(fast),
  settlement,
  goHome: async () => kv.custom.home?.mowangFightEnd(),
})

import { Channel } from '#framework/config/Types'
import { kv } from '#framework/kv'
import type { ServerPopup } from '#shared/commands/connection'
import { FunnelStep, getFunnelArgs } from '../telemetry/Stat'

/** The first word to the service. It may answer with a popup, and then the game doesn't start. */
export async function boost(): Promise<ServerPopup | undefined> {
  const funnel = getFunnelArgs(FunnelStep.BOOST)
  const reply = await kv.network.requestProto('/boost', {
    funnel,
    login: kv.config.channel === Channel.WechatMini ? await loginToHost() : null,
    comic: kv.experiment.hasComic(),
    dragon: kv.experiment.hasDragon(),
  })
  return reply?.popup
}

function loginToHost(): Promise<{ code: number; res: unknown }> {
  return new Promise(resolve =>
    kv.util.getMiniEnv().login({
      success: (res: unknown) => resolve({ code: 0, res }),
      fail: (res: unknown) => resolve({ code: 1, res }),
    }),
  )
}

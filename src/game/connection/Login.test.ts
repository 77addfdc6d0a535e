import { expect, test, vi } from 'vitest'
import { host } from '#engine'
import { kv } from '#framework/kv'
import { fillGb } from '#game/Globals'
import { gb } from '#game/gb'
import { playFramework } from '../../../tests/whole/framework'

const launched = { from: 'a friend' }
const box = { login: ({ success }: any) => success({ openid: 'o' }), preview: true }
const shut = { login: ({ fail }: any) => fail({}), preview: false }
const qq = { loginWay: 'qq', loginData: { unionid: 'u' } }

test.each([
  // where                                                      channel     type    account                 channel data
  [{}, 'kvtest', ['uuid', {}, launched]],
  [{ preview: true }, 'wx_mini', ['uuid', {}, launched]],
  [{ kind: 'mini' }, 'wx_mini', ['wx', {}, launched]],
  [{ kind: 'mini', mini: box }, '4399', ['4399', { openid: 'o', preview: true, login_code: 0 }, launched]],
  [{ kind: 'mini', mini: shut }, '4399', ['4399', { preview: false, login_code: 1 }, launched]],
  [{ kind: 'native', os: 'Android' }, 'kavrel', ['qq', qq.loginData, qq.loginData]],
])('%j on %s logs in by %j', async (place, channel, [type, account, channelData]) => {
  await playFramework()
  fillGb({} as never)
  Object.assign(host, place)
  kv.config.channel = channel
  kv.storage.set('_account', qq)
  gb.memory.channelData = launched
  const sent = vi.spyOn(kv.network, 'wsCall').mockResolvedValue({ code: 0, data: { info: { cache_accounts: ['me'] } } })
  await gb.Login.run()
  expect(sent.mock.calls[0]![1]).toMatchObject({
    account_type: type,
    account_data: account,
    channel_data: channelData,
    cache_accounts: [],
    uuid: kv.storage.get('uuid'),
  })
  expect(kv.storage.get('accounts')).toEqual(['me'])
})

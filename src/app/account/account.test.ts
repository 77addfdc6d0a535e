/*
 * Plays the account flow in a running game by tapping its screens, with the network replaced by
 * prepared replies. Before each test the game is opened with requests that never settle, then the
 * reply queues take over. A test usually calls begin to set the host and channel and start the
 * flow, then acts as the player and reads the visible screens, the tip, the recorded requests and
 * the count of finished flows. The last test drops the mocks and opens a game of its own.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { EditBox, host, Toggle } from '#engine'
import { Channel, Platform } from '#framework/config/Types'
import { kv } from '#framework/kv'
import { openGame } from '../../../tests/whole/start'
import { ensureGetUUID } from '../telemetry/device'
import { AccountUI } from './AccountUI'
import { readAccount } from './cache'

type Reply = { code: number; msg?: string } | null
/**
 * Queues by path, used up from the front, one reply for each request. An absent or empty queue
 * answers null, which the flow takes as no answer. They aren't emptied between tests, so a
 * leftover would reach a later one.
 */
const replies: Record<string, Reply[]> = {}
let asked: [path: string, body: any][]
let finished: number
let game: Awaited<ReturnType<typeof openGame>>

beforeEach(async () => {
  asked = []
  finished = 0
  const unanswered = () => new Promise<never>(() => {}) // the game itself gets no further than its loading screen
  // Mocked before the game starts, so that its first requests are caught too.
  game = await openGame({ before: () => vi.spyOn(kv.network, 'requestProto').mockImplementation(unanswered) })
  await game.run(0.1)
  // Requests made earlier keep their unsettled promises; only new ones get replies.
  vi.mocked(kv.network.requestProto).mockImplementation(async (path: string, body: object) => {
    asked.push([path, body])
    return replies[path]?.shift() ?? null
  })
})
afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

async function begin(where: Partial<typeof host>, channel: string): Promise<void> {
  Object.assign(host, where)
  Object.assign(kv.config, { channel, platform: where.os === 'Android' ? Platform.Android : Platform.Web })
  // A count and not a flag, so that finishing twice would show.
  AccountUI.instance.setOnFinish(() => void finished++)
  void AccountUI.instance.doChooseLogin()
  await game.run(0.1)
}
const at = (path: string) => `Canvas/Loading/${path}`
async function tap(path: string, seconds = 0.1): Promise<void> {
  game.tap(at(path))
  await game.run(seconds)
}
/** The flow's own screens, the last one on top; a tip stands for its text. */
const screens = () =>
  kv.ui.loading.children
    .filter(({ name, active }) => active && !/^(LoadingPanel|AccountTips)$/.test(name))
    .map(({ name }) => name)
/**
 * The last visible text that is listed in tips; a message missing from that list goes unnoticed.
 */
const tip = () => game.seen().findLast(text => tips.includes(text))
const tips = [
  '数据异常，请重试',
  '账号已停用',
  'User cancel',
  'no network',
  '姓名不能为空',
  '身份证号不能为空',
  '请提供有效身份信息',
  '未满十八岁',
  '实名认证成功',
]
const type = (field: string, text: string) => {
  kv.ui.loading.find(`RealNameAuth/Content/${field}/EditBox`)!.get(EditBox)!.text = text
}
const FAST = 'ChooseLogin/Content/Ways/fast'

test('a first log-in asks for consent, an account and a name, whatever is refused on the way', async () => {
  // KvTest isn't among the channels with accounts of their own. Preview alone makes the flow ask,
  // and also picks the form over the store's check.
  await begin({ preview: true }, Channel.KvTest)
  const isTicked = () => kv.ui.loading.find('ChooseLogin/Content/Agree/Toggle')!.get(Toggle)!.on

  await tap(FAST)
  await tap('Agreements/Content/No')
  expect([screens(), isTicked()]).toEqual([['ChooseLogin'], false])
  await tap(FAST)
  await tap('Agreements/Content/Yes')
  // A yes ticks the toggle but logs nobody in: no request goes out until he taps once more.
  expect([screens(), isTicked(), asked]).toEqual([['ChooseLogin'], true, []])

  // One reply for each of three taps: a refusal with its own message, no answer at all, then
  // success.
  replies['/query_account'] = [{ code: 3, msg: '账号已停用' }, null, { code: 0 }]
  for (const reason of ['账号已停用', '数据异常，请重试']) {
    await tap(FAST)
    // The way and its data are cached by now, but authed waits for the verified name.
    expect([tip(), screens(), readAccount().authed]).toEqual([reason, ['ChooseLogin'], undefined])
  }
  await tap(FAST)
  const account = { account_type: 'uuid', account_data: { open_id: ensureGetUUID(), union_id: '' } }
  expect(asked.map(([, body]) => body)).toEqual(Array(3).fill(expect.objectContaining(account)))
  expect([screens(), finished]).toEqual([['RealNameAuth'], 0])

  const commit = 'RealNameAuth/Content/Commit'
  // Emptied so that the checks below see the form's requests only.
  asked = []
  await tap(commit)
  expect(tip()).toBe('姓名不能为空')
  type('Name', '张三')
  await tap(commit)
  // An empty field is refused in the form, so nothing was sent.
  expect([tip(), asked]).toEqual(['身份证号不能为空', []])
  type('IDCard', '110')
  // An empty message falls back to the form's own text, a given one is shown as it is, null counts
  // as no answer, and code 0 ends the form.
  replies['/smrz'] = [{ code: 1, msg: '' }, { code: 1, msg: '未满十八岁' }, null, { code: 0 }]
  for (const reason of ['请提供有效身份信息', '未满十八岁', '数据异常，请重试']) {
    await tap(commit)
    expect([tip(), screens(), finished]).toEqual([reason, ['RealNameAuth'], 0])
  }
  await tap(commit)
  expect(asked.at(-1)).toEqual(['/smrz', { id_number: '110', name: '张三' }])
  expect([tip(), screens(), finished, readAccount().authed]).toEqual(['实名认证成功', [], 1, true])
  // The success tip stays 0.75 s and fades for 0.35 s, 1.1 s in all, so it is gone after 1.2 s.
  await game.run(1.2)
  expect(tip()).toBeUndefined()
})

test('a known player is let in by a verified name alone, and only once', async () => {
  // With authed set, the flow skips ChooseLogin and goes straight to the name. Empty loginData
  // will do, since the form makes no use of the identifier.
  kv.storage.set('_account', { loginWay: 'uuid', loginData: {}, authed: true })
  await begin({ preview: true }, Channel.KvTest)
  // Back ends one run and schedules another, which opens a fresh form. Twice shows that a
  // restarted run can be left as well.
  for (const _ of [1, 2]) {
    await tap('RealNameAuth/Content/Back')
    expect([screens(), finished]).toEqual([['RealNameAuth'], 0])
  }
  type('Name', '张三')
  type('IDCard', '110')
  replies['/smrz'] = [{ code: 0 }]
  await tap('RealNameAuth/Content/Commit')
  // Three runs were begun, but the two he left returned false, so only the last one finishes.
  expect([screens(), finished]).toEqual([[], 1])
})

test('a form that was left while its answer was under way says nothing more', async () => {
  kv.storage.set('_account', { loginWay: 'uuid', loginData: {}, authed: true })
  await begin({ preview: true }, Channel.KvTest)
  type('Name', '张三')
  type('IDCard', '110')
  let answer = (_: Reply) => {}
  // Takes the place of the queues. The promise hands over its resolver at once, so answer is ready
  // before the tap.
  vi.mocked(kv.network.requestProto).mockReturnValue(new Promise(resolve => (answer = resolve)))
  await tap('RealNameAuth/Content/Commit')
  await tap('RealNameAuth/Content/Back')
  // This success belongs to the closed form; the new form must stay open and the flow unfinished.
  answer({ code: 0 })
  await game.run(0.1)
  expect([screens(), finished]).toEqual([['RealNameAuth'], 0])
})

test('in the app the phone logs in, and the store checks who plays', async () => {
  // Records the calls to the phone and answers none; the test plays the phone's part through
  // onLogin and onAntiAddiction.
  const native = vi.fn((_cls: string, _method: string, ..._more: unknown[]): unknown => null)
  await begin({ kind: 'native', os: 'Android', native }, Channel.TapTap)
  const checked = () => native.mock.calls.filter(([, method]) => method === 'antiAddiction').map(call => call.at(-1))
  const QQ = 'ChooseLogin/Content/Ways/qq'
  // Ticking the toggle itself gives consent, so the agreements screen never comes up.
  game.tap(at('ChooseLogin/Content/Agree/Toggle'))
  await game.run(0.1)
  for (const [code, error, reason] of [
    [1, '', 'User cancel'],
    [2, 'no network', 'no network'],
  ] as const) {
    await tap(QQ)
    kv.sdk.user.onLogin({ code, error, platform: 'qq' })
    await game.run(0.1)
    // A failed log-in leaves nothing cached, so the next tap asks the phone again.
    expect([tip(), screens(), readAccount()]).toEqual([reason, ['ChooseLogin'], {}])
  }
  // Two replies, because the account is queried again after the store's refusal.
  replies['/query_account'] = [{ code: 0 }, { code: 0 }]
  await tap(QQ)
  kv.sdk.user.onLogin({ code: 0, error: '', platform: 'qq', channelData: '{"unionid":"U"}' })
  await game.run(0.1)
  // The identifier is the way, an underscore and the unionid: qq and U give qq_U.
  expect(checked()).toEqual(['qq_U'])
  // Anything but OK begins the flow anew. authed isn't set yet, so ChooseLogin comes up again.
  kv.sdk.antiAddiction.onAntiAddiction(1)
  await game.run(0.5)
  expect([screens(), finished]).toEqual([['ChooseLogin'], 0])

  // The way and its data were cached before the store's check, so no onLogin is needed here.
  await tap(QQ) // the phone needn't be asked again
  kv.sdk.antiAddiction.onAntiAddiction(0)
  await game.run(0.1)
  expect([screens(), finished, readAccount()]).toEqual([
    [],
    1,
    { loginWay: 'qq', loginData: { unionid: 'U' }, authed: true },
  ])
})

// Each row fails the condition in doChooseLogin: Kavrel has accounts of its own but runs on the
// web here, and KvTest is asked only in preview.
test.each([
  [{ kind: 'web' }, Channel.Kavrel],
  [{ kind: 'mini', browser: 'wechat' }, Channel.WechatMini],
  [{ kind: 'native', os: 'Android' }, Channel.GooglePlay],
  [{ kind: 'native', os: 'iOS' }, Channel.AppStore],
  [{ kind: 'native', os: 'Android' }, Channel.KvTest],
] as const)('nothing is asked in %j on %s', async (where, channel) => {
  await begin(where, channel)
  expect([screens(), finished]).toEqual([[], 1])
})

test('both documents open as web pages', async () => {
  const open = vi.spyOn(host, 'open').mockReturnValue()
  AccountUI.instance.onLink('1')
  AccountUI.instance.onLink('2')
  expect(open.mock.calls.flat()).toEqual(['http://game/agreements/user.html', 'http://game/agreements/privacy.html'])
})

test('a tester gets from the log-in to his home', async () => {
  // Takes the mocks off requestProto, so the game opened next gets past its loading screen.
  vi.restoreAllMocks()
  game = await openGame({ before: () => (host.preview = true) })
  await game.until(() => screens().length, 5)
  await tap('ChooseLogin/Content/Agree/Toggle')
  await tap(FAST)
  type('Name', '张三')
  type('IDCard', '11010120000101123X')
  await tap('RealNameAuth/Content/Commit')
  await game.until(() => kv.custom.home?.atHome, 15)
  // The identity number he typed must not turn up in the log.
  expect(game.log.join()).not.toContain('11010120000101123X')
})

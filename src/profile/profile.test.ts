import { afterEach, expect, test, vi } from 'vitest'
import { EditBox, type Node, scene } from '#engine'
import { kv } from '#framework/kv'
import type { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'
import { openPopup } from '#game/ui/openPopup'
import { playHome } from '../../tests/whole/home'

afterEach(() => {
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

const at = (path: string): Node => scene.find(`Canvas/Popup/${path}`)!
const MENU = 'Canvas/View/Home/Menu/Content'

/** At home with the drawer open. */
async function openMenu() {
  const game = await playHome()
  await game.touch(scene.find(`${MENU}/Entry`)!)
  const choose = (name: string) => game.touch(scene.find(`${MENU}/List/Buttons/${name}`)!)
  return { ...game, choose }
}

test('the drawer opens and closes, and keeps out of the way on other tabs', async () => {
  const game = await playHome()
  const list = scene.find(`${MENU}/List`)!
  const entry = scene.find(`${MENU}/Entry`)!
  expect(list.active).toBe(false)
  await game.touch(entry, 0.05)
  await game.touch(entry, 0.5) // while it slides
  expect([list.active, gb.memory.menuShowing]).toEqual([true, true])
  expect(list.find('Buttons')!.children.flatMap(({ name, active }) => (active ? name : []))).toEqual([
    'Setting',
    'Checkin',
    'Mail',
    'Feedback',
  ])
  await game.touch(entry)
  expect([list.active, gb.memory.menuShowing]).toEqual([false, false])
  await game.touch(game.tab(1))
  expect(scene.find('Canvas/View/Home/Menu')!.active).toBe(false)
})

test('a letter is read, its presents are taken once, and the next one has none', async () => {
  const game = await openMenu()
  const { gold, diamond } = gb.memory
  await game.choose('Mail')
  expect(game.seen().join()).toContain('欢迎来到桃林关')
  const get = at('MailPanel/Content/Get')
  for (let i = 0; i < 3; i++) if (get.isValid) game.tap(get)
  await game.run(1.5)
  expect([gb.memory.gold - gold, gb.memory.diamond - diamond, game.popups()]).toEqual([200, 20, ['RewardResult']])
  await game.play(() => !game.popups().length, {}, 10)
  await game.choose('Mail')
  expect([at('MailPanel/Content/Get').active, at('MailPanel/Content/Confirm').active]).toEqual([false, true])
})

test('a letter with two things to choose asks for the first, and brings both', async () => {
  const game = await openMenu()
  const rewards = ['1701', '2401'].map(id => ({ type: 'item' as const, id, cnt: 1 }))
  await game.alter(({ srv }) => (srv.letters = [{ uid: 'both', desc: '', rewards }]))
  const cards = () => gb.memory.heroData.list.reduce((sum, { cnt }) => sum + cnt, 0)
  const before = [cards(), gb.memory.pet!.pets.length]
  await game.choose('Mail')
  await game.touch(at('MailPanel/Content/Get'))
  expect(game.popups()).toEqual(['MailPanel', 'CardSelection'])
  await game.play(() => !game.popups().includes('CardSelection'), {}, 10)
  await game.run(1)
  expect(game.popups()).toEqual(['RewardResult'])
  expect([cards(), gb.memory.pet!.pets.length]).toEqual(before.map(count => count + 1))
})

test('sound switches work at once, and are kept on the device and by the service', async () => {
  const game = await openMenu()
  await game.choose('Setting')
  const before = [kv.audio.isEffectOn(), kv.audio.isMusicOn()]
  await game.touch(at('Setting/Content/Effect/Switcher'))
  await game.touch(at('Setting/Content/Music/Switcher'))
  expect([kv.audio.isEffectOn(), kv.audio.isMusicOn()]).toEqual(before.map(on => !on))
  const again = await playHome({ service: game.service })
  expect([kv.audio.isEffectOn(), kv.audio.isMusicOn(), again.starts]).toEqual([...before.map(on => !on), 1])
})

test.each<[name: string, becomes: string, paid: number]>([
  ['新名字', '新名字', 100],
  ['', 'old', 0],
  ['<size=99>大', 'old', 0],
  ['一二三四五六七八九十一二三四五', 'old', 0],
])('the name %j becomes %j for %d', async (name, becomes, paid) => {
  const game = await openMenu()
  await game.alter(({ info }) => (info.diamond = 500))
  const old = gb.memory.name
  await game.choose('Setting')
  await game.touch(at('Setting/Content/Scene/Name'))
  at('ModifyName/Content/EditBox').get(EditBox)!.text = name
  const confirm = at('ModifyName/Content/Buttons/Confirm')
  game.tap(confirm)
  game.tap(confirm)
  await game.run(1)
  expect([gb.memory.name, 500 - gb.memory.diamond]).toEqual([becomes === 'old' ? old : becomes, paid])
  expect(game.popups()).toEqual(paid ? [] : ['ModifyName'])
})

test('a frame is had for a video and worn, also after a look at a locked picture; the settings come back', async () => {
  const game = await openMenu()
  await game.choose('Setting')
  await game.touch(at('Setting/Content/Scene/AvatarCell/Event'))
  const cellWith = (mark: string) => {
    const cells = at('SetAvatar/Content/List/view/content').children
    return cells.find(cell => cell.find(`AvatarCell/${mark}`)!.active)!
  }
  const { avatar } = gb.memory
  await game.touch(cellWith('Lock'))
  await game.touch(at('SetAvatar/Content/Tabs/Frame'))
  await game.touch(cellWith('AD'), 2)
  await game.touch(at('SetAvatar/Content/Confirm'))
  expect([gb.memory.headFrame, gb.memory.avatar, game.popups()]).toEqual(['2', avatar, ['Setting']])
})

test('settings come back over no fight that is begun while the pictures load', async () => {
  const game = await playHome()
  game.late('Home/Popup/SetAvatar', 2)
  void openPopup('Setting')
  await game.run(1)
  await game.touch(at('Setting/Content/Scene/AvatarCell/Event'), 0.5)
  const begin = game.at(game.CHALLENGE).worldPos
  for (let tap = 0; tap < 2; tap++) {
    game.tap(begin) // the first one may close the settings
    await game.run(0.6)
  }
  await game.run(5)
  expect([game.home.atHome, game.popups()]).toEqual([false, []])
})

test('a look at a new picture takes its mark away, though the player has left before the answer', async () => {
  const game = await openMenu()
  await game.alter(({ srv }) => (srv.looked = []))
  const marks = () => JSON.stringify(gb.memory.misc)
  const before = marks()
  await game.choose('Setting')
  await game.touch(at('Setting/Content/Scene/AvatarCell/Event'))
  game.service.meddle = command => (command === 'remove_head_or_frame_red' ? (kv.util.delay(1) as any) : undefined)
  await game.touch(at('SetAvatar/Content/List/view/content').children[0]!, 0.1)
  void kv.ui.popup.first<UIBase>('SetAvatar')!.hide()
  await game.run(2)
  expect(marks()).not.toBe(before)
  const { info } = (await game.service.players.find(gb.memory.playerId))!
  expect(gb.memory.misc).toEqual(info.misc)
})

test('pictures that are still on their way can be left, and not chosen from', async () => {
  const game = await openMenu()
  await game.choose('Setting')
  const silence = new Promise<never>(() => {})
  game.service.meddle = command => (command === 'get_heads_and_frames' ? silence : undefined)
  const { x, y } = at('Setting/Content/Scene').worldPos
  await game.touch(at('Setting/Content/Scene/AvatarCell/Event'))
  game.tap({ x, y })
  await game.run(0.5)
  expect(game.popups()).toEqual(['Setting'])
})

test('reminders are asked for inside the host’s touch, and paid once; a refusal can be taken back any time', async () => {
  const game = await playHome()
  let touched = (_: object) => {}
  const settings = { subscriptionsSetting: { mainSwitch: true } }
  const wx = {
    onTouchEnd: (fn: typeof touched) => void (touched = fn),
    offTouchEnd: () => void (touched = () => {}),
    getSetting: ({ success }: any) => success(settings),
    requestSubscribeMessage: ({ tmplIds, success }: any) => success({ [tmplIds[0]]: 'accept', [tmplIds[1]]: 'reject' }),
  }
  vi.stubGlobal('wx', wx)
  vi.spyOn(kv.util, 'getMiniEnv').mockReturnValue(wx)
  await openPopup('Subscribe')
  await game.run(1)
  const touch = async () => {
    const { left, top, width, height } = kv.util.getMiniProgramArea(at('Subscribe/Content/Reminders/Button'))
    const finger = { clientX: left + width / 2, clientY: top + height / 2 }
    for (let i = 0; i < 2; i++) touched({ changedTouches: [finger] })
    await game.run(1)
  }
  const { diamond } = gb.memory
  await touch()
  expect([gb.memory.diamond - diamond, game.popups()]).toEqual([50, ['Subscribe', 'RewardResult']])
  await game.play(() => game.popups().length === 1, {}, 10)

  settings.subscriptionsSetting.mainSwitch = false
  for (let i = 0; i < 2; i++) {
    await touch()
    expect(game.popups()).toEqual(['Subscribe', 'Dialog'])
    await game.touch(at('Dialog/Content/Buttons').children[1]!) // this host has no page for it
  }
})

test('a code that is cancelled while the service looks at it asks for no hero', async () => {
  const game = await playHome()
  await openPopup('CDKExchange')
  at('CDKExchange/Content/EditBox').get(EditBox)!.text = 'XUANJIANG'
  game.service.meddle = command => (command === 'cdk_exchange' ? (kv.util.delay(1) as any) : undefined)
  for (const [button, seconds] of Object.entries({ Confirm: 0.2, Cancel: 2 }))
    await game.touch(at(`CDKExchange/Content/Buttons/${button}`), seconds)
  expect(game.popups()).toEqual([])
})

test('a code brings its presents once; a refused one stays in the box', async () => {
  const game = await openMenu()
  await game.choose('Setting')
  await game.touch(at('Setting/Content/Buttons/CDK/Button'))
  expect(game.popups()).toEqual(['CDKExchange'])
  const { diamond } = gb.memory
  const box = at('CDKExchange/Content/EditBox').get(EditBox)!
  for (const left of ['', 'niren666']) {
    box.text = 'niren666'
    await game.touch(at('CDKExchange/Content/Buttons/Confirm'), 1.5)
    await game.play(() => game.popups().length === 1, {}, 10)
    expect([gb.memory.diamond - diamond, box.text]).toEqual([66, left])
  }
})

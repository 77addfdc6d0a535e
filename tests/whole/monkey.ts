import { vi } from 'vitest'
import { Button, clock, type Node, scene, screen, storage } from '#engine'
import { hit } from '#engine/input'
import { seeded } from '#engine/random'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { SaveKey, TabIndex } from '#game/constants'
import { gb } from '#game/gb'
import { INFO_FIELD_MAP } from '#game/state/PlayerData'
import { openPopup } from '#game/ui/openPopup'
import type {} from '#modes/arena/ArenaMain'
import type { PlayerInfo } from '#shared/player'
import * as data from '../../data/tables'
import { asked, connect } from '../../service/client'
import { startService, type TestService } from '../../service/inMemory'
import { periodEnd } from '../../service/player/days'
import { Tables } from '../../service/Tables'
import { place, playHome } from './home'
import { type Mood, nextTouch, type Touch } from './home.finger'
import { Trouble } from './trouble'

const SIZES: [w: number, h: number][] = [
  [750, 1334],
  [320, 568],
  [390, 844],
  [820, 1180],
  [1280, 720],
]

const DAY = 86400 // s
const PERIODS = [1, 2, 7, 14, 28, 210] // days after which something begins anew
const CHOSEN_PET = '2401' // an item that lets him choose
const KEYS_OF_BOX = 3 // in the maze
const tables = new Tables(data.tables, data.hash)

/** What outlives a page that is closed. */
function beginLife(seed: number) {
  const random = seeded(seed)
  const hasAll = seed % 2 === 0 // and so gets everywhere
  const life = {
    random,
    hasAll,
    ahead: 0, // ms by which the service's clock is ahead of the page's
    latest: 0,
    kept: '', // by the browser
    touches: [] as string[],
    taps: new Map<string, number>(), // by button
    opened: new Set<string>(),
  }
  const now = () => (life.latest = Math.max(life.latest, clock.wall() + life.ahead))
  const service = startService({ now, random: seeded(seed + 1), settings: { tester: hasAll, payments: hasAll } })
  return Object.assign(life, { now, service, trouble: new Trouble(service, random) })
}

/** Somebody who taps whatever can be tapped, and now and then makes sense. All chance comes from the seed. */
export async function playMonkey(seed: number, earlier?: ReturnType<typeof beginLife>) {
  const life = earlier ?? beginLife(seed)
  const { random, hasAll, service, trouble, touches, taps, opened } = life
  const chance = (share: number) => random() < share
  const between = (from: number, to: number) => from + (to - from) * random()
  const pick = <T>(list: readonly T[]): T => list[Math.floor(random() * list.length)]!

  const game = await playHome({
    service,
    /** He comes back later, and a period ends while he plays. */
    before() {
      if (!earlier) return
      storage.set('tovr', life.kept)
      const end = periodEnd(life.latest / 1000, pick(PERIODS), tables) - between(5, 300)
      life.ahead = Math.max(end * 1000, life.latest) - clock.wall()
    },
  })
  if (!earlier && hasAll) await gb.Protocol.mazeGetDetail() // begins a way through the maze
  if (!earlier) await equip(service, seed % 4 === 1, seed % 4 === 0)
  const twice = watchPayments()
  kv.event.on(kv.event.BEFORE_UI_SHOW, ({ name }) => void opened.add(name))
  let mood: Mood = {}
  let sense = 0 // share of touches that somebody else would make

  /** What he knows well bores him. */
  const least = (some: (Node | undefined)[]) => {
    const known = (button?: Node) => (button ? (taps.get(button.path) ?? 0) : Infinity)
    return some.reduce((a, b) => (known(b) < known(a) ? b : a))
  }
  const somewhere = () => ({ x: between(0, screen.w), y: between(0, screen.h) })
  const tap = (what: string, at: { x: number; y: number }) => {
    touches.push(`${what} on ${hit(at.x, at.y)?.path ?? 'nothing'}`)
    game.press(at.x, at.y)
    game.lift()
  }

  async function touch(): Promise<void> {
    const isSensible = chance(sense)
    const next = isSensible ? nextTouch(mood) : null
    if (next && isCovered(next)) await tapButton()
    else if (next?.to) await game.drag(place(next.from), place(next.to), 0.2)
    else if (next) tap(next.what, place(next.from))
    else if (isSensible && !game.home.atHome)
      return // he watches the fight
    else if (chance(0.1)) await game.drag(somewhere(), somewhere(), between(0.05, 0.4))
    else if (chance(0.2)) tap('a tap anywhere', somewhere())
    else await tapButton()
  }
  async function tapButton(): Promise<void> {
    const button = least(Array.from({ length: 3 }, () => pick(inReach())))
    if (!button) return
    taps.set(button.path, (taps.get(button.path) ?? 0) + 1)
    tap('a tap', middle(button))
    if (!chance(0.2)) return
    await game.run(between(0.02, 0.1), 0.02)
    tap('a second tap', middle(button))
  }

  /** Taps alone seldom lead there. */
  async function goFar(): Promise<void> {
    const { home } = game
    if (!home.atHome || home.starting.now || game.popups().length) return
    void pick([() => home.enterMaze(), () => home.enterWarpath(), () => openPopup('ArenaMain')])()
    await game.run(3, 1 / 30)
  }

  /** Another device takes the account, and leaves it again. */
  async function takeOver(): Promise<void> {
    if (service.down) return
    const other = await connect(service)
    await other.call('login', { ...asked, uuid: kv.storage.get(SaveKey.UUID) })
    touches.push('another device comes')
    other.close()
  }

  const monkey = {
    ...game,
    touches,
    opened,
    twice,
    trouble,

    async touchAround(times: number): Promise<void> {
      trouble.begin()
      for (let i = 0; i < times; i++) {
        if (i % 100 === 0) {
          sense = pick([0.1, 0.8, 0.97, 0.97])
          if (hasAll) await goFar()
          mood = { idles: chance(0.1), revives: chance(0.7), givesUp: chance(hasAll ? 0.4 : 0.05) }
        }
        if (chance(0.005)) game.resize(...pick(SIZES))
        if (chance(0.005)) await game.hide(chance(0.2) ? DAY * between(0.5, 8) : between(1, 100))
        trouble.happen()
        if (chance(0.001)) await takeOver()
        await touch()
        await game.run(between(0.05, sense > 0.9 ? 1.5 : 0.5), 1 / 30)
      }
      trouble.end()
      await game.run(6, 1 / 10) // a line that fell silent is given up after a while
    },

    /** Closes the page in the middle of everything, and opens it again. */
    async reopen() {
      life.kept = storage.get('tovr')!
      life.now()
      touches.push('the page is opened again')
      // nothing of the old one may go on in the new one
      kv.network.wsClear()
      for (const child of [...scene.children]) child.destroy()
      await game.run(3, 1 / 4)
      return playMonkey(seed, life)
    },

    /** As anybody would get there. */
    async goHome(): Promise<void> {
      for (let tries = 0; tries < 400; tries++) {
        await game.run(0.5, 1 / 30)
        const open = kv.ui.popup.children.findLast(({ active }) => active)
        const above = [...kv.ui.alert.children, ...kv.ui.loading.children, kv.ui.view.find('SettleView')]
        const isBusy = open || above.some(each => each?.active && each.name !== 'Toast')
        if (game.home.atHome && !isBusy && !game.home.starting.now) {
          const menu = game.at('Menu/Cover')
          if (menu.activeInTree) {
            await game.touch(menu)
            continue // meanwhile something may have opened by itself
          }
          await game.touch(game.tab(TabIndex.CHALLENGE), 2)
          if (!game.popups().length) return // else a guide has begun there
          continue
        }
        const next = nextTouch({ givesUp: true })
        const isStuck = open && (tries % 10 === 9 || (next && isCovered(next)))
        const way = next && !isStuck ? place(next.from) : open && wayOut(open)
        if (way) tap('the way home', way)
      }
      throw new Error('there is no way home')
    },

    /** The road as it is meant to be. Gives what the scene carries afterwards, without the fight behind home. */
    async walk(): Promise<Record<'nodes' | 'listeners' | 'timers' | 'moves' | 'handlers', number>> {
      // in the other formations there may be nobody
      void gb.Protocol.setCurGroup(0).then(answer => gb.memory.refresh(answer?.info))
      const { HERO, JUNSHI, CHALLENGE } = TabIndex
      for (const button of [...[HERO, JUNSHI, CHALLENGE].map(game.tab), game.at(game.CHALLENGE)]) {
        if (game.popups().length) await monkey.goHome() // a guide has begun, or a new day's gift has come
        await game.touch(button)
      }
      await game.run(9)
      if (game.home.atHome) throw new Error('the chapter does not begin')
      await monkey.goHome()
      const page = game.home.pageChallenge!
      page.delFight()
      // pages, some popups and the screens of fights are kept from their first visit on
      const modes = kv.ui.view.children.filter(({ name }) => name !== 'FightView')
      const kept = [...game.home.middle.children, ...kv.ui.popup.children, ...modes].filter(({ active }) => !active)
      if (new Set(kept.map(({ name }) => name)).size < kept.length)
        throw new Error(`kept twice: ${kept.map(({ name }) => name)}`)
      for (const node of kept) node.get(UIBase)?.kill()
      await game.run(30, 1 / 4)
      if (game.popups().length) {
        await monkey.goHome() // a new day's gift has come
        return monkey.walk()
      }
      const handlers = [...kv.event.getAllHandlers().values()].flat().length
      const burden = { ...game.burden(), handlers }
      void page.checkShowFight()
      await game.run(1, 1 / 30)
      return burden
    },

    /** What the client believes of the player, and what the service has written down. */
    async records() {
      // what has changed since the last answer comes with the next
      void gb.Protocol.setCurGroup(gb.memory.heroData.cur_group).then(answer => gb.memory.refresh(answer?.info))
      // a service that failed has not heard of each new monster: the book asks as it opens
      void gb.Protocol.getTujianData().then(answer => answer && gb.memory.updateTujianData(answer))
      await game.run(1, 1 / 30)
      const { info } = (await service.players.find(gb.memory.playerId))!
      const keys = Object.keys(info) as (keyof PlayerInfo)[]
      return {
        believed: sorted(Object.fromEntries(keys.map(key => [key, gb.memory[INFO_FIELD_MAP[key]]]))),
        written: sorted(info),
      }
    },
  }
  return monkey
}

/** The client keeps its pets in an order of its own. */
function sorted(record: Partial<PlayerInfo>) {
  const { pets, materials, ...pet } = record.pet!
  const inOrder = <T extends { uid: string }>(list: T[]) => list.toSorted((a, b) => a.uid.localeCompare(b.uid))
  return { ...record, pet: { ...pet, pets: inOrder(pets), materials: inOrder(materials) } }
}

/** Whether a popup that `nextTouch` doesn't know lies over what it reaches for. */
function isCovered({ what, from }: Touch): boolean {
  if (what.startsWith('Newbie')) return false // a guide points at what lies below it
  const { x, y } = place(from)
  const { path = '' } = hit(x, y) ?? {}
  const popups = kv.ui.popup.children.filter(({ name }) => name !== 'FightMazeView') // its fight lies among them
  return popups.some(popup => !what.startsWith(popup.name) && path.startsWith(popup.path))
}

/** Its button that closes, else a free spot beside it. */
function wayOut(popup: Node): { x: number; y: number } {
  const exit = buttons().find(node => /^(Back|Cancel|Close)$/.test(node.name) && node.path.startsWith(popup.path))
  if (exit) return middle(exit)
  const spots = Array.from({ length: 20 }, (_, i) => ({ x: screen.w / 2, y: (screen.h * (i + 0.5)) / 20 }))
  return spots.find(({ x, y }) => hit(x, y)?.name === 'Cover') ?? middle(popup)
}

const middle = (node: Node) => {
  const { x, y, w, h } = node.worldRect()
  return { x: x + w / 2, y: y + h / 2 }
}
const inReach = () =>
  buttons().filter(button => {
    const { x, y } = middle(button)
    return hit(x, y)?.path.startsWith(button.path)
  })
const buttons = (): Node[] =>
  scene
    .find('Canvas')!
    .all(Button)
    .flatMap(({ node, enabled, interactable }) => (node.activeInTree && enabled && interactable ? node : []))

/** For many fights; whoever is strong sees later levels, too. */
async function equip({ players }: TestService, isStrong: boolean, isPoor: boolean): Promise<void> {
  const player = (await players.find(gb.memory.playerId))!
  Object.assign(player.info, { diamond: 1000, tili: 1000 })
  // who owned everything from the start would never be offered it
  if (isPoor) Object.assign(player.info.pet, { pets: [], got: [] })
  if (isPoor) player.info.misc.vip.level = 0
  if (isStrong) for (const hero of player.info.hero.list) hero.level = 30
  // what takes long to come by
  const { srv, info } = player
  srv.letters.push({ uid: 'pet', desc: '', rewards: [{ type: 'item', id: CHOSEN_PET, cnt: 1 }] })
  for (const run of srv.maze?.runs ?? []) run.key = KEYS_OF_BOX
  for (const activity of info.activity.list) if (activity.id === 'warpath' && !activity.lock) activity.coin = 5000
  await players.store(player)
  gb.memory.refresh(player.info)
}

/** Asking twice for these costs nothing. */
const harmless = new RegExp(
  `^(${[
    'heartbeat|remove_|pet_remove_|sjsl_ad_rand|get_|query_|set_|up_|update_|.*_bright$',
    'fight_stage_save|fight_get_|junshi_del_|hero_del_|hero_set_',
    'hd_del_|tzjq_view_|warpath_get_shop_|achieve_get_data|xrcj_query_|friend_query_|arena_get_|arena_look_|maze_get_detail|guaji_calc_',
  ].join('|')})`,
)

/** What was asked for again before the first answer came, or paid for again for the same thing. */
function watchPayments(): string[] {
  const twice: string[] = []
  const open = new Set<string>()
  let revived = false
  kv.event.on(kv.event.BEFORE_UI_SHOW, ({ name }) => {
    if (name === 'ReviveView') revived = false
  })
  const { wsCall } = kv.network
  vi.spyOn(kv.network, 'wsCall').mockImplementation(async (command, data, ...more) => {
    const what = `${command} ${JSON.stringify(data)}`
    if (open.has(what) && !harmless.test(command)) twice.push(what)
    open.add(what)
    const reply = await wsCall.call(kv.network, command, data, ...more)
    open.delete(what)
    if (command === 'fight_diamond_revive' && reply?.code === 0) {
      if (revived) twice.push('a revival')
      revived = true
    }
    return reply
  })
  return twice
}

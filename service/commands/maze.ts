import { MazeAction, MazeCellState, MazeCellType, MazeChangeKind } from '#game/constants/maze'
import type { Answer, Ask } from '#shared/commands'
import type { MazeCell, MazeGoods, MazeUnitSync } from '#shared/commands/maze'
import type { RewardEntry } from '#shared/reward'
import { type Call, pick } from '../Call'
import type { Commands } from '../commands'
import { messages } from '../messages'
import { openPayload } from '../payload'
import { useToday } from '../player/days'
import {
  arrive,
  canOpen,
  cellAt,
  choose,
  climb,
  detailOf,
  heal,
  heroOfUid,
  isDead,
  isGuarded,
  isOver,
  KEYS,
  leftKeys,
  type MazeRun,
  offerRelics,
  ownedHeroes,
  raise,
  runOf,
  stateOf,
  takeRelic,
} from '../player/maze'
import { rollTreasure } from '../player/prizes'
import { count } from '../player/progressCounts'
import { countVideo, spend } from '../player/purse'
import { grant } from '../player/rewards'
import { runeShare } from '../player/runes'
import { refuse } from '../Refusal'
import { asks, type Field, flag, free, idOf, list, maybe, number, record, text, whole } from '../schema'

const GROUP = 4
const SPRING = 0.4 // of the life of each who lives
const RUINS = 0.5 // of the life of one
const CROWD = 60 // monsters that a stone remembers
const RUNES = { gold: '24', jingshi: '23' } // that bring more of it

const at = { row: whole(0, 100), col: whole(0, 10) }
const anyUid = text(60)
const unit: Field<MazeUnitSync> = record<MazeUnitSync>({
  uid: anyUid,
  id: text(20),
  type: whole(0, 3),
  row: whole(0, 100),
  col: whole(0, 10),
  hpp: number(0, 1e9),
  mpp: number(0, 1e9),
  ratio: number(0, 1e9),
  summon: flag,
  soulStatus: maybe(free(), {}),
  pos: maybe(list(number(-1e6, 1e6), 3) as unknown as Field<[number, number, number]>) as Field<any>,
  rot: maybe(number(-1e4, 1e4)) as Field<any>,
})

export const commands: Commands = {
  maze_get_detail(call) {
    if (!call.srv.today['maze']) count(call, 'entries')
    call.srv.today['maze'] = 1
    return detailOf(call, runOf(call, true))
  },
  maze_set_form_hero: asks({ id: idOf('hero'), index: whole(-1, GROUP - 1) }, (call, { id, index }) => {
    const run = runOf(call)
    const { form } = run
    if (!ownedHeroes(call).includes(id)) refuse(messages.notOwned)
    if (!form.includes(id)) {
      const place = index < 0 ? form.length : Math.min(index, form.length)
      if (place >= GROUP) refuse(messages.groupFull)
      form[place] = id
    }
    return detailOf(call, run)
  }),

  // ── the way ──

  maze_click_cell: asks(at, (call, { row, col }) => {
    const isNew = isOver(call)
    const run = runOf(call, isNew)
    if (isNew) return { info: call.changes, mgtx: detailOf(call, run), action: MazeAction.Reset }
    const cell = cellAt(run, row, col)
    const told = click(call, run, row, col)
    return { info: call.changes, mgtx: detailOf(call, run), type: cell.c, ...told }
  }),
  maze_select_cell: asks(at, (call, { row, col }) => {
    const run = runOf(call)
    const cell = cellAt(run, row, col)
    if (!isNext(run, row) || cell.h || cell.s === MazeCellState.Done || isGuarded(cell) || isTaken(cell))
      refuse(messages.wayBlocked)
    const changes = choose(call, run, row, col)
    return { ...told(call, run), changes, type: cell.c, args: contentOf(call, run, cell) }
  }),
  maze_next_level(call) {
    const run = runOf(call)
    if (cellAt(run, ...run.pos).c !== MazeCellType.Boss) refuse(messages.wayBlocked)
    climb(call, run)
    return told(call, run)
  },

  // ── what stands on stones ──

  maze_use_spring: asks(at, (call, { row, col }) => {
    const run = using(call, row, col, MazeCellType.Spring)
    const heal_list = run.form.flatMap(id => (isDead(run, id) ? [] : { id, add_hpp: heal(run, id, SPRING) }))
    return { ...goOn(call, run, row, col), heal_list }
  }),
  maze_use_soul_ruins: asks(at, (call, { row, col }) => {
    const run = using(call, row, col, MazeCellType.SoulRuins)
    const dead = run.form.filter(id => isDead(run, id))
    const is_revive = dead.length > 0
    const weakest = run.form.toSorted((a, b) => stateOf(run, a).hpp - stateOf(run, b).hpp)[0]!
    const id = is_revive ? pick(call, dead) : weakest
    const add_hpp = is_revive ? 0 : heal(run, id, RUINS)
    if (is_revive) raise(run, id, RUINS)
    const { hpp: to_hpp, mpp: to_mpp } = stateOf(run, id)
    return { ...goOn(call, run, row, col), use_res: { id, is_revive, to_hpp, to_mpp, add_hpp } }
  }),
  maze_select_relic: asks({ ...at, index: whole(0, 2) }, (call, { row, col, index }) => {
    const run = using(call, row, col, MazeCellType.Relic)
    const relic_info = takeRelic(call, run, run.offer?.[index] ?? refuse(messages.badRequest))
    return { ...goOn(call, run, row, col), relic_info }
  }),
  maze_refresh_relic: asks(at, (call, { row, col }) => {
    const run = using(call, row, col, MazeCellType.Relic)
    countVideo(call)
    run.offer = offerRelics(call, run)
    return { relics: run.offer }
  }),
  maze_buy_item: asks({ ...at, index: whole(0, 20) }, (call, { row, col, index }) => {
    const run = using(call, row, col, MazeCellType.Shop)
    const goods = run.goods?.[index] ?? refuse(messages.badRequest)
    if (goods.buy) refuse(messages.soldOut)
    const { free: isFree, price } = call.tables.row('maze_shop', goods.id)!
    if (isFree) countVideo(call)
    else spend(call, 'diamond', price)
    goods.buy = true
    count(call, 'purchases')
    return { ...grant(call, [goods.reward]), ...told(call, run), items: run.goods! }
  }),
  maze_drop_shop: asks(at, (call, { row, col }) => goOn(call, using(call, row, col, MazeCellType.Shop), row, col)),

  // ── fights ──

  maze_end_fight: asks(
    {
      ...at,
      win: flag,
      payload: text(100_000),
      sync_datas: list(unit, CROWD + GROUP),
      pet_status: maybe(free(20_000), {}),
    },
    (call, result) => {
      const open = fightingRun(call, result)
      if (open && openPayload(result.payload, call)) open.ended = settle(call, open, result)
      const run = open ?? runOf(call)
      // a refusal would be sent again and again
      const nothing = { rewards: [], changes: [], new_dead_heroes: [], dead_monsters: [] }
      return { ...told(call, run), ...(run.ended ?? nothing) }
    },
  ),
  maze_do_revive: asks({ is_ad: flag }, (call, { is_ad }) => {
    const run = lastingRun(call)
    if (run.revives <= 0) refuse(messages.noRevives)
    const weak = ownedHeroes(call).filter(id => stateOf(run, id).hpp < 1) // also who was replaced
    if (!weak.length) refuse(messages.allWell)
    if (is_ad) countVideo(call)
    else spend(call, 'diamond', call.tables.maze('revive_diamond'))
    run.revives--
    for (const id of weak) raise(run, id, 1)
    return told(call, run)
  }),
  maze_buy_jingli: asks({ is_ad: flag }, (call, { is_ad }) => {
    const run = lastingRun(call)
    useToday(call, 'mg_buy_jingli')
    if (is_ad) countVideo(call)
    else spend(call, 'diamond', call.tables.maze('buy_jingli_diamond'))
    const add_cnt = call.tables.maze('buy_add_jingli')
    run.energy += add_cnt
    return { ...told(call, run), add_cnt }
  }),

  // ── the boxes that three keys open ──

  maze_open_box: asks({ index: whole(0, 8) }, (call, { index }) => {
    const run = runOf(call)
    const { box } = run
    if (box.open.includes(index)) refuse(messages.taken)
    if (!canOpen(run)) refuse(messages.noKey)
    box.open.push(index)
    const reward = box.rewards[index]!
    const { boxes } = grant(call, [reward])
    return { ...told(call, run), reward, boxes }
  }),
  maze_ad_get_box_key(call) {
    const run = runOf(call)
    const { open, rewards } = run.box
    if (!open.length || leftKeys(run) > 0 || open.length === rewards.length) refuse(messages.badRequest)
    countVideo(call)
    run.key += KEYS
    return told(call, run)
  },
  maze_reset_box(call) {
    const run = runOf(call)
    run.key = Math.min(leftKeys(run), KEYS - 1) // the next boxes need one from the maze
    run.box = { ...rollTreasure(call), open: [] }
    return told(call, run)
  },
}

/** Nothing is sold for one that the player has to leave. */
const lastingRun = (call: Call) => (isOver(call) ? refuse(messages.mazeOver) : runOf(call))
const told = (call: Call, run: MazeRun) => ({ info: call.changes, mgtx: detailOf(call, run) })

// ── a tap on a stone ──

type Clicked = Omit<Answer<'maze_click_cell'>, 'info' | 'mgtx'>

const isNext = ({ pos }: MazeRun, row: number) => row === pos[0] + 1

function click(call: Call, run: MazeRun, row: number, col: number): Clicked {
  const cell = cellAt(run, row, col)
  if (cell.h || cell.s === MazeCellState.Done) return { action: MazeAction.Nothing }
  if (!isNext(run, row)) return { action: MazeAction.ViewInfo, args: contentOf(call, run, cell) }
  if (isGuarded(cell)) {
    if (run.form.every(id => isDead(run, id))) return { action: MazeAction.Revive }
    const changes = choose(call, run, row, col) // who has left a fight comes back to it
    run.fight = [row, col]
    delete run.ended
    return { action: MazeAction.BeginFight, changes }
  }
  if (cell.s === MazeCellState.Doing) return { action: MazeAction.ViewUse, args: contentOf(call, run, cell) }
  if (!isTaken(cell)) return { action: MazeAction.ViewGoTo, args: contentOf(call, run, cell) }
  const changes = choose(call, run, row, col)
  if (cell.c === MazeCellType.Jingli) run.energy += call.tables.maze('cell_jingli_cnt')
  if (cell.c === MazeCellType.Key) run.key++
  return { action: MazeAction.CellReward, ...walkTo(call, run, row, col, changes) }
}

/** It has no popup: the heroes just go there. */
const isTaken = ({ c }: MazeCell) => c === MazeCellType.Jingli || c === MazeCellType.Key || c === MazeCellType.Empty

/** The run, for a stone of that kind that is in use. */
function using(call: Call, row: number, col: number, type: MazeCellType): MazeRun {
  const run = runOf(call)
  const cell = cellAt(run, row, col)
  if (!isNext(run, row) || cell.s !== MazeCellState.Doing || cell.c !== type) refuse(messages.wayBlocked)
  return run
}

function walkTo(call: Call, run: MazeRun, row: number, col: number, before: Answer<'maze_drop_shop'>['changes'] = []) {
  count(call, 'mazeCells')
  return { changes: [...before, ...arrive(call, run, row, col)], move_to: [row, col] as [number, number] }
}
const goOn = (call: Call, run: MazeRun, row: number, col: number) => {
  const walked = walkTo(call, run, row, col, [[row, col, MazeChangeKind.Selected]]) // its picture goes
  return { ...told(call, run), ...walked }
}

/** For its popup: what monsters guard, what a shop sells, which relics lie there. */
function contentOf(call: Call, run: MazeRun, cell: MazeCell): unknown {
  if (isGuarded(cell)) return rewardsOf(call, cell)
  const isUsed = cell.s === MazeCellState.Doing
  if (cell.c === MazeCellType.Shop) return isUsed ? (run.goods ??= goodsOf(call)) : goodsOf(call)
  if (cell.c === MazeCellType.Relic && isUsed) return (run.offer ??= offerRelics(call, run))
  return undefined
}

const goodsOf = ({ tables }: Call): MazeGoods[] =>
  tables.rows('maze_shop').map(({ id, reward }) => ({ id, reward, buy: false }))

// ── what a fight brings ──

const prizes: Partial<Record<MazeCellType, { idle: number; jingshi: number; more: RewardEntry[] }>> = {
  [MazeCellType.Monster]: { idle: 15, jingshi: 5, more: [] },
  [MazeCellType.EliteMonster]: { idle: 40, jingshi: 15, more: [{ type: 'item', id: '1301', cnt: 1 }] },
  [MazeCellType.Boss]: {
    idle: 120,
    jingshi: 40,
    more: [
      { type: 'item', id: '1501', cnt: 2 },
      { type: 'diamond', id: '', cnt: 10 },
    ],
  },
}

function rewardsOf(call: Call, { c }: MazeCell): RewardEntry[] {
  const { idle, jingshi, more } = prizes[c as MazeCellType]!
  const grown = (type: keyof typeof RUNES, cnt: number): RewardEntry => ({
    type,
    id: '',
    cnt: Math.max(1, Math.round(cnt * (1 + runeShare(call, RUNES[type])))),
  })
  return [grown('gold', idle * call.me.gj.gold_speed), grown('jingshi', jingshi), ...more]
}

/** Also one of a period that has ended meanwhile. Its heroes tell it from others in which a fight was left at that place. */
const fightingRun = (call: Call, { row, col, sync_datas }: Ask<'maze_end_fight'>) =>
  call.srv.maze?.runs.find(
    run => run.fight?.[0] === row && run.fight[1] === col && sync_datas.some(({ uid }) => heroOfUid(call, run, uid)),
  )

function settle(
  call: Call,
  run: MazeRun,
  { row, col, win, sync_datas, pet_status }: Ask<'maze_end_fight'>,
): NonNullable<MazeRun['ended']> {
  delete run.fight
  const cell = cellAt(run, row, col)
  const new_dead_heroes: string[] = []
  const heroes = sync_datas.filter(({ type }) => type === 0)
  for (const { uid, hpp, mpp, soulStatus } of heroes) {
    const id = heroOfUid(call, run, uid)
    if (!id) continue
    if (hpp <= 0 && !isDead(run, id)) new_dead_heroes.push(id)
    run.states[id] = { hpp: Math.min(1, hpp), mpp: hpp > 0 ? Math.min(100, mpp) : 0, soulStatus }
  }
  const own = new Set(call.me.pet.pets.map(({ uid }) => uid))
  run.pets = Object.fromEntries(Object.entries(pet_status).filter(([uid]) => own.has(uid)))

  const left = monstersLeft(call, cell, sync_datas)
  const dead_monsters = [...left].flatMap(({ uid, hpp }) => (hpp > 0 ? [] : uid))
  const fallen = { new_dead_heroes, dead_monsters }
  if (!win || left.some(({ hpp }) => hpp > 0)) {
    cell.m = left.filter(({ hpp, summon }) => hpp > 0 || !summon)
    return { rewards: [], changes: [], ...fallen }
  }
  cell.m = []
  const { rewards } = grant(call, rewardsOf(call, cell))
  return { rewards, ...walkTo(call, run, row, col), ...fallen }
}

/** As the fight has left them, those included who came during it. */
function monstersLeft({ tables }: Call, cell: MazeCell, units: readonly MazeUnitSync[]): NonNullable<MazeCell['m']> {
  const known = new Map((cell.m ?? []).map(monster => [monster.uid, monster]))
  for (const { uid, id, type, hpp, mpp, ratio, summon, pos, rot = 0 } of units) {
    if (type === 0 || !tables.row('monster', id)) continue
    const before = known.get(uid) ?? { uid, id, r: ratio, summon }
    known.set(uid, { ...before, hpp: Math.min(1, hpp), mpp, rot, ...(pos && { pos }) })
  }
  return [...known.values()]
}

import { MazeCellState, MazeCellType, MazeChangeKind } from '#game/constants/maze'
import type { Answer } from '#shared/commands'
import type { MazeCell, MazeDetail, MazeGoods } from '#shared/commands/maze'
import type { ActivityBrief, Sec } from '#shared/player'
import { type Call, draw, pick } from '../Call'
import { messages } from '../messages'
import { refuse } from '../Refusal'
import { grown } from './days'
import { LORD, ownHero, ownHeroes } from './heroes'
import { buildFloor } from './mazeFloor'
import { rollTreasure } from './prizes'

type HeroState = MazeDetail['hero_states'][number]
type Change = [row: number, col: number, kind: number]

/** What a player has in the maze. */
export interface MazeState {
  shown: Sec // end of the run whose map the player sees
  runs: MazeRun[] // the last ones entered first; others are kept for a clock that was wrong
}

/** One way through the maze, from its first floor on. It ends with its period. */
export interface MazeRun {
  end: Sec
  session: string
  seed: number
  level: number
  tile: string
  map: MazeCell[][]
  pos: [row: number, col: number]
  energy: number
  since: Sec // when the next energy began to grow, 0 when there is enough
  revives: number
  key: number
  box: MazeDetail['box']
  form: string[]
  states: Record<string, Omit<HeroState, 'id' | 'uid'>> // by hero; who isn't here is as fresh as ever
  pets: MazeDetail['pet_status']
  relics: MazeDetail['relics']
  offer?: string[] // relics of the stone that is in use
  goods?: MazeGoods[] // of the shop that is
  fight?: [row: number, col: number]
  ended?: Omit<Answer<'maze_end_fight'>, 'info' | 'mgtx'> // the last one's result, for a client that asks again
}

const KEPT = 3 // runs
const LEADERS = 4
const RECOVERY = 3600 // s for some energy
const FULL_ENERGY = 100 // of a hero
const GROUP = 4

export const briefOf = ({ me }: Call): ActivityBrief => me.activity.list.find(({ id }) => id === 'mgtx')!

// ── the run ──

/** The one whose map the player sees; `isEntering`: the one of this period. */
export function runOf(call: Call, isEntering = false): MazeRun {
  const { srv } = call
  const { lock, t } = briefOf(call)
  if (lock) refuse(messages.locked)
  srv.maze ??= { shown: t, runs: [] }
  const state = srv.maze
  if (isEntering) state.shown = t
  let run = state.runs.find(({ end }) => end === state.shown)
  if (!run) {
    run = newRun(call, state.shown)
    state.runs = [run, ...state.runs].slice(0, KEPT)
  }
  recover(call, run)
  return run
}
/** Another period has begun since the player came. */
export const isOver = (call: Call): boolean => !!call.srv.maze && call.srv.maze.shown !== briefOf(call).t

function newRun(call: Call, end: Sec): MazeRun {
  const { me, srv, tables } = call
  const owned = ownedHeroes(call)
  const form = me.hero.groups[me.hero.cur_group]!.filter(id => owned.includes(id))
  const run: MazeRun = {
    end,
    session: String(++srv.uids),
    seed: draw(call, 0, 2 ** 31),
    level: 0,
    tile: '',
    map: [],
    pos: [0, 0],
    energy: tables.maze('recover_jingli_limit'),
    since: 0,
    revives: tables.common('maze_revive_cnt'),
    key: 0,
    box: { ...rollTreasure(call), open: [] },
    form: form.length ? form : owned.slice(0, GROUP),
    states: {},
    pets: {},
    relics: [],
  }
  climb(call, run)
  return run
}

/** The next floor. Wounds, keys and relics stay. */
export function climb(call: Call, run: MazeRun): void {
  run.level++
  Object.assign(run, buildFloor(call.tables, run.seed, run.level, run.session))
  arrive(call, run, 0, 0)
  const { done } = call.srv
  done['mazeFloor'] = Math.max(done['mazeFloor'] ?? 0, run.level)
}

function recover({ now, tables }: Call, run: MazeRun): void {
  const limit = tables.maze('recover_jingli_limit')
  const step = tables.maze('recover_jingli_cnt')
  ;[run.energy, run.since] = grown(run.energy, run.since, limit, now, RECOVERY, step)
}

// ── what the player sees of it ──

export function detailOf(call: Call, run: MazeRun): MazeDetail {
  const { srv, tables } = call
  recover(call, run)
  const { level, tile, pos, map, relics, session, key, box, energy, since, revives, form, pets } = run
  const owned = ownedHeroes(call)
  return {
    level,
    avg_hero_lv: meanLevel(call),
    tile,
    pos,
    map,
    relics,
    session,
    key,
    box,
    max_energy: FULL_ENERGY,
    jingli: energy,
    jl_up_t: since && since + RECOVERY,
    jl_full: energy >= tables.maze('recover_jingli_limit'),
    buy_jingli: srv.today['mg_buy_jingli'] ?? 0,
    left_revive: revives,
    hero_states: owned.map(id => ({ id, uid: uidOf(run, id), ...stateOf(run, id) })),
    form,
    lib: owned.filter(id => !form.includes(id)),
    pet_status: pets,
  }
}

export const ownedHeroes = (call: Call): string[] => ownHeroes(call).flatMap(({ id }) => (id === LORD ? [] : id))

/** Monsters are as strong as the player's best heroes. */
function meanLevel(call: Call): number {
  const levels = ownedHeroes(call).map(id => ownHero(call, id)!.level)
  const best = levels.sort((a, b) => b - a).slice(0, LEADERS)
  return Math.max(1, Math.round(best.reduce((sum, level) => sum + level, 0) / best.length))
}

// ── heroes ──

const uidOf = ({ session }: MazeRun, id: string) => `${session}-h${id}`
export const heroOfUid = (call: Call, run: MazeRun, uid: string) => ownedHeroes(call).find(id => uidOf(run, id) === uid)
export const stateOf = ({ states }: MazeRun, id: string) => states[id] ?? { hpp: 1, mpp: 0, soulStatus: {} }
export const isDead = (run: MazeRun, id: string): boolean => stateOf(run, id).hpp <= 0

/** Up to full life; the dead stay dead. Answers by how much. */
export function heal(run: MazeRun, id: string, share: number): number {
  const state = stateOf(run, id)
  if (state.hpp <= 0) return 0
  const hpp = Math.min(1, state.hpp + share)
  run.states[id] = { ...state, hpp }
  return hpp - state.hpp
}
export function raise(run: MazeRun, id: string, hpp: number): void {
  run.states[id] = { ...stateOf(run, id), hpp }
}

// ── stones ──

export const cellAt = ({ map }: MazeRun, row: number, col: number): MazeCell =>
  map[row]?.[col] ?? refuse(messages.badRequest)
export const isGuarded = ({ c }: MazeCell): boolean =>
  c === MazeCellType.Monster || c === MazeCellType.EliteMonster || c === MazeCellType.Boss

/** The way goes on over this stone, and the others of its row are gone. It takes energy the first time only. */
export function choose(call: Call, run: MazeRun, row: number, col: number): Change[] {
  const cell = cellAt(run, row, col)
  if (cell.s === MazeCellState.NotDo) {
    if (run.energy < 1) refuse(messages.lackMazeEnergy, LACK_ENERGY)
    run.energy--
    recover(call, run)
  }
  cell.s = MazeCellState.Doing
  return run.map[row]!.flatMap((other, i): Change[] => {
    delete other.ch
    if (i !== col) other.h = true
    return [
      [row, i, MazeChangeKind.DelChoice],
      [row, i, i === col ? MazeChangeKind.Selected : MazeChangeKind.Hide],
    ]
  })
}
const LACK_ENERGY = 102 // the client offers some

/** The heroes stand on it, and see further. */
export function arrive({ tables }: Pick<Call, 'tables'>, run: MazeRun, row: number, col: number): Change[] {
  const cell = cellAt(run, row, col)
  cell.s = MazeCellState.Done
  run.pos = [row, col]
  delete run.offer
  delete run.goods
  const changes: Change[] = []
  if (cell.c === MazeCellType.Boss) changes.push([row, col, MazeChangeKind.ShowEddy])
  for (const [i, next] of (run.map[row + 1] ?? []).entries()) {
    delete next.g
    next.ch = true
    changes.push([row + 1, i, MazeChangeKind.Bright])
  }
  const last = row + tables.maze('look_ahead_row')
  for (const [i, far] of (run.map[last] ?? []).entries()) {
    if (far.c === MazeCellType.Boss && far.g) {
      delete far.g
      changes.push([last, i, MazeChangeKind.Bright])
    } else if (isGuarded(far)) changes.push([last, i, MazeChangeKind.EnterEyesight])
  }
  return changes
}

// ── keys ──

export const KEYS = 3 // that open the boxes; a video brings as many
export const leftKeys = ({ key, box }: MazeRun): number => key - box.open.length
export const canOpen = (run: MazeRun): boolean => run.key >= KEYS && leftKeys(run) > 0

// ── relics ──

const GOD = '101'
const HEAL = '34'
/** Of those that act on their own, the ones that mean something in the maze. */
const EFFECTS = [GOD, '105', '106', HEAL]
const OFFERED = 3

/** Different ones, of which the player may still have more. */
export function offerRelics(call: Call, run: MazeRun): string[] {
  const open = call.tables.rows('relic').filter(({ id, type, hero_id, pool, max }) => {
    if (run.relics.filter(relic => relic.id === id).length >= max) return false
    // the tutorial's relic is its hero's own once more, and in no pool
    const isHeros = type === '1' && pool.length > 0 && run.form.includes(hero_id ?? '')
    return type === '2' || EFFECTS.includes(id) || isHeros
  })
  const offer: string[] = []
  while (offer.length < OFFERED && open.length) {
    const { id } = pick(call, open)
    offer.push(id)
    open.splice(
      open.findIndex(relic => relic.id === id),
      1,
    )
  }
  return offer
}

export function takeRelic(call: Call, run: MazeRun, id: string): MazeDetail['relics'][number] {
  const isGod = (hero: string) => run.relics.some(relic => relic.id === GOD && relic.owner === hero)
  const mortals = run.form.filter(hero => !isGod(hero))
  const living = mortals.filter(hero => !isDead(run, hero))
  const relic = id === GOD && mortals.length ? { id, owner: pick(call, living.length ? living : mortals) } : { id }
  run.relics.push(relic)
  const share = call.tables.row('relic', HEAL)!.attr as number
  if (id === HEAL) for (const hero of run.form) heal(run, hero, share)
  return relic
}

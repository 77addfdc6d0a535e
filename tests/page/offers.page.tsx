// What a fight offers, and its result, over a fight:
//   node tests/page/shot.mjs --page offers --of RelicView --after 1.5 --out /tmp/offer.png
//   --of      a view of `given` below
//   --after   seconds since it opened; they pass undrawn
//   --press   then touches a node below the view, and lets as many seconds pass again
// All options of the page "fight" hold, too.
import { clock } from '#engine'
import { Fight } from '#fight/runtime/Fight'
import { selectionOf } from '#fight/ui/treasure/BoxSelectionData'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { RewardEntry } from '#shared/reward'
import { frame } from '../../src/engine/clock'
import { touch } from '../../src/engine/input'
import type { Stage } from '../../src/render/stage'
import fightPage from './fight.page'

const rewards: RewardEntry[] = [
  { type: 'gold', id: '', cnt: 12800 },
  { type: 'diamond', id: '', cnt: 60 },
  { type: 'medal', id: '', cnt: 20 },
  { type: 'skill', id: '1', cnt: 8 },
  { type: 'hero_card', id: '08', cnt: 6 },
  { type: 'hero_card', id: '09', cnt: 4 },
  { type: 'hero_card', id: '05', cnt: 12 },
  { type: 'item', id: '1002', cnt: 1 },
]
const answered = () => {}
const settled = (level: number, isNew: boolean, more: object = {}) => [
  { chapter: 12, level, exp: 3000, addExp: 420, new: isNew, rewards, rank: 87, raw: { info: {} }, ...more },
]

/** One chest is open. */
const treasure = (keys: number) => {
  const open = Array.from({ length: 9 }, (_, i) => (i === 4 ? { rewards: [rewards[3]!] } : null))
  return [selectionOf({ final: { ...rewards[4]!, cnt: 10 }, remain: 2, keys, open })]
}

/** What each view gets. */
const given: Record<string, () => unknown[] | Promise<unknown[]>> = {
  RelicView: () => [['107', '05', '38'], answered],
  StartGiftView: () => [['35', '106', '37'], answered],
  BonusView: () => [['34', '108'], answered],
  DecisionView: () => ['35', answered],
  AdRelicView: () => ['107', answered],
  TurnplateView: () => [[], answered],
  BoxSelectionView: () => treasure(2),
  NoKeys: () => treasure(0),
  ReviveView: () => [],
  NewMonsterView: () => ['01'],
  Won: () => settled(20, true),
  Lost: () => settled(14, true, { rewards: rewards.slice(0, 7) }),
  RelicDetailView: () => ['113'],
}
const views: Record<string, string> = { NoKeys: 'BoxSelectionView', Won: 'SettleView', Lost: 'SettleView' }

declare global {
  interface Window {
    offer(name: string, after?: number, tap?: string): Promise<void>
  }
}

/** Opens a view in place of the last one. */
window.offer = async (name, after = 2, tap) => {
  const view = views[name] ?? name
  for (const other of new Set([...Object.values(views), ...Object.keys(given)])) kv.ui.kill(kv.ui.view, other)
  Fight.inst.pause() // some let it go on when they close
  const args = await given[name]!()
  let isOpen = false
  void kv.ui.show(kv.ui.view, `Fight/UI/Views/${view}`, view, ...args).then(() => {
    isOpen = true
  })
  while (!isOpen) await pass(STEP)
  await pass(after)
  if (!tap) return
  const { x, y } = kv.ui.view.find(`${view}/${tap}`)!.worldPos
  touch('start', 1, x, y)
  frame(STEP)
  touch('end', 1, x, y)
  await pass(after)
}

const STEP = 1 / 60 // s

async function pass(seconds: number): Promise<void> {
  const end = clock.time + seconds
  for (let i = 0; clock.time < end; i++) {
    frame(STEP)
    if (i % 4 === 0) await new Promise(go => setTimeout(go)) // loads and answers come in
  }
}

export default async (asked: URLSearchParams, stage: Stage): Promise<null> => {
  await fightPage(new URLSearchParams({ level: '6', at: '3', ...Object.fromEntries(asked) }), stage)
  await gb.Protocol.stageBegin(1) // the service fills wheel and treasure of a fight that it knows
  await window.offer(asked.get('of') ?? 'RelicView', Number(asked.get('after') ?? 2), asked.get('press') ?? '')
  return null
}

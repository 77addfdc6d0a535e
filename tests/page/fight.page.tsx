// A fight at once: any chapter, level and team, against a service of its own.
//   node tests/page/shot.mjs --page fight --chapter 1 --level 3 --team 02,03,04 --at 8 --out /tmp/fight.png
//   --at 8         seconds since the heroes walked in; they pass undrawn, much faster than they would
//   --auto 1       water and energy are spent as they come
//   --stars 3      everybody begins with so many     --water 99    --relics 01,34    --speed 2
//   --tap PATH     then touches a node of the scene, several by commas, with a second after each:
//                  Canvas/View/FightView/UI/Info/Container/Pause
// To play by hand, open the page without "at".
import { clock, scene } from '#engine'
import { FightEvents, PosType } from '#fight/runtime/enums'
import { Fight } from '#fight/runtime/Fight'
import { startRecord } from '#fight/setup/plan/chapter'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import { frame } from '../../src/engine/clock'
import { touch } from '../../src/engine/input'
import { enter } from '../../src/engine/prefab'
import type { Stage } from '../../src/render/stage'
import { fetchPrefab } from './fetchPrefab'
import { serveHere } from './fightService'

const STEP = 1 / 60 // s

export default async (asked: URLSearchParams, stage: Stage): Promise<null> => {
  serveHere()
  enter(await fetchPrefab('Main'))
  void stage.open3d()
  let isStarted = false
  kv.event.on(EventId.GAME_STARTED, () => {
    isStarted = true
  })
  skipHome()
  await real(() => isStarted && !kv.custom.showingLoading)
  kv.audio.setMusicOn(false)
  kv.audio.setEffectOn(false)

  begin(asked)
  await real(() => Fight.inst.fighting)
  if (!asked.has('at')) return null
  const draw = holdFrames()
  const end = clock.time + Number(asked.get('at'))
  await play(() => {
    if (asked.has('auto') && clock.frame % 30 === 0) spend()
    return clock.time >= end
  })
  for (const path of asked.get('tap')?.split(',') ?? []) await tap(path)
  draw()
  return null
}

/** Home would begin a fight of its own. */
function skipHome(): void {
  const { show } = kv.ui
  kv.ui.show = async (parent: any, path: any, name: any, ...args: any[]) => {
    if (path !== 'Home/View/Home') return show.call(kv.ui, parent, path, name, ...args)
    Object.assign((kv.custom as { uiBg?: object }).uiBg!, { bgShowed: true })
    kv.event.emit(EventId.GOTO_BATTLE)
    kv.event.emit(EventId.HOME_FIGHT_COMPLETED)
    return {}
  }
}

/** As if the player had left a fight there, and went on with it. */
function begin(asked: URLSearchParams): void {
  const number = (name: string, usual: number) => Number(asked.get(name) ?? usual)
  const list = (name: string) => asked.get(name)?.split(',') ?? []
  const team = list('team')
  const { heroData } = gb.memory
  if (team.length) gb.memory.refresh({ hero: { ...heroData, groups: [team], cur_group: 0 } })
  const record = startRecord({ chapter: number('chapter', 1), treasure_remain: 1, six_ears: { times: 0 } })!
  record.chapter.level = number('level', 1) - 1
  record.water = number('water', 20)
  record.relics = list('relics').map(id => ({ id, owner: '' }))
  record.speedUp.speed = number('speed', 1)
  for (const hero of [...record.heroes.front, ...record.heroes.back]) hero.attribute.level = number('stars', 0)
  void gb.FightLoading.inst.continueChapter(record)
}

function spend(): void {
  const fight = Fight.inst
  if (!fight.fighting || fight.logic.isLogicPause(true)) return
  for (const hero of fight.players) {
    const { id = '', cost = [] } = hero.arguments
    const price = cost[hero.attribute.level + fight.logic.getPhantasmDeltaLevel(id)]
    if (hero.posType === PosType.Lord || price === undefined) continue
    if (fight.config.water >= price) fight.logic.createHeroPhantasm(id, hero.getFoot())
    if (hero.attribute.fullEnergy()) kv.event.emit(FightEvents.ON_ULTIMATE, id)
  }
}

async function tap(path: string): Promise<void> {
  const { x, y } = scene.find(path)!.worldPos
  touch('start', 1, x, y)
  frame(STEP)
  touch('end', 1, x, y)
  const end = clock.time + 1
  await play(() => clock.time >= end)
}

/** Loading takes the time it takes. */
async function real(until: () => boolean): Promise<void> {
  while (!until()) await new Promise(go => setTimeout(go, 50))
}

// ── time passes without pictures: one of them costs as much as a hundred moments ──

async function play(until: () => boolean): Promise<void> {
  for (let i = 0; !until(); i++) {
    frame(STEP)
    if (i % 4 === 0) await new Promise(go => setTimeout(go)) // loads and answers come in
  }
}

/** Until the answer is called nothing is drawn. After that frames are steady, however long they take. */
function holdFrames(): () => void {
  const next = window.requestAnimationFrame
  const held: FrameRequestCallback[] = []
  let time = performance.now()
  window.requestAnimationFrame = turn => held.push(turn)
  return () => {
    window.requestAnimationFrame = turn => next(() => turn((time += 1000 * STEP)))
    for (const turn of held.splice(0)) window.requestAnimationFrame(turn)
  }
}

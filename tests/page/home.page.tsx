// The player at home, against a service of its own, and whatever the game shows over it:
//   node tests/page/shot.mjs --page home --call UIHelper.selectHeroCard --args '[{"cnt":5},true]' --after 1 --out /tmp/x.png
//   --call    an operation of `gb`; texts in its arguments that begin with /Canvas stand for that node
//   --open    a popup of home instead, as in --open BuyConfirm --args '[{"id":"3"}]'; several by commas, with a list of
//             arguments for each, have a picture each: --open Guaji,TiliDialog --args '[[],[true]]'
//   --tab     a tab of home, from 0
//   --enter   sjslBegin, enterWarpath …: how home leads into a challenge
//   --info    records that this player has in place of his own: '{"mw_blood":40}'
//   --after   seconds until the picture; they pass undrawn
//   --tap     then touches a node of the scene, several by commas, with a second after each
//   --then    further pictures, each after more such touches: PATH,PATH;PATH
import { scene } from '#engine'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { Stage } from '../../src/render/stage'
import { holdFrames, startGame, tap, wait } from './fight.page'

export default async (asked: URLSearchParams, stage: Stage): Promise<null> => {
  await startGame(stage)
  const draw = holdFrames()
  await wait(2)
  if (asked.has('tab')) await kv.custom.home!.selectTab(Number(asked.get('tab')))
  await wait(1) // for answers that would undo it
  gb.memory.refresh(JSON.parse(asked.get('info') ?? '{}'))
  if (asked.has('enter')) void (kv.custom.home as any)[asked.get('enter')!]()
  const found = (_: string, value: unknown) => (`${value}`.startsWith('/Canvas') ? scene.find(`${value}`) : value)
  const args = JSON.parse(asked.get('args') ?? '[]', found)
  const [module, operation] = asked.get('call')?.split('.') ?? []
  if (module && operation) void (gb as any)[module][operation](...args)
  const popups = asked.get('open')?.split(',') ?? []
  const touch = async (paths: string | null | undefined, draw: () => void) => {
    for (const path of paths?.split(',') ?? []) await tap(path)
    draw()
    await later(6000)
  }
  const show = async (i: number, draw: () => void) => {
    if (popups[i]) await open(popups[i], popups.length > 1 ? (args[i] ?? []) : args)
    await later(popups.length > 1 ? 8000 : 15_000)
    await wait(Number(asked.get('after') ?? 1))
    await touch(asked.get('tap'), draw)
  }
  await show(0, draw)
  const then = asked.get('then')?.split(';') ?? []
  window.later = [
    ...popups.slice(1).map((_, i) => () => show(i + 1, holdFrames())),
    ...then.map(paths => () => touch(paths, holdFrames())),
  ]
  return null
}

/** In place of the one before. */
async function open(popup: string, args: unknown[]): Promise<void> {
  for (const node of kv.ui.popup.children) node.destroy()
  await kv.res.aLoad(`Home/Popup/${popup}`, 'prefab') // longer than a player would wait
  void kv.ui.show(kv.ui.popup, `Home/Popup/${popup}`, popup, ...args)
}

/** Without a graphics card prefabs, and portraits above all, take their time. */
const later = (ms: number) => new Promise(go => setTimeout(go, ms))

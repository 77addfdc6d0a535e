// Shows one prefab, or a page, in an otherwise empty scene. `shot.mjs` takes pictures of it.
//   ?prefab=Home/Popup/Toast     any prefab by path; &clip=Attack &time=0.3 for its clip, &view=fight under the fight camera
//   ?page=clips                  what NAME.page.tsx here or beside the whole-game tests gives: a prefab, or what makes one
import '../../src/files'
import { Animation, assets, Canvas, Label, Mesh, make, Node, type Prefab, Sprite, scene, screen } from '#engine'
import { UIBase } from '#framework/ui/UIBase'
import { host } from '../../src/engine/host'
import type { Stage } from '../../src/render/stage'
import { start } from '../../src/render/start'
import { fetchPrefab } from './fetchPrefab'
import { underFightCamera } from './fight'
import { openGame } from './game'
import { Moment } from './Moment'

/** What the shot waits for: problems that it tells, once everything stands still. */
declare global {
  interface Window {
    ready?: string[]
    busy?: boolean // a page has yet to play something
    redrawn: () => Promise<void>
  }
}

type Page = Prefab | ((asked: URLSearchParams, stage: Stage) => Prefab | null | Promise<Prefab | null>)
const pages = import.meta.glob<Page>('../*/*.page.tsx', { import: 'default' })

const asked = new URLSearchParams(location.search)
const problems: string[] = []
host.onError(e => problems.push(e instanceof Error ? `${e.message}\n${e.stack}` : String(e)))

// Without a graphics card each frame costs as much as loading ten files: draw seldom.
const draw = window.requestAnimationFrame.bind(window)
window.requestAnimationFrame = turn => window.setTimeout(draw, 50, turn)

const stage = await start()
if (stage) {
  screen.fit = 'all' // as the game does
  const path = asked.get('prefab')
  if (path) await openGame() // most prefabs hold texts of the game's tables
  const prefab = await (path ? fetchPrefab(path) : open(asked.get('page')!)).catch(e => void problems.push(e.message))
  const node = prefab && make(prefab)
  const view = path && !path.startsWith('Loading/') && node?.get(UIBase)
  if (view) view.enabled = false // its class would look for a fight or a player's data; only the layout is shown
  if (node) await show(node)
}
window.redrawn = async () => {
  while (screen.hostW !== innerWidth || screen.hostH !== innerHeight) await pass(1)
  await pass(3)
}
while (window.busy) await pass(1)
window.ready = problems

async function open(name: string): Promise<Prefab | null> {
  const [, page] = Object.entries(pages).find(([file]) => file.endsWith(`/${name}.page.tsx`)) ?? []
  if (!page) problems.push(`no page ${name}`)
  const content = await page?.()
  return typeof content === 'function' ? content(asked, stage!) : (content ?? null)
}

async function show(node: Node): Promise<void> {
  const isFigure = !node.first(Sprite) && !node.first(Label)
  if (node.first(Mesh)) await stage!.open3d()
  if (asked.get('view') === 'fight') underFightCamera(node)
  else {
    const canvas = new Node('Canvas')
    canvas.add(Canvas)
    canvas.parent = scene
    node.parent = canvas
    if (isFigure) node.scale = Number(asked.get('scale') ?? 300)
    if (isFigure) Object.assign(node, { y: -200, rotX: 10, rotY: Number(asked.get('yaw') ?? -24) })
  }
  const clip = asked.get('clip')
  if (clip && !node.all(Animation).some(a => a.play(clip))) problems.push(`no clip ${clip}`)
  if (asked.has('time')) Object.assign(node.add(Moment), { clip: clip ?? '', time: Number(asked.get('time')) })
  await settled(node)
  await pass(4)
}

/** All pictures and letters are there. */
async function settled(node: Node): Promise<void> {
  const frames = new Set(node.all(Sprite).map(sprite => sprite.frame))
  const missing = (frame: string, error?: Error) => problems.push(`no picture ${frame}: ${error?.message}`)
  await Promise.all(
    [...frames].map(
      frame =>
        frame &&
        new Promise<void>(done => assets.load('frame', frame, (got, e) => done(void (got || missing(frame, e))))),
    ),
  )
  do await pass(3)
  while (document.fonts.status === 'loading')
}

async function pass(count: number): Promise<void> {
  for (let i = 0; i < count; i++) await new Promise(requestAnimationFrame)
}

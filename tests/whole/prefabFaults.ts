import files from 'virtual:files'
import { Animation, type Clip, Component, Mesh, type Node, Particles, Sprite, screen, Widget } from '#engine'
import { parts } from '../../src/engine/pose'
import { Grows } from '../../src/prefabs/kit/Grows'

const recipes = Object.keys(import.meta.glob('../../src/render/shapes/*.ts'))

/** What is missing for the tree to show as its prefab says, in sentences. */
export function faultsOf(top: Node): string[] {
  const faults: string[] = []
  for (const part of top.all(Component) as (Component & { _given: object | null })[]) {
    const tell = (what: string) => faults.push(`${part.constructor.name} at ${part.node.path} ${what}`)
    const named = new Set(textsIn(part._given).filter(text => /^\/?(Textures|Audio)\/.*\w$/.test(text)))
    if (part instanceof Sprite && part.frame) named.add(part.frame)
    if (part instanceof Sprite && coversScreen(part) && !reachesEdges(part.node))
      tell('ends beside the middle of wide windows: take a Backdrop, or a Widget that keeps it at both edges')
    if (part instanceof Particles && part.picture) named.add(part.picture)
    for (const path of named) if (!isFile(path)) tell(`names ${path}, which is no picture or sound`)
    if (part instanceof Mesh && part.shape && !recipes.some(file => file.endsWith(`/${part.shape!.make}.ts`)))
      tell(`has the shape "${part.shape.make}", for which there is no recipe`)
    if (part instanceof Animation) checkClips(part, tell)
  }
  return faults
}

const WIDEST = 4000 // units of all windows

/** What lies below can't be seen through it, but beside it in a window that is wide enough. */
const coversScreen = ({ node, frame }: Sprite) =>
  node.w >= screen.design.w && node.w < WIDEST && node.h > 0.8 * screen.design.h && !/^$|shine|glow/.test(frame)

const reachesEdges = (node: Node): boolean => {
  const { left = null, right = null } = node.get(Widget) ?? {}
  return (left !== null && right !== null) || grows(node)
}
const grows = (node: Node | null): boolean => !!node && (!!node.get(Grows) || grows(node.parent))

const isFile = (path: string) => /^[a-z]+:/.test(path) || path.replace(/^\/|\/spriteFrame$/g, '') in files

function textsIn(value: unknown): string[] {
  if (typeof value === 'string') return [value]
  const isData = Array.isArray(value) || (value && Object.getPrototypeOf(value) === Object.prototype)
  return isData ? Object.values(value as object).flatMap(textsIn) : []
}

function checkClips(animation: Animation, tell: (what: string) => void): void {
  const { node, clips, defaultClip, auto } = animation
  if ((auto || defaultClip) && !clips[defaultClip]) tell(`begins with the clip "${defaultClip}", which it hasn't`)
  for (const [name, { tracks, events = [] }] of Object.entries<Clip>(clips)) {
    for (const track of Object.keys(tracks)) {
      const dot = track.lastIndexOf('.')
      const moved = node.find(track.slice(0, dot))
      const isPart = parts.some(part => part === track.slice(0, dot)) && node.get(Mesh)
      if (!moved && !isPart) tell(`moves "${track}" in its clip "${name}", where nothing is`)
      else if (typeof node[track.slice(dot + 1) as keyof Node] !== 'number')
        tell(`sets "${track}" in its clip "${name}", which no node has`)
    }
    for (const [, method] of events)
      if (!node._parts.some(part => method in part)) tell(`calls "${method}" in its clip "${name}", which nobody knows`)
  }
}

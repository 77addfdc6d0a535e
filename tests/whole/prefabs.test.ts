import files from 'virtual:files'
import { expect, test } from 'vitest'
import { Block, make, type Node, type Prefab } from '#engine'
import '../../src/logic'
import { prefabs as paths } from '../../data/prefabs'
import { rows } from '../../data/tables'
import { classOf } from '../../src/engine/component'
import { looseEnds, sources } from './bindings'
import { faultsOf } from './prefabFaults'
import { wrong } from './wrong'

const prefabs = import.meta.glob<Prefab>(['../../src/prefabs/**/*.tsx', '!**/kit/**', '!**/kit.tsx'], {
  import: 'default',
  eager: true,
})

const isView = /\/(Popup|Views?)\//
const nameOf = (path: string) => path.split('/').at(-1)!

const made = new Map<string, Node>()

test('every prefab can be made: all that its settings point at stands in it', () => {
  const broken: string[] = []
  for (const [file, prefab] of Object.entries(prefabs)) {
    const path = file.slice('../../src/prefabs/'.length, -'.tsx'.length)
    try {
      const node = make(prefab)
      if (isView.test(path) && classOf(nameOf(path))) node.need(nameOf(path)) // as when it is opened
      made.set(path, node)
    } catch (error) {
      broken.push(`${path}: ${error}`)
    }
  }
  expect(broken).toEqual([])
})

test.each([
  ['what prefabs show and play is there', faultsOf],
  ['classes find the nodes and components that they bind', looseEnds],
])('%s', (_, faults) => {
  expect(made.size).toBeGreaterThan(0)
  expect([...made].flatMap(([path, node]) => faults(node).map(fault => `${path}: ${fault}`))).toEqual([])
})

/** Those that close when one taps beside them. */
const windows = () => {
  const isWindow = (node: Node) => !!node.find('Cover') && (node.find('Content')?.w || node.w) < node.w
  return [...made].filter(([path, node]) => isView.test(path) && isWindow(node))
}

test('a window keeps the taps on itself, and on the title and the icon above it', () => {
  const isAbove = (part: Node, { h }: Node) => !!part.find('Plate') || (part.name === 'Icon' && part.y > h / 2)
  const isOpen = (content: Node) =>
    !content.get(Block) || content.children.some(part => isAbove(part, content) && !part.first(Block))
  expect(windows().flatMap(([path, node]) => (isOpen(node.find('Content')!) ? path : []))).toEqual([])
})

test('no window covers the hint to tap beside it', () => {
  const isCovered = (node: Node) => {
    const hint = node.find('CloseHint')?.worldRect()
    return !!hint && hint.y + hint.h > node.find('Content')!.worldRect().y
  }
  expect(windows().flatMap(([path, node]) => (isCovered(node) ? path : []))).toEqual([])
})

test('what is wrong is told', () => {
  const node = make(wrong)
  expect([...faultsOf(node), ...looseEnds(node)]).toEqual([
    'Animation at /Wrong begins with the clip "open", which it hasn\'t',
    'Animation at /Wrong moves "Lid.y" in its clip "shut", where nothing is',
    'Animation at /Wrong sets "Model.heigth" in its clip "shut", which no node has',
    'Animation at /Wrong calls "shutDown" in its clip "shut", which nobody knows',
    'Sprite at /Wrong/Picture names Textures/UI/nowhere, which is no picture or sound',
    'Sprite at /Wrong/Sky ends beside the middle of wide windows: take a Backdrop, or a Widget that keeps it at both edges',
    'Mesh at /Wrong/Model has the shape "nothing", for which there is no recipe',
    'PauseViewStarBonus at /Wrong needs Label at "Bonus/Value"',
  ])
})

test('paths in the code lead to prefabs, pictures and sounds', () => {
  const known = [...Object.keys(files), ...paths]
  const named = /(?<!(?:part|picture|find)\()(['"`])((?:Home|Fight|Loading|Account|Atlas|Textures|Audio)\/[^'"`\n]+)\1/g
  expect(inSources(named, path => known.some(leadsTo(path)))).toEqual([])
})

test('sounds that the code plays stand in their table', () => {
  const ids = new Set(rows['audio']!.map(row => row['id']))
  expect(inSources(/\bAudioHelper\.play(?:Effect|Music)\((')(\w+)'/g, id => ids.has(id))).toEqual([])
})

/** Whatever the second group finds and `isThere` doesn't know. Comments may name what they like. */
function inSources(pattern: RegExp, isThere: (found: string) => boolean): string[] {
  return sources.flatMap(([file, text]) => {
    const constants = new Map([...text.matchAll(/^const (\w+) = '([^']+)'$/gm)].map(([, name, value]) => [name, value]))
    const code = text
      .replace(/^ *(\/\/|\/?\*).*$/gm, '')
      .replace(/\$\{(\w+)\}/g, (whole, name) => constants.get(name) ?? whole)
    return [...code.matchAll(pattern)]
      .filter(([, , found]) => !isThere(found!))
      .map(([, , found]) => `${file}: ${found}`)
  })
}

/** The path itself, or one that goes on behind it with another word. What is put in may be anything. */
function leadsTo(path: string): (known: string) => boolean {
  const pattern = path.replace(/\/spriteFrame$/, '').replace(/\$\{[^}]*\}/g, '.+')
  return known => new RegExp(`^(Textures/)?${pattern}(?<=/|(?![a-z]))`).test(known)
}

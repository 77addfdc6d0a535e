import { expect, test } from 'vitest'
// @ts-expect-error a script without types
import { faultsIn } from './imports.mjs'

const names = { '#engine': './src/engine/index.ts', '#prefabs/*': './src/prefabs/*.tsx', '#*': './src/*.ts' }
const house = {
  'src/engine/index.ts': "export * from './node'",
  'src/engine/node.ts': '',
  'src/game/constants/home.ts': '',
  'src/home/Home.ts': '',
  'src/prefabs/Home/Home.tsx': '',
  'src/modes/Arena.ts': '',
}

test.each<[string, string, RegExp | null]>([
  ['src/home/Page.ts', "import {\n  Node,\n  type Place,\n} from '#engine'", null],
  ['src/home/Page.ts', "import type { Arena } from '#modes/Arena'", null],
  ['src/home/Page.ts', "import { Arena } from '#modes/Arena'", /home\/ may not import src\/modes\/Arena.ts/],
  ['src/home/Page.ts', "import { type Arena } from '#modes/Arena'", /may not/], // this one does leave an import behind
  ['src/home/Page.ts', "import '../modes/Arena'", /may not/],
  ['src/home/Page.ts', "export * from '#modes/Arena'", /may not/],
  ['src/home/Page.ts', "import home from '#prefabs/Home/Home'", /may not import src\/prefabs\/Home\/Home.tsx/],
  ['src/prefabs/Home/Page.tsx', "import { Home } from '#home/Home'", null],
  ['src/engine/node.ts', "import { Home } from '#home/Home'", /engine\/ may not/],
  ['src/app/Start.ts', "import { TabIndex } from '#game/constants/home'", null],
  ['src/framework/ui/UI.ts', "import { TabIndex } from '#game/constants/home'", /may not/],
  ['src/home/Page.ts', "import * as THREE from 'three'", /for src\/render\/ alone/],
  ['src/home/Page.ts', "import { Sprite } from 'pixi.js'", /for src\/render\/ alone/],
  ['src/render/stage.ts', "import { Sprite } from 'pixi.js'", null],
  ['src/home/Page.ts', '  kv.main = this', /kv.main is filled by/],
  ['src/home/Page.ts', '  kv.custom.home = this', null],
  [
    'src/engine/node.ts',
    "import { scene } from './index'",
    /a circle: .*index.ts → src\/engine\/node.ts → src\/engine\/index.ts/,
  ],
  ['src/main.ts', "import { Home } from '#home/Home'", null],
])('%s: %s', (path, text, fault) => {
  const faults: string[] = faultsIn(new Map(Object.entries({ ...house, [path]: text })), names)
  if (fault) expect(faults).toEqual([expect.stringMatching(fault)])
  else expect(faults).toEqual([])
})

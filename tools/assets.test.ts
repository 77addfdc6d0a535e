/// <reference path="../src/virtual.d.ts" />
import { readdirSync } from 'node:fs'
import files from 'virtual:files'
import { expect, test } from 'vitest'
import { inlineIcons } from './icons.ts'

test('pictures that are data have a path and a size', () => {
  expect(files['Textures/UI/button/gold_big']).toMatchObject({ kind: 'frame', h: 112 })
  expect(files['Textures/Home/Bg/home']).toMatchObject({ kind: 'frame', h: 1668 }) // alone in its file
})

test('every portrait shows a prefab that exists', () => {
  const shown = Object.values(files).flatMap(({ url }) =>
    url.startsWith('portrait:')
      ? [JSON.parse(decodeURIComponent(url.slice('portrait:'.length))).portrait as string]
      : [],
  )
  expect(shown.length).toBeGreaterThan(0)
  const prefabs = readdirSync('src/prefabs', { recursive: true, encoding: 'utf8' })
  expect(shown.filter(path => !prefabs.some(file => `/${file}`.endsWith(`/${path}.tsx`)))).toEqual([])
})

test('icons that stand in one picture keep their gradients and clippings apart', () => {
  const oden = '<icon set="fluent-emoji-flat" name="oden"/>'
  const ids = [...inlineIcons(oden + oden).matchAll(/id="(.+?)"/g)].map(([, id]) => id)
  expect(ids.length).toBeGreaterThan(1)
  expect(new Set(ids).size).toBe(ids.length)
  expect(() => inlineIcons('<icon set="game-icons" name="no such thing"/>')).toThrow('no such thing')
})

/// <reference path="../src/virtual.d.ts" />
import { readdirSync } from 'node:fs'
import files from 'virtual:files'
import { expect, test } from 'vitest'
import { inlineIcons } from './icons.ts'
import { outlined } from './outline.ts'

test('pictures that are data have a path and a size', () => {
  expect(files['Textures/UI/button/gold_big']).toMatchObject({ kind: 'frame', h: 112 })
  expect(files['Textures/Home/Bg/vip']).toMatchObject({ kind: 'frame' }) // alone in its file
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

test('an outline is as wide around lines as around faces, and keeps its width in scaled drawings', () => {
  const drawing =
    '<g transform="translate(1 2) scale(4)"><path fill="none" stroke="#fff" stroke-width="3" d="M0 0H9"/><circle r="5"/></g>'
  const below = outlined(`<outline color="#123" width="2">${drawing}</outline>`).slice(0, -drawing.length)
  expect(below).toMatch(/<path d="M0 0H9" fill="none" stroke="#123" stroke-width="4"/)
  expect(below).toMatch(/<circle r="5" fill="#123" stroke="#123" stroke-width="1"/)
})

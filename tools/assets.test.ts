/// <reference path="../src/vite.d.ts" />
import files from 'virtual:files'
import { expect, test } from 'vitest'

test('pictures that are data have a path and a size', () => {
  expect(files['Textures/UI/button/gold_big']).toMatchObject({ kind: 'frame', h: 112 })
})

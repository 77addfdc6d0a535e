import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import files from 'virtual:files'
import { expect, test } from 'vitest'
import { rows } from '../data/tables'
import { LOUD, MUSIC } from '../src/render/synth/level'
import { isTune } from '../src/render/synth/score'
import type { Sound, Tune } from '../src/sounds/sound'
import { named } from './assets'
import { sounds } from './rows'
import { measure } from './soundsMeasured'

const all = named<Sound | Tune>(sounds, 'sounds', 'parts')

test('every sound that the game asks for by name is there', () => {
  const byId = new Map(rows['audio']!.map(({ id, path }) => [id, path]))
  const missing = readdirSync('src', { recursive: true, encoding: 'utf8' })
    .filter(path => /(?<!\.test)\.tsx?$/.test(path))
    .flatMap(path => {
      const source = readFileSync(join('src', path), 'utf8')
      const ids = [...source.matchAll(/\bplay(?:Effect|Music)\('(\w+)'/g)].map(([, id]) => byId.get(id!) ?? id)
      const paths = [...source.matchAll(/'(Audio\/[^']+)'/g)].map(([, name]) => name)
      return [...ids, ...paths].map(sound => ({ path, sound }))
    })
    .filter(({ sound }) => files[sound as string]?.kind !== 'sound')
  expect(missing).toEqual([])
})

/** What none of us can hear is at least as loud, as long and as clean as it should be. */
test('sounds are equally loud, short, and neither clipped nor clicking', () => {
  const faults = all.flatMap(([path, row]) => {
    const { seconds, loudness, peak, lost, jump } = measure(row)
    const tune = isTune(row)
    // as it's heard: fights play their tunes more softly
    const heard = loudness + (tune ? 20 * Math.log10(row.volume ?? 1) : 0)
    return Object.entries({
      length: tune ? seconds >= 40 && seconds <= 60 : seconds <= 1.2,
      loudness: Math.abs(heard - (tune ? MUSIC : LOUD)) < 1,
      peak: peak < 0.9,
      'not heard from a phone': lost < 6,
      click: jump < 0.01,
    })
      .filter(([, good]) => !good)
      .map(([fault]) => `${path}: ${fault}`)
  })
  expect(all.length).toBeGreaterThan(80)
  expect(faults).toEqual([])
})

test('all notes are of the same five, so that whatever sounds together is in tune', () => {
  const strange = all.flatMap(([path, row]) =>
    [...JSON.stringify(row).matchAll(/[^a-z]([A-G]#?\d)/g)]
      .filter(([, note]) => !/^(D|E|F#|A|B)\d$/.test(note!))
      .map(([, note]) => `${path}: ${note}`),
  )
  expect(strange).toEqual([])
})

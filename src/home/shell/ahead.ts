import { assets } from '#engine'
import { kv } from '#framework/kv'
import type { Home } from './Home'

const BEGIN = 2 // seconds after home is there
const PAUSE = 0.1 // seconds; a figure takes a frame to be drawn

/** Portraits, banners and eggs: a tab that opens shows them at once. */
const pictures = ['Hero', 'Activity', 'Pet/Head', 'Shop/Egg']

/** Loads the tabs and draws their pictures, one after another while home stands there. */
export function loadAhead(home: Home, pages: readonly string[]): void {
  const wanted = [
    ...pages.map(path => ['prefab', path] as const),
    ...pictures.flatMap(folder =>
      assets.list('frame', `Textures/Home/${folder}`).map(path => ['frame', path] as const),
    ),
  ]
  let isBusy = false
  const next = () => {
    if (isBusy || home.tabing) return
    const [kind, path] = wanted.shift() ?? []
    if (!kind) return home.unschedule(next)
    isBusy = true
    kv.res.load(path!, kind, () => {
      isBusy = false
    })
  }
  home.schedule(next, PAUSE, undefined, BEGIN)
}

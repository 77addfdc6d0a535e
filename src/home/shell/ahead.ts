import { assets, clock, scene } from '#engine'
import { kv } from '#framework/kv'
import type { Home } from './Home'

const BEGIN = 2 // seconds after home is there
const PAUSE = 0.1 // seconds; a figure takes a frame to be drawn
const QUIET = 1 // seconds since the last touch, for pictures: on a slow phone a list that scrolls would stutter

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
  let touched = clock.time - QUIET
  const hear = () => {
    touched = clock.time
  }
  for (const type of ['touchstart', 'touchmove']) home.listen(scene, type, hear, true)
  const next = () => {
    if (isBusy || home.tabing || (wanted[0]?.[0] === 'frame' && clock.time < touched + QUIET)) return
    const [kind, path] = wanted.shift() ?? []
    if (!kind) return home.unschedule(next)
    isBusy = true
    kv.res.load(path!, kind, () => {
      isBusy = false
    })
  }
  home.schedule(next, PAUSE, undefined, BEGIN)
}

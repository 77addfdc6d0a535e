// Until all that a chapter shows is drawn: what is missing shows nothing.
import { assets } from '#engine'
import '#logic' // all that is written
import { offer, view } from './framework'

const undrawn = ['Fight/Entity/@bd_liuer/LiuEr']

export function fillIn(): void {
  const drawn = assets.list('prefab', '')
  const missing = undrawn.filter(path => !drawn.includes(path.replace(/.*(?=@)/, '')))
  offer(Object.fromEntries(missing.map(path => [path, view])))
}

import { Component, register } from '#engine'
import { kv } from '#framework/kv'

/** The root of an atlas prefab: hands out its pictures by name, and those of a folder besides. */
export class AtlasContainer extends Component {
  atlas: Record<string, string> | null = null // name → path of the picture
  directory = 'Duplicate/'

  /** The atlas knows a picture by the last part of its path. */
  getSpriteFrame(path: string, done: (frame: string | null) => void): void {
    if (!this.atlas) {
      done(null)
      return
    }
    const name = path.split(/[/\\]/).at(-1)!
    if (Object.hasOwn(this.atlas, name)) {
      done(this.atlas[name]!)
      return
    }
    const beside = this.directory + path
    kv.res.load(beside, 'frame', frame => done(frame && beside))
  }
}
register({ AtlasContainer })

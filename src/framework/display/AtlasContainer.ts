import { Component, register } from '#engine'
import { notYet } from '../notYet'

/** The root of an atlas prefab: hands out its pictures by name, and those of a folder besides. */
export class AtlasContainer extends Component {
  atlas: Record<string, string> | null = null // name → path of the picture
  directory = 'Duplicate/'

  getSpriteFrame(_path: string, _done: (frame: string | null) => void): void {
    notYet()
  }
}
register({ AtlasContainer })

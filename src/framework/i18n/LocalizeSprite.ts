import { register, Sprite } from '#engine'
import { notYet } from '../notYet'

/** A picture whose path stands in the text table, so that each language may have its own. */
export class LocalizeSprite extends Sprite {
  configId = ''

  setConfigId(_id: string): Promise<void> {
    return notYet()
  }
  getCurLanguageCode(): string {
    return notYet()
  }
  loadByPath(_path: string): Promise<void> {
    return notYet()
  }
  refresh(): Promise<void> {
    return notYet()
  }
}
register({ LocalizeSprite })

import { register, Sprite } from '#engine'
import { kv } from '#framework/kv'
import { latest } from '../core/Latest'
import { localized } from './localized'

/** A picture whose path, or address, stands in the text table, so that each language may have its own. */
export class LocalizeSprite extends localized(Sprite) {
  override async refresh(): Promise<void> {
    const mine = latest(this)
    const { localization } = kv
    if (this.configId && !localization.hasTable()) {
      await localization.ensureTable()
      if (!mine()) return
    }
    this._filled = this._wanted
    await this.loadByPath(this.configId && localization.getI18nField(this.configId, 'text', this.getCurLanguageCode()))
  }

  /** Settles once it shows. One that can't be loaded leaves the sprite empty. */
  async loadByPath(path: string | undefined): Promise<void> {
    this.frame = path ?? ''
    if (!path) return
    const picture = await (kv.util.isURL(path) ? kv.res.aLoadRemoteImage(path) : kv.res.aLoad(path, 'frame'))
    if (picture || !this.isValid || this.frame !== path) return
    this.frame = ''
    this._filled = '' // the next chance may bring it
  }
}
register({ LocalizeSprite })

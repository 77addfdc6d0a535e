import type { Component } from '#engine'
import { kv } from '#framework/kv'

export type Maker<C> = new (...args: any[]) => C

interface Follower {
  onChangeLanguage(): void
}

/** All that are switched on now. */
const followers = new Set<Follower>()
const tellAll = () => {
  for (const follower of [...followers]) follower.onChangeLanguage()
}

/** Gives a component the id of a row in the text table, and keeps it in the player's language. */
export function localized<B extends Maker<Component>>(Base: B) {
  return class Localized extends Base implements Follower {
    ignoreChange = false // it stays as it is when the language changes
    _configId = ''
    _lastLang = ''
    _isStale = true
    _isOwn = false // code has said what it shows since it got its id, or since the language changed

    /** Settles once what the row says is to be seen. */
    async refresh(): Promise<void> {}

    get configId(): string {
      return this._configId
    }
    set configId(id: string) {
      const isEmptied = !id && !!this._configId
      this._configId = id
      this._isStale = true
      this._isOwn = false
      if (isEmptied) void this.refresh()
      else if (this.enabled && this.node.activeInTree) this._catchUp()
    }

    async setConfigId(id: string): Promise<void> {
      if (id === this._configId) return
      this._configId = id
      this._isOwn = false
      await this.refresh()
    }

    getCurLanguageCode(): string {
      return kv.localization.getLanguageCode()
    }

    override onEnable(): void {
      followers.add(this)
      if (!kv.event.findHandler(kv.event.CHANGE_LANGUAGE, tellAll)) kv.event.on(kv.event.CHANGE_LANGUAGE, tellAll)
      this._catchUp()
    }

    override onDisable(): void {
      followers.delete(this)
    }

    onChangeLanguage(): void {
      if (!this.ignoreChange) this._catchUp()
    }

    /** Without an id it shows what it is given. */
    _catchUp(): void {
      const language = this.getCurLanguageCode()
      if (!this._configId || (language === this._lastLang && !this._isStale)) return
      if (this._lastLang && language !== this._lastLang) this._isOwn = false
      this._lastLang = language
      this._isStale = false
      void this.refresh()
    }
  }
}

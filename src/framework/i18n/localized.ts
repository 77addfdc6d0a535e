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
    _filled = '' // the row and the language that it was last filled from
    _said: 'words' | unknown[] | null = null // by code: words of its own, or arguments for those of the row

    /** Settles once what the row says is to be seen. */
    async refresh(): Promise<void> {}

    get configId(): string {
      return this._configId
    }
    set configId(id: string) {
      const isEmptied = !id && !!this._configId
      this._configId = id
      this._filled = ''
      this._said = null
      if (isEmptied) void this.refresh()
      else if (this.enabled && this.node.activeInTree) this._catchUp()
    }

    async setConfigId(id: string): Promise<void> {
      if (id === this._configId) return
      this._configId = id
      this._said = null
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

    get _wanted(): string {
      return `${this._configId} ${this.getCurLanguageCode()}`
    }

    /** Without an id it shows what it is given. */
    _catchUp(): void {
      if (!this._configId || this._filled === this._wanted) return
      if (this._filled && this._said === 'words') this._said = null // they were of another language
      void this.refresh()
    }
  }
}

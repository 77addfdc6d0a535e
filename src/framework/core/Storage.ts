import { storage } from '#engine'
import { kv } from '#framework/kv'

/**
 * Every locally kept value of the game: one JSON object in one stored item, named by the configuration. It is parsed
 * again only when the stored text has changed.
 */
export class Storage {
  /** False when the device refuses to store: then values last as long as the game runs. */
  isKept = true
  private name = ''
  private text: string | null = null
  private values = new Map<string, unknown>()

  get<T = any>(key: string): T | undefined {
    return kv.util.deepCopy(this.read().get(key)) as T | undefined
  }

  set(key: string, value: unknown): void {
    this.read().set(key, kv.util.deepCopy(value))
    this.write()
  }

  remove(key: string): void {
    if (this.read().delete(key)) this.write()
  }

  clear(): void {
    storage.remove(kv.config.name)
    this.values.clear()
    this.text = null
  }

  private read(): Map<string, unknown> {
    const { name } = kv.config
    const text = storage.get(name)
    if (text === this.text && name === this.name) return this.values
    this.name = name
    this.text = text
    const values = parse(text)
    this.values = values ?? new Map()
    if (!values) this.setAside(name, text!)
    return this.values
  }

  private write(): void {
    const text = JSON.stringify(Object.fromEntries(this.values))
    this.isKept = storage.set(this.name, text)
    if (this.isKept) this.text = text
    else kv.warn('storage is full or forbidden')
  }

  /** An unreadable item must not keep the game from starting; who looks for the fault finds it beside. */
  private setAside(name: string, text: string): void {
    storage.set(`${name}_unreadable`, text)
    storage.remove(name)
    this.text = null
    kv.error('unreadable storage item set aside:', name)
  }
}

/** Nothing for a text that holds no JSON object. */
function parse(text: string | null): Map<string, unknown> | null {
  if (!text) return new Map()
  try {
    const values: unknown = JSON.parse(text)
    return values && typeof values === 'object' && !Array.isArray(values) ? new Map(Object.entries(values)) : null
  } catch {
    return null
  }
}

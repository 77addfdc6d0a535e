import { outside } from './host.ts'

/** Texts that outlive the page. */
export const storage = {
  get: (key: string): string | null => outside.store.get(key),
  /** False when there is no room left, or no storage. */
  set: (key: string, value: string): boolean => outside.store.set(key, value),
  remove: (key: string): void => outside.store.remove(key),
}

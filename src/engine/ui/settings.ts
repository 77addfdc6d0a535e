import type { Class, Component } from '../component.ts'

/**
 * Gives a class settings that tell of each change; setting the same value again does nothing. The class declares them
 * for the compiler: `declare size: number`.
 */
export function settings<T extends Component>(
  cls: Class<T>,
  defaults: { [K in keyof T]?: T[K] },
  changed: (c: T, name: keyof T) => void,
): void {
  for (const name of Object.keys(defaults) as (keyof T & string)[]) {
    const kept = `_${name}_` as keyof T
    cls.prototype[kept] = defaults[name]
    Object.defineProperty(cls.prototype, name, {
      get(this: T) {
        return this[kept]
      },
      set(this: T, value: any) {
        if (value === this[kept]) return
        this[kept] = value
        changed(this, name)
      },
    })
  }
}

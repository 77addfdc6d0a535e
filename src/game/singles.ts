/** Services that exist once. They are made when first asked for; a page that opens anew has none. */
const singles = new Map<new () => object, object>()

export function single<T extends object>(type: new () => T): T {
  let one = singles.get(type) as T | undefined
  if (!one) {
    one = new type()
    singles.set(type, one)
  }
  return one
}

export const forgetSingles = () => singles.clear()

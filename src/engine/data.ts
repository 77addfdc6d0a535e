/** Plain lists and records; everything else is somebody's object and stays as it is. */
const isData = (v: unknown): v is object =>
  Array.isArray(v) || (typeof v === 'object' && v !== null && Object.getPrototypeOf(v) === Object.prototype)

/** A value in which `swap` replaced something, at any depth. Data is copied only where that is so, or if `anew`. */
function rebuilt(value: unknown, swap: (v: unknown) => unknown, anew: boolean): unknown {
  const other = swap(value)
  if (other !== value || !isData(value)) return other
  const copy: any = Array.isArray(value) ? [] : {}
  let changed = anew
  for (const [key, inner] of Object.entries(value)) {
    copy[key] = rebuilt(inner, swap, anew)
    if (copy[key] !== inner) changed = true
  }
  return changed ? copy : value
}

/** A setting for one more component. A list is always its own; records are shared, unless `ownData` says otherwise. */
export function settingFor(value: unknown, swap: (v: unknown) => unknown, ownData: boolean): unknown {
  const result = rebuilt(value, swap, ownData)
  return result === value && Array.isArray(value) ? [...value] : result
}

/** Whether `settingFor` would give something else than the value itself. */
export function needsCopy(value: unknown, swapped: (v: unknown) => boolean, ownData: boolean): boolean {
  if (swapped(value)) return true
  return isData(value) && (ownData || Array.isArray(value) || Object.values(value).some(v => holds(v, swapped)))
}
const holds = (value: unknown, swapped: (v: unknown) => boolean): boolean =>
  swapped(value) || (isData(value) && Object.values(value).some(v => holds(v, swapped)))

import { KvField } from '../../config/Types'

// Two hidden fields that any object may bear: the number of its newest request, and something to carry along.

type Marked = { [KvField.KV_SEQ]?: number; [KvField.KV_CARRY]?: any }
type Bearer = object | null | undefined

let _seq = 0

export function generateSeqNumber(): number {
  return ++_seq
}

export function resetSeqNumber(n: number): void {
  _seq = n
}

export function setSequenceNumber(object: Bearer, n: number): void {
  if (object) (object as Marked)[KvField.KV_SEQ] = n
}

export function setAutoSequenceNumber(object: Bearer): number {
  const n = generateSeqNumber()
  setSequenceNumber(object, n)
  return n
}

/** −1 for no object, nothing for one that never got a number. */
export function getSequenceNumber(object: Bearer): number | undefined {
  return object ? (object as Marked)[KvField.KV_SEQ] : -1
}

export function setCarryData(object: Bearer, value: unknown): void {
  if (object) (object as Marked)[KvField.KV_CARRY] = value
}

export function getCarryData<T = any>(object: Bearer): T {
  return (object as Marked | null)?.[KvField.KV_CARRY]
}

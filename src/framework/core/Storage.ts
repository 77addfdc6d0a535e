import { notYet } from '../notYet'

/** Every locally kept value of the game, in one stored item. */
export class Storage {
  get<T = any>(_key: string): T | undefined {
    return notYet()
  }
  set(_key: string, _value: unknown): void {
    notYet()
  }
  remove(_key: string): void {
    notYet()
  }
  clear(): void {
    notYet()
  }
}

import { notYet } from '../notYet'

/** Works out formulas written as text. */
export class MathParser {
  add(_name: string, _call: (...values: number[]) => number): void {
    notYet()
  }
  parse(_text: string): number {
    return notYet()
  }
  eval(_text: string, _noPowerPass = false): number {
    return notYet()
  }
}

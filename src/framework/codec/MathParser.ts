// Own functions and constants only: formulas are downloaded and must reach nothing else.
const MATHS = new Map<string, number | ((...values: any[]) => number)>(
  ['PI', 'E', 'abs', 'ceil', 'exp', 'floor', 'log', 'max', 'min', 'pow', 'round', 'sign', 'sqrt', 'trunc'].map(name => [
    name,
    (Math as any)[name],
  ]),
)

const OPERATORS = '+-/*^%~'
const NO_NAME = '0123456789.+-*/^%~(, )'
const NUMBER = '0123456789.'

/** A function that formulas may call; `f()` gives it one argument without a value. */
type Callable = (...values: any[]) => number

/**
 * Works out formulas written as text: numbers, + - * / % ^ ~ (root), brackets and calls. Each bracket is replaced in the
 * text by its value, so a negative one is read as a sign afterwards: (-2)^2 is -4.
 */
export class MathParser {
  private readonly custom = new Map<string, Callable>()

  readonly operator = {
    '+': (a: number, b: number) => a + b,
    '-': (a: number, b: number) => a - b,
    '*': (a: number, b: number) => a * b,
    '/': (a: number, b: number) => a / b,
    '%': (a: number, b: number) => a % b,
    '^': (a: number, b: number) => a ** b,
    '~': (a: number, b: number) => a ** (b === 0 ? 0 : 1 / b),
    f: (name: string, values: (number | undefined)[]): number => {
      const own = MATHS.get(name) ?? this.custom.get(name)
      if (own === undefined) throw new Error(`Function "${name}" not defined.`)
      return typeof own === 'number' ? own : own(...values)
    },
  }

  add(name: string, call: Callable): void {
    this.custom.set(name, call)
  }

  /** Nothing for a formula without numbers; NaN where an operand is missing. */
  parse(text: string): number | undefined {
    const open: number[] = []
    for (let i = 0; i < text.length; i++) {
      if (text[i] === '(') open.push(i)
      if (text[i] !== ')' || !open.length) continue
      const from = open.pop()!
      let start = from
      while (start > 0 && !NO_NAME.includes(text[start - 1]!)) start--
      const inner = text.slice(from + 1, i)
      const value =
        start < from
          ? this.operator.f(
              text.slice(start, from),
              inner.split(',').map(part => this.eval(part)),
            )
          : this.eval(inner)
      text = text.slice(0, start) + decimal(value) + text.slice(i + 1)
      i = start - 1
    }
    return this.eval(text)
  }

  /** The same without brackets and calls. Powers bind first, then signs, then * / % ~, all from the left. */
  eval(text: string, noPowerPass = false): number | undefined {
    if (!noPowerPass) text = this.takePowers(text)
    const values: number[] = []
    const held: Operator[] = []
    let minus = false
    let strong = false
    let afterNumber = false
    for (let i = 0; i < text.length; i++) {
      const letter = text[i]!
      if (NUMBER.includes(letter)) {
        const start = i
        while (i + 1 < text.length && NUMBER.includes(text[i + 1]!)) i++
        const number = Number(text.slice(start, i + 1))
        values.push(minus ? -number : number)
        if (strong && held.length) this.apply(values, held.pop()!)
        minus = strong = false
        afterNumber = true
      } else if (OPERATORS.includes(letter)) {
        if (afterNumber) held.push(letter as Operator)
        else if (letter === '-') minus = !minus
        if (letter !== '+' && letter !== '-') strong = true
        afterNumber = false
      }
    }
    return values.length
      ? held.reduce((sum, sign, i) => this.operator[sign](sum, values[i + 1]!), values[0]!)
      : undefined
  }

  private apply(values: number[], sign: Operator): void {
    const right = values.pop()!
    values.push(this.operator[sign](values.pop()!, right))
  }

  private takePowers(text: string): string {
    for (let at = text.indexOf('^'); at >= 0; at = text.indexOf('^')) {
      let start = at
      while (start > 0 && !OPERATORS.includes(text[start - 1]!)) start--
      let end = at + 1
      while (end < text.length && !OPERATORS.includes(text[end]!)) end++
      text = text.slice(0, start) + decimal(this.eval(text.slice(start, end), true)) + text.slice(end)
    }
    return text
  }
}

type Operator = '+' | '-' | '*' | '/' | '%' | '^' | '~'

/** Without an exponent, whose sign would be taken for an operator. */
function decimal(value: number | undefined): string {
  const text = String(value)
  if (!/\de[+-]/.test(text)) return text
  return Math.abs(value!) < 1 ? value!.toFixed(20) : BigInt(value!).toString()
}

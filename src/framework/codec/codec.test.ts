/*
 * Checks formulas against a table of texts and results, and sealing by a round trip through `kv`.
 * The formula tests share one parser with two added functions. The sealing test has to start the
 * framework first, and its steps build on each other.
 */
import { describe, expect, test } from 'vitest'
import { kv } from '#framework/kv'
import { playFramework } from '../../../tests/whole/framework'
import { MathParser } from './MathParser'

describe('formulas', () => {
  const parser = new MathParser()
  parser.add('level', () => 7)
  parser.add('max', () => -1) // known names win

  test.each([
    ['6 / 3', 2],
    ['8 / 2 / 2', 2],
    ['2 - 6 / 3', 0],
    ['7 % 3', 1],
    ['8 ~ 3', 2],
    ['8 ~ 0', 1],
    ['2 + 3 * 4', 14],
    ['2 * 3 - 4 * 5', -14],
    ['5 - - 3', 8],
    ['- 3 + 2', -1],
    ['2 * - 3', -6],
    ['2 ^ 3', 8],
    ['1 + 2 ^ 3', 9],
    ['2 ^ 3 ^ 2', 64],
    ['-2^2', -4],
    ['(-2)^2', -4],
    ['(1 + 2) * (3 + (4 - 1))', 18],
    ['10 + level() * 2', 24],
    ['max(1, 5)', 5],
    ['floor(2.5)', 2],
    ['max(level(), floor(9.9)) + 1', 10],
    ['1 + (0.00001 ^ 2) * 10000000000', 2],
    ['7 * 3 + abc', Number.NaN],
    ['1.2.3', Number.NaN],
    ['abc', undefined],
  ])('%s = %d', (text, value) => {
    // toBeCloseTo works on the difference, which is NaN here and never close; toBe compares with
    // Object.is, for which NaN equals NaN.
    if (value === undefined || Number.isNaN(value)) expect(parser.parse(text)).toBe(value)
    else expect(parser.parse(text)).toBeCloseTo(value, 10)
  })

  // On a plain object `constructor` and `toString` would be found by inheritance; `random` exists
  // in Math but is not on the parser's list.
  test.each(['foo', 'constructor', 'toString', 'random'])('nobody knows %s()', name => {
    expect(() => parser.parse(`${name}(1)`)).toThrow(`Function "${name}" not defined.`)
  })
})

test('a fight report opens with the password that sealed it, and no other', async () => {
  await playFramework()
  const report = '{"coin":1.37,"name":"黄盖"}'
  const early = kv.encypt.encrypt(report)
  expect(kv.encypt.decrypt(early)).toBe(report)
  kv.encypt.setPassword('secret')
  const sealed = kv.encypt.encrypt(report)
  expect(sealed).not.toBe(early)
  expect(kv.encypt.decrypt(sealed)).toBe(report)
  // getKey reads payloadKey on every call, so the change counts at once. RC4 does not notice a
  // wrong key, hence the JSON.parse.
  kv.config.payloadKey = 'else'
  expect(() => JSON.parse(kv.encypt.decrypt(sealed))).toThrow()
})

import { join } from 'node:path'
import { startVitest, type TestCase } from 'vitest/node'
// @ts-expect-error a script without types
import { root } from '../../tools/setup.mjs'
import { print } from './figures'

/** A whole chapter on the clock of the tests, as fast as it goes. */
export async function chapter(): Promise<void> {
  const vitest = await startVitest('test', ['chapter.bench'], {
    root,
    config: join(root, 'tests/bench/vitest.config.ts'),
    watch: false,
    reporters: [{}],
  })
  const tests: TestCase[] = vitest.state.getTestModules().flatMap(module => [...module.children.allTests()])
  await vitest.close()
  const played = tests[0]?.meta().chapter
  if (!played) throw new Error(`the chapter could not be played: ${tests[0]?.result().errors?.[0]?.stack}`)
  print(`A chapter of ${played.minutes.toFixed(1)} minutes, without a screen`, [
    { what: 'takes', value: played.seconds, unit: 's' },
    { what: 'five minutes take', value: (played.seconds * 5) / played.minutes, unit: 's', goal: 6 },
  ])
}

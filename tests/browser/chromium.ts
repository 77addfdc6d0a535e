import { type Browser, chromium } from 'playwright-core'
// @ts-expect-error a script without types
import { findChromium, howToGetChromium } from '../../tools/setup.mjs'

/** Milliseconds for what takes a moment: the machine may be busy with other things. */
export const PATIENCE = 120_000

/** A browser that draws by itself, without a graphics card. */
export async function launch(): Promise<Browser> {
  const executablePath = findChromium()
  if (!executablePath) throw new Error(howToGetChromium)
  return chromium.launch({
    executablePath,
    args: ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--force-color-profile=srgb'],
    timeout: PATIENCE,
  })
}

import { type Browser, chromium } from 'playwright-core'
// @ts-expect-error a script without types
import { findChromium } from '../../tools/setup.mjs'

/** Milliseconds for what takes a moment: the machine may be busy with other things. */
export const PATIENCE = 120_000

/** A browser that draws by itself, without a graphics card. */
export const launch = (): Promise<Browser> =>
  chromium.launch({
    executablePath: findChromium(),
    args: ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--force-color-profile=srgb'],
    timeout: PATIENCE,
  })

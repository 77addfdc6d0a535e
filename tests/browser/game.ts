import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Page } from 'playwright-core'
import { onTestFinished } from 'vitest'
import { serve } from '../../service/main'
import type { Settings } from '../../service/settings'
// @ts-expect-error a script without types
import { builtClient } from '../../tools/build.mjs'
import { launch, PATIENCE } from './chromium'

export const screens = {
  small: { width: 320, height: 568, ratio: 2 },
  tall: { width: 390, height: 844, ratio: 3 },
  tablet: { width: 820, height: 1180, ratio: 2 },
  wide: { width: 1400, height: 800, ratio: 1 },
}

/** The built game on a port of its own, with players and a browser that nobody else uses. All ends with the test. */
export async function serveGame(settings: Partial<Settings> = {}) {
  const state = mkdtempSync(join(tmpdir(), 'game-'))
  onTestFinished(() => rmSync(state, { recursive: true, force: true }))
  const game = await serve({ port: 0, state, pages: await builtClient(), settings })
  onTestFinished(() => game.close())
  const browser = await launch()
  onTestFinished(() => browser.close())

  const errors: string[] = []
  return {
    ...game,
    /** What went wrong on the pages: errors that nobody caught, and files that didn't come. */
    errors,
    /** A page of one and the same device: a second one finds what the first has kept. */
    async open({ width, height, ratio } = screens.tall, prepare?: (page: Page) => unknown): Promise<Page> {
      const device = browser.contexts()[0] ?? (await browser.newContext({ deviceScaleFactor: ratio }))
      const page = await device.newPage()
      page.setDefaultTimeout(PATIENCE)
      await page.setViewportSize({ width, height })
      page.on('pageerror', error => errors.push(String(error.stack)))
      page.on('response', answer => answer.status() >= 400 && errors.push(`${answer.status()} ${answer.url()}`))
      await prepare?.(page)
      await page.goto(game.url)
      return page
    },
  }
}

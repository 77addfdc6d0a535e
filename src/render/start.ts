// Opens the page: canvas, frames, and the browser as surroundings of the scene.
import { screen } from '#engine'
import { frame } from '../engine/clock'
import { failed, host, install } from '../engine/host'
import { resized } from '../engine/screen'
import { makeCanvas, say, watchPage } from './dom'
import { fetchOwn } from './faces'
import { browser } from './outside'
import { Pace } from './pace'
import { Sounds } from './sound-output'
import { Stage } from './stage'
import { Typing } from './typing'

const PATIENCE = 5000 // milliseconds without a graphics card before the page is loaded anew

/** The scene is empty, and lives. Null when this browser can't draw it; the player has been told. */
export async function start(): Promise<Stage | null> {
  void fetchOwn()
  const canvas = makeCanvas()
  const stage = await Stage.open(canvas)
  if (!stage) {
    say('你的浏览器无法显示游戏画面，请更新后再试。')
    return null
  }
  const sounds = new Sounds()
  const typing = new Typing()
  watchPage(canvas, (x, y) => {
    sounds.unlock()
    typing.prepare(x, y)
  })
  install(browser(stage.pictures, sounds, typing))
  host.onHide(() => sounds.hide())
  host.onShow(() => sounds.show())
  screen.onResize(() => stage.resize())
  resized()
  run(stage, typing)
  return stage
}

function run(stage: Stage, typing: Typing): void {
  let last = performance.now()
  const pace = new Pace()
  let lostFor = 0
  const turn = (now: number) => {
    requestAnimationFrame(turn)
    if (!pace.takes(now)) return
    const passed = now - last
    last = now
    if (stage.isLost) {
      // nothing goes on unseen
      lostFor += Math.min(passed, 100) // the page may have been hidden
      if (lostFor > PATIENCE) location.reload()
      return
    }
    lostFor = 0
    frame(passed / 1000)
    try {
      typing.follow()
      stage.draw()
    } catch (e) {
      failed(e)
    }
  }
  requestAnimationFrame(turn)
}

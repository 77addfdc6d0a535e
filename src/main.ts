// The page's own script: opens the scene and enters the game.
import './files'
import { assets } from '#engine'
import { enter } from './engine/prefab'
import { endWait, say } from './render/dom'
import { start } from './render/start'

// not awaited: scripts that come later need what lies beside this one, and would wait for it
void start().then(stage => {
  if (!stage) return
  assets.load('prefab', 'Main', main => {
    if (!main) return say('加载失败，点击重试。')
    enter(main)
    endWait()
    // its shaders take a moment: first the player sees something
    requestAnimationFrame(() => requestAnimationFrame(() => void stage.open3d()))
  })
})

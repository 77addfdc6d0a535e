// The page's own script: opens the scene and enters the game.
import './files'
import { assets } from '#engine'
import { enter } from './engine/prefab'
import { say } from './render/dom'
import { start } from './render/start'

const stage = await start()
if (stage) {
  assets.load('prefab', 'Main', main => {
    if (!main) return say('加载失败，点击重试。')
    enter(main)
    void stage.open3d()
  })
}

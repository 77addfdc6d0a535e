import { host, scene } from '#engine'
import { kv } from '#framework/kv'

const PAUSE = 2 // seconds
const TRIES = 3

/** What the game's own components are added to. */
const hosts = { Canvas: 'TouchHook', CanvasBg: 'FightBg', UIBg: 'UIBg' }

/** Loads the game behind the loading screen. Nothing goes on without it. */
export async function loadScript(): Promise<void> {
  for (let tries = 1; !(await kv.res.aLoadBundle('Logic')); tries++) {
    kv.custom.loadingPanel.showAlert(kv.localization.getText('_retrying'))
    await kv.util.delay(PAUSE)
    // some browsers remember a script that failed to load as long as the page is open; but as long as nothing answers,
    // they would have no page at all
    if (tries >= TRIES && (await kv.network.requestProto('/test', { name: 'load_script', data: tries }))) host.restart()
  }
  for (const [path, component] of Object.entries(hosts)) {
    try {
      scene.find(path)!.add(component)
    } catch (error) {
      kv.error('load script error:', error)
    }
  }
}

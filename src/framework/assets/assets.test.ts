/*
 * Runs the asset loader, the node pools and the reference counter against a started game with a
 * few offered assets. Each test gets a new game, and `kv.error` is replaced by a list so that
 * failures can be compared as text. Loads are answered while the game runs, so a test starts them,
 * lets some frames pass with `game.run` and then looks at the results.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { AudioSource, assets, make, Node, tween } from '#engine'
import { kv } from '#framework/kv'
import { offer, playFramework, view } from '../../../tests/whole/framework'
import { AtlasContainer } from '../display/AtlasContainer'
import { AutoReferer } from './AutoReferer'
import { getRealAssetName } from './entityBundle'

offer({ 'Sample/View': view, 'Sample/Other': view, 'Fight/Entity/@bd_test/Test': view, 'Atlas/Empty': view }, [
  'Audio/hit',
  '@init/Audio/click',
])

let game: Awaited<ReturnType<typeof playFramework>>
let errors: string[]
beforeEach(async () => {
  game = await playFramework()
  errors = []
  // Only the text and the first value are kept; a call without a value therefore ends in
  // "undefined".
  vi.spyOn(kv, 'error').mockImplementation((text, more) => void errors.push(`${text} ${more}`))
})
afterEach(() => void vi.restoreAllMocks())

// The rows cover a shared bundle, the pet suffix and a path outside the folder.
// `HuangGai_PetFight` loses its suffix for the bundle but keeps it in the name; `Dan` is looked up
// and gives `bd_danmo`.
test.each([
  ['Fight/Entity/SunWuKongRedClone', 'bd_sunwukongred/SunWuKongRedClone'],
  ['Fight/Entity/HuangGai_PetFight', 'bd_huanggai/HuangGai_PetFight'],
  ['Fight/Entity/Dan', 'bd_danmo/Dan'],
  ['Fight/UI/Hp', 'Fight/UI/Hp'],
])('%s is pooled as %s', (path, name) => expect(getRealAssetName(path)).toBe(name))

describe('loading', () => {
  test('what is there comes inside the call', async () => {
    // The load and the frames must go side by side: awaiting the load alone would wait for frames
    // that nobody runs.
    await Promise.all([kv.res.aLoad('Sample/View', 'prefab'), game.run(0.05)])
    const steps: unknown[] = []
    kv.res.load(
      'Sample/View',
      'prefab',
      asset => steps.push(asset),
      (...progress) => steps.push(progress),
    )
    // Progress comes before the asset, and no frame runs between the call and this check.
    expect(steps).toEqual([[1, 1, view], view])
  })

  test('what fails gives null and one line', async () => {
    const results = Promise.all([
      kv.res.aLoad('No/Such', 'prefab'),
      kv.res.aLoad('', 'prefab'),
      kv.res.aLoadBundle('none'),
      kv.res.aLoadFromBundle('A', 'none', 'prefab'),
      kv.res.aLoadSpriteFrame('No/Such'),
    ])
    await game.run(0.05)
    expect(await results).toEqual([null, null, false, null, null])
    // Sorted, because the order in which failures arrive doesn't matter. `No/Such` appears twice
    // since `aLoadSpriteFrame` loads through `aLoad` as well.
    expect(errors.sort()).toEqual([
      'bad path when load res undefined',
      'load asset failed No/Such',
      'load asset failed No/Such',
      'load bundle asset failed @none/A',
      'load bundle failed none',
    ])
  })

  test('a folder comes as a whole', async () => {
    const all = kv.res.aLoadDir('Sample', 'prefab')
    await game.run(0.05)
    expect(await all).toEqual([view, view])
    // An empty folder needs no frames: `loadDir` answers at once with an empty list, not with
    // null.
    expect(await kv.res.aLoadDir('Nothing', 'prefab')).toEqual([])
  })

  test('sounds may lie in the start-up bundle, which counts once it is open', async () => {
    const loads = Promise.all(['Audio/hit', 'Audio/click'].map(path => kv.res.fallbackALoad(path, 'sound')))
    await game.run(0.05)
    expect((await loads).map(sound => sound?.url)).toEqual(['Audio/hit', '@init/Audio/click'])
    expect(kv.res.fallbackGet('Audio/click', 'sound')).not.toBeNull()
    kv.res.releaseBundle('init')
    // `Audio/hit` lies outside the bundle and was loaded above, yet `fallbackGet` gives null for
    // it too once the start-up bundle is closed.
    expect(kv.res.fallbackGet('Audio/hit', 'sound')).toBeNull()
  })

  test('a long list is let go in batches', async () => {
    await Promise.all([kv.res.aLoadBundle('bd_test'), game.run(0.05)])
    const delay = vi.spyOn(kv.util, 'delay').mockResolvedValue()
    const entry = { bundle: 'bd_test', path: 'Test' }
    await kv.res.releaseList(Array(120).fill(entry))
    // With batches of 50, the waits come after entries 50 and 100; the last 20 need none.
    expect(delay).toHaveBeenCalledTimes(2)
  })

  test('an atlas knows its pictures by their last name, and looks beside for others', async () => {
    const atlas = new Node().add(AtlasContainer)
    const found: unknown[] = []
    atlas.getSpriteFrame('a/b', frame => found.push(frame))
    atlas.atlas = { b: 'Textures/b' }
    atlas.getSpriteFrame('a/b', frame => found.push(frame))
    // Plain objects inherit `constructor`, so a lookup that didn't check for own names would find
    // a function here instead of looking beside.
    atlas.getSpriteFrame('a/constructor', frame => found.push(frame))
    // This prefab loads but holds no `AtlasContainer`: the answer is null without an error line.
    kv.res.getSpriteFrame('Empty', 'b', frame => found.push(frame))
    await game.run(0.05)
    expect(found).toEqual([null, 'Textures/b', null, null])
    expect(errors).toEqual(['load asset failed Duplicate/a/constructor'])
  })
})

describe('pools', () => {
  // Takes a node and runs long enough for a load to answer. The cast is there because TypeScript
  // doesn't follow the assignment inside the callback.
  const take = async (path: string, force = false) => {
    let taken: Node | null = null
    kv.pool.get(path, node => (taken = node), force)
    await game.run(0.02)
    return taken as Node | null
  }

  test('a kept node comes inside the call, active and without parent', async () => {
    const node = (await take('Sample/View'))!
    node.parent = kv.ui.view
    kv.pool.put(node)
    // The second `put` must not store the node again, or two takers would share it.
    kv.pool.put(node)
    expect([kv.pool.size('Sample/View'), node.parent, node.active]).toEqual([1, null, false])
    kv.pool.get('Sample/View', again => expect(again).toBe(node))
    // No frame has run since `get`, so an active node and an empty pool prove that the callback
    // came inside the call.
    expect([node.active, kv.pool.size('Sample/View')]).toEqual([true, 0])
    kv.pool.removeAllPools()
  })

  test('nothing moves a kept node any more, nor its parts', async () => {
    const node = (await take('Sample/View'))!
    const part = new Node()
    part.parent = node
    for (const each of [node, part]) tween(each).to(1, { x: 10 }).start()
    kv.pool.put(node)
    // Longer than the tweens' one second: had either gone on, its `x` would be 10 by now.
    await game.run(1.1)
    expect([node.x, part.x]).toEqual([0, 0])
    part.destroy()
    kv.pool.removeAllPools()
  })

  test('a node of nobody, or one too many, is destroyed', async () => {
    const stray = new Node()
    // The pool didn't make this node and so has no name for it.
    kv.pool.put(stray)
    expect(stray.isValid).toBe(false)
    kv.pool.warm('Sample/View', 128)
    await game.run(0.02)
    const extra = (await take('Sample/View'))!
    const last = (await take('Sample/View'))!
    // Two were taken, which leaves 126, so two more are made. The prefab is loaded by now, and the
    // pool is full again before the next line.
    kv.pool.warm('Sample/View', 128)
    kv.pool.put(extra)
    expect([extra.isValid, kv.pool.size('Sample/View')]).toEqual([false, 128])
    // The larger of `cap` and 128 is the limit: 128 kept nodes are below 200, so this one is
    // stored.
    kv.pool.put(last, 200)
    expect(kv.pool.size('Sample/View')).toBe(129)
  })

  test('a pool that may not grow gives only what it has, unless forced', async () => {
    const warmed = vi.fn()
    kv.pool.warm('Sample/View', 1, warmed, true)
    await game.run(0.02)
    expect(warmed).toHaveBeenCalledWith(true)
    expect(await take('Sample/View')).not.toBeNull()
    expect(await take('Sample/View')).toBeNull()
    expect(await take('Sample/View', true)).not.toBeNull()
  })

  test('fighters come from their own bundles; a trim keeps the listed ones', async () => {
    kv.pool.warmFromBundle('Test', 'bd_test', 5)
    kv.pool.warm('Sample/View', 2)
    await game.run(0.02)
    expect(kv.pool.size('bd_test/Test')).toBe(5)
    // The list holds prefab paths, which are turned into pool names: this one means
    // `bd_test/Test`. Two of its five nodes are destroyed, and the unlisted `Sample/View` pool is
    // removed.
    kv.pool.clearPartcially([{ name: 'Fight/Entity/Test', count: 3 }])
    expect([kv.pool.size('bd_test/Test'), kv.pool.size('Sample/View')]).toEqual([3, 0])
    kv.pool.clear()
    expect(kv.pool.size('bd_test/Test')).toBe(0)
  })
})

test('the last node that used an asset frees it', async () => {
  // `AutoReferer` refuses assets that aren't loaded, so both must be there first.
  await Promise.all([kv.res.aLoad('Audio/hit', 'sound'), kv.res.aLoad('Sample/View', 'prefab'), game.run(0.05)])
  const free = vi.spyOn(assets, 'free')
  const referer = new AutoReferer()
  const [one, two] = [new Node(), new Node()].map(node => node.add(AudioSource))
  referer.setAudioClip(one!, 'Audio/hit')
  // Same component and same clip: the count stays at 1.
  referer.setAudioClip(one!, 'Audio/hit')
  referer.setAudioClip(two!, 'Audio/hit')
  // Never loaded, so it is logged and gets no entry; that is the one error, and the two entries
  // are the clips.
  referer.incAssetsRef(two!.node, [{ kind: 'sound', path: 'Audio/none' }])
  expect([referer.dumpInfos(), errors.length]).toEqual([2, 1])
  one!.node.destroy()
  expect(free).not.toHaveBeenCalled()
  two!.node.destroy()
  expect(free.mock.calls).toEqual([['sound', 'Audio/hit']])
  referer.instantiate(view).destroy()
  expect(free).toHaveBeenLastCalledWith('prefab', 'Sample/View')
  // A node is cloned, with no prefab counted for the copy.
  expect(referer.instantiate(make(view)).name).toBe('View')
})

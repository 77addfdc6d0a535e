// Prefabs travel in packs, one for each part of the game: a line with a long way asks dearly for every file.
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Plugin } from 'vite'

const SCENE = './prefabs/Main.tsx' // comes with the page

/** What is needed together: the loading screen, a fight with all its figures, home, and the screens of each system. */
function packOf(file: string): string {
  const folder = file.match(/prefabs\/(Fight|Home)\//)?.[1]
  if (folder !== 'Home') return folder?.toLowerCase() ?? 'loading'
  const system = readFileSync(file, 'utf8').match(/from '#(advisor|pets|shop|activities|profile|modes\/\w+)\//)
  return system ? system[1]!.replace('modes/', '') : 'home'
}

/** Takes the place of the single imports that `src/files.ts` names; those for makers stay. */
export function packs(): Plugin {
  const packs = new Map<string, Set<string>>()
  let root = ''
  return {
    name: 'packs',
    apply: 'build',
    enforce: 'post',
    configResolved(config) {
      root = join(config.root, 'src')
    },
    transform: {
      filter: { id: /\/src\/files\.ts$/ },
      handler(code) {
        const [makers, players] = code.split(/(?=^provide\()/m)
        const packed = players!.replace(/import\("(\.\/prefabs\/.+?)"\)/g, (_, path: string) => {
          if (path === SCENE) return 'scene'
          const file = join(root, path)
          const pack = packOf(file)
          packs.set(pack, (packs.get(pack) ?? new Set()).add(file))
          return `unpack(${pack}, "${nameOf(file)}")`
        })
        const loaders = [...packs.keys()].map(pack => `const ${pack} = () => import("pack:${pack}")`)
        return `import * as scene from "${SCENE}"
          ${makers}${packed}
          const unpack = async (load, name) => ({ default: (await load())[name] })
          ${loaders.join('\n')}`
      },
    },
    resolveId: id => (id.startsWith('pack:') ? `\0${id}` : undefined),
    load(id) {
      if (!id.startsWith('\0pack:')) return
      const files = [...packs.get(id.slice('\0pack:'.length))!]
      return files.map(file => `export { default as ${nameOf(file)} } from ${JSON.stringify(file)}`).join('\n')
    },
  }
}

const nameOf = (file: string) => file.match(/prefabs\/(.+)\.tsx$/)![1]!.replace(/\W/g, '_')

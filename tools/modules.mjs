// Loads TypeScript files of ours into Node, with the project's imports and the files of the game, as Vite knows them.
import { root } from './setup.mjs'

/** Hands the module to `use`; once that has ended nothing more can be imported. */
export async function withModule(file, use = () => {}) {
  const { createServer } = await import('vite')
  const vite = await createServer({
    root,
    configLoader: 'runner', // writes nothing: the folder may be another user's
    appType: 'custom',
    logLevel: 'error',
    server: { middlewareMode: true, hmr: false, ws: false, watch: null },
    optimizeDeps: { noDiscovery: true },
  })
  try {
    return await use(await vite.environments.ssr.runner.import(file))
  } finally {
    await vite.close()
  }
}

// Which assets a page has downloaded: built files have names that say little.
import { Component, register } from '#engine'
import { kv } from '#framework/kv'

/** What the editor lends to its tools: `tools/uuids.ts` is one. */
export interface Editor {
  project: string // folder
  request(
    from: 'asset-db',
    message: 'query-assets',
    options: { pattern: string },
  ): Promise<{ uuid: string; path: string }[]>
  write(file: string, text: string): void
}

/** Writes the assets' paths by the names of their files. */
export class DumpUUIDPath extends Component {
  /** Reads as off; setting it does nothing. */
  get dumpUUID(): boolean {
    return false
  }
  set dumpUUID(_: boolean) {}

  async dumpUUIDs(editor: Editor): Promise<void> {
    const found = await editor.request('asset-db', 'query-assets', { pattern: 'db://assets/**/*' })
    const file = `${editor.project}/assets/Tool/uuids.txt`
    editor.write(file, JSON.stringify(Object.fromEntries(found.map(({ uuid, path }) => [uuid, path]))))
    kv.log('finished dump uuid paths ', file)
  }
}

/** Prints the pictures and sounds among requests that a browser has copied as commands, sorted and each once. */
export class LogPathFromUUID extends Component {
  urls = '' // text assets, by path
  uuids = ''

  override start(): void {
    void this.run()
  }
  private async run(): Promise<void> {
    if (!this.urls || !this.uuids) return
    const [urls, uuids] = await Promise.all([this.urls, this.uuids].map(path => kv.res.aLoad(path, 'text')))
    if (urls && uuids) kv.log(pathsOf(urls, new Map(Object.entries(JSON.parse(uuids)))).join('\n'))
  }
}
register({ DumpUUIDPath, LogPathFromUUID })

function pathsOf(log: string, known: Map<string, string>): string[] {
  const paths = new Set<string>()
  for (const line of log.split('\n')) {
    const [, url = ''] = line.trim().match(/^curl[^"]*"(.*?)" \^/) ?? []
    const [, name, ending] = url.match(/([^/]+)(\.(?:png|jpg|mp3|wav))$/) ?? []
    if (!name) continue
    const path = known.get(name)
    if (path) paths.add(path + ending)
    else kv.log(`${name} not in path`)
  }
  return [...paths].sort()
}

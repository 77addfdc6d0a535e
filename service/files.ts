import { mkdir, readFile, rename, writeFile } from 'node:fs/promises'
import { dirname, join } from 'node:path'

/** Where records are kept. A text that was written is there entire or not at all. */
export interface Files {
  read(name: string): Promise<string | null>
  write(name: string, text: string): Promise<void>
  /** Keeps a damaged file for whoever wants to look at it. */
  setAside(name: string): Promise<void>
}

export function inFolder(folder: string): Files {
  const pathOf = (name: string) => join(folder, name)
  return {
    async read(name) {
      try {
        return await readFile(pathOf(name), 'utf8')
      } catch (error) {
        if ((error as NodeJS.ErrnoException).code === 'ENOENT') return null
        throw error
      }
    },
    async write(name, text) {
      const path = pathOf(name)
      await mkdir(dirname(path), { recursive: true })
      // the rename replaces the old file at once: a crash leaves the one or the other
      await writeFile(`${path}.new`, text, { flush: true })
      await rename(`${path}.new`, path)
    },
    setAside: name => rename(pathOf(name), pathOf(`${name}.bad`)),
  }
}

export function inMemory(): Files {
  const texts = new Map<string, string>()
  return {
    read: async name => texts.get(name) ?? null,
    write: async (name, text) => void texts.set(name, text),
    setAside: async name => void texts.delete(name),
  }
}

// The web pages to which the account screens lead: only testers get them.
import type { Plugin } from 'vite'
import { type DocumentName, documents, fileOf } from '../src/app/account/documents.ts'

export function agreements(): Plugin {
  return {
    name: 'agreements',
    apply: (_, { command, mode }) => command === 'build' && mode === 'testers',
    generateBundle() {
      for (const name of Object.keys(documents) as DocumentName[])
        this.emitFile({ type: 'asset', fileName: fileOf(name), source: page(documents[name]) })
    },
  }
}

const page = ({ title, text }: { title: string; text: string[] }) => `<!doctype html>
<html lang="zh-CN">
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width" />
  <title>${title}</title>
  <body style="max-width: 40em; margin: 2em auto; padding: 0 1em; font: 1.1em/1.8 sans-serif">
    <h1>${title}</h1>
    ${text.map(line => `<p>${line}</p>`).join('\n    ')}
  </body>
</html>
`

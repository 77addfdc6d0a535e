import { Lz4 } from '#shared/codec/Lz4'
import { Utf8 } from '#shared/codec/Utf8'
import type { RawTable } from './Table'

/** All tables as they are packaged and downloaded: one LZ4 frame of JSON. */
export interface TableBlob {
  hash: string
  tables: Record<string, RawTable>
}

/** Throws on anything that is not a whole table file, so that nobody fills the tables with it. */
export function openTableFile(bytes: Uint8Array): TableBlob {
  const blob = JSON.parse(Utf8.decode(Lz4.decompress(bytes)))
  const tables = Object.values(blob?.tables ?? {})
  if (!tables.length || !tables.every(Array.isArray)) throw new Error('not a table file')
  return blob
}

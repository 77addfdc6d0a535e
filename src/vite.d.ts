// What the game uses of Vite's own types.
interface ImportMeta {
  glob(
    files: string | string[],
    options?: { eager?: boolean; import?: string; query?: string },
  ): Record<string, () => Promise<unknown>>
}

// Everything that can be loaded by path; `tools/assets.ts` makes it.
declare module 'virtual:files' {
  const files: Record<
    string,
    { kind: 'frame' | 'sound' | 'json' | 'text' | 'bytes'; url: string; w?: number; h?: number; length?: number }
  >
  export default files
}

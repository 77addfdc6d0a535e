// Everything that can be loaded by path; `tools/assets.ts` makes it.
declare module 'virtual:files' {
  const files: Record<
    string,
    { kind: 'frame' | 'sound' | 'json' | 'text' | 'bytes'; url: string; w?: number; h?: number; length?: number }
  >
  export default files
}

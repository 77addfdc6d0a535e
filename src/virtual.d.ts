// Everything that can be loaded by path; `tools/assets.ts` makes it.
declare module 'virtual:files' {
  const files: Record<
    string,
    { kind: 'frame' | 'sound' | 'json' | 'text' | 'bytes'; url: string; w?: number; h?: number; length?: number }
  >
  export default files
}
declare module 'virtual:fonts' {
  const stages: { font: string; url: string; letters: string }[][]
  export default stages
}
declare module 'virtual:fonts/whole' {
  const slices: { font: string; url: string; letters: string }[]
  export default slices
}

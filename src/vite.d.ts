// What the game uses of Vite's own types.
interface ImportMeta {
  glob(
    files: string | string[],
    options?: { eager?: boolean; import?: string; query?: string },
  ): Record<string, () => Promise<unknown>>
}

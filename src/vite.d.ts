// What the game uses of Vite's own types.
interface ImportMeta {
  readonly env: { readonly MODE: string } // 'production', 'testers', 'test' or 'development'
  glob(
    files: string | string[],
    options?: { eager?: boolean; import?: string; query?: string },
  ): Record<string, () => Promise<unknown>>
}

export const PATIENCE = 60_000 // milliseconds

/** One that fails or stands still throws, and can be tried again. */
export async function download(url: string): Promise<Response> {
  const response = await fetch(url, { signal: AbortSignal.timeout(PATIENCE) })
  if (!response.ok) throw new Error(`${url}: ${response.status}`)
  return response
}

export const PATIENCE = 60_000 // milliseconds

/** One that fails or stands still throws, and can be tried again. `anew` passes over what the browser kept of it. */
export async function download(url: string, anew = false): Promise<Response> {
  const cache = anew ? 'reload' : 'default'
  const response = await fetch(url, { signal: AbortSignal.timeout(PATIENCE), cache })
  if (!response.ok) throw new Error(`${url}: ${response.status}`)
  return response
}

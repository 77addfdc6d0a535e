/*
 * Renders each requested sound and transfers its sample buffers through the sender's port.
 */
import { drawUp } from './drawUp'

addEventListener('message', ({ data: [row, rate], ports: [answer] }: MessageEvent) => {
  const channels = drawUp(row, rate)
  answer!.postMessage(
    channels,
    channels.map(({ buffer }) => buffer),
  )
})

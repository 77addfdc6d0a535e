/**
 * From now on each frame of the game is a sixtieth of a second, however long it takes to draw, but for the first one.
 * The picture waits until so many seconds have been played.
 */
export function steadyFrames(seconds: number): void {
  const next = window.requestAnimationFrame
  const known = new WeakSet<FrameRequestCallback>()
  let time = 0
  let left = seconds * 60
  window.busy = true
  window.requestAnimationFrame = turn =>
    next(now => {
      // the game asks again and again, others once
      if (known.has(turn)) {
        time = time ? time + 1000 / 60 : now
        window.busy = --left > 0
      }
      known.add(turn)
      turn(time || now)
    })
}

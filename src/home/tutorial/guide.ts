import type { Node } from '#engine'
import { gb } from '#game/gb'

interface GuideArgs {
  node: Node // what to tap
  text: string
  dialogPos?: number // of the speech box above it, units
  maskOpacity?: number
  callback?(): void // it was tapped
  maskNonCenterCb?(): void // something else was
}

/** The finger that shows beginners what to tap comes with the tutorial. Nobody waits for it. */
const helper = () =>
  gb.NewbieHelper as unknown as { showNewbieWithArgs?(args: GuideArgs): unknown; hideNewbie?(): unknown }

export const hideGuide = (): void => void helper().hideNewbie?.()
export const showGuide = (args: GuideArgs): void => void helper().showNewbieWithArgs?.(args)

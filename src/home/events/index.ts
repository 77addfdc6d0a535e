import type { EventBase } from './EventBase'
import { ev_ChapterNotice } from './ev_ChapterNotice'
import { ev_ContinueFight } from './ev_ContinueFight'

/** The most important first. */
export const makeEvents = (): EventBase[] => [new ev_ContinueFight(), new ev_ChapterNotice()]

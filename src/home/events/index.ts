import type { EventBase } from './EventBase'
import { ev_ChapterNotice } from './ev_ChapterNotice'
import { ev_Checkin } from './ev_Checkin'
import { ev_Cirilibao } from './ev_Cirilibao'
import { ev_ContinueFight } from './ev_ContinueFight'
import { ev_GivePassHero } from './ev_GivePassHero'
import { ev_GuajiSpeed } from './ev_GuajiSpeed'
import { ev_JunshiLevelUp } from './ev_JunshiLevelUp'
import { ev_LateResult } from './ev_LateResult'
import { ev_TzjqMedal } from './ev_TzjqMedal'
import { ev_TzjqTask } from './ev_TzjqTask'
import { ev_UnlockSystem } from './ev_UnlockSystem'
import { ev_UpdateLaunch } from './ev_UpdateLaunch'
import { ev_VipLevelUp } from './ev_VipLevelUp'

/** The most important first. */
export const makeEvents = (): EventBase[] => [
  new ev_LateResult(),
  new ev_ContinueFight(),
  new ev_ChapterNotice(),
  new ev_GivePassHero(),
  new ev_JunshiLevelUp(),
  new ev_VipLevelUp(),
  new ev_Checkin(),
  new ev_Cirilibao(),
  new ev_UnlockSystem(),
  new ev_UpdateLaunch(),
  new ev_GuajiSpeed(),
  new ev_TzjqTask(),
  new ev_TzjqMedal(),
]

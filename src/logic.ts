// The whole game behind the loading screen: every class is loaded and so has its name.
import { Entity } from '#fight/runtime/Entity'
import { Fight } from '#fight/runtime/Fight'
import { NetSync } from '#fight/runtime/NetSync'
import { FightLoading } from '#fight/setup/FightLoading'
import { fillGb } from '#game/Globals'
import { EventHub } from '#home/events/EventHub'
import { HomeNewbie } from '#home/tutorial/HomeNewbie'

import.meta.glob(
  [
    './game/**/*.ts',
    './fight/**/*.ts',
    './home/**/*.ts',
    './advisor_pets/**/*.ts',
    './commerce/**/*.ts',
    './modes/**/*.ts',
    '!**/*.test.ts',
    '!**/testView.ts',
  ],
  { eager: true },
)

export const begin = () => fillGb({ Entity, EventHub, Fight, FightLoading, HomeNewbie, NetSync })

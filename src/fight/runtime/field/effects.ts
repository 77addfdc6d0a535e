/*
 * Puts one-shot visuals from the pool on the battlefield or on the interface. The battlefield
 * functions first ask whether the moment allows an effect, then request the node through `take`,
 * which drops it if the fight ended on the way. `play` does the rest: parent first, then
 * `execute`, then the caller's callback with the running component. The interface function skips
 * both checks.
 */
import type { Component, Node } from '#engine'
import { _EffectParam } from '#fight/effects/_EffectParam'
import { kv } from '#framework/kv'
import { fight } from '../current'
import { FightType } from '../enums'
import type { FightPresent } from './FightPresent'

/** What only some one-shot visuals read. */
export interface EffectOptions {
  parent?: Node | null
  playOnEnd?: boolean // also before a level has begun
  [more: string]: unknown
}

interface EffectComponent extends Component {
  execute(settings: object, onRecycle: (() => void) | null): void
}
export type Shown = (effect: any) => void

const isBetweenLevels = () => fight.type === FightType.barrier && !fight.logic.levelStarted

/** A node that arrives after its fight has ended goes straight back. */
function take(path: string, done: (node: Node | null) => void): void {
  const { scope } = fight
  // Compared with the state at the request, not simply tested: an effect asked for when the fight
  // was already over still arrives. The scope is held because `fight.scope` is replaced for the
  // next fight.
  const wasOver = scope.over
  kv.pool.get(path, node => {
    if (scope.over === wasOver) return done(node)
    kv.pool.put(node)
    done(null)
  })
}

function play(node: Node, parent: Node, component: string, settings: object, callback?: Shown | null): void {
  node.parent = parent
  const effect = node.need<EffectComponent>(component)
  effect.execute(settings, null)
  callback?.(effect)
}

export function showCommonEffect(
  field: FightPresent,
  prefab: string,
  component: string,
  options: EffectOptions,
  callback?: Shown | null,
): void {
  if (!fight.fighting || (isBetweenLevels() && !options.playOnEnd)) return
  take(prefab, node => {
    if (node) play(node, options.parent ?? field.fightArea, component, options, callback)
  })
}

export function showCommonEffectV2(field: FightPresent, param: _EffectParam): void {
  const isHeld = isBetweenLevels() || (fight.mode.walked && !fight.logic.gridFighting)
  if (isHeld && !param.playOnEnd) return
  take(param.prefab, node => {
    // No effect will ever hold the param, so it goes back to its pool here.
    if (!node) return _EffectParam.put(param)
    const component = param.component || '_Effect'
    // This is only a message; `play` still runs and asks for the component with `need`.
    if (!node.get(component)) kv.debug('No component ', param.prefab, component)
    play(node, param.parent ?? field.fightArea, component, param, param.callback)
  })
}

/** On the interface, whatever the fight does. */
export function showCommonUIEffect(
  field: FightPresent,
  prefab: string,
  component: string,
  options: EffectOptions,
  callback?: Shown | null,
): void {
  kv.pool.get(prefab, node => {
    if (node) play(node, options.parent ?? field.uiEffect, component, options, callback)
  })
}

import { readdirSync, readFileSync } from 'node:fs'
import { Component, type Node } from '#engine'
import type { UIBase } from '#framework/ui/UIBase'
import { PopupBase } from '#game/ui/PopupBase'
import { classOf } from '../../src/engine/component'

/** The texts of the game's own files by their paths in src/. */
export const sources = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .filter(path => /(?<!\.test)\.tsx?$/.test(path))
  .map(path => [path, readFileSync(`src/${path}`, 'utf8')] as const)

/** What a class can't do without: `find('Bar')!`, what it gives to `onTap`, and whatever throws when it finds nothing. */
const needs =
  /this\.(?:findChild|node\.find)\('([^']+)'\)[!,]|(?<!(?<!this)\.)\bpart\('([^']+)'\)|this\.(?:getChildComponent|setButtonHandlerByPath)\('([^']+)'(?:, (\w+))?/g

interface Bound {
  path: string
  method: string
  part: string | undefined // class of the component
}
const boundBy = new Map<string, Bound[]>()
const overrides = new Map<string, string[]>() // methods by the class that has its own
const methods = /^(?= {2}(?:\w+ )*\w+\()/m
const named = /^ {2}(?:\w+ )*(\w+)\(/
for (const [, text] of sources) {
  const classes = [...text.matchAll(/^(?:export )?(?:abstract )?class (\w+)/gm)]
  classes.forEach(({ 1: name, index }, i) => {
    const body = text.slice(index, classes[i + 1]?.index)
    const found = body.split(methods).flatMap(text => {
      const [, method = ''] = text.match(named) ?? []
      return [...text.matchAll(needs)].map(([, a, b, c, part]) => ({ path: (a ?? b ?? c)!, method, part }))
    })
    boundBy.set(name!, found)
    overrides.set(
      name!,
      [...body.matchAll(/\boverride (?:async )?(\w+)\(/g)].map(([, method]) => method!),
    )
  })
}

/** The nodes and components that the classes on this tree look for in vain. */
export function looseEnds(top: Node): string[] {
  return top.all(Component).flatMap(component =>
    classesOf(component).flatMap((name, i, all) =>
      (boundBy.get(name) ?? [])
        .filter(({ method }) => !all.slice(0, i).some(below => overrides.get(below)?.includes(method)))
        .filter(({ path, part }) => !isThere(component, path, part))
        .map(({ path, part = 'a node' }) => `${name} at ${component.node.path} needs ${part} at "${path}"`),
    ),
  )
}

/** Its own and those above it. */
function classesOf(component: Component): string[] {
  const names: string[] = []
  for (let c = component.constructor; c !== Component; c = Object.getPrototypeOf(c)) names.push(c.name)
  return names
}

function isThere(component: Component, path: string, part = ''): boolean {
  // a popup that doesn't spring needs nothing that does
  if (component instanceof PopupBase && path === 'Content' && !component['popsIn'] && !component['popsOut']) return true
  // some classes begin their search elsewhere
  const found = (component as UIBase).findChild?.(path) ?? component.node.find(path)
  return !!found && (!classOf(part) || !!found.get(part))
}

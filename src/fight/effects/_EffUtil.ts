import { type Node, Particles, type Range, range } from '#engine'
import { kv } from '#framework/kv'

const OPTIONAL = '-High' // ends the names of nodes that weak phones do without

/** Finds the parts of effects. */
export const _EffUtil = {
  getParticle: (path: string, node: Node): Particles => node.find(path)!.get(Particles)!,
  getParticles: (node: Node): Particles[] => node.all(Particles),

  /** The node itself is never one of them. */
  getHighPerformanceNodes(node: Node, list: Node[] | null = null): Node[] {
    const found = list ?? []
    for (const child of node.children) {
      if (child.name.endsWith(OPTIONAL)) found.push(child)
      _EffUtil.getHighPerformanceNodes(child, found)
    }
    return found
  },
  getNodesByNames: (node: Node, names: readonly string[]): Node[] =>
    names.map(name => kv.util.getChildByName(node, name)).filter(found => found !== null),

  getRotation: (degrees: number): Range => range((degrees * Math.PI) / 180),
  getMaxValue({ mode, constant, constantMax, multiplier }: Range): number {
    if (mode === 'two') return constantMax
    return mode === 'one' ? constant : multiplier
  },
}

import { Component, type Node, type Prefab, register } from '#engine'
import { kv } from '#framework/kv'

/** Holds what code picks by place: pictures, sounds, prefabs, and template nodes, which are taken out of sight. */
export class AssetContainer extends Component {
  tag = '' // free
  prefabs: Prefab[] = []
  spriteFrames: string[] = []
  clips: string[] = []
  fonts: string[] = []
  nodes: Node[] = []
  materials: string[] = []

  override onLoad(): void {
    for (const node of this.nodes) node.remove()
  }

  override onDestroy(): void {
    for (const node of this.nodes) kv.util.safeDestroy(node)
  }
}
register({ AssetContainer })

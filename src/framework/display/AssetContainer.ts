import { Component, type Node, type Prefab, register } from '#engine'

/** Holds what code picks by place: pictures, sounds, prefabs, and template nodes, which are taken out of sight. */
export class AssetContainer extends Component {
  tag = ''
  prefabs: Prefab[] = []
  spriteFrames: string[] = []
  clips: string[] = []
  fonts: string[] = []
  nodes: Node[] = []
  materials: string[] = []
}
register({ AssetContainer })

// How long it takes to make things, and to look for them.
import { Component, clock, Label, make, type Node, NodeStore, register, scene } from '#engine'
import { kv } from '#framework/kv'

const COPIES = 10

/** Buttons, and a label that says what the last one has cost. */
abstract class Timing extends Component {
  protected readonly pool = new NodeStore()

  protected bind(button: string, action: () => unknown): void {
    kv.ui.setButtonHandlerByNode(this.node.find(button), () => void action())
  }
  protected tell(since?: number): void {
    const text = `池大小：${this.pool.size}${since === undefined ? '' : ` 耗时：${Math.round(clock.now() - since)}`}`
    this.node.find('Label')!.get(Label)!.text = text
    kv.log(text)
  }
  /** Loads the prefab, hands its copies on and says how long all of it took. */
  protected async measure(path: string, take: (copy: Node) => void): Promise<void> {
    const since = clock.now()
    const prefab = await kv.res.aLoad(path, 'prefab')
    if (!prefab || !this.isValid) return
    for (let i = 0; i < COPIES; i++) take(make(prefab))
    this.tell(since)
  }
}

/** Where the host lets itself be asked to. */
function collectGarbage(): void {
  kv.util.getMiniEnv()?.triggerGC?.()
  kv.util.getWindow().gc?.()
}

/** Labels with and without a text id. */
export class TestLabel extends Timing {
  override start(): void {
    const layout = this.node.find('Layout')!
    const add = (copy: Node) => void (copy.parent = layout)
    this.bind('Button', () => this.measure('Test/Item', add))
    this.bind('Button1', () => this.measure('Test/ItemNoLocalize', add))
    this.bind('GC', () => {
      kv.log('GC')
      collectGarbage()
    })
  }
}

/** A heavy effect. */
export class TestPerformance extends Timing {
  override start(): void {
    this.bind('Load', () => this.measure('Fight/Effects/Area/LordLavaArea', copy => void this.pool.put(copy)))
    this.bind('Unload', () => {
      this.pool.clear()
      this.tell()
      collectGarbage()
    })
    this.bind('Show', () => {
      const node = this.pool.take()
      if (!node) return
      node.parent = scene.find('Node')
      node.setPos(0, 0, 0)
      node.active = true
    })
  }
}

/** A search through a figure. */
export class TestMaterial extends Timing {
  override start(): void {
    this.bind('Button', () => {
      const since = clock.now()
      const weapons = named('Weapon', scene.find('DuZhiZhu'))
      this.tell(since)
      kv.log(weapons.map(({ path }) => path))
    })
  }
}
const named = (name: string, top: Node | null): Node[] =>
  top?.children.flatMap(child => [...(child.name === name ? [child] : []), ...named(name, child)]) ?? []

export class TestPerformance3D extends Component {
  unload(): void {
    scene.find('Node')
  }
}
register({ TestLabel, TestPerformance, TestMaterial, TestPerformance3D })

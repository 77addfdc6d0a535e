import { assets, Canvas, frame, hit, Label, make, Node, pending, scene, touches } from './index.ts'

const settle = async () => {
  do {
    await new Promise(r => setImmediate(r))
    await Promise.all(pending)
  } while (pending.size)
}
export async function play() {
  for (const n of [...scene.children]) n.destroy()
  const c = new Node('Canvas')
  c.add(Canvas)
  c.parent = scene
  for (const k of ['View', 'Popup', 'Loading', 'Alert']) {
    const n = new Node(k)
    n.w = 750
    n.h = 1334
    n.parent = c
  }
  const node = (w: string | Node): Node => (typeof w === 'string' ? scene.find(w)! : w)
  const g = {
    async run(s: number, dt = 1 / 60) {
      for (let t = 0; t < s - 1e-9; t += dt) {
        frame(dt)
        await settle()
      }
    },
    async open(p: string, where: string) {
      const f = await new Promise<any>(r => assets.load('prefab', p, r))
      const n = make(f)
      n.parent = node(where)
      frame(1 / 60)
      await settle()
      return n
    },
    seen: () =>
      scene
        .all(Label)
        .filter(l => l.node.activeInTree)
        .map(l => l.text),
    tap(w: string | Node) {
      const n = node(w),
        p = n.worldPos,
        top = hit(p.x, p.y)
      if (top !== n) throw new Error(`${top?.path} covers ${n.path}`)
      touches.push({ type: 'touchstart', ...p }, { type: 'touchend', ...p })
    },
  }
  return g
}

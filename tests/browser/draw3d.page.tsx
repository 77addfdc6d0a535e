/** @jsxImportSource #engine */
// A fight with models of the interface over it, and particles in both. `window.page` lets the check look at them.
import '../../src/files'
import { Animation, Camera, Canvas, Mesh, Particles, range, scene, screen } from '#engine'
import GuanYu from '#prefabs/Fight/Entity/@bd_guanyu/GuanYu'
import MoGuDa from '#prefabs/Fight/Entity/@bd_moguda/MoGuDa'
import { enter } from '../../src/engine/prefab'
import { start } from '../../src/render/start'

const Dust = (p: { size: number }) => (
  <Particles
    loop
    color="#00ff00"
    rate={range(40)}
    startSpeed={range(0)}
    startLifetime={range(0.5)}
    startSizeX={range(p.size)}
  />
)

const main = (
  <node>
    <node name="Camera" y={150} z={131.650158}>
      <node name="MainCamera" rotX={-45}>
        <Camera height={6} />
      </node>
    </node>
    <node name="Fight" z={-18.349842}>
      <node from={MoGuDa} name="Plain" x={-2} />
      <node from={MoGuDa} name="Struck" />
      <node from={MoGuDa} name="Fading" x={2} />
      <node name="Dust" x={-2.7} z={4}>
        <Dust size={1} />
      </node>
    </node>
    <node name="Canvas">
      <Canvas />
      <mesh name="Model" x={-150} y={-420} rotX={10} scale={150}>
        <node from={GuanYu} />
      </mesh>
      <node name="Pale" x={150} y={-420} opacity={128}>
        <mesh rotX={10} scale={150}>
          <node from={GuanYu} />
        </mesh>
      </node>
      <mesh name="Slot" x={200} y={350} rotX={10} scale={180}>
        <node from={GuanYu} />
      </mesh>
      <node from={GuanYu} name="Mirrored" y={-600} scale={150} scaleX={-150} />
      <node name="Sparks" y={-300}>
        <Dust size={60} />
      </node>
    </node>
  </node>
)

const stage = (await start())!
const half3d = await stage.open3d()
enter(main)
for (const animation of scene.all(Animation)) animation.state('Idle')!.speed = 0
const look = (name: string, value: string, to: number | string) =>
  scene.find(`Fight/${name}/HitRoot/AnimationRoot`)!.get(Mesh)!.set(value, to)
look('Struck', 'tintPower', 1)
look('Fading', 'tintColor', '#ffffff00')

/** The colour at a node, moved by units of the screen. */
function color(path: string, x = 0, y = 0): number[] {
  const { gl, width, height } = stage
  const node = scene.find(path)!
  const camera = scene.find('Camera/MainCamera')!.get(Camera)!
  const at = path.startsWith('Canvas') ? node.worldPos : camera.toScreen(node.worldPos)
  const pixel = new Uint8Array(4)
  stage.draw()
  const left = ((at.x + x) / screen.w) * width
  const up = ((at.y + y) / screen.h) * height
  gl.readPixels(left, up, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel)
  return [...pixel.subarray(0, 3)]
}

/** A portrait's colour in its middle and in a corner, alpha included. */
async function portrait(): Promise<number[][]> {
  const of = { portrait: '@bd_guanyu/GuanYu', yaw: 0, pitch: 0, x: 0, y: 1.3, half: 0.8 }
  const { data } = await half3d.portrait({ w: 64, h: 64, scale: 1, ...of })
  return [[...data.subarray(32 * 256 + 128, 32 * 256 + 132)], [...data.subarray(0, 4)]]
}

const empty = (path: string) => scene.find(path)!.children[0]!.destroy()

Object.assign(window, { page: { stage, color, portrait, empty } })

import {
  AdditiveBlending,
  BackSide,
  BufferGeometry,
  Camera,
  CustomBlending,
  type DataTexture,
  DoubleSide,
  GLSL3,
  LessDepth,
  Mesh,
  OneFactor,
  RawShaderMaterial,
  Scene,
  type ShaderMaterialParameters,
  SrcAlphaFactor,
  Vector2,
  type WebGLRenderer,
} from 'three'
import type { Material } from '../engine/materials'
import { PARTS, type Poses } from './poses'
import * as programs from './shaders'

/** How one material is drawn: one pass over all rows after another. */
export interface Paint {
  passes: RawShaderMaterial[]
  /** The same for batches in which something is dissolved or fading; costs more on phones. */
  holed: RawShaderMaterial[]
  order: number // what lies on the ground first, what shines last
}

/** The materials of one three.js scene. */
export class Paints {
  private readonly shared = {
    poses: { value: null as DataTexture | null },
    unit: { value: new Vector2() },
    time: { value: 0 },
    behind: { value: 0 },
  }
  private readonly all: Record<Material, Paint>

  constructor(private readonly poses: Poses) {
    const solid = this.clay(false)
    const posed = this.clay(true)
    const flat = { transparent: true, depthWrite: false, side: DoubleSide }
    const glow = { ...flat, blending: AdditiveBlending }
    this.all = {
      fighter: { ...posed, order: 0 },
      pet: { ...posed, order: 0 },
      weapon: { ...solid, order: 0 },
      thing: { ...solid, order: 0 },
      // drawn before all else, so that feet hide it; the second of two is no nearer than the first, and adds nothing
      shadow: this.plain(
        programs.flat,
        {
          defines: { SUNK: 1 },
          depthFunc: LessDepth,
          blending: CustomBlending,
          blendSrc: SrcAlphaFactor,
          blendSrcAlpha: OneFactor,
          side: DoubleSide,
        },
        -10,
      ),
      flat: this.plain(programs.flat, flat, 10),
      slash: this.plain(programs.slash, flat, 20),
      line: this.plain(programs.strip, glow, 20),
      glow: this.plain(programs.flat, glow, 30),
    }
  }

  of(material: Material): Paint {
    return this.all[material]
  }

  /** `unitX`, `unitY`: one unit of the interface in clip space. `depth`: how many metres lie between near and far. */
  prepare(unitX: number, unitY: number, depth: number, time: number): void {
    const { poses, unit, behind } = this.shared
    poses.value = this.poses.texture
    unit.value.set(unitX, unitY)
    behind.value = 0.12 / depth // the ink line keeps 6 cm behind its shape
    this.shared.time.value = time
  }

  /** Has all programs made now, beside the script, so that no first blow or flame waits for one. */
  warm(renderer: WebGLRenderer): void {
    const scene = new Scene()
    const geometry = new BufferGeometry()
    for (const { passes, holed } of Object.values(this.all))
      for (const pass of [...passes, ...holed]) scene.add(new Mesh(geometry, pass))
    renderer.compile(scene, new Camera())
  }

  dispose(): void {
    for (const { passes, holed } of Object.values(this.all)) for (const pass of [...passes, ...holed]) pass.dispose()
  }

  private plain(program: programs.Program, options: ShaderMaterialParameters, order: number): Paint {
    const pass = this.pass(program, options)
    return { passes: [pass], holed: [pass], order }
  }

  private clay(posed: boolean): Omit<Paint, 'order'> {
    const defines: Record<string, number> = posed ? { POSED: 1 } : {}
    const holed = { defines: { ...defines, HOLES: 1 }, transparent: true }
    return {
      passes: [this.pass(programs.clay, { defines }), this.pass(programs.line, { defines, side: BackSide })],
      // the nearest surface first, so that one doesn't see through a fading figure into it
      holed: [
        this.pass(programs.clay, { ...holed, colorWrite: false }),
        this.pass(programs.clay, holed),
        this.pass(programs.line, { ...holed, side: BackSide }),
      ],
    }
  }

  private pass({ vertex, fragment }: programs.Program, { defines, ...options }: ShaderMaterialParameters) {
    return new RawShaderMaterial({
      ...options,
      glslVersion: GLSL3,
      vertexShader: vertex,
      fragmentShader: fragment,
      uniforms: this.shared,
      defines: { PARTS, ...defines },
    })
  }
}

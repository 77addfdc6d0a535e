import { Particles, range } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'

/** Stars that burst out of something new, each time that its particles are played. `r`: how far. */
export const Sparkle = ({ r, ...place }: NodeAttrs & { r: number }) => (
  <node name="Effect" {...place}>
    {['#FFE14A', '#FFFFFF'].map(color => (
      <node name="Sparks">
        <Particles
          auto={false}
          picture="Textures/UI/shine/twinkle"
          color={color}
          duration={0.15}
          rate={range(90)}
          startLifetime={range(0.35, 0.6)}
          startSpeed={range(r, 2.4 * r)}
          startSizeX={range(0.16 * r, 0.4 * r)}
          shapeModule={{ type: 1, radius: 0.3 * r, scale: { x: 1, y: 1, z: 1 }, angle: 0, arc: 360 }}
        />
      </node>
    ))}
  </node>
)

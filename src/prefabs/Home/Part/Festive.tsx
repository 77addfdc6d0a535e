import { Particles, range } from '#engine'
import { Rays } from '#prefabs/kit/Offer'

const colours = ['#FFC53A', '#4FD3B4', '#FF9EC2', '#76C7FF', '#FFF4DE']

/** Rays that turn slowly, and scraps of paper that fall once. */
export default (
  <node name="Festive">
    <Rays name="Rays" r={750} color="#FFD778" />
    {colours.map((color, i) => (
      <node name="Scraps" y={560}>
        <Particles
          picture={`Textures/UI/shine/${i % 2 ? 'scrap' : 'scrap_round'}`}
          color={color}
          duration={0.5}
          rate={range(16)}
          startLifetime={range(2.5, 4)}
          startSpeed={range(0)}
          startSizeX={range(14, 20)}
          startRotationZ={range(0, 6.28)}
          shapeModule={{ type: 0, radius: 0, scale: { x: 800, y: 300, z: 0 }, angle: 0, arc: 0 }}
          velocityOvertimeModule={{ x: range(-40, 40), y: range(-420, -260), z: range(0) }}
        />
      </node>
    ))}
  </node>
)

import { Particles, range } from '#engine'
import { fades } from '#prefabs/kit/Effect'

const colors = ['#FFC53A', '#4FD3B4', '#FF9EC2', '#76C7FF', '#FFF4DE']

/** Paper scraps fall once over a feast. Units of the interface. */
export default (
  <node name="Ribbon" w={10} h={10}>
    {colors.map((color, i) => (
      <node name={`${i}`}>
        <Particles
          auto={false}
          duration={0.9}
          rate={range(16)}
          picture={`Textures/UI/shine/${i % 2 ? 'scrap' : 'scrap_round'}`}
          color={color}
          startLifetime={range(1.6, 2.5)}
          startSpeed={range(0)}
          startSizeX={range(14, 26)}
          startRotationZ={range(0, 6.28)}
          gravityModifier={range(16, 30)}
          alphaOvertime={fades}
          shapeModule={{ type: 0, radius: 0, scale: { x: 760, y: 60, z: 0 }, angle: 0, arc: 360 }}
        />
      </node>
    ))}
  </node>
)

import { Effect, mark, Strewn } from '#prefabs/kit/Effect'

/** Frost comes down. */
export default (
  <Effect
    name="LordIceArea"
    pieces={[
      mark('#4AA8FF'),
      {
        shape: { make: 'effectSpikes', color: '#8FD4FF', count: 15, high: 0.15, thick: 0.07 },
        material: 'thing',
        ground: true,
        size: 0.9,
      },
    ]}
    loop
  >
    <Strewn
      picture="snow"
      color="#FFFFFF"
      keeps
      count={24}
      from={0.45}
      flat
      y={0.3}
      life={0.5}
      size={[0.05, 0.08]}
      falls={0.5}
    />
  </Effect>
)

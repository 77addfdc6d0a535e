import { Effect, Rising, track } from '#prefabs/kit/Effect'

/** The moon hides before her. */
export default (
  <Effect
    name="DiaoChanHealZone"
    loop
    pieces={[
      { shape: { make: 'effectRing', color: '#FFD23F', fill: 0.3 }, ground: true, size: 1.7 },
      {
        shape: { make: 'effectSign', kind: 'moon', color: '#FFE27A', edge: '#C98A1E' },
        size: 0.6,
        y: 1.5,
        moves: { y: track([0, 1.5], [0.5, 1.58], [1, 1.5]) },
      },
    ]}
  >
    <Rising color="#FFE27A" keeps count={14} from={0.6} size={[0.12, 0.2]} speed={[0.8, 1.4]} />
  </Effect>
)

import { Status, Strewn, Veil } from '#prefabs/kit/Effect'

/** On fire. */
export default (
  <Status name="Burn">
    <Veil name="Glow" color="#FF8C33" />
    <Veil name="GlowAB-High" color="#FFD23F" size={0.6} alpha={0.12} />
    <Strewn
      name="Fire"
      picture="flame"
      color="#FF7A1E"
      keeps
      count={12}
      from={0.3}
      up={8}
      speed={[0.5, 0.9]}
      life={[0.35, 0.55]}
      size={[0.3, 0.46]}
      turn={[-12, 12]}
    />
    <Strewn
      name="Star-High"
      color="#FFE14A"
      keeps
      count={6}
      from={0.35}
      up={20}
      speed={[0.9, 1.5]}
      life={[0.4, 0.6]}
      size={[0.08, 0.14]}
    />
  </Status>
)

import { Status, Strewn, Veil } from '#prefabs/kit/Effect'

/** On fire. */
export default (
  <Status name="Burn">
    <Veil name="Glow" color="#FF8C33" alpha={0.12} />
    <Veil name="GlowAB-High" color="#FFD23F" size={0.6} alpha={0.1} />
    <Strewn
      name="Fire"
      picture="flame"
      color="#FF7A1E"
      keeps
      count={18}
      from={0.42}
      up={4}
      speed={[0.7, 1.2]}
      life={[0.4, 0.65]}
      size={[0.4, 0.62]}
      turn={[-12, 12]}
      y={-0.1}
    />
    <Strewn
      name="Star-High"
      picture="flame"
      color="#FFE14A"
      keeps
      count={9}
      from={0.36}
      up={4}
      speed={[0.7, 1.2]}
      life={[0.3, 0.45]}
      size={[0.2, 0.32]}
      turn={[-12, 12]}
      y={-0.1}
    />
  </Status>
)

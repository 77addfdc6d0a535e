import { Effect, Puffs, track } from '#prefabs/kit/Effect'

/** Light hides the change. */
export default (
  <Effect
    name="BecomeHero"
    moves={{
      'Column/Light.scaleX': track([0, 0.1], [0.2, 1.1], [0.5, 1], [0.8, 0]),
      'Column/Light.opacity': track([0, 255], [0.5, 255], [0.8, 0]),
    }}
  >
    <node name="Column">
      <node name="Light" rotX={-45} y={1} z={1}>
        <mesh shape={{ make: 'effectColumn', color: '#D9BFFF', edge: '#8E54DE', high: 3 }} material="flat" />
      </node>
    </node>
    <Puffs color="#E9DCFF" delay={0.3} />
  </Effect>
)

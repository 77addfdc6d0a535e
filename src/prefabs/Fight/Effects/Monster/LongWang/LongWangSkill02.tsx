import { Animation, at } from '#engine'
import { ZhouYuSkill02Effect } from '#fight/effects/variants'
import { Strewn, track } from '#prefabs/kit/Effect'
import { Rings } from '#prefabs/kit/effect/Rings'

/** A waterspout, 2.8 m wide. */
export default (
  <node name="LongWangSkill02">
    <ZhouYuSkill02Effect bodies={[at('Ground')]} lingers={0.25} />
    <node name="Ground">
      <Animation
        clips={{ Turn: { length: 0.4, loop: true, tracks: { 'Whirl.rotY': track([0, 0], [0.4, 90]) } } }}
        defaultClip="Turn"
        auto
      />
      <mesh
        name="Whirl"
        y={0.02}
        scale={2.8}
        shape={{ make: 'effectWhirl', color: '#FF5A4A', ground: '#17607A', core: '#EAFBFF', fill: 0.45, width: 0.12 }}
        material="shadow"
      />
    </node>
    <Rings name="Wind" color="#36B7B0" rate={26} size={[2.3, 2.8]} up={4} />
    <Rings name="Inner" color="#FFFFFF" rate={14} size={[1.5, 2]} up={4} />
    <Strewn
      name="Foam"
      picture="drop"
      color="#BFF5EE"
      keeps
      count={26}
      from={1}
      up={20}
      speed={[3, 5]}
      falls={0.6}
      life={[0.4, 0.7]}
      size={[0.2, 0.36]}
      turn={0}
    />
  </node>
)

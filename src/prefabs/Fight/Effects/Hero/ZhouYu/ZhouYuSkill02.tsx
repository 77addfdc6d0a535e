import { Animation, at } from '#engine'
import { ZhouYuSkill02Effect } from '#fight/effects/variants'
import { Strewn, Trail, track } from '#prefabs/kit/Effect'

/** A whirl of flame, 2.8 m wide. */
export default (
  <node name="ZhouYuSkill02">
    <ZhouYuSkill02Effect bodies={[at('Ground')]} />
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
        shape={{ make: 'effectWhirl', color: '#FF7A1E', ground: '#E8452F', core: '#FFE14A', fill: 0.5, width: 0.12 }}
        material="shadow"
      />
    </node>
    <Strewn
      name="Fire"
      picture="flame"
      color="#FF7A1E"
      keeps
      count={44}
      from={1}
      up={0}
      speed={[1.6, 3]}
      life={[0.4, 0.6]}
      size={[1, 1.5]}
      turn={[-14, 14]}
    />
    <Strewn
      name="Heart"
      picture="flame"
      color="#FFE14A"
      keeps
      count={18}
      from={0.5}
      up={0}
      speed={[1, 2]}
      life={[0.3, 0.5]}
      size={[0.5, 0.8]}
      turn={[-14, 14]}
    />
    <Trail
      name="Track-High"
      picture="flame"
      color="#FFB347"
      count={16}
      from={0.8}
      size={[0.4, 0.7]}
      life={[0.4, 0.7]}
    />
  </node>
)

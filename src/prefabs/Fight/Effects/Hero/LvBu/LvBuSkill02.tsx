import { Animation, at } from '#engine'
import { FaceCamara, Rotater } from '#fight/effects/parts'
import { Still } from '#fight/effects/Still'
import { LvBuSkill02 } from '#fight/effects/variants'
import { Sparks, track } from '#prefabs/kit/Effect'

/** A beam out of the tip of his halberd. Its class stretches "Beam" and takes "Impact" to its end. */
export default (
  <node name="LvBuSkill02">
    <LvBuSkill02 bodies={[at('Impact/Tip'), at('Muzzle')]} lingers={0.15} />
    <Animation
      clips={{
        Shine: {
          length: 0.2,
          loop: true,
          tracks: {
            'Beam/Light.scaleX': track([0, 1], [0.1, 0.86], [0.2, 1]),
          },
        },
      }}
      defaultClip="Shine"
    />
    <node name="Beam">
      <mesh name="Light" shape={{ make: 'effectBeam', color: '#FF6A4A', edge: '#B4231F' }} material="flat" />
    </node>
    <node name="Impact">
      <node name="Tip">
        <FaceCamara />
        <mesh
          name="Star"
          scale={0.96}
          shape={{ make: 'effectStar', color: '#FF8C33', edge: '#B4231F' }}
          material="flat"
        >
          <Rotater angularSpeed={200} />
        </mesh>
      </node>
      <node>
        <Still />
        <Sparks keeps color="#FFE14A" count={30} size={[0.3, 0.5]} speed={[3, 5]} />
      </node>
    </node>
    <node name="Muzzle">
      <FaceCamara />
      <mesh name="Star" scale={0.8} shape={{ make: 'effectStar', color: '#FFC53A', edge: '#B4231F' }} material="flat">
        <Rotater angularSpeed={-200} />
      </mesh>
    </node>
  </node>
)
